/*
 * Draws a walking blackboard whose face is chalk lines on the slate. Parts holds the body in
 * ordinary slots, while the eyes and the mouth are Moods tables with one drawing for each mood
 * name. Chalked and Pupils supply the eyes and Shoe the feet. The face is centred near x -10, so
 * features are mirrored around 0 first and moved afterwards.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The head of examinations, a walking blackboard that redraws her chalk face for every mood.</summary>
public sealed class HeadmistressSlate : Boss
{
    private const string Board = "#2F7A58", Frame = "#C0804C", Chalk = "#FFF8E4";

    /// <summary>
    /// Entries are split by the line break as well as by spaces. The tool joint matches the front
    /// fist and the pointer's placement at -164,-150.
    /// </summary>
    protected override string Joints => """
        foot-back:56,-110 foot-front:-50,-110 body:0,-110 head:0,-140 face:-10,-230 top:0,-326 arm-front:-116,-196 tool:-164,-150
        arm-back:116,-200
        """;

    protected override string Gains => "head:.5 foot-back:.7 foot-front:.7 arm-back:.6";

    /// <summary>
    /// The slate is inset by 17 on all four sides of the frame: 248 by 186 becomes 214 by 152. Each
    /// leg ends at the x given to its Shoe, 62 or -54, so change both numbers together. The two
    /// mood tables have different keys: shut and sad exist just for the eyes, bored, open and
    /// special just for the mouth.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(136, 18, opacity: .5),
        ["arm-back"] = Cord("M160 -150Q166 -120 160 -92", Cream, 3, 2)
            + Piece(RoundBox(134, -96, 54, 36, 12), Gold, Spots("148,-84,4 168,-72,5 174,-86,3", DeepGold))
            + Arm("M116 -200Q158 -194 160 -160", Deeper(Frame, .25), 18) + Fist(160, -152, Cream, 17),
        ["foot-back"] = Limb("M50 -116L62 -24", Deeper(Frame, .25), 20) + Shoe(62),
        ["foot-front"] = Limb("M-44 -116L-54 -24", Frame, 20) + Shoe(-54),
        ["body"] = Part(Smooth("-66,-150! 66,-150! 92,-72! 46,-62 0,-66 -46,-62 -92,-72!"), Violet, Ticking(Deeper(Violet, .35), 28, 4)
            + Band(-80, 30, Cream, 3)),
        ["top"] = Cord("M-50 -392L54 -350", Coral, 7) + Part(Ellipse(0, -368, 36, 32), Lilac, Line(Spiral(0, -368, 24, 1.5), Hairline, 3.4))
            + Part(Smooth("-86,-318! -50,-346 0,-352 50,-346 86,-318!"), Lilac,
                Line("M0 -350V-320M-14 -346Q-40 -340 -52 -322M14 -346Q40 -340 52 -322", Hairline, 3.4)),
        ["head"] = Part(RoundBox(-124, -326, 248, 186, 16), Frame, shade: 8)
            + Part(RoundBox(-107, -309, 214, 152, 7), Board, Line("M-80 -180Q0 -210 80 -290", White, 44, .06)
                + Line("M70 -192l20 20M90 -192l-20 20", "#FF9C8C", 4.5)
                + Line("M-96 -186v18M-89 -186v18M-82 -186v18M-100 -172l22 -10", Chalk, 2.4, .7), 2.6, 0, 0)
            + Piece(RoundBox(-134, -148, 268, 15, 6), Frame) + Detail(RoundBox(36, -160, 34, 10, 4), Chalk),
        ["glasses:face"] = BothSides(side =>
                Line(Smooth("10,-252 40,-270 80,-278! 70,-238 42,-222 16,-230").Scaled(side, 1).At(-10, 0), Pink, 5))
            + Line("M-20 -250H0M-10 -232l-10 22h12", Chalk, 4),
        ["eyes"] = new Moods
        {
            ["normal"] = Chalked("M22 -254L62 -258M16 -282L60 -296") + Pupils(),
            ["angry"] = Chalked("M22 -248L62 -264M10 -272L52 -302") + Pupils(),
            ["shut"] = Chalked("M24 -248Q42 -234 60 -250M16 -284L60 -292"),
            ["hurt"] = Chalked("M58 -260L28 -247L56 -236M16 -296L60 -288"),
            ["sad"] = Chalked("M16 -296L60 -288") + Pupils(),
        },
        ["mouth"] = new Moods
        {
            ["normal"] = Line(Bow(-12, -180, 28, -24), Chalk, 6),
            ["angry"] = Line(RoundBox(-46, -200, 68, 28, 8), Chalk, 5) + Line("M-44 -186H20M-28 -198v24M-12 -198v24M4 -198v24", Chalk, 3),
            ["hurt"] = Line("M-44 -182l11 -12l11 12l11 -12l11 12l11 -12l11 12", Chalk, 5),
            ["bored"] = Line("M-36 -186H12", Chalk, 6),
            ["open"] = Line(Ellipse(-12, -184, 15, 17), Chalk, 5),
            ["special"] = Line(Ellipse(-12, -184, 28, 18), Chalk, 5),
        },
        ["tool"] = Piece(Polygon("-6,26 -3,-200 3,-200 6,26", 3).At(-164, -150, 1, -10), Cream, Band(-360, 40, Coral)),
        ["arm-front"] = Arm("M-118 -196Q-128 -150 -160 -150", Frame, 18),
        ["fist"] = Fist(-164, -150, Cream, 19),
    };

    /// <summary>
    /// Takes lid and brow for the right eye and mirrors them before the shift: an x of 22 lands at
    /// 12 on the right and at -32 on the left. Shifting first would put the left one at -12.
    /// </summary>
    private static Drawing Chalked(Shape rightEye) => BothSides(side => Line(rightEye.Scaled(side, 1).At(-10, 0), Chalk, 5.5));

    /// <summary>
    /// Both pupils are placed outright, not mirrored, a few units left of the middle of their eyes,
    /// so she looks to one side. The shut and hurt eyes leave them out.
    /// </summary>
    private static Drawing Pupils() => Spots("-56,-246,10 26,-246,10", "#FFE25E");

    /// <summary>
    /// Built around x 0 and moved; the buckle adds x itself, and both shoes point the same way.
    /// </summary>
    private static Drawing Shoe(double x) =>
        Part(Smooth("-42,-2! -28,-20 -12,-34! 14,-36! 18,0! 4,0! 0,-8! -12,0!").At(x, 0), Brown)
            + Detail(RoundBox(x - 22, -26, 14, 12, 3), Gold);
}
