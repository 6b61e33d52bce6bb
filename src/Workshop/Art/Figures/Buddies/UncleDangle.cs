/*
 * Draws a floating fish with a monocle and a lantern, matching Parts to Joints by name. The "head"
 * part holds the whole trunk of the fish and the stalk above it, while fins, tail and lantern are
 * parts of their own. Jaw draws the lower jaw at a given angle, which gives the mouth its two
 * states.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>An anglerfish with a monocle who swims through the air, a lantern dangling before his nose.</summary>
public sealed class UncleDangle() : Buddy(116, "UncleDangle", "Flutter")
{
    private const string Scales = "#27AAA0", Fin = "#B05AD0", Belly = "#BFF0D6", Ray = "#E0A8F0";

    protected override string Joints => """
        body:0,-60 head:0,-60 face:24,-78 tail:-48,-58 wing-front:-16,-50 wing-low:10,-18 top:-14,-106 drop:88,-138
        """;
    protected override string Gains => "head:.4 top:.5 tail:.8";

    /// <summary>
    /// The stalk ends at 88,-138, which is both the "drop" joint and the start of the lantern's
    /// line; move the three together. Each puts the monocle's glass behind the eyes in every mood,
    /// whatever its name, so the glass stays when the mood changes. Its ring, on the same centre
    /// 46,-80, is a separate part.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(54, 9, opacity: .3),
        ["tail"] = Part(Smooth("-44,-66! -70,-86 -96,-94! -90,-72 -84,-58! -90,-44 -94,-24! -68,-32 -44,-48!"), Fin,
            Line("M-56 -62L-84 -82M-56 -57H-76M-56 -52L-82 -34", Ray, 3)),
        ["top"] = Piece(Polygon("-48,-84 -54,-116 -36,-108 -32,-132 -16,-116 -6,-134 6,-104", 3), Fin),
        ["wing-low"] = Piece(Smooth("20,-22! 14,-2 -6,6! -6,-20!"), Fin),
        ["head"] = Cord("M22 -108C24 -160 82 -166 88 -138", Scales, 5)
            + Part(Smooth("8,-116 48,-104 66,-68 58,-30 14,-12 -34,-24 -56,-58 -36,-100"), Scales,
                Fill(Ellipse(22, -14, 56, 24), Belly) + Spots("-26,-86,5 -38,-68,3.6 -14,-100,3.2", Belly, .6))
                    + Cheek(0, -62, 8, 5, "#FFB0B8", .7),
        ["eyes"] = CuteEyes(12, 46, -80, Scales, 7, 10, Ivory).Each((_, eyes) => Fill(Ellipse(46, -80, 13), "#E4FBFF", .6) + eyes),
        ["monocle:face"] = Line("M56 -70Q74 -56 64 -42", Gold, 2.4, 1, (1, 4)) + Cord(Ellipse(46, -80, 14), Gold, 3, 1.8),
        ["mouth"] = Beak(Jaw(0), Fill(Smooth("4,-52! 36,-58 66,-56! 62,-36 30,-34"), "#7A1F3F") + Jaw(16)),
        ["drop"] = Line("M88 -138V-126", OutlineOf(Gold), 4) + Lantern(88, -110, 13),
        ["wing-front"] = Piece(Smooth("-12,-54! -30,-58 -46,-50! -40,-38 -34,-26! -20,-34 -10,-46!"), Fin,
            Line("M-18 -50L-36 -49M-18 -46L-30 -35", Ray, 2.6), shade: 2),
    };

    /// <summary>
    /// Teeth and lip turn as one about 4,-50, next to the lip's rear end. At 0 the front end is at
    /// 70,-48; at 16 it drops to about 67,-30 and uncovers the dark mouth. The lip comes after the
    /// teeth and covers their roots.
    /// </summary>
    private static Drawing Jaw(double open) => (
        Each([(20, -46), (36, -45), (52, -47), (65, -51)], tooth =>
            Detail(Polygon("-5,2 0,-12 5,2", 1.5).At(tooth.Item1, tooth.Item2), Ivory, null, 2, 0, 0))
        + Limb("M6 -50Q36 -34 70 -48", "#6FD4BE", 9)).Turned(open, 4, -50);
}
