/*
 * Paints the title's word and, as a picture of its own, the lantern that hangs from it. Letters
 * holds each glyph around its own x = 0, made of ellipses and of strokes that Brush turns into
 * shapes. Word sets the glyphs side by side on a bent line and draws them in layers: first the
 * rims of the whole word, then each letter with its front. Positions come from the letters'
 * widths, so a changed width moves the whole word, but not the backing patch, which has fixed
 * coordinates.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The game's name in brush strokes. The Q is the lamplighter's hood, and its tip carries his lantern.</summary>
public sealed class Logo : IPainter
{
    private const double Overlap = 6;

    /// <summary>Each stands on y = 0. A stroke is written "x,y,width ...".</summary>
    private static (double Width, Shape Body, Shape? Hole)[] Letters =>
    [
        (214, Ellipse(0, -116, 108, 112) | Brush(HoodTip) | Brush(TailOfQ), Ellipse(0, -116, 56, 72) - Brush(TailOfQ)),
        (140, Brush("-42,-128,46 -44,-86,50 -39,-44,50 -12,-22,42 20,-32,38 40,-64,36") | Brush("42,-128,46 43,-80,50 44,-22,46"), null),
        (142, Ellipse(0, -74, 70, 71), Ellipse(0, -74, 20, 35)),
        (104, Brush("-28,-126,46 -28,-80,50 -28,-22,48") | Brush("-22,-84,34 -4,-114,40 32,-122,46"), null),
        (136, Brush("-47,-128,46 -28,-76,50 0,-26,42") | Brush("47,-128,42 28,-76,42 0,-26,40"), null),
        (144, Ellipse(-4, -72, 67, 69) | Brush("43,-124,44 44,-80,48 45,-22,46"), Ellipse(-4, -72, 19, 33)),
        (142, Brush("-42,-126,46 -43,-80,50 -43,-22,48") | Brush("-38,-86,34 -12,-115,38 22,-114,44 41,-82,48 42,-22,48"), null),
    ];

    private static string HoodTip => "-40,-186,38 -8,-210,44 60,-238,54 160,-256,46 280,-256,35 400,-234,25 490,-196,17 540,-150,11";
    /// <summary>
    /// Used twice: added to the body of the Q and taken out of its hole, so that the tail crosses
    /// the opening in one piece.
    /// </summary>
    private static string TailOfQ => "20,-60,30 52,-30,42 86,-4,44 118,6,24";

    /// <summary>
    /// In the coordinates of the Q. Skin and hair reach past the hole, 56 by 72, because Front
    /// clips them to it.
    /// </summary>
    private static Drawing Face => Group(
        Fill(Ellipse(0, -116, 64, 78), Skin),
        Fill(Smooth("""
            -80,-210! 80,-210! 70,-130! 52,-146 36,-150! 26,-142 14,-150! -4,-136 -22,-134! -20,-142! -36,-124 -50,-112! -80,-100!
            """), "#A5482C"),
        Fill(Smooth("-80,-210! 80,-210! 70,-146! 40,-162 6,-164 -26,-150 -56,-126! -80,-120!"), "#C96B48", .6),
        Eye(-16, -112, 8.5, 13), Eye(24, -112, 8.5, 13), Cheek(-32, -92, 10, 7), Cheek(38, -92, 8, 6), CuteMouth(4, -94)["open"]);

    public IEnumerable<Picture> Paint() =>
    [
        new("Title", "title_logo", Word()) { Box = new(-530, -250, 1060, 390) },
        new("Title", "title_logo_lantern", Cord("M0 -42V-20", Gold, 4, 2) + Lantern(0, 0, 24)) { Box = Area.Centred(168) },
    ];

    private static Drawing Word()
    {
        // The property builds new shapes at every read, so they are kept here and traced once.
        var letters = Letters;
        double half = letters.Sum(letter => letter.Width - Overlap) / 2;
        // The tip of the hood, once placed, ends near (141, -111), above the notch of the fifth
        // letter, whose centre is at x = 150. This patch joins the two in the rims. It does not
        // follow the letters when their layout changes.
        var backing = RoundBox(133, -114, 48, 72, 20);

        // Each rim is drawn for the whole word before the next, so no letter's rim covers its
        // neighbour. Half of a width lies outside the letter: cream reaches 21 and plum 14, which
        // leaves 7 of cream. The plum copy 7 lower reaches 18 at the bottom and gives the word its
        // thickness.
        return Group(
            Rims(42, "#2A1040").At(0, 13).Faded(.5), Rims(42, "#FFF0D0"), Rims(28, Plum), Rims(22, Plum).At(0, 7),
            Repeat(letters.Length, i => Place(i, Line(letters[i].Body, Plum, 15) + Fill(letters[i].Body, Plum) + Front(i))));

        Drawing Rims(double width, string colour) => Line(backing, colour, width) + Fill(backing, colour)
            + Repeat(letters.Length, i => Place(i, Line(letters[i].Body, colour, width) + Fill(letters[i].Body, colour)));

        Drawing Front(int i)
        {
            var (_, body, hole) = letters[i];
            var shape = hole is null ? body : body - hole;
            // The dark line lies over the edge of the face, and the front then covers the line's
            // inner half. The first letter must have a hole.
            return i == 0
                ? Face.Clipped(hole!) + Line(shape, "#711F24", 7) + Cut(shape, "#FF7F5C", "#E23C40", "#AE2440", "#FFC8A8")
                : Cut(shape, "#FFF8DC", "#FFC64E", "#E8872C", White);
        }

        // The word is bent like a hill, and every other letter hops.
        Drawing Place(int i, Drawing letter)
        {
            // The widths less their overlaps add up to 980, so half is 490. The second letter gets
            // x = 208 + 70 - 490 - 4 = -216 and along = -.44, which puts it at y = 62 + 4.3 - 5 =
            // 61.3, turned by -2.2 degrees.
            double x = letters[..i].Sum(before => before.Width - Overlap) + letters[i].Width / 2 - half - 4, along = x / half;
            return i == 0 ? letter.At(x, 76, 1, -4) : letter.At(x, 62 + 22 * along * along - i % 2 * 5, 1, along * 5);
        }
    }

    /// <summary>
    /// Both bands are what the moved shape leaves uncovered: shade at the lower right, light at the
    /// upper left. The clip keeps them inside.
    /// </summary>
    private static Drawing Cut(Shape shape, string top, string bottom, string shade, string light) => Fill(shape, Vertical(top, bottom))
        + (Fill(shape.At(-3.5, -4).Outside(), shade) + Fill(shape.At(3, 3.5).Outside(), light)).Clipped(shape);

    /// <summary>A stroke of changing width with round ends, on a smooth curve through its points.</summary>
    private static Shape Brush(string stroke)
    {
        const int Steps = 12;
        Vector3[] knots = [.. stroke.Split().Select(knot => new Vector3([.. knot.Split(',').Select(float.Parse)]))];
        // Three knots give 2 * 12 + 1 = 25 points. The last step has t = 0 and lands exactly on
        // the last knot.
        Vector3[] path = [.. Enumerable.Range(0, (knots.Length - 1) * Steps + 1)
            .Select(step => Along(step / Steps, step % Steps / (float)Steps))];
        // One edge runs forward and the other back, so the outline does not cross over. The
        // polygon's ends are flat, and a disc at each makes them round.
        return Polygon([.. Edge(1), .. Edge(-1).Reverse()], 0) | End(path[0]) | End(path[^1]);

        Vector3 Along(int i, float t)
        {
            Vector3 Knot(int offset) => knots[Math.Clamp(i + offset, 0, knots.Length - 1)];
            var (a, b, c, d) = (Knot(-1), Knot(0), Knot(1), Knot(2));
            // A Catmull-Rom curve: it passes through b and c, and the width in Z is blended along
            // with the place. At either end the missing neighbour is the end knot itself.
            return b + t / 2 * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
        }

        IEnumerable<Knot> Edge(int side) => path.Select((point, i) =>
        {
            // The direction is taken between the two neighbours, without Z, so that a change of
            // width does not tilt the edge.
            var reach = Vector2.Normalize((path[Math.Min(i + 1, path.Length - 1)] - path[Math.Max(i - 1, 0)])
                .AsVector2()) * side * point.Z / 2;
            return new Knot(point.X - reach.Y, point.Y + reach.X);
        });

        static Shape End(Vector3 point) => Ellipse(point.X, point.Y, point.Z / 2);
    }
}
