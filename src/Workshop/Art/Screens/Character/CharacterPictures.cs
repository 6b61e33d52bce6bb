/*
 * Paints the pictures for item details, the dice table, traits, costumes and bonds into one atlas,
 * apart from the honeycomb, which names its own sheet. Paint gives each drawing its size and name.
 * Some helpers draw from the upper left corner, while others draw around an origin so that they
 * can be moved, turned or mirrored when a larger scene is put together.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>What the item popups, the dice table and the wardrobe show.</summary>
public sealed class CharacterPictures : IPainter
{
    private const string Atlas = "Character", Pale = "#B9A2CC";

    /// <summary>
    /// The honeycomb is 150 by 130, two columns of 75 and two rows of 65, with odd rows shifted by
    /// half a column; the third row and column fill the far edges. The right leg of the open lock's
    /// bow stops at y -12, above the body's top at -4. The spool is drawn around x 0 and so moves
    /// by 280, half its picture's width.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Plain("detail_pattern", 150, 130, HeadPattern(), Atlas) with { Density = .6, Sheet = "Honeycomb" },
        Sliced("dice_table_slice", 480, 240, 52, DiceTable(), Atlas),
        Round("trait_die", 100, Die(), Atlas),
        Round("trait_unlocked", 64, Line("M-2 -2v-14a13 13 0 0 1 26 0v4", Pale, 6) + Fill(RoundBox(-20, -4, 38, 30, 8), Pale), Atlas),
        Plain("costume_stage", 392, 432, Stage(), Atlas),
        Plain("dressing_room", 1080, 380, DressingRoom(), Atlas),
        Plain("costume_spool", 560, 260, Spool().At(280, 0), Atlas),
        Round("bond_rosette", 380, BondRosette(), Atlas) with { Density = 1 },
        Round("new_skill_slot", 400, EmptySlot(), Atlas) with { Density = 1 },
    ];

    /// <summary>A tile of honeycomb.</summary>
    private static Drawing HeadPattern() =>
        Repeat(3, row => Repeat(3, i => Fill(Ngon(i * 75 - row % 2 * 37.5, row * 65, 30, 6, round: 5), White, .08)));

    /// <summary>
    /// The corners of wood and felt end 40 and 43 units from the edge, inside the slice border of
    /// 52, so they keep their form when the table stretches.
    /// </summary>
    private static Drawing DiceTable() => Plank(4, 4, 472, 232, Walnut, 36)
        + Slab(RoundBox(19, 19, 442, 202, 24), Vertical("#2F9C7C", "#1F6E64"), "#4A2A26", edge: 2, light: "#1F6E64");

    /// <summary>
    /// The darker block sits 10 lower and shows as the die's side. Integer division puts pips 0 and
    /// 1 at y -32 and pips 2 and 3 at y 22, evenly about the face's middle at -5.
    /// </summary>
    private static Drawing Die() => Part(RoundBox(-43, -35, 86, 80, 20), "#E0B8A0", edge: 3, shade: 0, rim: 0)
        + Part(RoundBox(-43, -45, 86, 80, 20), PaperTop,
            Repeat(4, i => Fill(Ellipse(i % 2 * 60 - 30, i / 2 * 54 - 32, 3.6), Pencil, .5)), edge: 3, shade: 3);

    /// <summary>A little stage between curtains.</summary>
    private static Drawing Stage()
    {
        var card = Inset(392, 432, 28, 0);
        var light = Fill(Ellipse(196, 230, 190), "#FFF0C0", .25) + Fill(Ellipse(196, 230, 130), "#FFF0C0", .35);
        var boards = Plank(-10, 366, 412, 80, Pine, 4);
        var curtain = Part(Smooth("-10,-10! 74,-10! 58,130 20,250! 36,372! -10,372!"), "#D9546E",
            Line("M22 0Q20 130 4 240M48 0Q40 130 12 244", "#A82E5E", 4, .6)) + Detail(RoundBox(-8, 242, 36, 14, 7), Gold);
        // Only the left curtain is drawn; the right one is its mirror image from x 392. Boards and
        // curtains overrun the card, so the scene is clipped before the fine border goes on.
        var scene = light + boards + curtain + curtain.At(392, 0, flip: true);
        return Fill(card, Vertical("#F6AE9A", "#FFDCA6")) + scene.Clipped(card) + Hair(392, 432, 28, "#FFF3CF", 3, .8);
    }

    /// <summary>What lies under the wardrobe: a line of washing, a mirror, hat boxes and a rug.</summary>
    private static Drawing DressingRoom()
    {
        string[] colours = [Coral, Teal, Gold, Periwinkle, Pink];
        // The pieces follow the sag of the line. The first hangs at x 300, y 70, where the line is
        // at about 69; the middle one at x 540, y 86, where it is at 85. The offsets count from
        // index 2, so they suit five colours and need changing with another number. Odd pieces are
        // socks.
        var washing = Line("M60 20Q540 150 1020 20", "#F2C48A", 4) + BothSides(side => DrawingPin(540 + side * 480, 20, Gold, 10))
            + Repeat(colours.Length, i => Washing(colours[i], isSock: i % 2 == 1).At(300 + i * 120, 86 - Math.Pow(i - 2, 2) * 4, 1, (2 - i) * 3));
        var rug = Part(Ellipse(540, 322, 330, 42), "#8E2F54", Seam(Ellipse(540, 322, 308, 31), PaleGold, .6, 3), shade: 0);
        var mirror = Plank(106, 270, 24, 60, Walnut, 6) + Plank(58, 322, 120, 18, Walnut, 8) + Part(Ellipse(118, 186, 72, 106), Gold)
            + Part(Ellipse(118, 186, 57, 91), "#9CC4F0", Line("M80 180L136 112M92 212L154 136", White, 12, .4), shade: 0);
        // Each box stands on its origin and is 86 high with its lid, so steps of 88 stack them
        // with the lowest drawn first.
        var boxes = HatBox(190, Teal).At(936, 344) + HatBox(150, Pink).At(926, 256) + HatBox(104, Gold).At(942, 168, 1, 5);
        return Fill(RoundBox(0, 280, 1080, 100), Vertical("#4A2850", "#2C163C")) + washing + rug + mirror + boxes;
    }

    /// <summary>A shirt or a sock that hangs from a peg at the origin.</summary>
    private static Drawing Washing(string colour, bool isSock)
    {
        var cloth = isSock
            ? Smooth("-18,0! 18,0! 18,58 40,76 30,100 -6,88 -18,66")
            : Polygon("-28,0 28,0 58,26 42,46 30,36 32,100 -32,100 -30,36 -42,46 -58,26");
        // The stripes are 120 wide to cross the shirt, which spans 116. The peg comes last,
        // reaching 14 above and below the origin to grip both line and cloth.
        return Part(cloth, colour, Repeat(3, i => Fill(RoundBox(-60, 18 + i * 28, 120, 9), Cream, .7)))
            + Detail(RoundBox(-5, -14, 10, 28, 4), Straw);
    }

    private static Drawing HatBox(double width, string colour) =>
        Part(RoundBox(-width / 2, -72, width, 72, 10), colour, Fill(RoundBox(-10, -72, 20, 72), Cream, .85))
        + Part(RoundBox(-width / 2 - 7, -86, width + 14, 24, 8), Lit(colour, .3));

    /// <summary>A spool of golden thread to stand on, from the middle of its top.</summary>
    private static Drawing Spool()
    {
        // The arcs have the same radii, 196 by 34, as the foot of the drum, so the thread follows
        // its curve.
        var thread = Repeat(7, i => Line(Arc(0, 84 + i * 15, 196, 34, 0, 180), DeepGold, 3, .6));
        return Part(Ellipse(0, 196, 262, 54), Walnut) + Part("M-196 70V180A196 34 0 0 0 196 180V70Z", Gold, thread)
            + Part(Ellipse(0, 74, 262, 54), Walnut, shade: 0) + Part(Ellipse(0, 58, 262, 52), Pine, Stitches(Ellipse(0, 58, 226, 38)));
    }

    /// <summary>
    /// The ribbon tails come first so that the rosette hides their upper ends.
    /// </summary>
    private static Drawing BondRosette() =>
        BothSides(side => Part(Polygon([(side * 10, 40), (side * 90, 20), (side * 136, 166), (side * 88, 146), (side * 56, 184)]), Violet))
        + Rosette(0, -34, 146, Pink) + Seam(Ellipse(0, -34, 120));

    private static Drawing EmptySlot() => Part(Ngon(0, 0, 196, 6, round: 34), Plum3, fill: Vertical(Plum3, "#2C163C"), outline: Gold, edge: 7)
        + Seam(Ngon(0, 0, 156, 6, round: 24), Lilac, .7, 6) + Line("M-50 0H50M0 -50V50", PaleGold, 26);
}
