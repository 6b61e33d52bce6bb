namespace Quorvan.Engine;

/// <summary>
/// Keeps one effect from tiring the ear when it is asked for all day: twenty at once sound as one, a quick series grows
/// softer until it rests, and no take comes twice in a row.
/// </summary>
/// <param name="crowd">Of all effects that are heard often. The more there are, the softer is each, so that they stay below the music.</param>
internal sealed class Repeats(RecentStarts crowd)
{
    private const double LeastGapSeconds = 0.07, SofteningPerRepeat = 0.4, SofteningInCrowd = 0.5;

    // Not the stage's generator: what is heard must not change what happens.
    private readonly Random random = new(1);
    private readonly RecentStarts own = new();
    private int take;

    /// <summary>Chooses take and volume, or turns the playback away.</summary>
    public bool Admit(Playback playback, double now)
    {
        if (now - own.Last < LeastGapSeconds)
            return false;

        double softening = SofteningPerRepeat * own.Add(now);
        if (playback.Sound.Class == EffectClass.Often)
            softening += SofteningInCrowd * crowd.Add(now);

        playback.Volume /= (float)Math.Sqrt(1 + softening);
        playback.Take = take = (take + random.Next(1, playback.Sound.TakeCount)) % playback.Sound.TakeCount;
        return true;
    }
}

/// <summary>Counts what has started within a second or so; older starts fade from the count.</summary>
internal sealed class RecentStarts
{
    private const double FadingSeconds = 1;

    private double count;

    public double Last { get; private set; } = double.NegativeInfinity;

    /// <summary>Returns how many there were before this one.</summary>
    public double Add(double now)
    {
        double before = count * Math.Exp((Last - now) / FadingSeconds);
        (Last, count) = (now, before + 1);
        return before;
    }
}
