/*
 * Paints the backdrop, card back and lights of the reveal into one atlas, and the night sky and
 * lantern trim of the odds into another. The reveal's sky comes from ShopFronts.Sky, so a change
 * there shows here too. Round pictures are drawn around the origin, and the odds sky from its top
 * left corner.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The night of the draws: the backs and the light of cards, and the string of lanterns that shows the odds.</summary>
public sealed class GachaNight : IPainter
{
    private const string Reveal = "GachaReveal";
    private const string Odds = "GachaOdds";

    public IEnumerable<Picture> Paint() =>
    [
        ShopFronts.Sky("gacha_sky", Reveal, "#2A1550", "#3A1B5E", "#1C0B2A"),
        Round("gacha_card_back", 192, CardBack(), Reveal),
        Round("gacha_aura", 128, Fill(Ellipse(0, 0, 64), Radial([(.4, White), (.62, Alpha(White, .6)), (1, Alpha(White, 0))])), Reveal),
        Round("gacha_burst", 384, Fill(Star(0, 0, 190, 124, 14, round: 3), Radial([(.5, "#FFF8DC"), (1, Alpha("#FFE08A", .7))])), Reveal)
            with { Density = .8 },
        Plain("gacha_odds_sky", 928, 560, OddsSky(), Odds),
        Round("gacha_lantern", 184, LanternTrim(), Odds),
    ];

    /// <summary>A lantern on a quilted lattice.</summary>
    private static Drawing CardBack()
    {
        // Used three times, as the fill, as the clip of the lattice and as the border, so the
        // edges agree.
        var card = RoundBox(-94, -94, 188, 188, 37);
        // Eleven lines slope each way, 36 apart. They run from y -100 to 100, past the card's 94,
        // so clipping leaves no loose ends.
        var lattice = Repeat(11, i => Line($"M{i * 36 - 280} -100l200 200M{i * 36 - 80} -100l-200 200", Hairline, 2, .22));
        // The dark disc goes over the lattice and under the lantern, which would otherwise be lost
        // in the lines. The nested BothSides puts a sparkle in each of the four corners.
        return Fill(card, Diagonal("#5C3A86", "#2E1648")) + lattice.Clipped(card) + Line(card, Hairline, 3)
            + Line(RoundBox(-80, -80, 160, 160, 26), Gold, 3.5, .75, (1, 10))
            + Fill(Ellipse(0, 0, 56), Plum0, .75) + Line(Ellipse(0, 0, 56), Gold, 2.5, .7) + Lantern().Scaled(.8).Faded(.85)
            + BothSides(x => BothSides(y => Sparkle(x * 58, y * 58, 9, PaleGold, .8)));
    }

    private static Drawing OddsSky()
    {
        // This outline is 620 high while the picture is 560, so its lower rounding starts at 592,
        // out of sight: only the top corners look round.
        var sky = RoundBox(0, 0, 928, 620, 28);
        var hills = Fill("M0 452Q150 396 330 440T640 430T928 420V560H0Z", "#B8709E", .55)
            + Fill("M0 486Q220 440 460 478T928 466V560H0Z", "#7A4A86", .8);
        // The foot fades into one flat colour from y 450 on. The garland comes last and sags to y
        // 248 in the middle.
        var night = Fill(RoundBox(0, 0, 928, 560), Vertical("#2C1A66", "#6A4A9E", "#E08699")) + Twinkles(new Area(0, 14, 928, 330), 26)
            + hills + Fill(RoundBox(0, 450, 928, 112), Vertical(Alpha("#41235A", 0), "#41235A"))
            + Cord("M0 178Q464 318 928 178", Pine, 5);
        return night.Clipped(sky);
    }

    /// <summary>Cap, foot and strings around a frame of 104.</summary>
    private static Drawing LanternTrim() => Cord("M0 -60v-26", Gold, 4) + Line("M0 62v18", Gold, 4)
        + Detail(Polygon("-22,-70,5 22,-70,5 40,-48,4 -40,-48,4"), Gold) + Detail(RoundBox(-30, 48, 60, 13, 5), Gold);
}
