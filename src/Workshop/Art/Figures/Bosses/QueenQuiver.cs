/*
 * Draws a three-layer jelly with a face, passing "Hopper" to the Boss constructor. Tier moulds
 * each layer from overlapping flutes and puts the given fruit inside it. Swimmer draws the
 * strawberry both inside the lowest layer and, in its own slot, outside it. Layers, crown and
 * joints are placed by plain numbers, so a new height for one layer means moving what stands on
 * it.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The queen of the pantry: three layers of jelly under a sugar crown, with fruit that tries to swim out.</summary>
public sealed class QueenQuiver() : Boss("Hopper")
{
    private const string Rose = "#F76FA8", Grape = "#A850D0", Lemon = "#FBC04E";

    protected override string Joints => "foot-back:60,-30 foot-front:-60,-30 body:0,-30 face:-14,-200 top:0,-318 top-2:104,-170";
    protected override string Gains => "top:.45 figure:.7 body:.7";

    /// <summary>
    /// The layers overlap slightly: the lowest reaches up to -134 and the next starts at -126,
    /// which in turn reaches -248 while the top one starts at -242.
    /// </summary>
    protected override Parts Parts => new()
    {
        ["shadow"] = GroundShadow(156, 18, opacity: .5),
        ["foot-back"] = Stub(64, Gold, 1.4),
        ["foot-front"] = Stub(-62, Gold, 1.4),
        ["top-2"] = Swimmer(122, -180, 50),
        ["body"] = Tier(-30, 144, 104, Grape, Swimmer(-70, -74, -64).Faded(.9) + Slice(66, -76)
                + Spots("-20,-62,7 -4,-82,4 -108,-104,5", White, .5))
            + Tier(-126, 112, 122, Rose, Spots("78,-160,6 86,-182,4", White, .5)) + Tier(-242, 72, 74, Lemon, Cherry(20, -272, 12))
            + Part(RoundBox(-160, -36, 320, 16, 8), Cream),
        ["eyes"] = Glare(-48, 16, -200, 24, Deeper(Rose, .15), 14),
        ["lashes:face"] = Line("M40 -212l14 -8M41 -203l15 -1M-69 -212l-12 -8M-71 -203l-13 -1", EyeInk, 4),
        ["mouth"] = FangMouth(-18, -164, 24, 22),
        ["top"] = Part(CrownShape().At(0, -314, .9), "#FFF8EC", Spots("-24,-330,5 0,-334,7 24,-330,5", Pink) + Sparkle(0, -356, 8, Water))
            + Each([(-48, -370), (0, -386), (48, -370)], tip => Detail(Ellipse(tip.Item1, tip.Item2, 8), Pink)),
    };

    /// <summary>One layer, fluted as it came out of the mould.</summary>
    private static Drawing Tier(double foot, double half, double height, string colour, Drawing inside)
    {
        // Five flutes, i from -2 to 2, are joined into one outline. They are wider than their
        // spacing, so no gaps open between them. The outer foot edge falls at 2.7 * .37, almost
        // exactly half, while the top is narrower at about .87 of it. The outermost flutes start 8
        // units lower, which rounds the shoulders.
        var mould = Enumerable.Range(-2, 5).Select(i => Polygon([((i - .8) * half * .31, foot - height + Math.Abs(i) * 4),
            ((i + .8) * half * .31, foot - height + Math.Abs(i) * 4), ((i + .7) * half * .37, foot), ((i - .7) * half * .37, foot)], 40));
        // The fruit comes last, over the flute lines and the highlight.
        return Part(mould.Aggregate((all, flute) => all | flute), colour,
            BothSides(side => Line($"M{side * half * .5} {foot - height}L{side * half * .58} {foot}", Deeper(colour, .3), 4, .5))
            + Line($"M{-half * .72} {foot - height * .72}l-4 {height * .3}", White, 8, .7) + inside,
            shade: 10, rim: 5, fill: Vertical(Deeper(colour, .12), colour, Paler(colour, .5)));
    }

    /// <summary>
    /// The two leaves swing 30 degrees to either side of 180. The berry is built around the origin,
    /// so turn spins it on the spot.
    /// </summary>
    private static Drawing Swimmer(double x, double y, double turn) => (Leaf(0, 14, 24, 150) + Leaf(0, 14, 24, 210)
        + Detail(Smooth("0,-28 18,-4 16,16 0,20 -16,16 -18,-4"), Coral, Spots("-8,8,1.8 8,8,1.8 0,13,1.8", PaleGold)
            + Spots("-6,-7,5 6,-7,5", White) + Spots("-6,-9,2.6 6,-9,2.6", EyeInk))).At(x, y, 1.15, turn);

    /// <summary>
    /// Three full diameters 60 degrees apart cut the slice into six; their half length of 20
    /// matches the inner ring.
    /// </summary>
    private static Drawing Slice(double x, double y) =>
        Detail(Ellipse(x, y, 25), Orange, Line(Ellipse(x, y, 20), Cream, 3)
            + Repeat(3, i => Line(((Shape)"M-20 0H20").At(x, y, 1, i * 60), Cream, 2.6)));
}
