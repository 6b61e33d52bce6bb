/*
 * Paints shapes around the origin for the Common atlas, each in a box centred there as well. The
 * two largest, the glow and the rays, have a density of only .5.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>Plain white shapes and lights that a layout tints, and the placeholder.</summary>
public sealed class Basics : IPainter
{
    public IEnumerable<Picture> Paint() =>
    [
        new("Common", "white", Fill(RoundBox(-8, -8, 16, 16), White)) { Box = Area.Centred(8) },
        new("Common", "circle", Fill(Ellipse(0, 0, 63), White)) { Box = Area.Centred(128) },
        new("Common", "glow", Glow(0, 0, 128, White, 1)) { Box = Area.Centred(256), Density = .5 },
        new("Common", "rays", Rays()) { Box = Area.Centred(800), Density = .5 },
        new("Common", "sparkle", Sparkle(0, 0, 34, White)) { Box = Area.Centred(64) },
        Picture.Icon(Sprites.PlaceholderName, Piece(RoundBox(-38, -38, 76, 76, 18), Lilac) + Lettering(0, 0, "?", 60, Plum, title: true)),
    ];

    /// <summary>
    /// Each three points make one ray: the centre, then two at radius 420, 14 degrees apart. Points
    /// 3 to 5 give the centre, 44 and 58 degrees.
    /// </summary>
    private static Drawing Rays() => Fill(Ellipse(0, 0, 400), Radial([(0, White), (.4, "#FFFFFF99"), (1, "#FFFFFF00")]))
        .Clipped(Polygon(Points(36, i => Polar(i % 3 == 0 ? 0 : 420, i / 3 * 30 + i % 3 * 14)), 0));
}
