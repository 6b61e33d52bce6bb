/*
 * Paints the shop's goods, the effects listed with them, the package frames and the tags. Paint is
 * the one entry point and goes through a small factory for each kind: Ware and Effect for icons,
 * Package for stretchable frames, Tag for round badges. These add the name prefix where there is
 * one and put the picture on the Shop sheet. The drawings are mostly motifs from Motifs, combined
 * with Marked or Calendar.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>What the shop sells, and the frames and tags that it is shown with.</summary>
public sealed class ShopIcons : IPainter
{
    private const string Shop = "Shop";

    /// <summary>
    /// Ware and Effect share the prefix icon_shop_, so a name may be used once across both. The
    /// packages read GradeColours at 1 to 4, so those entries must exist.
    /// </summary>
    public IEnumerable<Picture> Paint() =>
    [
        Ware("gold", Sack("#C98A4A", Coin().At(-14, -28, .38) + Coin().At(12, -31, .4)) + Coin().At(-34, 32, .34) + Coin().At(35, 33, .32)),
        Ware("removeads", NoVideo()),
        Ware("fairyblessing", Glow(0, 0, 54) + WingedStar().At(0, 6) + Cord(Ellipse(0, -35, 17, 6), PaleGold, 4.5, 2.4)),
        Ware("automeditation", Seat()),
        Effect("removeads_video", Marked(Gift(), NoVideo())),
        Effect("removeads_pass", Marked(Medal(Teal, GoldStar(Cream)), NoVideo())),
        Effect("removeads_key", Marked(DungeonKey(Gold, Coin()).Turned(90), NoVideo())),
        Effect("fairyblessing_diamonds", Calendar(Diamond())),
        Effect("fairyblessing_keys", Marked(DungeonKey(Gold, Coin()).Turned(90), Plus())),
        Effect("fairyblessing_dew", Marked(Dew(), Arrow(PaleGold))),
        Effect("fairyblessing_merge", Merging()),
        Effect("automeditation_renew", Marked(Lotus(), Disc(Plum2, Cycle().Scaled(.8)))),
        Effect("automeditation_away", Marked(Crescent(), Coin())),
        Effect("fairy_add", Marked(Bud(), Plus(Gold))),

        Package("frame_shop_package_free", GradeColours[1], "#2FA062", "#17585A"),
        Package("frame_shop_package_normal", GradeColours[2], "#4A86D8", "#33357E"),
        Package("frame_shop_package_epic", GradeColours[3], "#9A58DC", "#4E2482"),
        Package("frame_shop_package_legendary", GradeColours[4], "#F0982C", "#A8382C"),
        Package("frame_back_shop_eventpackage_green", Teal, "#1A8A86", "#1E4456"),
        Package("frame_back_shop_eventpackage_yellow", Orange, "#E0762C", "#7E3434"),

        Tag("recommend", Blue), Tag("hot", Coral), Tag("value1", "#3FB060"), Tag("value2", Violet), Tag("value3", "#EE7A28"),
        Picture.Icon("image_shop_tag_like", Heart(Cream), Shop),
    ];

    /// <summary>
    /// Builds on Effect and changes the density alone, so name and sheet follow any change made
    /// there.
    /// </summary>
    private static Picture Ware(string name, Drawing drawing) => Effect(name, drawing) with { Density = 2 };

    private static Picture Effect(string name, Drawing drawing) => Picture.Icon($"icon_shop_{name}", drawing, Shop);

    /// <summary>
    /// Ring and slash are united to share one outline. The slash ends about 38 from the centre,
    /// within the ring's band of 34.5 to 45.5, so its ends don't stick out.
    /// </summary>
    private static Drawing NoVideo() => Disc(Ivory, Fill(Polygon("-14,-23 26,0 -14,23", 4), Periwinkle))
        + Piece(Ellipse(0, 0, 40).Thick(11) | ((Shape)"M-27 -27L27 27").Thick(10), "#F0503F", edge: 2.6, shade: 2, rim: 1.5);

    private static Drawing Seat() => Cushion(Violet).Scaled(1, .8).At(0, 19) + Lotus().At(0, -16, .68);

    /// <summary>
    /// The shadow is 194 high and moved down by 6, which fills the height of 200; the last edge is
    /// 46 rather than 40 for the same 6. Corners of radius 32 fit inside the edges, so stretching
    /// the middle leaves them round. The inner panel is inset by 5 and lets the paler body show as
    /// a rim.
    /// </summary>
    private static Picture Package(string name, string colour, string top, string foot) => Sliced(name, 96, 200, new Edges(40, 40, 40, 46),
        Fill(RoundBox(0, 6, 96, 194, 32), Night, .5) + Fill(Inset(96, 194, 32, 0), Vertical(Paler(colour, .6), colour))
        + Fill(Inset(96, 194, 32, 5), Between(top, foot, 30, 194))
        + Hair(96, 194, 32, Paler(colour, .7), 2, .55, 11), Shop);

    /// <summary>
    /// The star's radius of 61 leaves 3 free on a canvas of 128, and the dotted ring at 43 stays
    /// inside the notches at 51.
    /// </summary>
    private static Picture Tag(string name, string colour) => Round($"image_panel_shop_tag_{name}", 128,
        Piece(Star(0, 0, 61, 51, 12, round: 6), colour, Line(Ellipse(0, 0, 43), Ivory, 3, .8, (1, 8))), Shop);
}
