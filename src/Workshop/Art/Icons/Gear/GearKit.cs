using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What all gear of one grade shares: the colours, the edge and the ornament of one of the seven lights.</summary>
/// <param name="Sheen">Fills the main parts instead of the plain main colour.</param>
public sealed record GearKit(int Grade, string Main, string Second, string Accent, Ink? Sheen = null)
{
    public const int Firefly = 1, Candle = 2, Lantern = 3, Hearth = 4, Sunset = 5, Moonrise = 6, Starlight = 7;

    public static readonly GearKit[] All =
    [
        new(Firefly, "#B06E42", Cream, Green),
        new(Candle, Cream, Gold, Orange),
        new(Lantern, "#56BE58", Gold, Cream),
        new(Hearth, Blue, Gold, Coral, Diagonal("#6CC4F5", "#3578D0", "#3548A8")),
        new(Sunset, Periwinkle, Gold, Cream, Vertical("#6666E6", "#9A78EE", "#FF9CBC")),
        new(Moonrise, Gold, Cream, Coral, Diagonal("#FFEE9A", "#FBC23C", "#EE8A28")),
        new(Starlight, Steel, Gold, Coral, Diagonal(White, "#A8ECFF", "#9AA8FF", "#E0A0FA")),
    ];

    /// <summary>Of the capes and grips of the higher grades: red, but for the grade whose frame is.</summary>
    public string Cloth => Grade == Sunset ? "#5A48B8" : Coral;

    /// <summary>The light itself, around the origin. It grows with the grade, from 12 to 42 across.</summary>
    public Drawing Ornament => Grade switch
    {
        Firefly => Glow(0, 0, 17, "#E4FF7A") + Detail(Ellipse(0, 0, 6), "#D4F55E", Fill(Ellipse(-1, -1, 2.6), White), edge: 2.2, shade: 0),
        Candle => Glow(0, 0, 19) + Detail(Smooth("1,-14! 8,1 0,9 -8,1"), "#F5783A", Fill(Ellipse(0, 3, 3.6, 5), Sunlight), 2.2, 0),
        Lantern => Glow(0, 0, 22) + Detail(Polygon("-9,-8 0,-13 9,-8 8,11 -8,11", 2.5), "#D98A2E",
            Fill(RoundBox(-6, -6.5, 12, 14.5, 3), "#FFF6B8") + Line("M0 -7V8M-6 0H6", "#E8A23C", 1.6), 2.2, 0, 0),
        Hearth => Glow(0, 0, 24, Orange) + Detail(Ellipse(0, 0, 12), Gold, edge: 2.2)
            + Detail(Ellipse(0, 0, 8), Coral, edge: 1.4, shade: 0, rim: 0, fill: Radial("#FFF3A8", Orange, "#D92E3A")),
        Sunset => Glow(0, 0, 26) + Detail(Star(0, 0, 17, 11, 10, round: 1.2), Orange, edge: 2.2, shade: 0)
            + Detail(Ellipse(0, 0, 8.5), "#FFE25E", edge: 1.4, shade: 1.5),
        Moonrise => Glow(0, 0, 28, White) + Detail(Ellipse(0, 0, 15), "#4A44B0", edge: 2.2)
            + Fill(Ellipse(0, 0, 11.5), Diagonal(White, Ivory, PaleGold)) + Spots("5,-4,3 -2,6,2.2 6,4,1.4", "#EBC48A"),
        _ => Glow(0, 0, 30, White) + Detail(Star(0, 0, 15, 7, 4, -45, 1), "#FF6F86", edge: 2)
            + Detail(Star(0, 0, 21, 8, 4, round: 1.2), "#FFE25E", Sparkle(0, 0, 12, White), edge: 2.2, shade: 0),
    };

    /// <summary>A main part with the edge of the grade.</summary>
    /// <param name="drip">Where wax runs down it, if it is of the candle.</param>
    public Drawing Plate(Shape shape, Drawing? pattern = null, (double X, double Y)? drip = null) =>
        Piece(shape, Main, pattern + Edge(shape, drip), edge: 3, shade: 3, rim: Grade < Lantern ? 2.5 : 0, fill: Sheen);

    /// <summary>A lesser part in the main colour, too small for an edge.</summary>
    public Drawing Plain(Shape shape, Drawing? pattern = null) => Detail(shape, Main, pattern, shade: 2.5, fill: Sheen);

    public Drawing Fitting(Shape shape, Drawing? pattern = null) => Detail(shape, Second, pattern, shade: 2.5);

    /// <summary>What the three highest grades spread to both sides of a point: clouds, feathers, rays.</summary>
    public Drawing Flourish(double x, double y, double apart, double size = 1) => BothSides(side => (Grade switch
    {
        Sunset => Detail(Puff("4,2,8 12,-5,8 20,0,6 13,4,6").Scaled(side, 1), "#FFE6E0", edge: 2.4),
        Moonrise => Repeat(3, i => Detail(Drop(23 + i * 4, 13).At(0, 3, 1, side * (100 - i * 28)), Ivory, edge: 2.2)),
        Starlight => Repeat(3, i => Detail(Polygon([(0, 6), (-8, -15), (0, -27 - i * 5), (8, -15)], 1.5).At(0, 3, 1, side * (104 - i * 30)),
            i == 1 ? "#FFB8E6" : "#B8F2FF", edge: 2, shade: 0, outline: "#3B3578")),
        _ => Nothing,
    }).At(x + side * apart, y, size));

    /// <summary>A finished piece in the light that the highest grades give off.</summary>
    public Drawing Shining(Drawing piece) => Grade switch
    {
        Sunset => Glow(0, 0, 54, Sunlight, .6) + piece,
        Moonrise => Glow(0, 0, 54, Sunlight) + piece,
        Starlight => Glow(0, 0, 54, "#A8ECFF", 1) + piece + Sparkle(-22, -42, 7) + Sparkle(44, 2, 7) + Sparkle(22, 44, 6),
        _ => piece,
    };

    private Drawing? Edge(Shape shape, (double X, double Y)? drip) => Grade switch
    {
        Candle when drip is var (x, y) => Fill(RoundBox(-14, -16, 28, 21, 6) | RoundBox(-7, 0, 7, 17, 3.5) | RoundBox(2, 0, 6, 10, 3), Gold)
            .At(x, y),
        Lantern => Rim(shape, Gold, 3.2),
        Hearth => Rim(shape, Gold, 5.4) + Line(shape - shape.Thick(5.6), "#8A3F1E", 2.6, dash: (.1, 9)),
        Sunset => Line(shape, "#FFEFE0", 10, dash: (.1, 8)),
        Moonrise => Rim(shape, Ivory, 3.8),
        Starlight => Rim(shape, "#FFD04A", 3.6),
        _ => null,
    };

    private Drawing Rim(Shape shape, string colour, double width) =>
        Line(shape, OutlineOf(Main), 2 * width + 2, .55) + Line(shape, colour, 2 * width);
}
