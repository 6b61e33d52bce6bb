using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

// What the monsters and bosses of the king's household share. All of it is made for a figure that looks left.
public static partial class Anatomy
{
    public const string Water = "#6FD3F2";

    /// <summary>A monster's two eyes; the left one, being farther, is a little smaller.</summary>
    public static Moods Glare(double left, double right, double y, double radius, string lid, double tilt = 18, string ink = EyeInk) =>
        BallEyes([(left, y, radius * .9, tilt), (right, y, radius, -tilt)], lid, ink: ink);

    /// <summary>Puckered lips that open to spit or blow.</summary>
    public static Moods Pout(double x, double y, double r, string lips) => Beak(
        Detail(Smooth("-13,1! -6,-9 0,-6! 6,-9 13,1! 6,10 -6,10").At(x, y, r / 10), lips,
            Line(Bow(x, y + r * .1, r * 1.3, 0), Throat, 2.4) + Fill(Ellipse(x, y + r * .1, r * .36, r * .26), Throat)),
        Detail(Ellipse(x - r * .3, y, r * 1.3, r * 1.4), lips, Fill(Ellipse(x - r * .45, y, r * .8, r * .92), Throat)));

    /// <summary>The foot of a hopper.</summary>
    public static Drawing Stub(double x, string colour, double size = 1) =>
        Part(Smooth("-20,-2 -18,-18 -6,-32 8,-32 16,-18 18,-2 0,2").At(x, 0, size), colour);

    /// <summary>A thin leg from the hip down into a shoe.</summary>
    public static Drawing Shank(double x, double hip, string colour, string shoe) =>
        Cord($"M{x} {hip}V-8", colour, 8) + Piece(Smooth("-22,-2 -17,-14 0,-17 9,-11 9,0 -6,2").At(x, 0), shoe);

    /// <summary>A pointed leg whose knee bends to one side.</summary>
    public static Drawing CrabLeg(double x, int side, string colour) =>
        Piece(Smooth("-8,-38 8,-42 21,-26 16,2! 6,-18 -6,-24").Scaled(side, 1).At(x, 0), colour);

    /// <summary>Two curled halves that hang from the origin, 100 wide.</summary>
    public static Drawing Moustache(double x, double y, double size, string colour) => BothSides(side =>
        Piece(Smooth("0,-5! 14,-10 30,-2 42,-5 44,-17! 53,-5 44,11 20,13 0,5!").Scaled(side, 1).At(x, y, size), colour));

    /// <summary>A drop that falls point up.</summary>
    public static Drawing Droplet(double x, double y, double r, string colour = Water, double turn = 0) =>
        Detail(Smooth("0,-19! 9,-2 7,7 0,10 -7,7 -9,-2").At(x, y, r / 9, turn), colour, edge: 2.4);

    public static Drawing Leaf(double x, double y, double length, double turn, string colour = Green, string vein = "#3F8A3E") =>
        Piece(Smooth("0,0! 26,-34 20,-72 0,-100! -20,-72 -26,-34").At(x, y, length / 100, turn), colour,
            Line(((Shape)"M0 0V-78M0 -24L14 -42M0 -40L-13 -58").At(x, y, length / 100, turn), vein, 3));

    /// <summary>Parallel stripes over a whole figure, as a pattern; upright unless turned.</summary>
    public static Drawing Ticking(string colour, double pitch, double width, double turn = 0, double opacity = 1) =>
        Line(string.Concat(Enumerable.Range(-(int)(480 / pitch), (int)(960 / pitch)).Select(i => $"M{i * pitch} -500V500")),
            colour, width, opacity).Turned(turn);

    /// <summary>A wheel with blunt teeth.</summary>
    public static Shape Cogwheel(double x, double y, double radius, int teeth) => Polygon(Points(4 * teeth, i =>
        Polar(i % 4 < 2 ? radius : radius * .8, i * 90.0 / teeth)), 3).At(x, y);

    /// <summary>A line that winds outward from its middle.</summary>
    public static Shape Spiral(double x, double y, double radius, double turns = 2, double start = 0) =>
        Smooth(Points(25, i => Polar(radius * (i + 2) / 26, start + i * 15 * turns)), false).At(x, y);

    /// <summary>Hangs from the point given, 44 long at size 1.</summary>
    public static Drawing Tassel(double x, double y, string colour, double size = 1) =>
        Piece(Polygon("-7,12 7,12 16,44 -16,44", 5).At(x, y, size), colour,
            Line(((Shape)"M-3 24L-6 44M3 24L6 44").At(x, y, size), DeepGold, 2.2)) + Detail(Ellipse(0, 9, 10).At(x, y, size), colour);
}
