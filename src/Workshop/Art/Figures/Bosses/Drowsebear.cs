/*
 * Draws a sleepy bear on the default Brute rig, with Boss.Figures reading its Joints, Gains and
 * Parts. Most pieces are written directly in the figure's coordinates, so moving one means
 * changing its numbers and its joint together. Slipper draws both feet, each with part of the leg.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The keeper of the royal nap, in nightcap and slippers, with a hot-water bottle on a string.</summary>
public sealed class Drowsebear : Boss
{
    private const string Fur = "#9A54C8", Muzzle = "#FBE0D0";

    /// <summary>
    /// The tool joint is the hand that holds the string. The string, bottle neck and bottle in
    /// Parts are all centred on its x, -154, and the fist repeats it.
    /// </summary>
    protected override string Joints => "face:-16,-250 top:0,-310 tool:-154,-150 arm-front:-92,-184";
    protected override string Gains => "tool:-1.15";

    /// <summary>
    /// The moon on the belly is a disc of radius 30 less one of 26 set up and to the right, which
    /// leaves a crescent about 21 thick with the star in its opening. The eyes call BallEyes rather
    /// than Glare, so both radii, 21 and 23, are given outright. The bottle's pieces overlap to
    /// leave no gap: the string ends at -112 inside the neck, and the neck at -96 inside the
    /// bottle.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(146, 18, opacity: .5),
        ["arm-back"] = Arm("M88 -180Q130 -156 128 -104", Deeper(Fur, .25), 52),
        ["foot-back"] = Slipper(62),
        ["foot-front"] = Slipper(-46),
        ["body"] = Bulk(Smooth("0,-244 84,-214 116,-120 92,-68 0,-52 -94,-68 -116,-120 -86,-214"), Fur,
            Fill(Ellipse(-12, -112, 68, 54), Cream) + Fill(Ellipse(-14, -112, 30) - Ellipse(0, -122, 26), Gold)
            + Sparkle(18, -124, 11, Gold)),
        ["head"] = Each([(-80, -318), (78, -306)], ear =>
                Part(Ellipse(ear.Item1, ear.Item2, 31), Fur, Fill(Ellipse(ear.Item1, ear.Item2, 17), "#F9A4C0")))
            + Part(Smooth("-4,-330 72,-306 100,-244 108,-222! 94,-218! 70,-186 -6,-170 -82,-188 -104,-218! -116,-222! -106,-246 -80,-306"),
                Fur,
                Fill(Ellipse(-26, -210, 52, 38), Muzzle), shade: 9, rim: 4),
        ["eyes"] = BallEyes([(-60, -264, 21, 10), (14, -264, 23, -10)], Deeper(Fur, .2), cut: .08),
        ["mouth"] = FangMouth(-26, -210, 26, 24).Usually("bored"),
        ["nose:face"] = Piece(Smooth("-50,-240 -28,-246 -6,-240 -28,-218"), "#5A2A66", Spots("-36,-238,4", White)),
        ["top"] = Part(Smooth("-62,-318! -36,-374 24,-404 96,-388 140,-322! 96,-350 66,-348! 66,-312!"), Periwinkle,
                Ticking(Cream, 38, 12, 62))
            + Limb("M-60 -314Q0 -330 62 -306", Paler(Periwinkle, .5), 22)
            + Part(Puff("132,-312,14 148,-312,14 140,-298,14 140,-322,12"), Gold),
        ["tool"] = Cord("M-154 -150V-112", Cream, 5) + Piece(Polygon("-174,-120 -134,-120 -144,-96 -164,-96", 4), Gold)
            + Part(RoundBox(-192, -102, 76, 92, 26), Coral,
                Line("M-176 -76l22 12l22 -12M-176 -58l22 12l22 -12M-176 -40l22 12l22 -12", "#FFA890", 5)),
        ["arm-front"] = Arm("M-90 -180Q-118 -146 -148 -152", Fur, 48),
        ["fist"] = Fist(-154, -152, Paler(Fur, .2), 27),
    };

    /// <summary>
    /// The number turn sets both the lean of a slipper's ear and its place: -4 puts it at x - 26
    /// and 26 at x - 11. The ears come before the shoe, which covers their roots. Spots takes its
    /// positions as text, so x is written into the string instead of being added by At; Slipper(62)
    /// gets its eyes at 24 and 44.
    /// </summary>
    private static Drawing Slipper(double x) => Part(RoundBox(x - 26, -76, 58, 76, 20), Deeper(Fur, .25))
        + Each([-4, 26], turn => Piece(Drop(38, 17).At(x - 24 + turn / 2, -26, 1, turn), Cream))
        + Part(Smooth("-56,-8 -44,-34 -10,-36 12,-12! 36,-8! 36,2! -30,3").At(x, 0), Cream,
            Spots($"{x - 38},-21,3 {x - 18},-21,3", EyeInk) + Spots($"{x - 30},-12,4.5", Coral));
}
