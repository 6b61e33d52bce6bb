using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>
/// A family of five, from Baby to Queen. The family brings hat, dress, wings and the thing it counts. Rank is worn alike by all:
/// a second pair of wings from step 2, a brooch from 3, a cloak and spotted wings from 4, and at 5 crown, ermine and gold.
/// Steps 2 to 4 also carry a token that shows in their outline: a balloon, a parasol, a banner. The farm gives them their shadows.
/// The face lies around (4, -110), the neck at (0, -76).
/// </summary>
public abstract class Fairy(string family) : FigurePainter
{
    protected const string Stem = "#5DBB5A", Starlight = "#FFE25E";

    private const int Baby = 1, Little = 2, Proper = 3, Grand = 4, Queen = 5;

    public sealed override IEnumerable<Figure> Figures() => Enumerable.Range(Baby, Queen).Select(step =>
        new Figure($"fairy_{family}_{step}", "Flutter")
        {
            Sheet = $"fairy_{family}",
            Scale = (15 + step) / 20.0,
            Density = 1.15,

            // The wings fold towards points well beside the body; at their roots they would vanish behind the head with every beat.
            Joints = """
                wing-back:46,-76 wing-low:26,-56 wing-front:-42,-76 wing-low-2:-26,-56 body:0,-58 head:2,-74 face:8,-104 arm:16,-64
                tail:0,-28 collar:0,-76 top:4,-164 top-2:4,-110
                """,
            Gains = "top:.5 top-2:.6 arm:.5",
            Parts = Dressed(step, Wear(step)),
        });

    /// <param name="step">From 1 to 5.</param>
    protected abstract Outfit Wear(int step);

    /// <summary>So many things side by side around 0: -1, 0, 1 for three of them.</summary>
    protected static Drawing Fan(int count, Func<double, Drawing> draw) =>
        Each(Enumerable.Range(0, count).Select(i => i - (count - 1) / 2.0).OrderByDescending(Math.Abs), draw);

    /// <summary>Hair on both sides of the head, from a shape on its right.</summary>
    protected static Drawing Locks(Shape right, string colour) => BothSides(side => Piece(right.Scaled(side, 1).At(4, 0), colour));

    private static Parts Dressed(int step, Outfit outfit)
    {
        double span = .7 + step * .12, girth = .84 + step * .06;
        var upper = outfit.Wings.Upper.At(0, 0, span, step == Baby ? 16 : 0);
        var lower = step == Baby ? null : outfit.Wings.Lower.At(0, 0, span);
        return Parts.Of(
        [
            ("glow", Glow(0, -90, 80 + step * 14, step == Queen ? PaleGold : Paler(outfit.Wings.Colour, .5), .75)),
            ("wing-low", Wing(lower, 1, outfit.Wings, step)),
            ("wing-low-2", Wing(lower, -1, outfit.Wings, step)),
            ("wing-back", Wing(upper, 1, outfit.Wings, step)),
            ("wing-front", Wing(upper, -1, outfit.Wings, step)),
            ("token:body", Token(step)),
            ("collar", step >= Grand ? Cloak(outfit.Accent, step) : null),
            ("top", outfit.Plume),
            ("hair:head", outfit.Locks),
            ("tail", outfit.Legs ?? BothSides(side =>
                Part(Smooth("-6,-10 6,-10 5,20 0,30! -5,20").At(side * 9, step == Baby ? -35 : -26, turn: -side * 7),
                    outfit.Shoes, edge: 3.2, shade: 3))),
            ("body", Arm("M-12 -64Q-26 -60 -33 -52", outfit.Skin) + outfit.Dress.At(0, 76).At(0, -76, girth)
                + (step >= Proper ? Brooch(outfit.Accent).At(0, -62) : null)),
            ("head", Head(outfit)),
            ("eyes", CuteEyes(-9, 23, -105, outfit.Skin, 7, 10.5)),
            ("mouth", step == Baby ? Dummy(outfit.Accent) : CuteMouth(8, -92, 6.5).Usually(step % 2 == 0 ? "open" : Moods.Normal)),
            ("hat", outfit.Hat + (step == Queen ? Crown(outfit.Accent).At(4, outfit.Brow) : null)),
            ("top-2", outfit.Orbit + (step == Queen ? Sparkle(-104, -178, 12) + Sparkle(112, -170, 9) : null)),
            ("arm", Cord(step >= Grand ? "M36 -38L68 -94" : "M44 -52L68 -94", Gold, 3.5)
                + outfit.Charm.At(72, -100, girth) + Arm("M16 -63Q32 -53 47 -58", outfit.Skin)),
        ]);
    }

    /// <summary>Held in the free hand, at (-33, -52).</summary>
    private static Drawing? Token(int step) => step switch
    {
        Little => Cord("M-33 -52Q-84 -84 -92 -160", Ivory, 2.5, 1.6) + Detail(Polygon("-92,-168 -84,-154 -100,-154", 2), Coral)
            + Piece(Ellipse(-94, -198, 30, 35), Coral, Fill(Ellipse(-105, -210, 6, 10), White, .75)),
        Proper => Cord("M-33 -52L-92 -216", Brown, 4.5) + At(-76, -172, Parasol(), turn: -24),
        Grand => Cord("M-29 -36L-70 -250", Gold, 5) + Detail(Ellipse(-71, -254, 8), Gold) + At(-68, -240, Banner(), turn: -11),
        _ => null,
    };

    private static Drawing Parasol() => Piece("M-60 0A60 46 0 0 1 60 0Q45 -12 30 2Q15 -11 0 3Q-15 -11 -30 2Q-45 -12 -60 0Z", Ivory,
        Fill("M0 -50Q-30 -36 -30 6H-70V-50ZM0 -50Q30 -36 30 6H0Z", Violet), outline: OutlineOf(Violet));

    private static Drawing Banner() => Piece(Polygon("0,0 -88,6 -64,32,2 -88,58 0,62", 3), "#2F5FD0",
        Fill(Star(-30, 32, 18, 8, round: 2), Starlight));

    private static Drawing Head(Outfit outfit) =>
        Part(Ellipse(4, -110, 42, 37), outfit.Skin, Fill(Smooth($"-60,-160! 60,-160! {outfit.Fringe}"), outfit.Hair), shade: 4, rim: 0,
            shadeOpacity: .22)
        + Cheek(-21, -92) + Cheek(33, -92, 7);

    private static Drawing Arm(Shape path, string skin) => Part(path.Thick(11), skin, null, 3, 2, 0);

    private static Drawing? Wing(Shape? right, int side, Wings wings, int step)
    {
        if (right is null)
            return null;

        // The wing's own outline, shrunk towards its root, makes markings that suit every cut.
        var shape = right.Scaled(side, 1);
        var markings = Fill(shape.At(0, 0, .74), White, .4) + Line(shape.At(0, 0, .74), White, 2.5, .8)
            + (step >= Grand ? Line(shape.At(0, 0, .87), step == Queen ? White : wings.Edge, 5, .7, (.1, 13)) : null)
            + (step == Queen ? Line(shape, Gold, 10) : null);
        return Part(shape, White, markings, 3.25, 0, step == Queen ? 0 : 3, step == Queen ? DeepGold : wings.Edge,
            Diagonal(Paler(wings.Colour, .6), wings.Colour, Mix(wings.Colour, wings.Edge, .2))).At(side * 6, -62);
    }

    private static Drawing Cloak(string colour, int step) => step == Grand
        ? Part(Smooth("-18,-78! 18,-78! 42,-48 56,-12! 0,-4 -56,-12! -42,-48"), Deeper(colour, .25), Band(-20, 20, Gold, 7))
        : Part(Smooth("-20,-78! 20,-78! 50,-44 68,-2! 0,6 -68,-2! -50,-44"), Deeper(colour, .25))
            + Piece(Puff("-64,-4,10 -49,0,10 -33,3,10 -17,5,10 0,6,10 17,5,10 33,3,10 49,0,10 64,-4,10"), Ivory,
                Spots("-58,-2,2.4 -34,4,2.4 34,4,2.4 58,-2,2.4", Plum), 3, 2);

    private static Drawing Brooch(string colour) => Detail(Ellipse(0, 0, 7.5), Gold, Fill(Ellipse(0, 0, 4.2), colour), 2.2, 0);

    private static Drawing Crown(string jewel) => Piece(CrownShape().Scaled(.56, .42), "#FFD34E", Band(-7, 9, "#E8962E"), 3, 3)
        + Detail(Puff("-30,-26,4 0,-33,4 30,-26,4"), Ivory, null, 2.2, 0, 0)
        + Detail(Ngon(0, -13, 7, 4, round: 1.5), jewel, null, 2, 0);

    /// <summary>It drops out whenever the baby laughs or gasps.</summary>
    private static Moods Dummy(string colour) => CuteMouth(8, -92, 6.5).Each((mood, mouth) => mood != Moods.Normal ? mouth
        : Detail(Ellipse(3, -87, 6.5) | Ellipse(13, -87, 6.5), colour, edge: 2) + Cord(Ellipse(8, -79, 6), Ivory, 2.2, 1.4)
            + Detail(Ellipse(8, -86, 3.4), Ivory, null, 1.4, 0, 0));

    /// <summary>The two right wings, from their root at the origin.</summary>
    protected sealed record Wings(Shape Upper, Shape Lower, string Colour, string Edge);

    /// <param name="Accent">Of cloak and jewels.</param>
    protected sealed record Outfit(string Hair, string Accent, string Shoes, string Skin = Recipe.Skin)
    {
        public required Wings Wings { get; init; }
        public required Drawing Locks { get; init; }
        public required Drawing Dress { get; init; }
        public required Drawing Hat { get; init; }

        /// <summary>The tip of the wand, around the origin.</summary>
        public required Drawing Charm { get; init; }

        /// <summary>The lower edge of the hair over the face, from right to left.</summary>
        public string Fringe { get; init; } = "56,-104! 44,-112 36,-124! 16,-116 -6,-116! -2,-123! -18,-108 -32,-98! -60,-90!";

        /// <summary>Where on the hat the queen's crown stands.</summary>
        public double Brow { get; init; } = -140;

        /// <summary>Sways behind the hat.</summary>
        public Drawing? Plume { get; init; }

        /// <summary>Floats around the head.</summary>
        public Drawing? Orbit { get; init; }

        /// <summary>Instead of two pointed shoes.</summary>
        public Drawing? Legs { get; init; }
    }
}
