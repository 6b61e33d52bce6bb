/*
 * Draws the expedition's map: the sky and sea as one backdrop, the candle with its flame, a
 * balloon and five cake islands. Paint takes the cakes from a table and turns each into a ripe and
 * a grey picture by calling Cake twice. Set adds ornaments of a land and Tower adds sweet towers,
 * both placed around the middle of the cake's top. Sky and Sea use screen coordinates instead.
 */
using static Quorvan.Workshop.Materials;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The expedition's map: a sea of syrup, drawn where it stands on the screen, and the five cakes in it.</summary>
public sealed class CakeSea : IPainter
{
    private const string Sheet = "CakeSea";
    /// <summary>
    /// Both are half axes: the top of a cake reaches 206 to either side of its middle and 74 to the
    /// front and back.
    /// </summary>
    private const double TopWidth = 206, TopDepth = 74;

    /// <summary>A cake around the middle of its top.</summary>
    private static readonly Area Island = new(-280, -230, 560, 440);

    public IEnumerable<Picture> Paint()
    {
        List<Picture> pictures =
        [
            new("Main", "faraway_sea", Sky() + Sea()) { Box = Backdrop.Across(-240, 2000), Density = .75 },
            new("Main", "faraway_candle", Part(RoundBox(-17, -104, 34, 112, 9), Cream,
                Repeat(3, i => Fill($"M-30 {-76 + i * 34}l60 -26v16l-60 26Z", Coral)))) { Box = new Area(-24, -110, 48, 124) },
            new("Main", "faraway_flame", CandleFlame(0, 0, 1.15)) { Box = new Area(-100, -125, 200, 200) },
            Trim.Round("faraway_balloon", 108, Motifs.Balloon()) with { Density = 2 },
        ];
        // The index starts at 0 and the names at 1, so the first cake becomes map_1 and
        // map_1_gray. The order of the table therefore decides which island a cake belongs to.
        foreach (var (index, (side, icing, things)) in Cakes().Index())
        {
            var ripe = Cake(index, side, icing) + things;
            // The grey cake gets the same index as its seed, so its drips match the ripe one
            // exactly and the two pictures can be exchanged. Its ornaments are the same drawing
            // with a tint.
            var grey = Cake(index, Lilacs(side), Lilacs(icing), plate: "#D9CCF5") + things.Tinted("#9A84D8D0");
            pictures.Add(new("Main", $"map_{index + 1}", ripe) { Box = Island, HasMask = true });
            pictures.Add(new("Main", $"map_{index + 1}_gray", grey) { Box = Island, HasMask = true });
        }

        return pictures.OnSheet(Sheet);
    }

    private static string Lilacs(string colour) => Mix(colour, "#A48CE6", .85);

    private static (string Side, string Icing, Drawing Things)[] Cakes() =>
    [
        ("#D9A05E", "#A6D673", Set(new ConePines(), ("pine", -88, -32, .9), ("pine", -150, -4, .8), ("pine", 104, -30, .85),
            ("pine", 160, 4, .68), ("cherry", -96, 44, .7))),
        ("#B6E2C0", "#FFB4D0", Set(new MacaronGarden(), ("tree", -140, 0, 1), ("tree", 84, -40, .85), ("swan", 140, 10, .9),
            ("cake", -84, 48, .6))),
        ("#F2C48A", "#9A5438", Tower(-140, 52, 84) + Tower(-88, 58, 130) + Tower(104, 58, 116) + Tower(154, 46, 64)
            + Set(new PralinePalace(), ("pralines", -84, 50, .7))),
        ("#FF9FB0", "#FFE9B0", Set(new SherbetBeach(), ("sunshade", -140, 10, .95), ("sandcastle", 140, 8, 1.15), ("shell", 96, 48, .8))),
        ("#FFE3AE", "#E8944A", Set(new CinnamonDesert(), ("cactus", -146, 8, .95), ("camel", 136, 14, 1.05))),
    ];

    /// <summary>
    /// Things are painted in the order given, so a later one covers an earlier one where they meet.
    /// </summary>
    private static Drawing Set(Land land, params (string Name, double X, double Y, double Scale)[] things) =>
        Each(things, thing => land.Ornament(thing.Name).At(thing.X, thing.Y, thing.Scale));

    private static Drawing Tower(double x, double width, double height)
    {
        // The onion is drawn for a width of 52 and scaled to others. At Tower(-140, 52, 84) it
        // sits at y = -90, the body's top, and its base reaches 6 units into the body.
        var onion = Smooth("0,-57! 13,-36 32,-13 21,6 -21,6 -32,-13 -13,-36").At(x, -height - 6, width / 52);
        // Each stripe starts a full width left of the middle and runs two widths, so it crosses
        // the body completely.
        var twist = Repeat(5, i => Line($"M{x - width} {-10 - i * 30}l{2 * width} -22", "#F2C48A", 5, .8));
        return Part(RoundBox(x - width / 2, -height - 6, width, height, 8), Brown, twist) + Part(onion, Gold);
    }

    private static Drawing Cake(int seed, string side, string icing, string plate = "#FFF6E6")
    {
        // Nine points from the left end over the back to the right end: i = 0 gives (-206, 0), i =
        // 4 gives (0, -74), i = 8 gives (206, 0).
        var back = Points(9, i => (-TopWidth * Cos(i * 22.5), -TopDepth * Sin(i * 22.5)));
        // Continues the outline along the front from right to left, x = 196 to -196, so that back
        // and drips join into one closed shape.
        var drips = Points(15, i =>
        {
            // Solves the ellipse for y. At x = 0 the rim is 74, at x = 196 about 23. The root
            // needs x within 206 on either side; a wider row of drips would give NaN.
            double x = 196 - i * 28, rim = TopDepth * Math.Sqrt(1 - x * x / (TopWidth * TopWidth));
            // Even points stay 6 below the rim, and odd ones hang lower by an amount that depends
            // only on seed and i, so a cake looks the same on each run.
            return (x, rim + 6 + (i % 2 == 0 ? 0 : 15 + 15 * Scenery.Scatter(seed * 20 + i)));
        });
        // From the bottom up: pale ring, plate, body, icing. The icing has to come last for its
        // drips to run over the side.
        return Fill(Ellipse(0, 112, 276, 92), White, .22)
            + Part(Ellipse(0, 92, 250, 84), plate, Line(Ellipse(0, 92, 232, 73), Shaded(plate, .5), 6, dash: (1, 16)))
            + Part("M-200 0V84A200 66 0 0 0 200 84V0Z", side, Line("M-200 52A200 66 0 0 0 200 52", plate, 13), shade: 14)
            + Part(Smooth([.. back, .. drips]), icing, Fill(Ellipse(-6, -4, 186, 60), Paler(icing, .3), .7));
    }

    private static Drawing Sky() =>
        Fill(RoundBox(0, -240, 1080, 640), Vertical("#33245E", "#463482", "#5A4396", "#8F5DA6", "#E08699", "#FFC894"))
        + Twinkles(new Area(0, -240, 1080, 440), 30, .5)
        + Fill(Ellipse(700, 380, 200), "#FFF0C0", .16) + Fill(Ellipse(700, 380, 146), "#FFF0C0", .22)
        + Fill(Ellipse(700, 380, 96), "#FFF0C0", .95)
        + (Scenery.Cloud("#FFD2B4").At(330, 290, 1.2) + Scenery.Cloud("#F2B0B8").At(50, 250, 1.3)).Faded(.85);

    /// <summary>
    /// The sea starts at 380, 20 units above the sky's end at 400, so no gap opens at the horizon.
    /// The waves go down in steps of 27, from 430 to 1915, with scattered x.
    /// </summary>
    private static Drawing Sea() =>
        Fill(RoundBox(0, 380, 1080, 1620), Linear([(0, "#FFD9B0"), (.08, "#9ADCCB"), (.4, "#3CB4B4"), (.8, "#2A78A4"), (1, "#245A8C")]))
        + Repeat(56, i => Line("M0 0q14 14 28 0q14 14 28 0", White, 4.5, .32).At(Scenery.Scatter(i) * 1080 - 20, 430 + i * 27))
        + Each(["440,1500 700,1500 850,1380", "600,1280 420,1220 330,1100", "480,1010 700,990 800,880", "600,790 420,740 330,640"],
            route => Line(Smooth(route, closed: false), Cream, 11, dash: (1, 24)))
        + new HushLake().Ornament("boat").At(900, 1590, 1.05);
}
