/*
 * Draws the four weapons in each grade, plus a twig that belongs to no grade. A weapon is built
 * upright with the fist at the origin, and the base class passes it through Placed before it adds
 * the light of the grade, so the light is not turned. The handle comes before the head of the
 * weapon, whose parts cover its upper end. Ornaments go through Upright, which undoes the turn.
 */
using static Quorvan.Workshop.GearKit;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>The weapons, which the hero also holds. Each is drawn pointing up from the fist and then laid on the diagonal.</summary>
public sealed class WeaponIcons() : GearPainter("weapon", Sword, Leafblade, Bloomwand, Ladle)
{
    private const string Leather = "#8E4A35";

    /// <summary>
    /// The twig does not pass through the base class, so it has to be given its number and be
    /// placed here. It takes 0, and the 28 graded pieces keep 1 to 28.
    /// </summary>
    public override IEnumerable<Picture> Paint() => base.Paint().Prepend(Icon(0, Placed(Twig()))).Apart();

    /// <summary>
    /// Moves the fist to -25, 25 and points the weapon to the upper right. The longest sword has
    /// its tip at -105, which lands on about 49, -49, just within the icon.
    /// </summary>
    protected override Drawing Placed(Drawing piece) => piece.At(-25, 25, turn: 45);

    /// <summary>What the hero fights with before he owns anything.</summary>
    private static Drawing Twig() => Detail(Motes.Leaf.At(-21, -66, .28, 60), Green)
        + Piece(Smooth("0,20 2,-20 -2,-52 4,-88", false).Thick(11) | ((Shape)"M0 -42L-15 -56").Thick(7), "#B9794A", shade: 3)
        + Detail(RoundBox(-7, -10, 16, 22, 4), Coral, Line("M-8 -1l18 -4M-8 7l18 -4", Cream, 2));

    private static Drawing Sword(GearKit kit)
    {
        // The blade grows from 14.4 to 21 in half its width, and its tip rises from -93 to -105.
        double half = 13.3 + kit.Grade * 1.1, tip = -91 - kit.Grade * 2;
        // Below hearth the waist is as wide as the blade, so its two points lie on a straight
        // edge. From hearth on it is drawn in by 5, as from 17.7 to 12.7.
        double waist = kit.Grade >= Hearth ? half - 5 : half;
        var blade = Polygon(
            [(-half, -16), (-waist, -38, 12), (-half, tip + 28, 8), (0, tip, 3), (half, tip + 28, 8), (waist, -38, 12), (half, -16)],
            round: 2);
        // The first arm has to stand before the second, which would take the firefly grade as
        // well.
        Shape guard = kit.Grade switch
        {
            Firefly => RoundBox(-22, -23, 44, 12, 6),
            < Hearth => Smooth("-27,-25 0,-22 27,-25 24,-12 0,-9 -24,-12"),
            _ => Smooth("-31,-34! -18,-24 0,-25 18,-24 31,-34! 26,-14 0,-8 -26,-14"),
        };
        return Handle(kit, -14) + kit.Flourish(0, -30, 14, 1)
            + kit.Plate(blade, Fill(RoundBox(0, -110, 30, 110), Deeper(kit.Main, .5), .25)
                + Line($"M0 -38V{tip + 26}", White, 3.5, .7), drip: (10, -68))
            + kit.Fitting(guard) + Upright(kit, -19, .9);
    }

    private static Drawing Leafblade(GearKit kit)
    {
        // Stretches the leaf sideways only, from .905 to 1.175, so its length stays the same in
        // all grades.
        double wide = .86 + kit.Grade * .045;
        var leaf = (kit.Grade < Hearth
            ? Smooth("0,-14! -19,-36 -18,-71 4,-100! 13,-72 18,-40")
            : Smooth("0,-14! -17,-26 -25,-48! -19,-47! -21,-62 -19,-76! -14,-72! -8,-88 3,-101! 13,-74 19,-42")).Scaled(wide, 1);
        string vein = kit.Grade is Candle or Moonrise ? Orange : Ivory;
        // Each side vein is a V with its point at x -3, on the left of the midrib: i - 12 + 9 - i
        // is the same for each i. Only the arms get shorter towards the tip.
        return Handle(kit, -14) + kit.Flourish(0, -20, 13, 1)
            + kit.Plate(leaf, Line("M0 -16Q-5 -56 3 -88", vein, 3.2)
                + Repeat(3, i => Line($"M{i - 12} {-46 - i * 14}l{9 - i} 9l{11 - i} -9", vein, 2)), drip: (14, -56))
            + BothSides(side => kit.Fitting(Drop(19 + kit.Grade, 13).At(0, -19, 1, side * 112))) + Upright(kit, -19, .85);
    }

    private static Drawing Bloomwand(GearKit kit)
    {
        // The bud is drawn around its own origin and then scaled and lifted as one piece, ornament
        // included. The fitting added last covers the place where it meets the handle.
        double size = .84 + kit.Grade * .025;
        var bud = (kit.Grade >= Hearth ? BothSides(side => Detail(Drop(36, 20).At(0, 18, 1, side * 66), kit.Accent)) : null)
            + kit.Plate(Smooth("0,-33! 17,-6 0,20 -17,-6"), drip: (4, -20))
            + Upright(kit, -8, .8)
            + BothSides(side => kit.Plain(Smooth("0,23! 22,13 25,-4 22,-18! 13,0").Scaled(side, 1)));
        return Handle(kit, -50) + (kit.Grade < Sunset ? Detail(Drop(23, 13).At(2, -20, 1, 52), Green) : null)
            + (kit.Grade is Lantern or Hearth ? Detail(Drop(23, 13).At(-2, -16, 1, -52), Green) : null)
            + kit.Flourish(0, -30, 3, .9) + bud.At(0, -63, size) + kit.Fitting(RoundBox(-10, -45, 20, 10, 5));
    }

    private static Drawing Ladle(GearKit kit)
    {
        // The grade also decides what is on the soup: as many wisps of steam as the grade below
        // hearth, cream from there on, and a cherry from sunset. Three wisps start at -13.5, 1.5
        // and 16.5, a single one at 1.5, so the row stays centred.
        string soup = kit.Grade switch { Firefly => Green, Moonrise => Coral, Starlight => Pink, _ => "#F58A35" };
        var bowl = kit.Plate("M-27 0C-30 44 30 44 27 0Z", drip: (-12, 8))
            + kit.Fitting(Ellipse(0, 0, 28, 9), Fill(Ellipse(0, 0, 23, 5.6), Deeper(soup, .3)) + Fill(Ellipse(0, 2, 21, 4.4), soup))
            + (kit.Grade < Hearth
                ? Repeat(kit.Grade, i => Motifs.Steam(i * 15 - kit.Grade * 7.5 + 9, -14).Scaled(.9))
                : Detail(Anatomy.Puff("-11,-5,8 0,-12,11 11,-5,8 0,-4,8"), Ivory, edge: 2.2))
            + (kit.Grade >= Sunset ? Shots.Cherry().At(1, -26, .36) : null) + kit.Ornament.At(0, 19, .66);

        // The handle meets the bowl at its rim, or the ladle would read as a goblet.
        return kit.Flourish(0, -18, 2, .8) + Handle(kit, -44) + kit.Fitting(RoundBox(-8, -21, 16, 8, 4))
            + bowl.At(6, -63, .86 + kit.Grade * .015, -60);
    }

    /// <summary>
    /// The turn of -45 cancels the 45 of Placed, so the light stands straight in the finished icon.
    /// </summary>
    private static Drawing Upright(GearKit kit, double y, double size) => kit.Ornament.At(0, y, size, -45);

    /// <summary>
    /// The lower end stays at 18, and top sets the length: -14 gives 32, -50 gives 68. The eight
    /// windings reach up to -51, enough for the longest handle, and count on being cut off on the
    /// shorter ones.
    /// </summary>
    private static Drawing Handle(GearKit kit, double top) =>
        Detail(RoundBox(-4.5, top, 9, 18 - top, 4), kit.Grade < Hearth ? Leather : kit.Cloth,
            kit.Grade < Lantern ? null : Repeat(8, i => Line($"M-6 {12 - i * 9}l12 -5", PaleGold, 2.2)))
        + kit.Fitting(kit.Grade < Sunset ? Ellipse(0, 19, 6.5) : Drop(18, 17, 0, 30),
            kit.Grade < Hearth ? null : Fill(Ellipse(0, 19.5, 3), Coral));
}
