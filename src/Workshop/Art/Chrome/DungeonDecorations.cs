/*
 * Composes one scene for each dungeon by a single recipe. Paint hands Decoration the colours, the
 * large prize and a function that picks the heap's pieces by number; Decoration lays sky, hills,
 * prize and heap over one another, then clips and frames them. The tables Heap and Stars serve all
 * the scenes, so a changed row alters each of them.
 */
using static Quorvan.Workshop.Motifs;
using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Trim;

namespace Quorvan.Workshop;

/// <summary>The picture under a dungeon's battle: a heap of what can be won there. Each is loaded only in its own dungeon.</summary>
public sealed class DungeonDecorations : IPainter
{
    private const double Width = 1032, Height = 400, Middle = Width / 2;

    /// <summary>One half of the heap, from back to front.</summary>
    private static readonly (double X, double Y, double Scale, double Turn)[] Heap =
        [(400, 318, .62, 20), (178, 262, 1, 14), (288, 310, .9, -12), (196, 338, .86, 6), (462, 356, .5, -18), (92, 346, .74, -10)];

    private static readonly (double X, double Y, double Radius)[] Stars =
        [(84, 70, 11), (196, 150, 7), (300, 58, 14), (720, 74, 9), (826, 160, 13), (948, 66, 8), (968, 200, 6), (64, 214, 7)];

    public IEnumerable<Picture> Paint() =>
    [
        Decoration("diawanted", "#27307A", "#5FA8D8", "#3A3F8E", Diamond(), i =>
            Diamond(i % 3 == 0 ? "#FF6FA8" : i % 3 == 1 ? "#7ADCF5" : "#B79AF5")),
        Decoration("goldcave", "#4A2238", "#D8863C", "#7A4232", Sack("#C98A52", Coin().At(0, -24, .42)), _ => Coin()),
        Decoration("puddingrush", "#4B2470", "#EE8FAE", "#8E4A86", CaramelPudding(), i => i % 2 == 0 ? BerryPudding() : CaramelPudding()),
        Decoration("dicerage", "#40143E", "#D8506A", "#1F6A5E", Die() + Crown().At(6, -50, .5, 10), _ => Die()),
        Decoration("trialchamber", "#1F3560", "#5CB0A8", "#4A3A6E", Nothing, i =>
            Book(i % 3 == 0 ? Coral : i % 3 == 1 ? Teal : Periwinkle)),
        Decoration("faraway", "#4A56A8", "#FFC49A", "#7F9A52", Balloon(), i =>
            i % 3 == 0 ? Chest() : i % 3 == 1 ? BerryPudding() : GoldStar()),
    ];

    private static Picture Decoration(string name, string top, string glow, string ground, Drawing prize, Func<int, Drawing> piece)
    {
        // Three discs of radius 330, 250 and 170 share a centre and grow stronger, from .13 to
        // .19, so the glow is brightest behind the prize.
        var sky = Fill(RoundBox(0, 0, Width, Height), Vertical(top, glow))
            + Repeat(3, i => Fill(Ellipse(Middle, 230, 330 - i * 80), Paler(glow, .6), .13 + i * .03))
            + Each(Stars, star => Sparkle(star.X, star.Y, star.Radius, "#FFEFC4", .8));
        // The far hill is mixed half with the glow, so it looks more distant; the near one comes
        // after it and covers its foot.
        var hills = Hill("-20,262 150,236 380,284 660,270 880,232 1052,258", Mix(ground, glow, .5))
            + Hill("-20,330 220,312 516,286 812,312 1052,330", ground);
        // Each row is set twice, mirrored about the middle: the first lies at 516 - 400 = 116 and
        // 516 + 400 = 916. With side as -1 or 1, the piece's number is i or i + 2, so a choice by
        // i % 3 differs between the sides, while one by i % 2 is the same.
        var heap = Repeat(Heap.Length, i => BothSides(side =>
            piece(i + side + 1).At(Middle + side * Heap[i].X, Heap[i].Y, Heap[i].Scale, side * Heap[i].Turn)));
        var scene = sky + hills + prize.At(Middle, 196, 2.6) + heap;
        // The gold line comes after the clip, so it stays whole and covers the cut edge.
        var framed = scene.Clipped(Inset(Width, Height, 32, 1)) + Hair(Width, Height, 32, Gold, 4);
        return Plain($"deco_{name}", Width, Height, framed, "Battle") with { Sheet = $"Deco_{name}" };
    }

    /// <summary>
    /// The ends at -20 and 1052 and the floor at 420 lie 20 units outside the picture, where the
    /// frame's clip hides them. They are written out, so they must follow a change of Width or
    /// Height.
    /// </summary>
    private static Drawing Hill(string ridge, string colour) =>
        Fill(Smooth($"-20,420! {ridge} 1052,420!"), Vertical(Paler(colour, .12), Deeper(colour, .25)))
        + Line(Smooth(ridge, closed: false).At(0, 18), Cream, 4, .35, (1, 15));
}
