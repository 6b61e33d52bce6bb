/*
 * Draws the two jars of the save choice, and the wall, wallpaper and bracket around them. Evening
 * stacks a land, a lit lamp and a figure borrowed from other painters, and Jar clips that scene to
 * the glass and dresses it with cloth, cord and label. Both work from an origin at the middle of
 * the jar's top.
 */
using static Quorvan.Workshop.Borrowed;
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The choice between two saves: each is an evening kept in a jar, on a shelf in the pantry.</summary>
public sealed class SaveJars : IPainter
{
    private const string Atlas = "Saves", Glass = "#DFF3FF";
    private const double Half = 230, Neck = 170, Height = 980;

    /// <summary>
    /// The body reaches 230 to each side and down to 980, so 10 units remain around it for the
    /// outer half of the outline.
    /// </summary>
    private static readonly Area JarBox = new(-240, -10, 480, 1000);

    public IEnumerable<Picture> Paint() =>
    [
        new(Atlas, "saves_jar_device", Jar(Evening(new LamppostMeadow(), "#5E7F46"), Coral)) { Box = JarBox },
        new(Atlas, "saves_jar_account", Jar(Evening(new HushLake(), "#1F7A78"), Blue)) { Box = JarBox },
        new(Atlas, "saves_wall", Fill(RoundBox(-8, -8, 32, 272), Vertical("#3A1D52", Plum0))) { Box = new(0, 0, 16, 256) },
        new(Atlas, "saves_wallpaper", Wallpaper) { Box = new(0, 0, 240, 160) },
        new(Atlas, "saves_bracket", Part(Polygon("-20,0,2 20,0,2 20,60 -20,100"), Brown, shade: 3)) { Box = new(-26, -6, 52, 112) },
    ];

    /// <summary>
    /// Stripes repeat every 120 and the sparkles sit 80 apart in height, half the tile's 160, so
    /// copies join both ways with the sparkles staggered.
    /// </summary>
    private static Drawing Wallpaper => Repeat(2, stripe =>
        Fill(RoundBox(stripe * 120 + 30, -8, 60, 176), Plum3, .25) + Sparkle(stripe * 120 + 60, stripe * 80 + 40, 12, Plum3));

    /// <summary>
    /// Painted from back to front. The pictures are looked up by name in the other painters, and
    /// First throws if a name is gone.
    /// </summary>
    private static Drawing Evening(Land land, string ground) =>
        Fill(RoundBox(-240, 570, 480, 420), ground)
        + ViewOf(land).At(-240, -10, .62)
        + DrawingOf(new LamppostMeadow(), "lamp_lit").At(110, 500, .9)
        + new TitleFigures().Figures().First().Wearing("happy").AtRest().At(4, 516, .95);

    private static Drawing Jar(Drawing content, string cloth)
    {
        var jar = Polygon(
        [
            (-Neck, 40, 4), (Neck, 40, 4), (Neck, 104, 14), (Half, 150, 70), (Half, Height, 64),
            (-Half, Height, 64), (-Half, 150, 70), (-Neck, 104, 14),
        ]);
        var cap = Smooth("-180,14! 0,0 180,14! 180,62! 216,120! 119,112 71,136! 0,116 -71,136! -119,112 -216,120! -180,62!");
        var shine = Line(jar, Glass, 22, .75) + Line("M-196 210v196M-196 436v8", White, 13, .7);
        // The glass fill covers the inner half of the dark line. Cloth and label lie outside the
        // clip, since the cloth is wider than the neck.
        return Line(jar, "#4A4A8E", 10) + Fill(jar, Glass) + (content + shine).Clipped(jar)
            + CheckedCloth(cap, new Area(-220, 0, 440, 140), cloth, 24)
            + Cord("M-180 62Q0 78 180 62M85 68c-70 -56 -76 34 0 0c70 -56 76 34 0 0l26 46m-26 -46l-22 48", Gold, 7, 2.5)
            + PaperSheet(RoundBox(-200, 548, 400, 396, 26), Stitches(RoundBox(-186, 562, 372, 368, 16)));
    }
}
