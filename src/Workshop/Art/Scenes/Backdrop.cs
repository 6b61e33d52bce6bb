using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What the pictures that fill the whole screen share. They are drawn where they stand on it, 1080 x 1920.</summary>
internal static class Backdrop
{
    public const string Starlight = "#FFE9B4";

    private static readonly string[] Petals = ["#FF8E8E", "#FFF0D2", "#F7A0C0"];

    /// <summary>A strip of the screen, edge to edge.</summary>
    public static Area Across(double top, double bottom) => new(0, top, 1080, bottom - top);

    /// <summary>The land below a wavy crest, given from left to right.</summary>
    public static Shape Hill((double X, double Y)[] crest, double foot = 1960) =>
        Smooth([(-60, foot, true), (-60, crest[0].Y, true), .. Knots(crest), (1140, crest[^1].Y, true), (1140, foot, true)]);

    /// <summary>A hill as a sheet of paper: a bright edge, and a seam that follows it.</summary>
    public static Drawing Sheet((double X, double Y)[] crest, Ink ink, string edge, string seam, double stitch, double foot = 1960)
    {
        var hill = Hill(crest, foot);
        var line = Smooth([(-60, crest[0].Y, true), .. Knots(crest), (1140, crest[^1].Y, true)], closed: false);
        return Fill(hill, ink) + Fill(hill.At(0, 5).Outside(), edge).Clipped(hill)
            + Line(line.At(0, 5 * stitch), seam, stitch, dash: (1, 15));
    }

    /// <summary>Things at the given places, each drawn by its number.</summary>
    public static Drawing Planted((double X, double Y, double Scale)[] places, Func<int, Drawing> draw) =>
        Repeat(places.Length, i => draw(i).At(places[i].X, places[i].Y, places[i].Scale));

    public static Drawing Flowers(params (double X, double Y, double Scale)[] places) =>
        Planted(places, i => Scenery.Flower(Petals[i % Petals.Length]));

    private static IEnumerable<Knot> Knots((double X, double Y)[] points) => points.Select(point => (Knot)point);
}
