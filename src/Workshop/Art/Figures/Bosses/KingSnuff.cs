/*
 * Draws a horned, furry king with a star-filled belly and a candle snuffer for a staff. He
 * overrides Parts alone and takes joints and gains from Boss. Most mouth moods come from Maw,
 * which opens the jaw by a given drop and calls Tusks with the same number, so that lips, tongue
 * and teeth move together. The bored mouth is a plain line with Tusks at rest.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The king who ate the First Star: it shines in his belly and keeps him awake.</summary>
public sealed class KingSnuff : Boss
{
    private const string Fur = "#5B46B8", Dark = "#3A2380", OldGold = "#D07A2C";

    /// <summary>
    /// The stripes on the horns are mirrored separately from the horn outline, so both need
    /// Scaled(side, 1).
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(150, 18, opacity: .5),
        ["cape"] = Part(Smooth("-50,-226 90,-236 150,-150 176,-20! 150,-26 138,-6! 110,-20 92,-2! 40,-20 -40,-40"), "#D23B4E",
            shade: 10),
        ["arm-back"] = Part(Smooth("66,-196 124,-190 152,-136 140,-96 112,-100 84,-140"), Dark)
            + Part(Ellipse(128, -92, 30, 27), Fur),
        ["foot-back"] = Foot(58),
        ["foot-front"] = Foot(-54),
        ["body"] = Part(Smooth("0,-272 88,-250 124,-160 108,-60 0,-22 -110,-60 -126,-160 -90,-250"), Fur, Belly(), shade: 12,
            rim: 5),
        ["horns"] = BothSides(side =>
            Part(Smooth("64,-256! 121,-291 128,-355 97,-400! 102,-350 83,-312 32,-286!").Scaled(side, 1), "#FFEBBE",
            Fill("M145 -300L30 -330V-345L145 -315ZM145 -335L30 -365V-380L145 -350Z", "#F2B65A", .7).Scaled(side, 1))),
        ["head"] = Part(Smooth("0,-326 76,-306 108,-246 92,-190 0,-160 -96,-188 -112,-246 -78,-306"), Fur,
            Fill(Ellipse(-8, -180, 74, 38), "#8A72E0", .75), shade: 9, rim: 4) + Fill(Smooth("-26,-226 2,-226 -12,-210"), EyeInk),
        ["eyes"] = BallEyes([(-52, -250, 24, 20), (26, -250, 26, -20)], Fur, "#FFC53E", .3),
        ["mouth"] = new Moods
        {
            ["normal"] = Maw(0, 1),
            ["angry"] = Maw(20, 1.08),
            ["open"] = Maw(30, 1),
            ["hurt"] = Maw(16, .6),
            ["special"] = Maw(34, 1.1),
            ["bored"] = Line("M-60 -186Q-36 -194 -12 -186T40 -186", EyeInk, 6) + Tusks(0),
        },
        ["top"] = Part(CrownShape().At(0, -304), Gold, Band(-322, 22, OldGold, opacity: .55), shade: 5)
            + Detail(Ellipse(0, -330, 8), Coral)
            + BothSides(side => Detail(Ellipse(side * 28, -326, 5.5), "#4FC3E8", null, 2.4, 0, 0)),
        ["tool"] = Snuffer().At(-140, -112, .8, -13),
        ["arm-front"] = Part(Smooth("-84,-200 -74,-158 -104,-112 -132,-90 -158,-110 -152,-150 -124,-194"), Fur, shade: 8),
        ["fist"] = Part(Ellipse(-142, -106, 32, 29), "#7A62D6", Line("M-158 -92V-84M-142 -88V-80M-127 -92V-84", Dark, 4)),
    };

    /// <summary>
    /// Outline and claws are both drawn around x 0, so both have to be moved by x.
    /// </summary>
    private static Drawing Foot(double x) =>
        Part(Smooth("-44,-6 -40,-40 -20,-66 20,-66 38,-40 40,-6 0,4").At(x, 0), Dark, Spots("-26,-2,8 -9,-2,8 8,-2,8", "#FFE7B8").At(x, 0));

    /// <summary>
    /// Bigger stars are more opaque: size 6 gives .7 and size 14 about .97. The sizes are whole
    /// numbers, so dividing by 30 instead of 30.0 would round to zero and leave them all at .5.
    /// </summary>
    private static Drawing Belly() => Fill(Ellipse(-8, -82, 92, 72), Vertical("#2C1A66", "#A84FB8"))
        + Each([(-50, -110, 12), (10, -70, 9), (40, -116, 14), (-20, -56, 7), (64, -78, 7), (-76, -80, 7), (-4, -122, 6)],
            star => Sparkle(star.Item1, star.Item2, star.Item3, Sunlight, .5 + star.Item3 / 30.0));

    /// <summary>
    /// The drop lowers the bottom lip in full and lifts the top lip by a tenth: the middle of the
    /// mouth is 30 high at drop 0 and 63 high at drop 30. The tongue is centred on the bottom lip
    /// and thickens with the drop. The width scales just the lips, so tongue and tusks keep their
    /// places.
    /// </summary>
    private static Drawing Maw(double drop, double width) => OpenMouth(
        Smooth([(-54, -204), (0, -198 - drop * .1), (56, -204), (52, drop - 176), (0, drop - 168), (-50, drop - 176)]).Scaled(width, 1)
            .At(-12, 0),
        Fill(Ellipse(-12, drop - 168, 34, 13 + drop * .3), "#FF6F86"), 5) + Tusks(drop);

    /// <summary>
    /// The roots follow the jaw in full but the tips by only .4 of the drop, so the tusks lengthen
    /// as the mouth opens: 42 units at drop 0, 60 at drop 30.
    /// </summary>
    private static Drawing Tusks(double drop) => Each([-48, 26], x =>
        Piece(Smooth([(x - 11, drop - 172, true), (x, drop * .4 - 214, true), (x + 11, drop - 172, true), (x, drop - 168)]), "#FFF3D6"));

    /// <summary>
    /// The origin is the grip, a point on the shaft, and the caller puts it in the front fist.
    /// </summary>
    private static Drawing Snuffer() => Part(RoundBox(-8, -190, 16, 240, 8), Brown) + Part(Ellipse(0, 52, 13), Gold)
        + Part(Smooth("-12,-186! -20,-210 -70,-226! -60,-268 -30,-316 0,-340 30,-316 60,-268 70,-226! 20,-210 12,-186!"), Gold,
            Band(-242, 44, OldGold, 8, opacity: .6) + Fill(Smooth("-36,-262 -14,-306 -8,-304 -22,-258"), "#FFF3C4", .8), shade: 9)
        + Part(Ellipse(0, -344, 13), Gold);
}
