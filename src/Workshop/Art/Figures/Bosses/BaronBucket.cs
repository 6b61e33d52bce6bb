/*
 * Draws an armoured boss on the default Brute rig, which Boss.Figures assembles from Joints, Gains
 * and Parts. The two hands are built differently: the back pail, arm, fist and shoulder form one
 * entry, while the front ones are split into tool, arm-front and fist. Pail, Pauldron and Strand
 * draw the repeated pieces, each from the place where it belongs on the figure.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The royal bucket bearer: one bucket for the lamp, one to be sure, and one for his head.</summary>
public sealed class BaronBucket : Boss
{
    /// <summary>
    /// Visor colours both the helmet's opening and the eyelids, so a lowered lid blends into the
    /// dark behind it.
    /// </summary>
    private const string Tin = "#B4CCEC", DarkTin = "#7C8CC4", Visor = "#3A1B56";

    protected override string Joints => "arm-front:-96,-174 tool:-150,-134 arm-back:92,-176 face:-16,-268 top:6,-340";
    protected override string Gains => "tool:-1.1 arm-back:.6 top:1.6 face:.6";

    /// <summary>
    /// The eyes have to stay inside the visor's opening, which spans -80 to 44 across and -300 to
    /// -238 down; the larger one covers -294 to -246. The mouth is replaced by Nothing in the
    /// normal and bored moods, and the moustache is an entry of its own so that it stays when the
    /// mouth goes.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(150, 18, opacity: .5),
        ["arm-back"] = Pail(146, -130) + Arm("M84 -176Q134 -174 144 -142", DarkTin, 38) + Fist(146, -132, Teal, 24) + Pauldron(102),
        ["foot-back"] = Boot(52, DarkTin, Line("M10 -40Q50 -50 90 -36", Visor, 3.6, .5)),
        ["foot-front"] = Boot(-44, Tin, Line("M-86 -40Q-46 -50 -6 -36M-72 -40Q-66 -20 -72 2", Visor, 3.6, .5)),
        ["body"] = Bulk(Smooth("0,-232 80,-208 102,-130 80,-62 0,-44 -82,-62 -104,-130 -82,-208"), Tin,
                Fill("M-62 -240H42L54 -30H-74Z", Teal) + Line("M-62 -240L-74 -30M42 -240L54 -30", Gold, 6) + Band(-98, 22, Coral, 8, -10))
            + Droplet(-12, -130, 20, Cream) + Piece(RoundBox(-30, -96, 38, 32, 8), Gold, Fill(RoundBox(-20, -87, 18, 14, 3), DeepGold)),
        ["top"] = Cord("M4 -336L8 -366", Brown, 12) + Strand(-72, -356, -420) + Strand(-46, -392, -424) + Strand(124, -370, -440)
            + Strand(128, -338, -428) + Strand(116, -312, -412) + Strand(96, -304, -396) + Strand(74, -322, -382)
            + Piece(RoundBox(-8, -378, 34, 20, 7), Gold),
        ["head"] = Part(Polygon("-58,-346 60,-346 96,-208 -104,-208", 10), Tin, Band(-334, 6, DarkTin, 3) + Band(-320, 6, DarkTin, 3)
                + Fill(RoundBox(-80, -300, 124, 62, 26), Visor), shade: 10, rim: 4)
            + Part(RoundBox(-112, -220, 216, 20, 10), Steel) + Cord("M74 -246C70 -160 -84 -160 -92 -216", Gold, 7)
            + Piece(Ellipse(72, -248, 11), Gold),
        ["eyes"] = Glare(-46, 8, -270, 24, Visor, 20, PaleGold),
        ["mouth"] = FangMouth(-20, -220, 24, 22).Each((mood, mouth) => mood is "normal" or "bored" ? Nothing : mouth),
        ["moustache:face"] = Moustache(-20, -228, 1.3, Cream),
        ["tool"] = Pail(-150, -132),
        ["arm-front"] = Arm("M-96 -174Q-138 -172 -148 -144", Tin, 40) + Pauldron(-98),
        ["fist"] = Fist(-150, -134, Teal, 25),
    };

    /// <summary>
    /// Each strand starts at 9,-372, inside the gold clasp that is added last and hides the roots.
    /// The value arch is the curve's control point, not its peak: Strand(-72, -356, -420) is only
    /// at -392 halfway along.
    /// </summary>
    private static Drawing Strand(double x, double y, double arch) => Cord($"M9 -372Q{x * .55} {arch} {x} {y}", Coral, 13);

    /// <summary>
    /// The band gets x as well, because it sags and its lowest point has to lie under the middle of
    /// this shoulder.
    /// </summary>
    private static Drawing Pauldron(double x) =>
        Part(Ellipse(x, -178, 29, 26), Steel, Band(-166, 20, Gold, 2, x)) + Detail(Ellipse(x, -184, 5), Gold);

    /// <summary>
    /// The origin is the grip, not the bucket: the handle's curve peaks at about y 0.5 and the rim
    /// hangs 44 lower. Callers therefore pass the position of the hand, as with Pail(-150, -132)
    /// and the fist at -150,-134. The water comes before the bucket, whose front covers its lower
    /// half.
    /// </summary>
    private static Drawing Pail(double x, double y) => (Cord("M-42 44C-44 -14 44 -14 42 44", Gold, 5)
        + Piece(Puff("-24,38,15 0,34,17 24,39,14"), Water) + Part(Polygon("-44,44 44,44 33,116 -33,116", 8), Tin, Band(86, 7, DarkTin, 3))
        + Piece(RoundBox(-49, 38, 98, 13, 6), DarkTin) + Droplet(-54, 68, 7) + Droplet(50, 20, 5, turn: 210)).At(x, y);
}
