/*
 * Builds the sprites of two screens, the village's notice board and the evening house with its
 * windows and door, plus the lawn. Board, Roof and House draw in screen coordinates, and Paint
 * moves each by the negated corner of its picture. Small parts are drawn around their own middle
 * and moved by half their size. Joinery gives the wooden parts a common look, and Roof serves both
 * the board and the house.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The village board and the house of the attendance. The large pieces are drawn where they stand on the screen.</summary>
public sealed class Village : IPainter
{
    private const string BoardAtlas = "VillageBoard";
    private const string HouseAtlas = "EveningHouse";
    private const string Whitewash = "#FFF8E6";

    /// <summary>
    /// Board().At(-48, -324) puts the screen point (48, 324) at the picture's corner, so the frame
    /// at (56, 330) lands at (8, 6). Window and door move by half their size, such as (150, 134)
    /// for 300 by 268. A piece that changes its size needs a new shift as well.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Plain("village_lawn", 1080, 140, Lawn(), "VillageLawn"),

        Plain("village_board", 984, 1600, Board().At(-48, -324), BoardAtlas),
        Plain("village_roof", 1068, 192, Roof(206, 366, Teal, 70).At(-6, -198), BoardAtlas),
        Plain("village_jellies", 216, 68, Repeat(3, i => Motifs.Jelly(i == 1 ? Pink : "#5FC0F5").At(38 + i * 70, 34, .6)), BoardAtlas),
        Round("village_pin_gold", 44, DrawingPin(0, -2, Gold), BoardAtlas),
        Round("village_pin_blue", 44, DrawingPin(0, -2, Blue), BoardAtlas),

        Plain("evening_house", 1068, 1740, House().At(-6, -140), HouseAtlas),
        Plain("house_window", 300, 268, Window().At(150, 134), HouseAtlas),
        Plain("house_door", 556, 460, Door().At(278, 230), HouseAtlas),
        Sliced("house_pane_lit", 72, 140, 30, Fill(Inset(72, 140, 26, 0), Between("#FFF3B0", "#FFB83C", 24, 140)), HouseAtlas),
        Plain("house_splendour", 420, 420, Splendour(), HouseAtlas),
        Plain("house_curtains", 216, 236, Curtains(), HouseAtlas) with { Density = 1.8 },
        Sliced("house_sill", 80, 64, 24, Joinery(RoundBox(4, 4, 72, 56, 14), Pine), HouseAtlas),
        Sliced("house_sill_gold", 80, 64, 24, Joinery(RoundBox(4, 4, 72, 56, 14), Gold), HouseAtlas),
        Plain("house_step", 572, 68, Joinery(RoundBox(6, 6, 560, 56, 16), Oak), HouseAtlas),
        Plain("house_sign", 180, 240, Cord("M38 4V44M142 4V44", Gold, 4) + Joinery(RoundBox(6, 42, 168, 192, 24), "#6C4791")
            + Line(RoundBox(15, 51, 150, 174, 17), Gold, 2.5), HouseAtlas),
    ];

    /// <summary>
    /// Sets the edge and shade values once, so that sills, shutters, frames and signs stay alike.
    /// The fill runs from a lighter tone of the colour down to the colour itself.
    /// </summary>
    private static Drawing Joinery(Shape shape, string colour, Drawing? pattern = null) =>
        Part(shape, colour, pattern, 3.5, 4, 2.5, fill: Vertical(Lit(colour, .2), colour), shadeOpacity: .16);

    /// <summary>
    /// The eaves always span 14 to 1066; the inset is what each side of the ridge draws in. An
    /// inset of 70 gives a ridge from 84 to 996.
    /// </summary>
    private static Drawing Roof(double top, double eaves, string colour, double inset)
    {
        var roof = Polygon([(14 + inset, top, 18), (1066 - inset, top, 18), (1066, eaves, 12), (14, eaves, 12)]);
        // Nineteen arcs of 64 make 1216 units, enough to pass the right eaves at 1066 even from
        // the start at x = -50.
        string tiles = string.Concat(Enumerable.Repeat("a32 24 0 0 0 64 0", 19));
        // The cast comes before the division, so the row count is whole: (366 - 206) / 38 gives 4
        // rows, at y 224, 262, 300 and 338. Odd rows start 32 further right, half a tile, so that
        // the joints alternate.
        return DropShadow(roof, 16, .3) + Masonry(roof, colour,
            Repeat((int)(eaves - top) / 38, row => Line($"M{row % 2 * 32 - 50} {top + 18 + row * 38}{tiles}", OutlineOf(colour), 3.5, .4)));
    }

    private static Drawing Lawn() =>
        Slab("M-20 40Q280 -4 560 26T1100 18V160H-20Z", Vertical("#8FAE58", "#4E7048"), "#4E7048", edge: 0, light: "#E4F0A0")
        + Each([200, 620, 800], x => Scenery.Tuft("#4E7F46").At(x, 110, 1.1))
        + Each([(60, 92), (330, 116), (1010, 98)], at => Daisies().At(at.Item1, at.Item2, 1.4));

    /// <summary>
    /// Three flowers around one point, which lets Lawn place and scale them as a clump.
    /// </summary>
    private static Drawing Daisies() =>
        Scenery.Flower(Cream).At(-20, 0, .9) + Scenery.Flower(Cream).At(4, 3, 1.2) + Scenery.Flower("#F7A0C0").At(28, 0, .8);

    private static Drawing Board()
    {
        var back = RoundBox(86, 350, 908, 1226, 14);
        // Five joints divide the back, 86 to 994, into six boards: 86 + 151 = 237 is the first and
        // 841 the last. They end 2 units inside the back.
        var joints = Repeat(5, i => Line($"M{237 + i * 151} 352V1574", "#4E2430", 4, .4));
        // Drawn around its own zero point, so that it can be turned on the spot before it is
        // placed at (356, 1664).
        var missingStar = PaperSheet(RoundBox(-70, -76, 140, 160, 8)) + Line(Star(0, -12, 44, 21), DeepGold, 5, dash: (9, 8))
            + Line("M-42 46H42M-28 64H28", Pencil, 6) + DrawingPin(0, -68);
        // The posts come first and vanish behind the frame, which ends at 1750; only their feet
        // down to 1900 stay visible. The loose sheets come last because they hang over the frame's
        // lower part.
        return Each([130, 890], x => Masonry(RoundBox(x, 340, 60, 1560, 12), Brown)) + Masonry(RoundBox(56, 330, 968, 1420, 26), Pine)
            + Fill(back, Vertical("#6E3A34", "#94553C")) + (joints + Glow(540, 420, 520, opacity: .3)).Clipped(back)
            + PaperSheet(RoundBox(-70, -66, 140, 150, 8), top: "#F8E8CE", foot: "#F5DDB8").At(330, 1664, turn: -13)
            + missingStar.At(356, 1664, turn: 5);
    }

    private static Drawing House()
    {
        (int X, int Y)[] bricks =
            [(84, 886), (364, 890), (660, 882), (924, 888), (90, 1300), (130, 1330), (940, 1720), (900, 1690), (96, 1590), (680, 1256)];
        var chimney = Masonry(RoundBox(170, 200, 100, 220, 8), "#C9603C") + Joinery(RoundBox(156, 184, 128, 36, 10), "#E8A878");
        var wall = Masonry(RoundBox(64, 470, 952, 1400, 14), "#FFD0A0",
            Each(bricks, brick => Fill(RoundBox(brick.X, brick.Y, 58, 22, 8), "#E89A78", .45)), Vertical("#FFDDB0", "#F5B088"));
        var gable = Masonry(Polygon("540,170,20 700,330 380,330"), "#FFDDB0") + Cord("M360 336L540 162L720 336", "#C93A3C", 26)
            + Fill(Ellipse(540, 268, 42), Whitewash) + Fill(Ellipse(540, 268, 34), "#FFC94A")
            + Line("M540 234V302M506 268H574", Whitewash, 6);
        // The order builds the depth. The roof, from 300 to 500, covers the chimney's foot at 420
        // and the wall's top at 470, and the gable then stands on the roof.
        return chimney + wall + Roof(300, 500, Coral, 110) + gable + Cord("M1012 1346H836", Brown, 9);
    }

    /// <summary>
    /// The shutters reach from 116 to 144 on either side. The frame is painted after them and ends
    /// at 118, so it overlaps each by 2 units and leaves no gap.
    /// </summary>
    private static Drawing Window() => BothSides(side => Joinery(RoundBox(side * 130 - 14, -112, 28, 224, 8), Teal,
            Repeat(7, slat => Line($"M{side * 130 - 14} {slat * 28 - 84}h28", OutlineOf(Teal), 2.5, .4))))
        + Joinery(RoundBox(-118, -128, 236, 256, 34), Whitewash);

    /// <summary>
    /// As with the window, the frame covers 2 units of each side post: the posts begin at 222, the
    /// frame ends at 224.
    /// </summary>
    private static Drawing Door() =>
        BothSides(side => Joinery(RoundBox(side * 247 - 25, -204, 50, 414, 12), Teal)) + Joinery(RoundBox(-224, -224, 448, 448, 40), Gold);

    private static Drawing Splendour()
    {
        var light = Sunrays(330, PaleGold).At(210, 220) + Glow(210, 220, 200, opacity: .5);
        // Rays and glow reach past the picture, so the clipping trims them to a rounded square 3
        // units inside it.
        return (light + Twinkles(new Area(20, 20, 380, 300), 12, 1)).Clipped(Inset(420, 420, 26, 3));
    }

    private static Drawing Curtains()
    {
        // The drape is drawn once, from the middle at x = 0 to the edge at -108, and mirrored by a
        // scale of -1. Moving the pair by 108, half of 216, brings it onto the pane, whose outline
        // then rounds the corners.
        var pane = Inset(216, 236, 26, 0);
        Shape drape = "M-108 0H0Q-65 14 -91 132Q-77 184 -79 236H-108Z";
        return (Fill(pane, "#2A1038", .22) + BothSides(side => Joinery(drape.Scaled(side, 1), "#D85A7A")).At(108, 0)).Clipped(pane);
    }
}
