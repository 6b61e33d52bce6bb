/*
 * Turns each dungeon's land into two pictures, a banner for the dungeon tab and a floor for the
 * sweep. Paint holds the table of names, lands and litter, and sends every row through both Banner
 * and Floor. The banners share one sheet with the cellar and the rim, while the floors are passed
 * through Apart. The trial chamber is added by hand, with no door wall and no floor.
 */
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The lands of the dungeons as banners of the dungeon tab and as the floor that a sweep cleans.</summary>
public sealed class DungeonBanners : IPainter
{
    /// <summary>
    /// DoorPanel is the x at which the door's wall begins; the shade of a banner ends before it, at
    /// 600.
    /// </summary>
    private const double Width = 1032, Height = 261, DoorPanel = 706;

    public IEnumerable<Picture> Paint()
    {
        (string Name, Land Land, string Litter)[] dungeons =
        [
            ("diawanted", new WantedAlley(), "diamond"), ("goldcave", new PennyBurrow(), "coins"),
            ("puddingrush", new MidnightKitchen(), "pudding"), ("dicerage", new KingsGameTable(), "cards"),
        ];
        Picture[] tab =
        [
            .. dungeons.Select(dungeon => Banner(dungeon.Name, dungeon.Land.View.At(0, -310, .66), DoorWall())),
            Banner("trialchamber", new ExamHall().View.At(0, -356, .72), Nothing),
            Plain("dungeon_cellar", Width, Height, Cellar()),
            Sliced("dungeon_luck_rim", 96, 96, 40, Hair(96, 96, 32, PaleGold, 7)),
        ];
        // A new row in the table yields a banner and a floor at once. Its litter must name an
        // ornament of that same land, since Floor asks the land for it.
        return [.. tab.OnSheet("DungeonTab"), .. dungeons.Select(dungeon => Floor(dungeon.Name, dungeon.Land, dungeon.Litter)).Apart()];
    }

    private static Picture Banner(string name, Drawing land, Drawing wall)
    {
        // The last two digits of each colour are its opacity, so the shade fades from B4 at the
        // left edge to nothing at x = 600. The picture is 7 units taller than the banner to hold
        // the dark plate that shows below it.
        var shade = Fill(RoundBox(0, 0, 600, Height), Horizontal("#2A1038B4", "#2A103800"));
        return Plain($"image_dungeon_banner_{name}", Width, Height + 7, Fill(RoundBox(0, 7, Width, Height, 32), Night, .55)
            + (land + shade + wall).Clipped(Inset(Width, Height, 32, 1)) + Hair(Width, Height, 32, Gold, 3.5));
    }

    /// <summary>The stone arch that the two leaves of the door hang in.</summary>
    private static Drawing DoorWall()
    {
        const double X = Width - 160;
        // Integer division lays the 12 stones in rows of three and shifts every second row by 60.
        // Stone 4 is in column 1 of row 1: x = 706 - 30 + 130 + 60 = 866, y = 14 + 62 = 76. The
        // first column starts left of the panel, hence the clipping.
        return Fill(RoundBox(DoorPanel, 0, 400, Height), Vertical("#573573", Plum1))
            + Repeat(12, i => Fill(RoundBox(DoorPanel - 30 + i % 3 * 130 + i / 3 % 2 * 60, 14 + i / 3 * 62, 104, 44, 12), Lilac, .05))
                .Clipped(RoundBox(DoorPanel, 0, 400, Height))
            + Line($"M{DoorPanel} 0V{Height}", Gold, 4)
            + Fill(Arch(X, 106, 16, 184), "#2A1038") + Part(Arch(X, 100, 22, 180), "#B9A2CC", edge: 0) + Fill(Arch(X, 86, 44, 178), Plum0);

        // Straight sides rise from the foot to y = 99, and two curves meet at the top. The calls
        // go from the widest arch to the narrowest, so the half widths 106, 100 and 86 leave rims
        // of 6 and 14 units at the sides.
        static Shape Arch(double x, double half, double top, double foot) =>
            $"M{x - half} {foot}V99Q{x - half} {top + 4} {x} {top}Q{x + half} {top + 4} {x + half} 99V{foot}Z";
    }

    /// <summary>A lamp in the dark where the exam hall will open. Somebody is in already.</summary>
    private static Drawing Cellar()
    {
        (double X, double Y, double Size)[] guests = [(176, 128, 1.1), (318, 196, .8), (742, 186, .9), (868, 112, 1.2)];
        // Stones again, now five to a row: stone 7 lies at x = 24 + 2 * 196 + 50 = 466, y = 26 +
        // 76 = 102.
        return Repeat(15, i => Fill(RoundBox(24 + i % 5 * 196 + i / 5 % 2 * 50, 26 + i / 5 * 76, 150, 52, 14), Lilac, .05))
            + Glow(516, 134, 126, PaleGold, .5) + Line("M516 0V84", "#8A6240", 5) + Motifs.Lantern().At(516, 134, 1.1)
            + Each(guests, guest => Eyes().At(guest.X, guest.Y, guest.Size));

        // The pupils sit at 13 and the eyeballs at 17, so both eyes look inwards.
        static Drawing Eyes() => BothSides(side => Fill(Ellipse(side * 17, 0, 12, 14), "#FFD95E") + Fill(Ellipse(side * 13, 2, 4.5, 8), Plum0));
    }

    private static Picture Floor(string name, Land land, string litter)
    {
        var scene = land.View.At(0, -310, .8) + land.Ornament(litter).At(770, 318, 1.2) + land.Ornament(litter).At(680, 300, .7)
            + Sparkle(114, 254, 22) + Sparkle(214, 294, 13) + Sparkle(324, 240, 17) + Sparkle(444, 290, 12);
        return Plain($"image_dungeon_sweep_{name}", 848, 400, scene.Clipped(Inset(848, 400, 28, 1)) + Hair(848, 400, 28, Gold, 3));
    }
}
