/*
 * Supplies the pieces and colours of one hero costume, which Costume reads through Attire. Its
 * pendant differs from a plain drawing in having two states, keyed "normal" and "off", which share
 * Wire and differ in whether the lantern is lit.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A long red hood with the lantern at its tip, behind him, which is why he is always looking for it.</summary>
public sealed class Lamplighter() : Costume(101, "lamplighter")
{
    private const string Linen = "#FFE9C4";

    /// <summary>
    /// Ends at y -118, above the lantern's position at (-122, -100), and starts beside the end of
    /// the hood tip. Moving one of the three means moving the others.
    /// </summary>
    private static readonly Drawing Wire = Line("M-122 -142V-118", OutlineOf(Gold), 5);

    /// <summary>
    /// Both lanterns stand at the same point, so that switching state changes the light and not the
    /// position. The sword brings its own grip, from y -8 to 32, in place of Shaft.
    /// </summary>
    protected override Attire Attire => new(Sleeve: Teal, Cuff: Linen, Trousers: "#36507F", Boots: Brown)
    {
        Cape = Part(Smooth("-14,-66! -60,-40 -92,-14! -66,-8 -48,-14! -30,-4 -10,-14! 12,-30 10,-50"), "#C93A3C"),
        Coat = Part(CoatShape, Teal, Band(-20, 40, Lit(Teal, .55), 5) + Band(-38, 9, "#7A3B34", 5))
            + Detail(RoundBox(4, -38, 16, 14, 4), Gold, edge: 3),
        Hood = Part(HoodShape, Coral) + Trim(Linen),
        HoodTip = Part(Smooth("14,-180 -30,-204 -84,-200 -122,-170 -130,-136 -118,-130 -102,-150 -74,-162 -46,-150 -10,-120"), Coral),
        Pendant = new() { ["normal"] = Wire + Lantern(-122, -100), ["off"] = Wire + Lantern(-122, -100, isLit: false) },
        Weapon = Part(RoundBox(-5, -8, 10, 40, 5), "#9A5A3C") + Piece(Ellipse(0, 34, 8), Gold, shade: 3)
            + Part(Polygon("-17,-14,2 -19,-92,18 0,-126,7 19,-92,18 17,-14,2"), Steel,
                Fill(RoundBox(0, -130, 30, 130), "#7F9FCB", .55) + Fill(RoundBox(-3.5, -86, 7, 70, 3.5), White, .55), shade: 3)
            + Piece(Smooth("-30,-18 0,-14 30,-18 27,-4 0,0 -27,-4"), Gold, shade: 3) + Detail(Ellipse(0, -9, 6.5), "#E8503A"),
    };
}
