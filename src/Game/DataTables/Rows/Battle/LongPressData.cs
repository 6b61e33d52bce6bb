namespace Quorvan;

/// <summary>How a held button repeats: after a delay, then ever faster.</summary>
public sealed class LongPressData : TableRow
{
    [Unique] public readonly eLongPressType Type;
    [Positive] public readonly float DefaultDelay;
    [Positive] public readonly float DefaultInterval;
    [Columns(2)] public readonly IReadOnlyList<int> PressCountList = [];  // repeats after which the interval beside it holds; 0: never
    [Columns(2)] public readonly IReadOnlyList<float> IntervalList = [];
}
