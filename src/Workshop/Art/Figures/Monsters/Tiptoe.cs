/*
 * Describes a monster in violet and blue through its colours, joints, gains and a drawing made
 * from one fur colour. Sock draws both legs, stripes and cuff included. Mask, socks and paws keep
 * their colours in both skins.
 */
using static Quorvan.Workshop.Anatomy;
using static Quorvan.Workshop.Recipe;

namespace Quorvan.Workshop;

/// <summary>A cat burglar in striped socks, with a tail like a question mark.</summary>
public sealed class Tiptoe() : Monster("Strutter", "violet:#9550C8 blue:#4884D0")
{
    /// <summary>
    /// Used for the mask, the whiskers and the eyes, which must match so that the eyes blend into
    /// the band around them.
    /// </summary>
    private const string Mask = "#3A1B56";

    /// <summary>
    /// The back foot and back limb are on the left side here, matching the x values in Draw.
    /// </summary>
    protected override string Joints =>
        "tail:24,-48 foot-back:-14,-38 foot-front:14,-38 body:0,-44 head:-8,-88 face:-18,-116 limb-back:-18,-76 limb-front:14,-76";

    protected override string Gains => "limb-back:.4 head:.7";

    /// <summary>
    /// The eyes at y -121 lie inside the mask, which spans about -136 to -104, so Glare gets Mask
    /// and not the fur colour. Whiskers are added to the finished head, since they run to x -76,
    /// beyond its edge at -66. The pale tail tip is centred on the tail's end point, 54,-130.
    /// </summary>
    protected override Parts Draw(string colour) => new()
    {
        ["shadow"] = GroundShadow(54, 10),
        ["tail"] = Limb("M22 -48Q72 -40 72 -82C72 -104 98 -104 96 -128C92 -156 56 -154 54 -130", colour, 15,
            Fill(Ellipse(54, -130, 17), Steel)),
        ["limb-back"] = Limb("M-16 -76L-44 -64L-56 -76", Deeper(colour, .2), 13) + Detail(Ellipse(-60, -74, 10, 8), Steel),
        ["foot-back"] = Sock(-14),
        ["foot-front"] = Sock(16),
        ["body"] = Part(Smooth("-4,-98 22,-84 30,-50 2,-32 -26,-48 -24,-82"), colour, Fill(Ellipse(-8, -56, 15, 22), Steel)),
        ["head"] = Part(Smooth("""
            -12,-148 6,-148! 30,-176! 34,-134 42,-108! 34,-106! 36,-96! -12,-82 -60,-96! -58,-106! -66,-110! -58,-134 -54,-178!
            -30,-148!
            """),
                colour, Fill("M-50 -144L-49 -164L-37 -148ZM14 -146L26 -162L28 -140Z", "#F9A4C0") + Fill(Ellipse(-20, -92, 24, 15), Steel)
                + Fill(Smooth("-70,-136! -18,-134 44,-136! 44,-112! 4,-104 -18,-110 -40,-104 -70,-112!"), Mask))
            + Fill(Polygon("-27,-108 -13,-108 -20,-100", 2), Pink) + Line("M-48 -100L-76 -102M-46 -95L-72 -88", Mask, 2.2),
        ["eyes"] = Glare(-38, 2, -121, 13.5, Mask, 16, PaleGold),
        ["mouth"] = FangMouth(-20, -98, 13, 10).Usually("bored"),
        ["limb-front"] = Limb("M16 -76L20 -58L2 -60", colour, 13) + Detail(Ellipse(-2, -60, 10, 8), Steel),
    };

    /// <summary>
    /// The leg starts at the joint height of -38 and its toe points left: for x 16 it goes to 20
    /// and then back to 4.
    /// </summary>
    private static Drawing Sock(double x) =>
        Limb($"M{x} -38L{x + 4} -14L{x - 12} -6", Cream, 16, Ticking(Gold, 13, 7, 90) + Band(-46, 12, Coral));
}
