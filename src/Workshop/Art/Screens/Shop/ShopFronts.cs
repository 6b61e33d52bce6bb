/*
 * Paints the shop's pages into three sheets: draws, market and store. Scene, Stall and Basket turn
 * a name and a few colours or measures into pictures whose names end in that name, and Paint
 * splices the arrays of the last two into its list. Sky is internal because the painters of the
 * card draw and of the offer balloon use it as well.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The pages of the shop: the scenes of the draws, the market stalls, the baskets and the store's slip.</summary>
public sealed class ShopFronts : IPainter
{
    private const string Draws = "ShopDraws";
    private const string Market = "ShopMarket";

    public IEnumerable<Picture> Paint() =>
    [
        Scene("gear", "#F6AE9A", "#FFDCA6"),
        Scene("skill", "#B7A0E8", "#F7C8C0"),
        Scene("buddy", "#9FD4C4", "#FFE9B8"),
        new(Draws, "shop_gold_pile", GoldPile()) { Box = new Area(-130, -180, 260, 196), Density = 2 },
        Plain("shop_awning_bundles", 1040, 96, Awning(4, 4, 1032, 50, 14, Blue), Draws),

        .. Stall("quiet", Periwinkle, "#6A5AB8", "#F0A0A8"),
        .. Stall("fairy", Teal, "#6FC0A8", "#FFE9B8"),
        .. Stall("cushion", Pink, "#B07AC8", "#FFD8C0"),
        Plain("stall_counter", 1044, 120, Plank(12, 14, 1020, 102) + Plank(4, 4, 1036, 22, "#E8B070", 10), Market),
        Plain("stall_post", 32, 388, Plank(4, 4, 24, 380, Brown, 8), Market),
        .. Basket("small", 270, 72, 178),
        .. Basket("large", 590, 84, 210),
        Round("shop_gift", 112, Gift(), Market) with { Density = 2 },

        Sliced("store_slip", 768, 160, new Edges(0, 40, 0, 48), PaperSheet(Slip(760, 140).At(4, 4)), "ShopStore"),
    ];

    /// <summary>A gradient from top to bottom, to be stretched.</summary>
    internal static Picture Sky(string name, string atlas, params string[] colours) =>
        Sliced(name, 16, 256, new Edges(4, 0, 4, 0), Fill(RoundBox(-4, -4, 24, 264), Vertical(colours)), atlas);

    private static Picture Scene(string name, string top, string bottom)
    {
        // This shape is both the ground of the scene and the clip for sun and lawn. The sun's halo
        // of 126 around 64,69 would otherwise stick out past the left and top edges.
        var card = Inset(320, 204, 26, 0);
        var sun = Fill(Ellipse(64, 69, 126), "#FFF0C0", .22) + Fill(Ellipse(64, 69, 82), "#FFF0C0", .28)
            + Fill(Ellipse(64, 69, 45), "#FFF6D6", .7);
        var lawn = Fill("M0 163Q80 143 160 157T320 155V204H0Z", Vertical("#D9C673", "#A9B460"));
        // The hairline is added after the clipping, so it covers the cut edges.
        var scene = Fill(card, Vertical(top, bottom)) + (sun + lawn).Clipped(card) + Hair(320, 204, 26, "#FFF3CF", 3, .8);
        return Plain($"gacha_scene_{name}", 320, 204, scene, Draws) with { Density = 1.8 };
    }

    /// <summary>
    /// Coins are laid from the bottom pair up to the top one. The sixth is larger and comes last,
    /// standing before the others.
    /// </summary>
    private static Drawing GoldPile() => GroundShadow(124, 14) + Coin().At(-72, -36, .82) + Coin().At(72, -34, .76)
        + Coin().At(-44, -92, .8) + Coin().At(42, -94, .84) + Coin().At(-2, -138, .8) + Coin().At(0, -40, .98)
        + Sparkle(-92, -116, 12) + Sparkle(70, -156, 10);

    private static Picture[] Stall(string name, string cloth, string skyTop, string skyFoot) =>
    [
        Plain($"stall_awning_{name}", 1040, 128, Awning(4, 4, 1032, 78, 12, cloth), Market),
        Sky($"stall_sky_{name}", Market, skyTop, skyFoot),
    ];

    /// <summary>The handle stands behind the goods and the wicker before them. Both boxes meet the middle of the rim.</summary>
    private static Picture[] Basket(string name, int width, int height, int handle)
    {
        int half = width / 2;
        // A curve whose two control points share a height rises to three quarters of it, so 4/3
        // makes the bow reach the asked height: 210 gives -280 and a peak of -210. The
        // multiplication comes first, since integer 4 / 3 would be 1.
        int top = -handle * 4 / 3;
        // The ends stand 16 inside the basket's edges.
        Shape bow = $"M{16 - half} 0C{-half} {top} {half} {top} {half - 16} 0";
        double corner = width * .2;
        // A cloth folded over the rim: its upper corners stand 16 above the rim, and its tip hangs
        // to .72 of the basket's height.
        var cloth = CheckedCloth(Polygon([(-corner, -16, 3), (corner, -16, 3), (0, height * .72, 6)]),
            new Area(-corner, -16, 2 * corner, height), Coral, 12);
        // Two pictures with boxes centred on x 0, so the goods can go between them. The wicker's
        // box is 15 wider on either side than the handle's.
        return
        [
            new(Market, $"basket_handle_{name}", Cord(bow, Straw, 13) + Line(bow, Brown, 5, .5, (1, 14)))
            {
                Box = new Area(-half, -handle - 12, width, handle + 12),
            },
            new(Market, $"basket_{name}", Wicker(-half, 0, width, height) + cloth)
            {
                Box = new Area(-half - 15, -22, width + 30, height + 28),
            },
        ];
    }

    /// <summary>Torn off the roll at both ends.</summary>
    private static Shape Slip(double width, double height)
    {
        // Must stay even. Points with an odd index lie 16 further in, so with 38 teeth the first
        // and the last point, 0 and 38, both lie on the outer edge and the corners match.
        const int Teeth = 38;
        var top = Points(Teeth + 1, i => (width * i / Teeth, i % 2 * 16));
        // Runs from right to left, so joined after the top edge it closes the outline without
        // crossing it. At width 760 the points are 20 apart.
        var foot = Points(Teeth + 1, i => (width - width * i / Teeth, height - i % 2 * 16));
        return Polygon(top.Concat(foot), 3);
    }
}
