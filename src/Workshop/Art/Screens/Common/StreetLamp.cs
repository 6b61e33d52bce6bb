/*
 * Draws the street lamp scene as separate pictures: night, star, cone of light, lawn, pool, post
 * and lantern. Most drawings use screen coordinates, and Cut takes from them the part inside a
 * box. Because the layout repeats these boxes, a box changed here must be changed there too.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The lamp under which everything new is shown, drawn where it stands on the screen. The layout repeats the boxes.</summary>
public sealed class StreetLamp : IPainter
{
    private const string Atlas = "StreetLamp", Iron = "#6A5AA8";

    public IEnumerable<Picture> Paint() =>
    [
        Cut("street_night", new Area(0, 0, 8, 192), Fill(RoundBox(0, 0, 8, 192),
            Linear([(0, "#231238"), (.3, "#382874"), (.6, "#4B2C7A"), (.72, Plum0), (1, "#1F0F2C")]))),
        Cut("street_star", Area.Centred(32), Sparkle(0, 0, 15, "#FFEFC4")),
        Cut("street_cone", new Area(60, 516, 960, 680), Cone()) with { Density = .6 },
        Cut("street_lawn", new Area(30, 1104, 1020, 224), Lawn()),
        Cut("street_pool", new Area(144, 1120, 792, 144), Fill(Ellipse(540, 1192, 392, 68), Vertical("#FFF0C0", "#F5CF94"))
            + Line(Ellipse(540, 1192, 368, 56), "#D9A070", 5, .9, (1, 16))),
        Cut("street_arm", new Area(72, 316, 492, 240), Post()),
        Cut("street_post", new Area(72, 552, 92, 672), Post()),
        Cut("street_dark", new Area(450, 372, 180, 176), Lantern("#54468A", "#7C6CB4")),
        Cut("street_lit", new Area(450, 372, 180, 176), Lantern("#FFE58A", "#FFFDF0")),
    ];

    /// <summary>
    /// The origin is the middle of the box in the drawing's own coordinates. Both lantern pictures
    /// use (450, 372, 180, 176), so both get (540, 460) and can take each other's place without a
    /// shift.
    /// </summary>
    private static Picture Cut(string name, Area box, Drawing drawing) =>
        new(Atlas, name, drawing) { Box = box, Origin = (box.MiddleX, box.MiddleY) };

    private static Drawing Cone() => Fill("M470 520H610L1010 1190H70Z", "#FF9AA8", .16)
        + Fill("M486 520H594L930 1190H150Z", Linear([(0, "#FFF6C8"), (.3, "#FFD98AF5"), (.7, "#FFA878E6"), (1, "#E0708CD9")]));

    private static Drawing Lawn() =>
        Slab(Ellipse(540, 1216, 500, 104), Vertical("#8CB060", "#3F7A62"), "#3F7A62", edge: 0, light: "#C9D890")
        + Scenery.Flower(Pink).At(190, 1296, 1.4) + Scenery.Flower(Cream).At(250, 1308, 1.1)
        + Scenery.Flower(Cream).At(860, 1304, 1.3) + Scenery.Flower(Pink).At(930, 1280, 1.5);

    /// <summary>
    /// Paint cuts this one drawing twice, as arm (y 316 to 556) and as post (y 552 to 1224). The
    /// boxes overlap by 4 units, so the iron continues from one picture into the other.
    /// </summary>
    private static Drawing Post() => Line("M120 520Q230 500 236 420Q236 380 200 386Q180 396 194 414", Iron, 10)
        + Cord("M116 1200V500Q116 340 300 340H420Q540 340 540 400", Iron, 21, 4.5)
        + Line("M110 1150V500Q110 336 300 335", Paler(Iron, .5), 4, .8)
        + Part(Polygon("80,1216,8 92,1110,10 140,1110,10 152,1216,8"), Iron);

    /// <summary>
    /// Only glass and bulb differ between dark and lit. Roof and foot come after the glass and
    /// cover its ends at 432 and 530.
    /// </summary>
    private static Drawing Lantern(string glass, string bulb) =>
        Part(Polygon("484,432 596,432 582,530,8 498,530,8"), glass, Fill(Ellipse(540, 486, 26, 34), bulb), shade: 0)
        + Part(Polygon("540,378 622,440 458,440", 8), Iron) + Part(RoundBox(490, 524, 100, 16, 7), Iron);
}
