/*
 * Paints the offer screen's sky, balloon, basket, flame and cloud. Balloon and basket are drawn in
 * screen coordinates and cut out by their boxes, so they fit when put back at those places; the
 * flame is drawn around the origin, and the cloud from its corner. The sky comes from
 * ShopFronts.Sky.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The balloon that brings an offer, drawn where it stands on the screen.</summary>
public sealed class OfferBalloon : IPainter
{
    private const string Atlas = "ShopOffer";

    public IEnumerable<Picture> Paint() =>
    [
        ShopFronts.Sky("offer_sky", Atlas, "#1C0F3A", "#4A2A7E", "#B8608E"),
        new(Atlas, "offer_balloon", Envelope()) { Box = new Area(120, 110, 840, 1030), Density = .9 },
        new(Atlas, "offer_basket", Wicker(130, 1450, 820, 270) + Sandbag(112) + Sandbag(968)) { Box = new Area(70, 1430, 940, 300) },
        new(Atlas, "offer_flame", CandleFlame(0, 0)) { Box = new Area(-90, -110, 180, 180) },
        Plain("offer_cloud", 400, 170, Cloud(), Atlas) with { Density = .8 },
    ];

    private static Drawing Envelope()
    {
        Shape silk = "M420 930C330 830 130 720 130 490C130 250 320 120 540 120S950 250 950 490C950 720 750 830 660 930Z";
        // Three ivory strips on coral, given as shares of the half width from -1 to 1. The gaps of
        // .4 between them show the silk.
        var gores = Gore(-1, -.6) + Gore(-.2, .2) + Gore(.6, 1);
        var ropes = Cord("M430 930L180 1130M500 930L400 1130M580 930L680 1130M650 930L900 1130", Cream, 6);
        // The ropes come first, so silk and collar hide their upper ends.
        return ropes + Part(silk, Coral, gores, edge: 5, shade: 30, rim: 4, shadeOpacity: .22)
            + Part(RoundBox(404, 908, 272, 44, 18), Gold);
    }

    /// <summary>
    /// Left and right scale one curve that bulges from the crown to the foot. For -.2 the left edge
    /// passes control points at x 474 and 444 and ends at 516. F0 writes whole numbers, so no
    /// culture's decimal comma can get into the path.
    /// </summary>
    private static Drawing Gore(double left, double right) => Fill(
        $"M540 120C{540 + left * 330:F0} 130 {540 + left * 480:F0} 560 {540 + left * 120:F0} 930H{540 + right * 120:F0}"
        + $"C{540 + right * 480:F0} 560 {540 + right * 330:F0} 130 540 120Z", Ivory);

    /// <summary>
    /// The rope ends at 1530, 10 below the top of the bag, which covers the knot.
    /// </summary>
    private static Drawing Sandbag(int x) =>
        Cord($"M{x} 1460v70", Cream, 5) + Part(Smooth("0,0! 34,50 26,96 -26,96 -34,50").At(x, 1520), "#F5DDB8");

    private static Drawing Cloud()
    {
        var cloud = RoundBox(4, 96, 392, 70, 35) | Ellipse(100, 104, 62) | Ellipse(200, 84, 80) | Ellipse(300, 108, 56);
        // The light is what lies outside a copy moved by 4,5 but inside the cloud, a thin rim
        // along the upper left.
        return Fill(cloud, Vertical("#F5A8B0", "#D8809E")) + Fill(cloud.At(4, 5).Outside(), "#FFE0C8", .8).Clipped(cloud);
    }
}
