/*
 * Paints the icons of passive bonuses, one picture for a status. Paint lists status names with
 * their drawings, and Passive makes the full picture name and puts the picture on the Passives
 * sheet. Most drawings come straight from Motifs or pair two of them through Marked; the wooden
 * sword, broken crown and mitten are drawn by private methods here.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>What costumes give for being owned; the academy teaches most of it too.</summary>
public sealed class PassiveIcons : IPainter
{
    public IEnumerable<Picture> Paint() =>
    [
        Passive("attack", BothSides(side => WoodenSword().Turned(side * 42))),
        Passive("healthrecovery", HealingDrop()),
        Passive("health", Heart()),
        Passive("cooltime", Marked(Hourglass().Scaled(1, -1), Arrow("#8FE6F5"))),
        Passive("attackspeed", BothSides(side => Wing(side, "#F4F0FF").At(side * 12, 4, .92)) + Sword().At(0, -3, .8, -45)),
        Passive("gold", Marked(Coin(), Arrow())),
        Passive("bossmonsterdamage", BothSides(side => CrownHalf(side).Turned(side * 7, 0, 40).At(0, -4, .94)) + Glint(24, -40, 9, Coral)),
        Passive("skilldamage", Piece(Ngon(0, 0, 44, 6, round: 9), "#7A7BF5")
            + Repeat(5, i => Cord("M0 30V47", Ivory, 5, 2.2).Turned(i * 72)) + GoldStar().At(0, -2, .74)),
        Passive("criticaldamage", Burst()),
        Passive("normalmonsterdamage", Grump() + Each([-35, 40], turn =>
            Detail(RoundBox(-18, -6, 36, 12, 5).At(22, -28, 1, turn), Skin, Fill(Ellipse(22, -28, 5), Ivory), edge: 2.2))),
        Passive("buddyattack", Marked(Paw(), Arrow())),
        Passive("basicattackdamage", Burst().At(22, -22, .58) + Mitten().At(-8, 8, 1, 35)),
    ];

    /// <summary>
    /// The status is wrapped on both sides, so "attack" becomes icon_passive_attackrate. Entries in
    /// Paint therefore leave out the ending "rate".
    /// </summary>
    private static Picture Passive(string status, Drawing drawing) =>
        Picture.Icon($"icon_passive_{status}rate", drawing) with { Sheet = "Passives" };

    private static Drawing WoodenSword() => Detail(RoundBox(-5, 24, 10, 30, 5), Brown)
        + Piece(Polygon("-11,26 -12,-42 0,-60 12,-42 11,26", 4), "#E0A868", Line("M0 18V-38", "#A9683A", 3), shade: 3)
        + Detail(RoundBox(-19, 22, 38, 10, 5), Coral);

    private static Drawing CrownHalf(int side)
    {
        // The jagged inner edge is the same for both sides and only the outer edge moves to side *
        // 70, so the halves match along the break. Paint then turns them by 7 degrees in opposite
        // directions about (0, 40), which opens the crack towards the top.
        var half = Polygon([(2, -60), (8, -14), (-7, 0), (7, 16), (-2, 50), (side * 70, 50), (side * 70, -60)], 0);
        return Piece(Anatomy.CrownShape().At(0, 38, .92) & half, Gold, Anatomy.Band(22, 20, DeepGold, opacity: .5))
            + Detail(Ellipse(side * 24, 12, 6), Coral);
    }

    /// <summary>
    /// The zigzag's steps add up to 52, the width of the palm, and return to its starting height,
    /// so the pattern runs from edge to edge. The cuff comes last to cover the palm's lower end.
    /// </summary>
    private static Drawing Mitten() =>
        Piece(RoundBox(-26, -36, 52, 62, 24), Coral, Line("M-26 8l9 -7l9 7l8 -7l9 7l9 -7l8 7", Cream, 4))
        + Piece(Ellipse(0, 0, 10, 17).At(-24, -2, 1, -12), Coral, shade: 3) + Piece(RoundBox(-23, 20, 46, 17, 7), Cream);
}
