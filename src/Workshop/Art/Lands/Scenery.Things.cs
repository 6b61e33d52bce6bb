/*
 * Draws the props that several lands set into their scenes, from lamps and houses to shelves,
 * built from the shape and paper helpers in the other half of the class. Most stand on y = 0
 * around x = 0 with negative y upwards, so a caller places, scales or tilts them with At. Later
 * terms of a sum cover earlier ones, and a null term adds nothing. Small things feed larger ones:
 * Lantern into LampPost, Tower through Turret into PinkCastle, Stack into Books.
 */
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

// Buildings and things that several lands share, each around its foot.
public static partial class Scenery
{
    /// <summary>
    /// Must stay a constant, because it is the default value of optional parameters below.
    /// </summary>
    public const string Iron = "#6B4A72";

    /// <summary>Around the middle of its pane.</summary>
    public static Drawing Lantern(bool isLit, string frame = Iron) =>
        (isLit ? Glow(0, 0, 92, PaleGold, .95) : null)
        + Fill(Polygon("-14,-22 14,-22 20,14 0,24 -20,14", 4), isLit ? Lamplight : "#9A7FA0")
        + (isLit ? Fill(Ellipse(0, 0, 9, 12), "#FFFBE0") : Fill(Polygon("-10,-18 -2,-18 -6,12 -14,10", 2), "#B9A0BC"))
        + Fill(Peak(44, 24, 4, 0, -20), frame) + Fill(Block(24, 8, 3, 0, 20), frame);

    /// <summary>An ornament with a lamp, dark and lit: the lamplighter lights it as he passes.</summary>
    public static (string, Drawing)[] Lamp(Func<bool, Drawing> draw) => [("lamp", draw(false)), ("lamp_lit", draw(true))];

    /// <summary>
    /// The lantern hangs by its middle at y = -160 and its cap peaks 44 higher, at -204, so it
    /// covers the arm's end at -200. The sizes are those before the final scaling by 1.2.
    /// </summary>
    public static Drawing LampPost(bool isLit, string post = Iron) => Group(
        Fill(Block(10, 172), Horizontal(Lit(post, .3), post)), Fill(Dome(20, 16, 0, 2), post),
        Line("M0 -166Q4 -208 36 -200", post, 8), Lantern(isLit, post).At(36, -160)).Scaled(1.2);

    public static Drawing Candle(bool isLit, double height = 36) =>
        Paper(Block(14, height), Cream)
            + (isLit ? Glow(0, -height - 12, 56) + Fill(Drop(24, 14).At(0, -height - 26, 1, 180), "#FFB347") : null)
        + Line($"M0 {-height}v-5", Iron, 2.5);

    /// <summary>
    /// The wall runs 60 below the foot to hide uneven ground, so a tower in the open must be
    /// clipped at y = 0. The roof starts 3 below the wall's top to leave no gap.
    /// </summary>
    public static Drawing Tower(double width, double height, string wall, string roof) =>
        Paper(Block(width, height + 60, 2, 0, 60), wall) + Paper(Peak(width * 1.48, width * 1.35, 3, 0, 3 - height), roof)
        + Fill(Block(9, 16, 4.5, 0, 32 - height), "#FFF6CC");

    /// <summary>The castle on the horizon of the first land and of the title.</summary>
    public static Drawing PinkCastle => Group(
        Turret(-76, 0, 42, 92), Turret(78, 0, 44, 116), Paper(Block(160, 120, 3, 0, 58), "#EDAEA0"),
        Repeat(6, i => Fill(Block(14, 14, 2, i * 25 - 65, -58), "#F2BCA6")), Turret(-20, -48, 46, 128), Turret(34, -48, 38, 90),
        Pennant("#B8688F", "#EE7A6A").At(-20, -232), Each([-46, 8, 56], x => Fill(Block(9, 16, 4.5, x, -22), "#FFF6CC")));

    public static Drawing Pennant(string pole, string cloth) => Line("M0 0V-30", pole, 3) + Fill(Polygon("0,-30 28,-22 0,-13", 1), cloth);

    /// <summary>
    /// The wall reaches 80 below the foot for the ground to cover. The chimney comes first, so the
    /// roof hides its base: at width 176 it rises 88 and roughly 35 shows. What is passed as front
    /// is clipped to the wall and measured from the house's foot, so the wall's top is at -height.
    /// </summary>
    public static Drawing House(double width, double height, string wall, string roof, Drawing? front = null) =>
        Paper(Block(width * .14, width * .5, 2, width * .26, -height), Shaded(wall, .15))
        + Paper(Block(width, height + 80, 3, 0, 80), wall, front)
        + Paper(Peak(width * 1.22, width * .58, 8, 0, 6 - height), roof);

    /// <summary>
    /// Bars keep a stroke of at least 2: a width of 28 would give only 1.75.
    /// </summary>
    public static Drawing Window(double x, double foot, string glass, string bars, double width = 22) =>
        Fill(Arch(width, width * 1.4, x, foot), glass)
        + Line($"M{x} {foot}v{-width * 1.4}M{x - width / 2} {foot - width * .6}h{width}", bars, Math.Max(2, width / 16));

    /// <summary>A great window through which a room sees the evening.</summary>
    public static Drawing Casement(double width, double height, string frame) =>
        Fill(Arch(width + 24, height + 24, 0, 12), frame)
        + (Fill(Block(width, height), Vertical("#8F5DA6", "#E08699", "#FFB688", "#FFE4AA"))
            + Glow(-width * .15, -40, width * .8, "#FFFBE2") + Fill(Dome(width, 46, width * .3), "#E8968F")
            + Line($"M0 0V{-height}", frame, 7) + Repeat(3, i => Line($"M{-width} {-height * (i + 1) / 4}H{width}", frame, 5)))
                .Clipped(Arch(width, height))
        + Paper(Block(width + 50, 16, 5, 0, 20), frame);

    /// <summary>
    /// Dividing by 2.0 keeps the half step that centres an even number of slats: four stand at -39,
    /// -13, 13 and 39.
    /// </summary>
    public static Drawing Fence(string colour, int slats = 4, double height = 56) =>
        Fill(Block(slats * 26 + 8, 8, 3, 0, -height * .55), Shaded(colour, .15))
            + Fill(Block(slats * 26 + 8, 8, 3, 0, -height * .2), Shaded(colour, .15))
        + Repeat(slats, i => Paper(Arch(17, height + i % 2 * 5, (i - (slats - 1) / 2.0) * 26, 4), colour));

    /// <summary>
    /// Board and words are joined before they are tilted, so they lean together while the post
    /// stays upright.
    /// </summary>
    public static Drawing Signpost(string wood, string words, string ink) =>
        Fill(Block(10, 110), Shaded(wood, .2))
        + (Paper(Polygon("-44,-20 34,-20 54,0 34,20 -44,20", 4), wood) + Lettering(0, 0, words, 27, ink)).At(0, -92, 1, -6);

    /// <summary>A line that hangs between two points; <paramref name="hang"/> draws what hangs on it.</summary>
    public static Drawing Garland(double width, double sag, string cord, int count, Func<int, Drawing> hang) =>
        Line($"M{-width / 2} 0Q0 {2 * sag} {width / 2} 0", cord, 3)
        + Repeat(count, i => (i + 1.0) / (count + 1) is var t ? hang(i).At((t - .5) * width, 4 * sag * t * (1 - t)) : null);

    /// <summary>Flat things on top of each other, none quite straight.</summary>
    public static Drawing Stack(int count, double step, Func<int, Drawing> draw) =>
        Repeat(count, i => draw(i).At((Scatter(i + count) - .5) * step * .6, -i * step));

    /// <summary>
    /// The step of 21 equals a book's thickness, so each rests on the one below. Covers repeat in
    /// turn, so at least one is needed. Books narrow by 7 each, which leaves 5 for the fourteenth
    /// and nothing for more.
    /// </summary>
    public static Drawing Books(int count, params string[] covers) => Stack(count, 21, i =>
        Paper(Block(96 - i * 7, 21), covers[i % covers.Length], Fill(Block(80, 11, 3, i % 2 * 36 - 18, -5), Cream, .85)));

    /// <summary>
    /// Each thing gets the middle of an equal cell: three on a width of 300 stand at -94, 0 and 94.
    /// The plank's top lies at y = 0, where their feet are.
    /// </summary>
    public static Drawing Shelf(double width, string wood, int count, Func<int, Drawing> thing) =>
        Repeat(count, i => thing(i).At(((i + .5) / count - .5) * width * .94, 0)) + Paper(Block(width, 12, 4, 0, 12), wood);

    /// <summary>A scalloped border.</summary>
    public static Drawing Lace(string colour, double y, string holes) =>
        Tiled(36, _ => Fill(Ellipse(0, y, 21, 19), colour) + Fill(Ellipse(0, y + 7, 4.5), holes)) + Fill(Band(y - 20, y), colour);

    private static Drawing Turret(double x, double y, double width, double height) => Tower(width, height, "#E8A49C", "#B8688F").At(x, y);
}
