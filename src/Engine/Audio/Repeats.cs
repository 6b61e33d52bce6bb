namespace Quorvan.Engine;

/// <summary>
/// Keeps one effect from tiring the ear when it is asked for all day: twenty at once sound as one, a quick series grows
/// softer until it rests, and no take comes twice in a row.
/// </summary>
internal sealed class Repeats
{
    private const double LeastGapSeconds = 0.04, RecoverySeconds = 1, SofteningPerRepeat = 0.4;

    // Not the stage's generator: what is heard must not change what happens.
    private readonly Random random = new(1);
    private double lastStart = double.NegativeInfinity, recentStarts;
    private int take;

    /// <summary>Chooses take and volume, or turns the playback away.</summary>
    public bool Admit(Playback playback, double now)
    {
        if (now - lastStart < LeastGapSeconds)
            return false;

        recentStarts *= Math.Exp((lastStart - now) / RecoverySeconds);
        playback.Volume /= (float)Math.Sqrt(1 + SofteningPerRepeat * recentStarts);
        playback.Take = take = (take + random.Next(1, playback.Sound.TakeCount)) % playback.Sound.TakeCount;
        lastStart = now;
        recentStarts++;
        return true;
    }
}
