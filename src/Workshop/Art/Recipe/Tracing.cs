/*
 * Builds SVG path text from an array of knots, either as curves through them or as straight sides
 * with arcs at the corners. Recipe hands both methods to its shapes, and Shape.Parse reads the
 * text when the path is first needed. Neighbours are looked up round the array, so closed and open
 * outlines share one loop and only the ends of open ones are treated apart.
 */
using System.Text;

namespace Quorvan.Workshop;

/// <summary>Turns a few points into path text.</summary>
internal static class Tracing
{
    /// <summary>Handles are as long as a circle's would be, so four points make a round shape and not a rounded diamond.</summary>
    public static string Smooth(Knot[] knots, bool closed)
    {
        var text = new StringBuilder($"M{Write(knots[0].Place)}");
        for (int i = 0; i < (closed ? knots.Length : knots.Length - 1); i++)
        {
            Vector2 from = Place(knots, i), to = Place(knots, i + 1), chord = to - from;
            text.Append($"C{Write(from + Handle(i, chord))} {Write(to - Handle((i + 1) % knots.Length, chord))} {Write(to)}");
        }

        return closed ? text + "Z" : text.ToString();

        Vector2 Handle(int i, Vector2 chord)
        {
            if (knots[i].IsCorner || !closed && (i == 0 || i == knots.Length - 1))
                return chord / 3;

            Vector2 before = knots[i].Place - Place(knots, i - 1), after = Place(knots, i + 1) - knots[i].Place;
            // Each direction is weighted by the length of the other side, so the nearer neighbour
            // has more say in the tangent.
            var tangent = Unit(Unit(before) * after.Length() + Unit(after) * before.Length());
            float bend = Math.Min(Angle(tangent, Unit(chord)), 2);
            // Four points on a circle of radius 1 have chords of 1.414 and a bend of 45 degrees:
            // 1.414 / 3 / .854 = .552, the usual handle for a quarter circle. The floor of .3
            // limits the handle at sharp bends.
            return tangent * chord.Length() / 3 / Math.Max(.3f, MathF.Pow(MathF.Cos(bend / 2), 2));
        }
    }

    public static string Rounded(Knot[] knots, double round, bool closed)
    {
        var text = new StringBuilder();
        for (int i = 0; i < knots.Length; i++)
        {
            text.Append(i == 0 ? 'M' : 'L');
            Vector2 corner = knots[i].Place, back = Place(knots, i - 1) - corner, ahead = Place(knots, i + 1) - corner;
            float radius = !closed && (i == 0 || i == knots.Length - 1) ? 0 : (float)(knots[i].Radius ?? round);
            if (radius <= 0)
            {
                text.Append(Write(corner));
                continue;
            }

            // The clamp keeps the slope finite and above zero where the sides fold back or run
            // straight on.
            float slope = MathF.Tan(Math.Clamp(Angle(Unit(back), Unit(ahead)), .014f, 3.127f) / 2);
            // At most half the shorter side is cut away, so arcs of neighbouring corners cannot
            // overlap; the arc's radius, cut * slope, shrinks along with it.
            float cut = Math.Min(radius / slope, Math.Min(back.Length(), ahead.Length()) / 2);
            // With y pointing down, back (-1, 0) and ahead (0, 1) give -1, so sweep is 1:
            // clockwise on the screen.
            int sweep = back.X * ahead.Y - back.Y * ahead.X < 0 ? 1 : 0;
            Vector2 from = corner + Unit(back) * cut, to = corner + Unit(ahead) * cut;
            text.Append($"{Write(from)}A{Write(new Vector2(cut * slope))} 0 0 {sweep} {Write(to)}");
        }

        return closed ? text + "Z" : text.ToString();
    }

    private static Vector2 Place(Knot[] knots, int index) => knots[(index + knots.Length) % knots.Length].Place;

    private static Vector2 Unit(Vector2 vector) => vector / Math.Max(vector.Length(), 1e-6f);

    private static float Angle(Vector2 a, Vector2 b) => MathF.Acos(Math.Clamp(Vector2.Dot(a, b), -1, 1));

    private static string Write(Vector2 point) => $"{point.X:F3} {point.Y:F3}";
}
