/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire and
 * dresses the child in. The round eyes go into Brim and so lie in front of the face, with the
 * crown in Tuft listed after them.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A frog hood with eyes on top and a small crown between them.</summary>
public sealed class FrogPrince() : Costume(102, "frogprince")
{
    private const string Belly = "#E9F7B4";

    /// <summary>
    /// Both eyes are shifted the same way, not mirrored: at x -22 the white sits at -19 and the
    /// pupil at -17. The flower's green base spans y -100 to -84 once moved, and so hides the end
    /// of the shaft at -96.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Green, Cuff: Belly, Trousers: "#4E9E44", Boots: "#F2A23A")
    {
        Joints = "hood-tip:14,-178",
        Gains = "hood-tip:.35",
        Hands = Belly,
        Coat = Part(CoatShape, Green, Fill(Ellipse(10, -30, 24, 26), Belly)),
        Hood = Part(Smooth("10,-176 60,-156 78,-110 62,-64 10,-52 -46,-64 -66,-108 -46,-154"), Green) + Trim(Belly),
        Brim = Each([-22, 52], x =>
            Part(Ellipse(x, -170, 22), Green) + Detail(Ellipse(x + 3, -172, 13, 14), "#FFFBE6", edge: 2.5) + Eye(x + 5, -171, 6, 8)),
        Tuft = Part(CrownShape().At(14, -174, .55), Gold) + Detail(Ellipse(14, -186, 5), Coral, null, 2, 0, 0),
        Weapon = Shaft("#4FA65A", 96) + Group(
            BothSides(side => Piece(Smooth("34,-4 22,-30! 0,-10 26,14").Scaled(side, 1), "#FF9FC0", shade: 3)),
            Piece(Smooth("0,-48! 20,-16 0,16 -20,-16"), "#FFC4D8"),
            Piece(Ellipse(0, 12, 13, 8), "#5DB85F", shade: 3)).At(0, -104),
    };
}
