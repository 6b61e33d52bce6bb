/*
 * Builds the postcard of an expedition area from separate pictures: card, stamp slots, postmark,
 * number badge and one view for each land. The card's parts share a sheet, while the views go
 * through Apart. Stamp cuts the same toothed paper for both slots and only lays a different face
 * on it.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>An area of the expedition as a postcard: the card, a view for each map, the stamps and their postmark.</summary>
public sealed class Postcard : IPainter
{
    /// <summary>
    /// StampSide has to equal twelve teeth of 22 units, as Stamp builds them, or the box no longer
    /// fits the outline.
    /// </summary>
    private const double Width = 952, Height = 1460, StampSide = 264;

    public IEnumerable<Picture> Paint()
    {
        Picture[] card =
        [
            new("Main", "faraway_postcard", Card()) { Box = new Area(-6, -6, Width + 12, Height + 22) },
            Stamp("faraway_slot", Fill(RoundBox(18, 18, 228, 228, 6), Vertical("#A6E4DC", "#FFE4AA"))),
            Stamp("faraway_slot_boss", Fill(RoundBox(18, 18, 228, 228, 6), Vertical("#FF9A7E", "#C9303C"))
                + Fill(Star(132, 140, 260, 30, 12, round: 1), Sunlight, .35).Clipped(RoundBox(18, 18, 228, 228, 6))),
            new("Main", "faraway_postmark", Postmark()) { Box = new Area(-130, -66, 196, 132) },
            Round("faraway_stamp_number", 66, Line(Ellipse(0, 0, 29), "#6D341A", 7) + Fill(Ellipse(0, 0, 29), Cream)),
        ];
        Picture[] views =
        [
            View("forest", new ConePines(), "pine", "beehive"), View("garden", new MacaronGarden(), "tree", "swan"),
            View("palace", new PralinePalace(), "pedestal", "pralines"), View("beach", new SherbetBeach(), "sunshade", "sandcastle"),
            View("desert", new CinnamonDesert(), "cactus", "camel"), View("winter", new MeringueWinter(), "snowman", "sledge"),
        ];
        return [.. card.OnSheet("Postcard"), .. views.Apart()];
    }

    private static Drawing Card()
    {
        // Each stripe leans left by the full height, so stripes must start as far right as 952 +
        // 1460 = 2412 to fill the lower right corner. The last one starts at 30 * 80 = 2400 and
        // ends at 940 to 984. The paper laid on top leaves only a border of 20.
        var airmail = Repeat(31, i => Fill($"M{i * 80} 0h44l-{Height} {Height}h-44Z", i % 2 == 0 ? Coral : Blue))
            + Fill(Inset(Width, Height, 14, 20), Vertical(PaperTop, PaperFoot));
        return PaperSheet(RoundBox(0, 0, Width, Height, 30), airmail) + Seam("M48 1116H904M476 1146v250", "#C9A088", 1, 3);
    }

    private static Picture View(string name, Land land, string tall, string small)
    {
        // Both ornaments stand in the right half, the small one painted after the tall one.
        var scene = land.View.At(0, -290, .8) + land.Ornament(tall).At(740, 376, 1.1) + land.Ornament(small).At(590, 384, .9);
        return Plain($"faraway_background_{name}", 864, 430, scene.Clipped(Inset(864, 430, 16, 1)) + Hair(864, 430, 16, PaperEdge, 3));
    }

    private static Picture Stamp(string name, Drawing face)
    {
        // A tooth is 5 straight, a bite 12 wide and 5 straight: 22 units. The steps are relative,
        // and the arcs bend into the stamp on all four sides because the path runs clockwise.
        const string Edge = "l5 0a6 6 0 0 0 12 0l5 0", Down = "l0 5a6 6 0 0 0 0 12l0 5";
        const string Back = "l-5 0a6 6 0 0 0 -12 0l-5 0", Up = "l0 -5a6 6 0 0 0 0 -12l0 -5";
        // Twelve teeth to a side, in the order right, down, left, up, bring the path back to its
        // start at (0, 0).
        Shape teeth = $"M0 0{string.Concat(new[] { Edge, Down, Back, Up }.SelectMany(side => Enumerable.Repeat(side, 12)))}Z";
        return new("Main", name, DropShadow(teeth, 6, .25) + Fill(teeth, White) + Line(teeth, "#B98A78", 2.5) + face)
        {
            Box = new Area(-8, -8, StampSide + 16, StampSide + 16),
        };
    }

    /// <summary>
    /// The three waves start at the ring's left edge, -58, and run 64 further left to -122, which
    /// is why the box reaches to -130 there but only to 66 on the right.
    /// </summary>
    private static Drawing Postmark() => Repeat(3, i => Line($"M-58 {i * 20 - 20}q-16 -12 -32 0t-32 0", Cream, 5))
        + Line(Ellipse(0, 0, 58), Cream, 6) + Line(Ellipse(0, 0, 47), Cream, 3, dash: (4, 8)) + Line("M-22 2L-6 20L24 -18", "#A6F29A", 13);
}
