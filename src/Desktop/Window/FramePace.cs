namespace Quorvan.Desktop;

/// <summary>Keeps the game at 60 equal frames a second whatever the monitor does: it tells when to rest and when to catch up.</summary>
public sealed class FramePace
{
    /// <summary>Of a longer stall only a tenth of a second is made up, or the battle would be thrown across the field.</summary>
    private const int MostFramesAtOnce = 6;

    /// <summary>How late a frame may be for the sake of a picture. All of it is made up, even if a busy machine adds as much again.</summary>
    public static readonly TimeSpan LongestWait = TimeSpan.FromSeconds(MostFramesAtOnce / 2 * Stage.FrameSeconds);

    private double due = double.NaN;

    /// <summary>Seconds from now until the next frame is due.</summary>
    public double RestAt(double now) => due > now ? due - now : 0;

    /// <summary>A wait under a cover is not made up, so that the cover still opens smoothly.</summary>
    public void Restart() => due = double.NaN;

    /// <summary>How many frames to run now. Always one at least, since a rest may end a moment early.</summary>
    public int TakeFrames(double now)
    {
        if (double.IsNaN(due))
            due = now;

        double frames = 1 + Math.Floor(Math.Max(now - due, 0) / Stage.FrameSeconds);
        due += frames * Stage.FrameSeconds;
        return (int)Math.Min(frames, MostFramesAtOnce);
    }
}
