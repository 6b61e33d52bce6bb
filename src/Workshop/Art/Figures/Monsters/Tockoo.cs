/*
 * Describes a monster in green and blue through its colours, joints, one gain and a drawing made
 * from one body colour. The clock door and its spring are a single tail part, so they move
 * together as they trail behind the bird.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A cuckoo that has run away from its clock, with the spring and the door still attached.</summary>
public sealed class Tockoo() : Monster("Flutter", "green:#66B84E blue:#4496DA")
{
    /// <summary>
    /// The tail joint sits by the bird's end of the spring, not at the door.
    /// </summary>
    protected override string Joints =>
        "wing-front:2,-108 body:-14,-100 tail:0,-86 head:-26,-112 face:-40,-130 top:-28,-154";

    protected override string Gains => "tail:.7";

    protected override Parts Draw(string colour)
    {
        // Drawn from the shoulder at the origin, then moved up to y -106 near the wing joint.
        var wing = Smooth("0,8! 4,-22 34,-48 62,-50! 52,-34! 62,-26! 46,-16! 50,-6! 24,8");
        // Spring points circle a centre that drifts as i grows, 16 wide and 7 high. The centre
        // goes from -14,-82 at i = 0 to about 33,-18 at i = 32, and the squared term makes it bend
        // towards the door. The door outline is turned by -8, but its plank lines and hinges are
        // written already slanted, so a new angle means redrawing them.
        return new()
        {
            ["shadow"] = GroundShadow(46, 8, opacity: .3),
            ["tail"] = Part(Smooth("24,8! 24,-44 50,-68 76,-44 76,8!").At(0, 0, 1, -8), "#B06E44",
                    Line("M38 -70L44 6M56 -70L64 6", Brown, 2.6) + Fill(RoundBox(62, -50, 16, 7, 2) | RoundBox(64, -18, 16, 7, 2), Gold))
                + Fill(Smooth("48,-36! 37,-49 42,-56 47,-52! 52,-57 57,-51"), Wine)
                + Cord(Smooth(Points(33, i => (-14 + 16 * Sin(i * 45) + i * i * .046, -82 + i * 2 - 7 * Cos(i * 45))), false),
                    Gold, 3.6, 2.4),
            ["body"] = Part(Smooth("-20,-126 12,-114 44,-104! 34,-96! 40,-86! 12,-80 -20,-74 -46,-94"), colour,
                Fill(Ellipse(-28, -82, 26, 18), Cream)),
            ["top"] = Repeat(3, i => Detail(Drop(30, 13).At(-30, -152, 1, i * 32 - 20), Coral)),
            ["head"] = Part(Ellipse(-34, -128, 35, 31), colour),
            ["eyes"] = Glare(-52, -20, -134, 13.5, colour),
            ["mouth"] = Beak(
                    Piece(Polygon("-44,-126 -36,-106 -84,-110,2"), Gold, Line("M-80 -111L-38 -114", DeepGold, 2.4)),
                    Piece(Polygon("-44,-118 -34,-106 -72,-92,2", 4), Orange) + Piece(Polygon("-44,-128 -38,-114 -86,-122,2", 4), Gold))
                ,
            ["wing-front"] = Piece(wing.At(0, -106), Paler(colour, .2), Line("M16 -114L46 -138M20 -106L42 -120", Deeper(colour, .3), 3)),
        };
    }
}
