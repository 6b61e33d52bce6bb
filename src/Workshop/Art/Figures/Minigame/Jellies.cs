/*
 * Builds two figures from one shared body, which differ in name, colour and the sprig on top.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The little jellies that hop home over wool threads: blueberry with a leaf, cherry with a stalk.</summary>
public sealed class Jellies : FigurePainter
{
    /// <summary>
    /// Public, so that other drawings can use the same two colours.
    /// </summary>
    public const string Blueberry = "#58A8F5", CherryPink = "#FF7FA8";

    /// <summary>
    /// The leaf is rooted at 2,-122, the very point of the top joint, so it swings from its root.
    /// The pink one's stalk starts there too; move root and joint together.
    /// </summary>
    public static Figure Blue => Jelly("obj_slime01", Blueberry,
        Piece(Smooth("2,-122! 8,-152 40,-164! 36,-134"), Green, Line("M6 -126L28 -150", Lit(Green, .6), 3)));

    public static Figure Pink =>
        Jelly("obj_slime02", CherryPink, Cord("M2 -122Q0 -156 -24 -164", "#6FAE48", 7) + Detail(Ellipse(-26, -164, 6), Brown));

    public override IEnumerable<Figure> Figures() => [Blue, Pink];

    /// <summary>
    /// Parts run from back to front: the sprig comes first, so the ivory icing of the body hides
    /// its root. The cheeks open a slot of their own on the face bone and move with the face. Plays
    /// pairs each name with another one, as in Idle with wobble, and Scale shrinks the drawing to
    /// .6 of these coordinates.
    /// </summary>
    private static Figure Jelly(string name, string colour, Drawing sprig) => new(name, "Hopper")
    {
        Sheet = "Minigame",
        Scale = .6,
        Density = 1.4,
        Joints = "body:0,-30 face:8,-54 top:2,-122",
        Plays = "Idle:wobble Hope:hope Sad:dread Rebound:rebound",
        Parts = new()
        {
            ["top"] = sprig,
            ["body"] = Part(Smooth("0,-112 44,-90 66,-38 54,-6 0,2 -54,-6 -66,-38 -44,-90"), colour,
                    Fill(Ellipse(4, -8, 46, 17), Paler(colour, .6), .7) + Fill(Ellipse(0, 0, 14, 7).At(-40, -68, turn: -56), White, .85),
                    5, fill: Diagonal(Paler(colour, .35), colour, Deeper(colour, .12)))
                + Part(Smooth("-30,-102 -20,-117 -6,-123 4,-136! 16,-120 31,-104 20,-94 8,-97 -4,-91 -16,-97"), Ivory, edge: 4, shade: 3),
            ["cheeks:face"] = Cheek(-28, -38, 10, 7, "#FFC2D4", .9) + Cheek(45, -38, 9, 7, "#FFC2D4", .9),
            ["eyes"] = CuteEyes(-12, 30, -57, colour, 10, 14),
            ["mouth"] = CuteMouth(9, -40, 10),
        },
    };
}
