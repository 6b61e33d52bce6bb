namespace Quorvan.Workshop;

/// <summary>Contributes pictures. The build finds every such class by itself.</summary>
public interface IPainter
{
    IEnumerable<Picture> Paint();
}

/// <summary>A drawing that is shipped as a sprite.</summary>
/// <param name="Atlas">Pictures of one atlas share pages and are loaded together; any new name opens a new one.</param>
public sealed record Picture(string Atlas, string Name, Drawing Drawing)
{
    /// <summary>The piece of the drawing that the sprite shows; without it, whatever is painted and no more.</summary>
    public Area? Box { get; init; }

    /// <summary>The point of the drawing that lies on the sprite's node or bone.</summary>
    public (double X, double Y) Origin { get; init; }

    /// <summary>The edges of the box that keep their size when the sprite is stretched.</summary>
    public Edges Border { get; init; }

    /// <summary>Pixels to a drawing unit: the largest scale at which it is shown, or less for what is soft anyway.</summary>
    public double Density { get; init; } = 1;

    /// <summary>Gets a page of its own, so that it can be scrolled through without end. Needs a box.</summary>
    public bool Repeats { get; init; }

    /// <summary>Ships where it is solid, for an image that takes hits only there.</summary>
    public bool HasMask { get; init; }

    /// <summary>A second atlas in which it is found; the pixels exist once.</summary>
    public string? AlsoIn { get; init; }

    /// <summary>Puts it on pages apart from its atlas: for what is found in "Main" but seen too seldom to be loaded with it.</summary>
    public string? Sheet { get; init; }

    /// <summary>Equal for pictures that can share their pixels.</summary>
    internal Fingerprint Look => Drawing.Fingerprint
        .With(Box is { } box ? [box.X, box.Y, box.Width, box.Height] : []).With(Density, Repeats ? 1 : 0);

    internal Fingerprint Fingerprint => Look.With(Atlas).With(Name).With(AlsoIn ?? "")
        .With(Origin.X, Origin.Y, Border.Left, Border.Top, Border.Right, Border.Bottom, HasMask ? 1 : 0);

    /// <summary>An icon: drawn around the origin within 100 x 100, with a little room for outlines.</summary>
    public static Picture Icon(string name, Drawing drawing, string atlas = "Main") =>
        new(atlas, name, drawing) { Box = Area.Centred(108), Density = 1.15 };
}

public static class PictureLists
{
    public static IEnumerable<Picture> OnSheet(this IEnumerable<Picture> pictures, string sheet) =>
        pictures.Select(picture => picture with { Sheet = sheet });

    /// <summary>A page for each: for a large family of which a battle shows only a few.</summary>
    public static IEnumerable<Picture> Apart(this IEnumerable<Picture> pictures) =>
        pictures.Select(picture => picture with { Sheet = $"{picture.Atlas}/{picture.Name}" });
}
