using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>Side buttons as large as the popup of a newly opened feature shows them.</summary>
public sealed class FeatureButtons : IPainter
{
    public IEnumerable<Picture> Paint() => [Button("meditation", Motifs.Lotus()), Button("minigame", Motifs.Jelly())];

    private static Picture Button(string name, Drawing motif) =>
        Round($"feature_{name}", 96, SideButton + motif.Scaled(.58), "FeatureButtons") with { Density = 3.2 };
}
