using static Quorvan.Workshop.Recipe;
using static Quorvan.Workshop.Scenery;

namespace Quorvan.Workshop;

/// <summary>The balloon that carries him to the islands, and what held it there.</summary>
public sealed class Landing : IPainter
{
    private const string Rope = "#8A5F62", Wicker = "#D9A870";

    public IEnumerable<Picture> Paint() => [new(nameof(Landing), "balloon", Balloon), new(nameof(Landing), "mooring", Mooring)];

    /// <summary>Around the middle of its envelope.</summary>
    private static Drawing Balloon => BothSides(side => Line($"M{side * 20} 50L{side * 13} 88", Rope, 3))
        + Paper(Block(34, 26, 6, 0, 110), Wicker, Line("M-20 92h40", Rope, 3, .5))
        + Paper(Smooth("0,-82 62,-40 50,14 20,54! -20,54! -50,14 -62,-40"), "#F47A6C",
            Fill(Ellipse(0, -14, 39, 80) - Ellipse(0, -14, 14, 80), "#FFF0D6"));

    /// <summary>A flag between sandbags.</summary>
    private static Drawing Mooring => Pennant(Rope, "#F47A6C").Scaled(3.4)
        + Paper(Block(46, 30, 13, -16), "#E8BE86", Line("M-30 -20h28", Rope, 3, .6))
        + Paper(Block(42, 26, 12, 20), Wicker, Line("M8 -17h24", Rope, 3, .6));
}
