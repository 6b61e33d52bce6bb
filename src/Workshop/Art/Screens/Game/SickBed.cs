/*
 * Draws the bed in overlapping layers: the head with its pillow, the sheet, and a quilt that can
 * be stretched. Head and sheet use screen coordinates for their paths as well as their boxes, so a
 * path that moves needs its box moved with it. The quilt is drawn from its own origin, with posts
 * at the same 448 from the middle as those of the head.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The bed in which the hero lies after a defeat, drawn where it stands on the screen.</summary>
public sealed class SickBed : IPainter
{
    private const string Atlas = "SickBed";

    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "bed_head", Head()) { Box = new Area(40, 320, 1000, 590) },
        new(Atlas, "bed_sheet", Sheet()) { Box = new Area(70, 780, 940, 152) },
        Sliced("bed_quilt", 968, 200, new Edges(0, 20, 0, 100), Quilt(), Atlas),

        // For a hero at rest, in place of his weapon.
        new("Main", "empty_hand", Fill(Ellipse(0, 0, 1), "#FFFFFF02")) { Box = Area.Centred(4) },
    ];

    private static Drawing Head()
    {
        const string Board = "110,900! 110,470! 300,420 540,330 780,420 970,470! 970,900!";
        // Follows the board about 40 units further in, 150 for 110 and 506 for 470, and stays open
        // at the foot, where both ends stop at 900. A change to the board's points has to be
        // repeated here.
        var carving = Line(Smooth("150,900! 150,506! 310,460 540,372 770,460 930,506! 930,900!", closed: false), "#6D341A", 5, .45);
        return Slab(Smooth(Board), Vertical(Pine, Brown), "#5A2D2B", carving, 5, "#FFD9A0")
            + BothSides(side => Plank(512 + side * 448, 430, 56, 520, Walnut, 16)
                + Part(Ellipse(540 + side * 448, 410, 40), Gold, edge: 4.5))
            + Part(Smooth("240,540! 540,524 840,540! 826,680 850,830! 540,836 230,830! 254,680"), "#E4E0FF",
                Repeat(8, i => Fill(RoundBox(250 + i * 76, 500, 26, 360), Periwinkle, .28)), edge: 4.5, shade: 12);
    }

    /// <summary>
    /// The ovals come after the sheet because they lie across its upper hem: their centres are at
    /// 810, where the hem is near 800.
    /// </summary>
    private static Drawing Sheet() =>
        Part(Smooth("84,812! 540,800 996,812! 1002,860 996,914! 540,924 84,914! 78,860"), Cream, Seam("M90 894Q540 912 990 894", Coral, .9),
            edge: 4.5)
        + Part(Ellipse(470, 810, 27, 24), Skin) + Part(Ellipse(700, 810, 27, 24), Skin);

    /// <summary>With the posts beside it and the footboard; only its upper part stretches.</summary>
    private static Drawing Quilt() =>
        BothSides(side => Part(RoundBox(456 + side * 448, -40, 56, 190), Walnut, edge: 4, fill: Horizontal(Lit(Walnut, .2), Walnut)))
        + Slab(RoundBox(40, -60, 888, 200, 30), "#46368A", "#241758", edge: 5, light: "#5A4396") + Plank(5, 118, 958, 76, Oak, 22);
}
