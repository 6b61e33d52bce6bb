/*
 * Builds the figure of the hero from what a subclass supplies. Figures reads the abstract Attire,
 * hands it to Dress, and yields one figure with its portrait. Dress merges the costume's pieces
 * with what all costumes share: ground shadow, arms, hands, legs, face, eyes and mouth. Subclasses
 * draw in the same coordinates, with the feet near y 0 and upward negative, except for Weapon,
 * which has its fist near the origin and is placed by Dress.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The hero: always the same child, in another attire.</summary>
public abstract class Costume(int tid, string name) : FigurePainter
{
    protected const string Hair = "#A5482C";

    /// <summary>
    /// Ready outlines for subclasses; a costume may draw its own instead, as long as the hood still
    /// surrounds the ellipse that Face puts at (23, -105).
    /// </summary>
    protected static readonly Shape HoodShape = Smooth("10,-184 58,-160 76,-112 60,-66 10,-52 -44,-64 -64,-108 -46,-160");
    protected static readonly Shape CoatShape = Smooth("-22,-74 22,-74 36,-44 42,-18 2,-10 -38,-18 -32,-44");

    public sealed override IEnumerable<Figure> Figures()
    {
        // The overrides of Attire build a new object with new drawings on each read, so it is read
        // once and kept. As this is an iterator, that happens when the result is enumerated, and
        // again for a second enumeration.
        var attire = Attire;
        // The figure is named after the costume's name, but its portrait after tid. The portrait
        // picks parts by the names given in Dress, so renaming a part there means changing this
        // list too, and the Joints and Gains strings of the costumes.
        yield return new($"hero_{name}", "Hood")
        {
            Scale = 1.24,
            // A boss's entrance shows the hero a fifth larger than this, but only for a moment and in motion.
            Density = 2.4,
            Joints = attire.Joints,
            Gains = attire.Gains,
            Parts = Dress(attire),
            Portrait = new($"icon_costume_{tid}", "Costumes", "lantern hood-tip head eyes mouth head-front hood-top tuft", Density: 2),
        };
    }

    protected abstract Attire Attire { get; }

    /// <summary>The rim of a hood around the face.</summary>
    protected static Drawing Trim(string colour) => Part(Ellipse(22, -108, 56, 49), colour, edge: 3.2);

    /// <summary>The staff of a weapon, which is drawn pointing up from the fist.</summary>
    protected static Drawing Shaft(string colour, double length = 90) =>
        Piece(RoundBox(-4.5, -length, 9, length + 32, 4.5), colour, edge: 3.5);

    private static Parts Dress(Attire attire)
    {
        var (sleeve, cuff) = (attire.Sleeve, attire.Cuff);
        // The list runs from the ground shadow forward to the tuft, so cape and hood tip lie
        // behind the head and the brim in front of the eyes. The weapon is first raised by 9, then
        // turned by 46 and moved to (70, -42), the centre of the hand, so the fist closes on the
        // weapon's own y 9. The back leg falls back to Boots when OtherBoot is null.
        return Parts.Of(
        [
            ("shadow", GroundShadow(62, 11)),
            ("cape", attire.Cape),
            ("weapon", attire.Weapon.At(0, -9).At(70, -42, turn: 46)),
            ("arm-weapon", Part(Smooth("14,-66 36,-66 58,-58 69,-50 65,-34 40,-34 16,-42"), sleeve,
                Fill(RoundBox(52, -80, 30, 60), cuff).Turned(20, 52, -50))),
            ("hand", Part(Ellipse(70, -42, 13), attire.Hands)),
            ("leg-back", Shod(20, attire.Trousers, attire.OtherBoot ?? attire.Boots)),
            ("leg-front", Shod(-16, attire.Trousers, attire.Boots)),
            ("body", attire.Coat),
            ("arm-free", Part(Ellipse(-41, -27, 12), attire.Hands)
                + Part(Smooth("-14,-66 -28,-64 -46,-46 -52,-34 -40,-26 -28,-30 -12,-46"), sleeve,
                    Fill(RoundBox(-70, -38, 60, 30), cuff).Turned(28, -40, -34))),
            ("collar:body", attire.Collar),
            ("lantern", attire.Pendant),
            ("hood-tip", attire.HoodTip),
            ("head", attire.Hood + Face()),
            ("eyes", CuteEyes(4, 42, -104, Skin, 8, 11.5, "#8A3B2E")),
            ("mouth", CuteMouth(25, -91)),
            ("head-front", attire.Brim),
            ("tuft:hood-tip", attire.Tuft),
        ]);
    }

    /// <summary>
    /// Trousers reach from y -42 to -8 and the boot starts at -20, so the two overlap by 12 and
    /// show no gap. The boot is moved by At, but its lighter cuff is given in final coordinates and
    /// has to add x itself.
    /// </summary>
    private static Drawing Shod(double x, string trousers, string boot) =>
        Part(RoundBox(x - 11, -42, 22, 34, 8), trousers)
        + Part(Smooth("-14,-20 8,-20 14,-12 24,-6 22,2 -12,2 -16,-6").At(x, 0), boot,
            Fill(RoundBox(x - 20, -24, 34, 9, 4), Lit(boot, .45)));

    private static Drawing Face()
    {
        // The hair runs up to y -190 although the face ends at -105 - 42 = -147; only its lower
        // edge, the fringe, has a shape that matters. The second fill is a lighter strand that
        // ends higher up.
        var hair = Fill(Smooth("""
            -40,-190! 90,-190! 80,-108! 70,-120 58,-130 48,-132! 40,-124 30,-128! 18,-116 2,-112! 4,-124! -10,-108
            -22,-92! -60,-80!
            """), Hair)
            + Fill(Smooth("-40,-190! 90,-190! 80,-118! 66,-134 40,-142 6,-132 -16,-112 -40,-96!"), Lit(Hair, .3), .55);
        return Part(Ellipse(23, -105, 49, 42), Skin, hair, 2.6, 5, 0, shadeOpacity: .22) + Cheek(-10, -88, 10, 7) + Cheek(56, -88, 8, 7);
    }
}
