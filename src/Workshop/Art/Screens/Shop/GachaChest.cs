/*
 * Builds one figure of named parts, an open chest with a glow and gear rising out of it. The gear
 * is not drawn here: Piece fetches finished drawings from the gear painters, so the chest follows
 * a change to those icons. The names in Joints repeat keys of Parts, so renaming a part means
 * changing both.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The figure of the gear draw: a chest so full that it will not shut.</summary>
public sealed class GachaChest : FigurePainter
{
    private const string Wood = "#C2503F";

    public override IEnumerable<Figure> Figures() =>
    [
        new("gacha_chest", "Box")
        {
            Density = 1.9,
            Plays = "idle:idle_open",
            Joints = "back:0,-74 glow:0,-100 contents:0,-74 sparks:0,-130 emblem:0,-62",
            Parts = new()
            {
                ["shadow"] = GroundShadow(104, 15),
                ["back"] = Part(Smooth("-76,-70! -82,-122 -62,-152 0,-160 62,-152 82,-122 76,-70!"), Shaded(Wood, .4),
                    Fill(RoundBox(-64, -142, 128, 76, 26), "#5A1F45")),
                ["glow"] = Glow(0, -104, 120, "#FFD86A", .95),
                ["contents"] = Piece<WeaponIcons>(13).At(-58, -116, .98, -72) + Piece<HeadIcons>(5).At(56, -100, .7, 16)
                    + Piece<BodyIcons>(9).At(0, -112, .82),
                ["sparks"] = Sparkle(-104, -96, 9) + Sparkle(44, -168, 11) + Sparkle(104, -132, 8) + Sparkle(-30, -174, 6),
                ["front"] = Part(Polygon("-82,-72 82,-72 74,-2 -74,-2", 10), Wood, Line("M-90 -44H90M-90 -22H90", Shaded(Wood, .5), 3, .6)
                    + BothSides(side => Fill(RoundBox(side * 52 - 9, -80, 18, 90), Gold)))
                    + Part(RoundBox(-88, -80, 176, 16, 7), Gold, shade: 3),
                ["emblem"] = Detail(RoundBox(-15, -70, 30, 36, 9), Gold, Fill(Ellipse(0, -55, 5) | RoundBox(-2, -54, 4, 13, 2), Wine)),
            },
        },
    ];

    /// <summary>
    /// Finds a picture by the three-digit end of its name, so 13 looks for "_013". First throws
    /// when there is none, so removing an icon used here breaks the chest.
    /// </summary>
    private static Drawing Piece<T>(int number) where T : GearPainter, new() =>
        new T().Paint().First(picture => picture.Name.EndsWith($"_{number:000}")).Drawing;
}
