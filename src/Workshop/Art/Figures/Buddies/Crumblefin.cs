/*
 * Draws a two-legged shark with crumble on its back and fin, and gives it to Buddy for the
 * "Strutter" rig. There is no head drawing: the face belongs to the body slot, although head still
 * has a joint and a gain. Crumbs scatters the loose bits over the puffs of crumble on fin and
 * back, and Grin draws both states of the mouth.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A land shark on two stubby feet, back and fin covered in golden crumble.</summary>
public sealed class Crumblefin() : Buddy(118, "Crumblefin", "Strutter")
{
    private const string Hide = "#4A9BDC", Fin = "#3476BE", Crumble = "#F5BC58";

    protected override string Joints => """
        tail:-34,-36 limb-back:34,-54 foot-back:18,-22 foot-front:-14,-22 body:0,-32 head:8,-70 face:34,-96 top:-14,-112 limb-front:-8,-62
        """;

    protected override string Gains => "head:.35 top:.5 limb-front:.8";

    /// <summary>
    /// The crumble is made in two layers: a soft Puff filled inside the part, then Crumbs placed on
    /// top of it near the same points. Moving one layer means moving the other, in the top slot as
    /// well as in the body.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(62, 10),
        ["tail"] = Part(Smooth("-28,-62! -58,-48 -74,-64 -94,-82! -92,-54 -86,-40! -98,-14! -76,-20 -60,-24 -24,-16!"), Hide),
        ["limb-back"] = Piece(Smooth("30,-62! 54,-56 70,-38! 48,-34 30,-42!"), Fin),
        ["foot-back"] = Paw(18, Fin, 22),
        ["foot-front"] = Paw(-14, Fin, 22),
        ["top"] = Part(Smooth("14,-122! -10,-156 -46,-172! -38,-140 -40,-96!"), Hide,
            Fill(Puff("-40,-170,16 -22,-158,13 -8,-148,10 -38,-150,9"), Crumble))
            + Crumbs("-42,-168,7 -26,-165,8 -12,-155,7 -32,-152,5"),
        ["body"] = Part(Smooth("20,-134 62,-124 90,-100 72,-72 50,-50 38,-20 2,-10 -36,-22 -48,-62 -30,-112"), Hide,
                Fill(Smooth("100,-98! 56,-88 16,-78 0,-48 -4,0! 70,0!"), "#FFF6E6") + Line("M-16 -88q-4 7 0 14M-25 -86q-4 7 0 14", Fin, 2.8)
                + Fill(Puff("-50,-66,12 -42,-88,13 -30,-108,15 -10,-124,14 12,-132,12"), Crumble)) + Cheek(10, -90, 7, 4.5, "#FFB0B8", .8)
            + Crumbs("-47,-72,7 -43,-92,8 -32,-110,9 -15,-125,8 4,-133,7 -24,-113,4") + Detail(Ellipse(-4, -122, 5), Coral)
            + Detail(Ellipse(-38, -80, 4.5), Coral),
        ["eyes"] = CuteEyes(24, 60, -105, Hide),
        ["mouth"] = Beak(Grin(1), Grin(1.5)),
        ["limb-front"] = Piece(Smooth("0,-68 2,-50 -10,-34 -30,-26! -26,-48 -14,-68"), Fin),
    };

    /// <summary>
    /// Reads space-separated "x,y,size" triples and draws a five-sided bit for each. Nothing is
    /// random: the fifth Ngon argument is x times 9, so bits at different x differ, yet the same
    /// text gives the same picture each time. For "-42,-168,7" the radius is 8.05, that argument is
    /// -378 and the last one 3.5.
    /// </summary>
    private static Drawing Crumbs(string places) => Each(places.Split(' ').Select(Values.Numbers),
        at => Detail(Ngon(at[0], at[1], at[2] * 1.15, 5, at[0] * 9, at[2] / 2), Crumble, edge: 2.2));

    /// <summary>
    /// Only the lower lip and the tongue depend on gape; the upper lip and the teeth stay where
    /// they are, so the jaw seems to drop. The lowest lip point is -80 + 19 * gape, which gives -61
    /// for the closed mouth at 1 and -51.5 for the open one at 1.5. The tongue follows from -58 to
    /// -48.
    /// </summary>
    private static Drawing Grin(double gape) => OpenMouth(
        Smooth([(18, -80, true), (44, -81), (70, -86, true), (58, -82 + 16 * gape), (38, -80 + 19 * gape), (24, -78 + 11 * gape)]),
        Fill(Ellipse(40, -78 + 20 * gape, 14, 8), "#FF7F7A") + Fill("M18 -84l7 12l5 -9l6 10l6 -10l6 9l5 -10l6 8l6 -14Z", White), 2.8);
}
