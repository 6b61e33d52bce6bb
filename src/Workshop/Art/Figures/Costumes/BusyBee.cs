/*
 * Fills in an Attire for a bee costume: colours for the limbs, drawings for hood, coat and weapon,
 * and joints with their factors for the parts that swing. Wing and Feeler build the paired pieces.
 * Optional pieces not set here, such as the brim, stay null, and the hands keep their default
 * colour.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A striped hood with two feelers, glassy wings instead of a cape, a honey pot on the belt.</summary>
public sealed class BusyBee() : Costume(105, "busybee")
{
    private const string Stripe = "#6E3A34", Honey = "#FFAE2E";

    /// <summary>
    /// The feelers share one joint at x 14, midway between their roots at -4 and 32. The dipper's
    /// rings are pairs of top edge and half-width, 15 high and set 13 or 14 apart, so they overlap
    /// slightly and leave no gap.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Stripe, Cuff: Cream, Trousers: Stripe, Boots: Gold)
    {
        Joints = "hood-tip:14,-168 cape:-24,-56",
        Gains = "hood-tip:.6 cape:1.2",
        Cape = Wing(78, 40, -104) + Wing(112, 56, -62),
        Coat = Piece(Polygon("-30,-40 -64,-12,2 -26,-16"), Stripe)
            + Part(CoatShape, Gold, Band(-52, 11, Stripe, 5) + Band(-31, 11, Stripe, 5))
            + Piece(Smooth("12,-36 30,-36 35,-22 29,-10 13,-10 7,-22"), "#D9773C",
                Fill(Smooth("4,-42 38,-42 32,-29 25,-28 21,-20 16,-28 8,-29"), PaleGold), 2.8, 3)
            + Detail(RoundBox(9, -42, 24, 8, 4), Cream, edge: 2.4),
        Collar = Piece(Puff("-26,-60,11 -12,-55,11 4,-53,10 20,-55,10 35,-60,10"), Cream, shade: 3),
        HoodTip = Feeler("M-4 -170Q-8 -212 -34 -222", -38, -224) + Feeler("M32 -170Q38 -214 62 -224", 66, -227),
        Hood = Part(HoodShape, Gold, Line(Ellipse(28, -104, 72, 66), Stripe, 13) + Line(Ellipse(30, -100, 98, 94), Stripe, 15))
            + Trim(Cream),
        Weapon = Shaft("#C98A4A", 80) + Each([(-126, 13), (-113, 20), (-99, 23), (-85, 18)], ring =>
                Piece(RoundBox(-ring.Item2, ring.Item1, 2 * ring.Item2, 15, 7), Honey, shade: 3))
            + Detail(Smooth("0,-14! 7,2 0,9 -7,2").At(30, -76, turn: -46), Honey),
    };

    /// <summary>
    /// The veins are drawn for a wing of length 1 and scaled by the real length, so they fit any
    /// size: their tip at .86 comes to 67 for a length of 78.
    /// </summary>
    private static Drawing Wing(double length, double width, double turn) => GlassWing(
        Drop(length, width).At(-26, -54, turn: turn),
        ((Shape)"M0 -.2V-.86M0 -.5L.13 -.72M0 -.5L-.13 -.72").At(-26, -54, length, turn), Steel, "#5A74B0");

    /// <summary>
    /// The knob's centre is not read from the stalk; pass a point near the stalk's end, within the
    /// radius of 12, so that the knob covers it.
    /// </summary>
    private static Drawing Feeler(Shape stalk, double x, double y) => Cord(stalk, Stripe, 3.5) + Piece(Ellipse(x, y, 12), Gold, shade: 3);
}
