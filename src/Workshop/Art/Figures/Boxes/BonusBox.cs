/*
 * Draws a wooden box on two legs with eyes showing under a tilted lid. Figures yields a single
 * figure whose Parts are listed from the feet up to the label. Shoe builds both legs, and the
 * front panel is listed after them, so their upper ends can tuck in behind it.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The lost property box: it has run after its owner until its shoes wore out, and peeps from under its lid for him.</summary>
public sealed class BonusBox : FigurePainter
{
    private const string Wood = "#D98A4A", Seam = "#A9562F", Twine = "#FFE9C4";

    public override IEnumerable<Figure> Figures() =>
    [
        new("bonus_box", "Box")
        {
            // The eyes are centred at -153, between the front's top edge at -138 and the lid's
            // lower edge near -168. Twine and lid share one placement so that they tilt together;
            // the turn by -6 is around the origin and swings them about 19 to the left at that
            // height, which the shift of 18 takes back. The label is drawn hanging from its own
            // origin, then placed near its joint.
            Scale = .7,
            Density = 1,
            Joints = "front:0,-56 lid:0,-168 eyes:0,-156 emblem:44,-126",
            Parts = new()
            {
                ["foot-back"] = Shoe(-38, Cream),
                ["foot-front"] = Shoe(34, Gold),
                ["inside:front"] = Part(RoundBox(-68, -170, 136, 52, 8), Plum2, shade: 0, rim: 0, fill: Vertical(Plum1, Plum2)),
                ["eyes"] = BothSides(side => Fill(Ellipse(side * 23 + 4, -153, 16, 17), Ivory) + Eye(side * 23 + 8, -153, 8, 10.5)),
                ["front"] = Part(Polygon("-78,-138 78,-138 71,-48 -71,-48", 10), Wood, Line("M-90 -108H90M-90 -78H90", Seam, 4, .7)
                    + BothSides(side => Fill(RoundBox(side * 68 - 14, -150, 28, 120), Seam, .55)
                        + Spots($"{side * 64},-124,3.5 {side * 61},-62,3.5", PaleGold))
                    + Cord("M-90 -116Q0 -104 90 -128", Twine, 5, 2), edge: 4.6),
                ["sock:front"] = Part(((Shape)"M-46 -138L-48 -102L-32 -94").Thick(19), Coral, Line("M-70 -130h50m-50 16h50", Cream, 7),
                    shade: 3),
                ["lid"] = Cord("M0 -196C-44 -236 -46 -190 0 -196C36 -240 50 -198 0 -196", Twine, 6).At(18, 2, 1, -6)
                    + Part(RoundBox(-86, -196, 172, 28, 10).At(18, 2, 1, -6), Teal, edge: 4.6, shade: 5),
                ["emblem"] = (Cord("M0 0V16", Twine, 4, 2.4)
                    + Piece(Polygon("-10,12 10,12 23,26 23,70 -23,70 -23,26", 5), Cream, Fill(Letters(0, 47, "?", 46, title: true), Coral))
                    + Fill(Ellipse(0, 20, 3.5), Brown)).At(44, -124, 1, -10),
            },
        },
    ];

    /// <summary>
    /// Leg, sole and shoe are built around x 0 and moved as one, without mirroring, so both feet
    /// point the same way. The leg starts at -56, eight units above the front's lower edge.
    /// </summary>
    private static Drawing Shoe(double x, string sock) => (Limb("M0 -56V-26", sock, 16)
        + Part(Polygon("-18,-5 40,1 38,9 -18,3", 3), Cream, shade: 0, rim: 0)
        + Part(Smooth("-15,-32! 11,-32! 15,-23 34,-25 42,-12! 10,-3 -18,-3!"), "#C2503F", Line("M3 -25l9 -2M7 -17l10 -3", Cream, 3),
            edge: 4.2, shade: 4)).At(x, 0);
}
