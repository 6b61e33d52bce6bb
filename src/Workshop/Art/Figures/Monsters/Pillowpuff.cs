/*
 * Describes a monster in blue and pink by handing its colours to the base class and overriding the
 * joint list and the drawing. Draw builds the whole set of parts from one body colour, while feet,
 * feathers and nose keep fixed colours. Feather supplies the plumes for both top parts.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A plump striped pillow with a button nose, losing feathers at one corner.</summary>
public sealed class Pillowpuff() : Monster("Hopper", "blue:#58A4E0 pink:#F584B2")
{
    /// <summary>
    /// The two top joints sit within a few units of the feather bases at 58,-138 and 64,-138, so
    /// move a joint and its feather together.
    /// </summary>
    protected override string Joints => "foot-back:26,-22 foot-front:-26,-22 body:0,-30 face:-12,-84 top:60,-140 top-2:66,-136";

    /// <summary>
    /// Stripes bow outwards: for x 50 the line starts and ends at 40 and passes 55 halfway. They
    /// are spaced 28 apart except for the one left out at -6, which keeps the middle clear for the
    /// face.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(70, 11),
        ["foot-back"] = Stub(28, Gold, .85),
        ["foot-front"] = Stub(-26, Gold, .85),
        ["top"] = Feather(58, -138, 66, -14) + Feather(22, -170, 42, -84),
        ["top-2"] = Feather(64, -138, 58, 34),
        ["body"] = Part(Smooth("""
                -80,-156! -56,-146! 0,-154 50,-144! 64,-154! 64,-142! 76,-138! 68,-124! 78,-82 68,-40! 80,-12! 52,-22! 0,-14 -52,-22!
                -80,-12! -68,-42! -78,-84 -68,-128!
                """), colour, Each([-62, -34, 22, 50], x => Line($"M{x * .8} -156Q{x * 1.4} -84 {x * .8} -12", Cream, 10, .85))
                + Line("M-72 -148L-54 -130M-72 -20L-56 -36M72 -20L56 -36", Deeper(colour, .4), 3.2), shade: 10),
        ["eyes"] = Glare(-35, 11, -98, 17, colour),
        ["mouth"] = FangMouth(-12, -62, 18, 14),
        ["nose:face"] = Detail(Ellipse(-13, -78, 10), Gold, Spots("-16,-81,1.7 -10,-81,1.7 -16,-75,1.7 -10,-75,1.7", Wine)),
    };

    /// <summary>
    /// The feather is drawn about 100 units tall from the origin, so a length of 66 scales it by
    /// .66. Scaling happens before the shape is stroked, which keeps edge and quill widths equal
    /// for long and short feathers.
    /// </summary>
    private static Drawing Feather(double x, double y, double length, double turn) =>
        Detail(Smooth("0,-12! -14,-40 -14,-56! -5,-54! -11,-68! 18,-100! 22,-66! 12,-56! 20,-52! 14,-30").At(x, y, length / 100, turn),
            White,
            edge: 2.2) + Line(((Shape)"M0 4Q0 -44 10 -74").At(x, y, length / 100, turn), Hairline, 2);
}
