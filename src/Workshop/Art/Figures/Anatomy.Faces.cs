/*
 * Draws faces as sets of moods, each a table from a mood's name to a finished drawing. Friends get
 * CuteEyes with CuteMouth or ToothyMouth, monsters BallEyes with FangMouth or Beak. Eyes have an
 * entry "shut" and mouths an entry "open", not the other way round, and Beak leaves out "bored"
 * and "sad". Mouths and ball eyes are drawn around the origin and moved into place at the end,
 * whereas CuteEyes draws in place. OpenMouth, Bow and Squeezed supply the strokes and gapes they
 * share.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

// Eyes and mouths in all their moods: friends have tall ovals, monsters balls under slanted lids.
public static partial class Anatomy
{
    private const string Tooth = "#FFF8E4", Throat = "#7A1F3F";

    /// <summary>
    /// Both glints are set by shares of the radii, so they keep their place at any size: at 6.5 by
    /// 9.5 the large one sits 1.82 left of the middle and 3.61 above it. They are not mirrored, so
    /// a pair of eyes catches the light from one side.
    /// </summary>
    public static Drawing Eye(double x, double y, double rx = 6.5, double ry = 9.5) =>
        Fill(Ellipse(x, y, rx, ry), Vertical(EyeInk, EyeInk, Mix(EyeInk, "#C04A8A", .45)))
        + Fill(Ellipse(x - rx * .28, y - ry * .38, rx * .42, ry * .36), White)
        + Fill(Ellipse(x + rx * .3, y + ry * .48, rx * .22, ry * .18), White, .7);

    /// <summary>An arch when it smiles, a bowl when it sleeps.</summary>
    public static Drawing ShutEye(double x, double y, double half, bool smiles, double width = 4, string ink = EyeInk) =>
        Line(smiles ? Bow(x, y + 2, half, -half - 2) : Bow(x, y - 2, half, half + 2), ink, width);

    public static Drawing Cheek(double x, double y, double rx = 8, double ry = 5.5, string colour = Blush, double opacity = .55) =>
        Fill(Ellipse(x, y, rx, ry), colour, opacity);

    /// <summary>A friend's two eyes; the right one, being farther, is a little narrower.</summary>
    /// <param name="lid">The colour around them.</param>
    public static Moods CuteEyes(double left, double right, double y, string lid, double rx = 6.5, double ry = 9.5, string? brow = null)
    {
        // Scales strokes and brows to the eye; 1 at a radius of 8, about .81 at the default 6.5.
        double k = rx / 8;
        // The same open eyes serve "normal", "angry" and "bored", which differ only in brows and
        // lid.
        var open = Both((x, r, _) => Eye(x, y, r, ry));
        // In "bored" the lid is the eye's own ellipse, grown by .8 to leave no dark fringe and cut
        // by a box that ends exactly at y, so it covers the upper half. The line then hides the
        // cut.
        return new()
        {
            ["normal"] = open + Brows(0, 1, -20),
            ["shut"] = Both((x, r, _) => ShutEye(x, y + 2, r * 1.1, smiles: false, 4 * k)),
            ["angry"] = open + Brows(9, -3, -18),
            ["happy"] = Both((x, r, _) => ShutEye(x, y, r * 1.15, smiles: true, 4.2 * k)) + Brows(-3, 0, -20),
            ["bored"] = open + Brows(2, 2, -19) + Both((x, r, _) =>
                Fill(Ellipse(x, y, r + .8, ry + .8) & RoundBox(x - 2 * r, y - 2 * ry, 4 * r, 2 * ry), lid)
                + Line(Bow(x, y, r + 1.5, 0), EyeInk, 3.8 * k)),
            ["hurt"] = Both((x, r, side) => Line(Squeezed(x, y, side * r, ry * .62), EyeInk, 4.4 * k)) + Brows(5, -1, -19),
            ["sad"] = Brows(-6, 3, -19) + Both((x, r, _) => Eye(x, y + 1, r, ry * .92)
                + Fill(Ellipse(x, y + ry * .8, r * .95, ry * .34), "#9FE3F7")
                + Fill(Ellipse(x, y + ry * .66, r * .6, ry * .14), White, .9)),
            ["special"] = Brows(-4, -1, -21) + Both((x, r, _) => Fill(Ellipse(x, y, r * 1.22, ry * 1.1), EyeInk)
                + Fill(Star(x, y, r * 1.08, r * .5, round: 1), "#FFE25E")
                + Fill(Ellipse(x - r * .4, y - ry * .6, r * .24, ry * .18), White)),
        };

        // Hands each eye its middle, its radius and its side, -1 or 1. With the default radius the
        // right eye gets 6.11 instead of 6.5.
        Drawing Both(Func<double, double, int, Drawing> eye) => eye(left, rx, -1) + eye(right, rx * .94, 1);

        // Without a brow colour this yields Nothing, so the moods can add brows unasked. Inner and
        // outer are the heights of the two ends, and larger is lower: "angry" with 9 and -3 pulls
        // the inner ends down into a frown, "sad" with -6 and 3 lifts them.
        Drawing Brows(double inner, double outer, double up) => brow is null ? Nothing : Both((x, _, side) =>
            Line($"M{side * 11} {outer}Q0 {(inner + outer) / 2 - 3} {-side * 8} {inner}", brow, 4).At(x, y + up * k, k));
    }

    /// <summary>A friend's mouth, hanging from the point given.</summary>
    public static Moods CuteMouth(double x, double y, double half = 8)
    {
        // Named because each is used twice, once filled and once as an outline, and the two must
        // coincide.
        Shape hill = "M-9 8Q0 -8.4 9 8Q0 5 -9 8Z", teeth = RoundBox(-9, 1, 18, 9, 4);
        // Every mood is drawn for a half width of 8 and then scaled by half / 8, strokes included:
        // a half of 12 turns a line of 3.6 into 5.4.
        return new Moods
        {
            ["normal"] = Line(Bow(0, 1, 8, 8), EyeInk, 3.6),
            ["open"] = Bowl(8, 10.5),
            ["angry"] = Fill(teeth, Tooth) + Line(teeth, EyeInk, 2.8) + Line("M-8 5.5H8M-3 2v7M3 2v7", EyeInk, 1.6),
            ["happy"] = Bowl(10.5, 13),
            ["bored"] = Line("M-7 5Q0 3 8 4", EyeInk, 3.6),
            ["hurt"] = Fill(hill, Throat) + Line(hill, EyeInk, 2.8),
            ["sad"] = Line(Bow(0, 8, 7, -7), EyeInk, 3.6),
            ["special"] = Bowl(12, 11),
        }.Each((_, mouth) => mouth.At(x, y, half / 8));

        // The tongue is centred on the bottom of the mouth, and OpenMouth clips away what hangs
        // below. In Bowl(8, 10.5) it rises to about 6.1.
        static Drawing Bowl(double w, double h) => OpenMouth(
            $"M{-w} 0Q0 {h * .18} {w} 0Q{w * .95} {h} 0 {h}Q{-w * .95} {h} {-w} 0Z", Fill(Ellipse(0, h, w * .75, h * .42), "#FF7F7A"), 2.6);
    }

    /// <summary>A rodent's mouth: two front teeth show while it smiles.</summary>
    public static Moods ToothyMouth(double x, double y, double half) =>
        CuteMouth(x, y, half).Each((mood, mouth) => mood != Moods.Normal ? mouth
        : (Part(RoundBox(-4.5, 3, 9, 9, 2), White, Line("M0 3V12", "#C9A090", 1.2), 1.3, 0, 0, EyeInk, White)
            + Line("M-11 1Q-5 8 0 1Q5 8 11 1", EyeInk, 3)).At(x, y, half / 8));

    /// <summary>A monster's eyes. A lid's tilt is positive on the left eye and negative on the right; 0 suits a single eye.</summary>
    /// <param name="cut">How far above the middle the lid ends, as a share of the radius.</param>
    /// <param name="ink">Of eyes that are mere lines; light on a dark face.</param>
    public static Moods BallEyes(
        (double X, double Y, double Radius, double Tilt)[] eyes, string lid, string iris = "#FFE25E", double cut = .35, string ink = EyeInk)
    {
        string edge = OutlineOf(lid);
        // Moods vary the tilt and height of one lid: "angry" steepens the tilt and lowers the edge
        // from .35 to .19 of the radius, "sad" reverses the tilt. For "shut", an ink left at its
        // default gives way to the lid's outline colour. In "hurt" a tilt of 0 marks the single
        // eye, which gets a cross, as it has no inner side for a chevron to point to.
        return new()
        {
            ["normal"] = All((r, tilt) => Ball(r, Pupil(r, 1) + Lid(r, tilt, cut))),
            ["shut"] = All((r, _) => Ball(r, Fill(Ellipse(0, 0, r + 1, r * 1.1), Diagonal(Lit(lid, .2), lid)))
                + Line(Bow(0, r * .2, r * .8, r * .65), ink == EyeInk ? edge : ink, 4)),
            ["angry"] = All((r, tilt) => Ball(r, Pupil(r, .8) + Lid(r, tilt * 1.45, cut - .16))),
            ["happy"] = All((r, _) => Line(Bow(0, r * .35, r * .8, -r * 1.35), ink, 5.4)),
            ["bored"] = All((r, _) => Ball(r, Pupil(r, 1) + Lid(r, 0, -.02))),
            ["hurt"] = All((r, tilt) => tilt == 0
                ? Line(((Shape)"M-1 -1L1 1M1 -1L-1 1").At(0, 0, r * .6), ink, 6.5)
                : Line(Squeezed(0, 0, -Math.Sign(tilt) * r * .75, r * .7), ink, 5.4)),
            ["sad"] = All((r, tilt) => Ball(r, Pupil(r, 1) + Lid(r, -tilt * .7, cut))),
            ["special"] = All((r, _) => Ball(r, Fill(Star(0, 0, r * .85, r * .38, round: 1), Coral))),
        };

        // The moods draw around the origin and know only radius and tilt; the eye's position is
        // applied here, so any number of eyes works.
        Drawing All(Func<double, double, Drawing> draw) => Each(eyes, eye => draw(eye.Radius, eye.Tilt).At(eye.X, eye.Y));

        Drawing Ball(double r, Drawing inside) => Part(Ellipse(0, 0, r, r * 1.05), lid, inside, 3, 0, 0, fill: Vertical("#FFFBE2", iris));

        // The lid's edge ends up at -r * end: for a radius of 10 and a cut of .35, 3.5 above the
        // middle. A negative end puts it below. The box is twice as wide as the ball so that it
        // still covers it when turned.
        Drawing Lid(double r, double tilt, double end) =>
            (Fill(RoundBox(-2 * r, -2.4 * r, 4 * r, (2.4 - end) * r), lid) + Line(Bow(0, -r * end, 2 * r, 0), edge, 3.6)).Turned(tilt);

        // Off centre to the left in each eye, so that all look the same way. Size shrinks the
        // pupil but does not move it.
        static Drawing Pupil(double r, double size) =>
            Fill(Ellipse(-r * .28, r * .18, r * .42 * size, r * .55 * size), EyeInk)
                + Fill(Ellipse(-r * .42, -r * .05, r * .16 * size), White);
    }

    /// <summary>A monster's mouth with up to three small fangs.</summary>
    public static Moods FangMouth(double x, double y, double half, double height, int fangs = 2)
    {
        // Shared by "angry" and "open", which therefore look the same.
        var wide = Gape(half * 1.16, height * 1.3, fangs);
        return new Moods
        {
            ["normal"] = Gape(half, height, fangs),
            ["angry"] = wide,
            ["open"] = wide,
            ["happy"] = Gape(half * 1.1, height * .95, fangs),
            ["bored"] = Closed(-1),
            ["sad"] = Closed(1),
            ["hurt"] = Gape(half * .62, height * .9, 0).At(0, height * .15),
            ["special"] = Gape(half * 1.22, height * 1.35, fangs > 0 ? 3 : 0),
        }.Each((_, mouth) => mouth.At(x, y));

        // Fangs spread evenly over the middle half of the width: two sit at -.5 and .5 of w, three
        // add one at 0. Math.Max keeps a single fang from dividing by zero; it then sits at -.5.
        // Their length is .55 of the height, but 13 at most.
        static Drawing Gape(double w, double h, int count) => OpenMouth(
            Smooth([(-w, 0), (0, -h * .15), (w, 0), (w * .55, h), (-w * .55, h)]),
            Fill(Ellipse(0, h, w * .6, h * .4), "#FF6F86")
            + Repeat(count, i =>
                Fill(Polygon([(-5, -3), (5, -3), (0, Math.Min(h * .55, 13))], 0), Tooth).At((i / Math.Max(1.0, count - 1) - .5) * w, 0)),
            3.4);

        // The side puts the one visible tooth left for "bored" and right for "sad". The wave is
        // scaled as a shape before it is stroked, so the line stays 4.4 wide at any size.
        Drawing Closed(int side) =>
            Part(Polygon("-4,0 4,0 0,8", 0).At(side * half * .4, height * .36), Tooth, null, 1, 0, 0, EyeInk)
            + Line(((Shape)"M-.7 .4Q-.35 .2 0 .4T.7 .4").Scaled(half, height), EyeInk, 4.4);
    }

    /// <summary>For a beak or jaw that is only ever shut or open.</summary>
    public static Moods Beak(Drawing shut, Drawing open) =>
        new() { ["normal"] = shut, ["open"] = open, ["angry"] = open, ["happy"] = open, ["hurt"] = open, ["special"] = open };

    /// <summary>
    /// The outline comes last to cover the edge where the inside was clipped.
    /// </summary>
    public static Drawing OpenMouth(Shape shape, Drawing inside, double edge) =>
        Fill(shape, Throat) + inside.Clipped(shape) + Line(shape, EyeInk, edge);

    /// <summary>A level line that bends towards a point so far below its middle.</summary>
    public static Shape Bow(double x, double y, double half, double sag) => $"M{x - half} {y}Q{x} {y + sag} {x + half} {y}";

    /// <summary>
    /// A chevron whose tip points against the sign of reach, so callers pass a sign that turns it
    /// towards the nose.
    /// </summary>
    private static Shape Squeezed(double x, double y, double reach, double half) =>
        $"M{x + reach} {y - half}L{x - reach * .85} {y}L{x + reach} {y + half}";
}
