/*
 * Paints the battle display's signs and the grounds of a boss's introduction by layering simple
 * shapes from back to front. The result medals share one badge and differ in rim and sign; the two
 * fields share Sunburst. Most drawings lie around the origin, but the fields use the coordinates
 * of their own box, so a change to a box in Paint needs the same change in its drawing.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>
/// What only the battle display shows: the signs of its banners, a few buttons, and the two fields of a boss's introduction.
/// </summary>
public sealed class BattleSigns : IPainter
{
    private const string Dusk = "#3A0F38";

    public IEnumerable<Picture> Paint() =>
    [
        Medal("victory", Diagonal("#FFF6D0", Gold, "#C9702A"), Glow(0, 6, 70, PaleGold, .95) + Lantern().Scaled(1.1)),
        Medal("defeat", Diagonal("#B9ACF2", "#7C6BC8", "#3B2C7E"), DarkLantern()),
        Medal("timeout", Diagonal("#BFF6EC", "#49C9C4", "#136A76"), ClockFace().Scaled(1.25)),
        Plain("banner_stitches", 732, 100, Line(Inset(732, 100, 17, 2), White, 3.5, dash: (1, 12)), "Battle") with { Sheet = "Banners" },
        Picture.Icon("icon_drone_charge", Battery().At(0, 4, .95, -20) + Bolt().At(4, -2, .8), "Battle"),
        Picture.Icon("icon_runaway", Exit(), "Battle"),
        Round("bonus_box_wing", 120, Wing(), "Battle"),
        Field("intro_boss_field", -300, 1400, BossField()),
        Field("intro_hero_field", 780, 1440, HeroField()),
        Plain("intro_border", 1240, 60, Border(), "BossIntro"),
        Round("intro_seal", 372, Seal(), "BossIntro"),
    ];

    private static Picture Medal(string name, Ink rim, Drawing sign)
    {
        // The star reaches 97 from the centre and its shadow lies 6 lower, so nothing goes beyond
        // 103, just within half of 208.
        var star = Star(0, 0, 97, 77, 16, round: 8);
        var badge = Fill(star.At(0, 6), Night, .4) + Fill(star, rim) + Fill(Ellipse(0, 0, 71), Plum0)
            + Fill(Ellipse(0, 0, 66), Vertical(Plum3, Plum1)) + sign;
        return Round($"banner_{name}", 208, badge, "Battle") with { Sheet = "Banners" };
    }

    /// <summary>
    /// The pale wavering line comes last, so it passes in front of the cap and not behind it.
    /// </summary>
    private static Drawing DarkLantern() => Cord("M-19 -28C-19 -54 19 -54 19 -28", "#7C6A9A", 5)
        + Part(Ellipse(0, 5, 34), "#8E82B4", Line("M0 25V11", "#4A3A6E", 5), edge: 3.5, shade: 5)
        + Piece(RoundBox(-26, -35, 52, 14, 6), "#7C6A9A") + Piece(RoundBox(-23, 33, 46, 12, 5), "#7C6A9A")
        + Line("M2 2C-13 -18 16 -28 3 -46C-7 -61 15 -69 8 -85", "#E6DCF6", 7, .8);

    /// <summary>Grows to the right from the origin, about which it beats.</summary>
    private static Drawing Wing() =>
        Piece(Smooth("0,6! 8,-26 54,-44! 52,-22 40,-16! 44,-4 28,2! 28,14 12,16"), Cream, Line("M8 0Q20 -18 38 -28", "#E8C8A8", 3));

    /// <summary>Soft throughout, and longer than the screen so that it also covers a tall one.</summary>
    private static Picture Field(string name, double top, double height, Drawing drawing) =>
        new("BossIntro", name, drawing) { Box = new Area(0, top, 1080, height), Density = .6, Sheet = "IntroFields" };

    /// <summary>
    /// The ground repeats the box given in Paint: top -300, height 1400.
    /// </summary>
    private static Drawing BossField() =>
        Fill(RoundBox(0, -300, 1080, 1400), Linear([(.2, "#2A1148"), (.6, "#6B2460"), (1, "#C23B56")]))
        + Sunburst(700, 560, "#FF9A7A", .2);

    private static Drawing HeroField()
    {
        const string Ridge = "-60,1700 80,1696 360,1672 700,1696 1000,1666 1140,1672";
        var sky = Fill(RoundBox(0, 780, 1080, 1440), Linear([(0, "#F58A5A"), (.35, "#FFC27A"), (.7, "#FFE7AE")]));
        var hill = Fill(Smooth($"-60,2240! {Ridge} 1140,2240!"), Linear([(0, "#D3B25E"), (.3, "#9BAA58")]))
            + Line(Smooth(Ridge, closed: false).At(0, 24), "#FFF8C8", 5, .55, (1, 15));
        return (sky + Sunburst(420, 1460, "#FFF6D0", .34) + hill).Clipped(Polygon("0,1090 1080,790 1080,2220 0,2220", 0));
    }

    /// <summary>
    /// The 42 points make 14 rays, each 13 degrees wide and 360 / 14, about 25.7, apart. The whole
    /// division i / 3 numbers the ray, while 360.0 keeps the fraction of the angle. Discs of radius
    /// 470, 360 and 250 overlap, so the light grows towards the middle.
    /// </summary>
    private static Drawing Sunburst(double x, double y, string colour, double strength) =>
        Fill(Ellipse(x, y, 1200), Radial(Alpha(colour, strength * 1.7), Alpha(colour, 0)))
            .Clipped(Polygon(Points(42, i => Polar(i % 3 == 0 ? 0 : 1300, i / 3 * 360.0 / 14 + i % 3 * 13)), 0).At(x, y))
        + Repeat(3, i => Fill(Ellipse(x, y, 470 - i * 110), colour, strength * .6));

    /// <summary>
    /// The gold runs from 1 to 43 and the plum from 7 to 37; both are centred on 22, where the dots
    /// sit, and 6 units of gold show above and below.
    /// </summary>
    private static Drawing Border() => Fill(RoundBox(0, 14, 1240, 46), Dusk, .35) + Fill(RoundBox(0, 1, 1240, 42), Gold)
        + Fill(RoundBox(0, 7, 1240, 30), Vertical(Plum2, Plum1)) + Repeat(42, i => Fill(Ellipse(i * 30, 22, 4.5), Gold, .9));

    /// <summary>
    /// As with the medals, star and shadow fit: 176 + 9 = 185, within half of 372.
    /// </summary>
    private static Drawing Seal()
    {
        var star = Star(0, 0, 176, 122, 12, -84, 12);
        return Fill(star.At(0, 9), Dusk, .4) + Fill(star, Diagonal(PaleGold, Gold, "#E0842C")) + Fill(Ellipse(0, 0, 116), Plum0)
            + Fill(Ellipse(0, 0, 108), Diagonal("#7A4FA0", Plum1)) + Line(Ellipse(0, 0, 96), "#FFE9B4", 4, .6, (1, 13));
    }
}
