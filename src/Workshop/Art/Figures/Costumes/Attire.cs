using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What one costume consists of. The face lies over the hood, an oval of 49 x 42 around (23, -105).</summary>
public sealed record Attire(string Sleeve, string Cuff, string Trousers, string Boots)
{
    public required Drawing Hood { get; init; }
    public required Drawing Coat { get; init; }

    /// <summary>Shown wherever the hero holds no gear; drawn pointing up from the fist.</summary>
    public required Drawing Weapon { get; init; }

    public string Hands { get; init; } = Skin;
    public string? OtherBoot { get; init; }
    public Drawing? Cape { get; init; }
    public Drawing? Collar { get; init; }

    /// <summary>Lies over the face.</summary>
    public Drawing? Brim { get; init; }

    /// <summary>Swings behind the head.</summary>
    public Drawing? HoodTip { get; init; }

    /// <summary>Swings with the hood's tip, but before the head.</summary>
    public Drawing? Tuft { get; init; }

    /// <summary>Dangles from the hood's tip, on the bone "lantern".</summary>
    public Moods? Pendant { get; init; }

    public string Joints { get; init; } = "";
    public string Gains { get; init; } = "";
}
