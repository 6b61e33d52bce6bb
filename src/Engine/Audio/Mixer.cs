using System.Collections.Concurrent;

namespace Quorvan.Engine;

/// <summary>
/// Sums all that sounds. A host with speakers provides one to the stage and calls <see cref="Render"/> on its audio thread;
/// the frames never wait for it, nor it for them.
/// </summary>
public sealed class Mixer
{
    /// <summary>The most frames that are rendered in one go.</summary>
    internal const int BlockSize = 256;

    /// <summary>-5 dB.</summary>
    private const float Ceiling = 0.56f;

    private static readonly float LimiterRecovery = MathF.Exp(-1 / (0.1f * Sound.SampleRate));

    private readonly ConcurrentQueue<Playback> starting = new();
    private readonly List<Playback> playing = [];
    private readonly Dictionary<Sound, Repeats> repeats = [];
    private long framesRendered;
    private float peak;

    /// <summary>Fills the buffer with the next frames, left and right.</summary>
    public void Render(Span<Vector2> frames)
    {
        frames.Clear();
        for (int at = 0; at < frames.Length; at += BlockSize)
            RenderBlock(frames.Slice(at, Math.Min(BlockSize, frames.Length - at)));
    }

    internal Playback Start(Sound sound, Fader fader, float volume, bool loops)
    {
        var playback = new Playback(sound, fader, volume, loops);
        starting.Enqueue(playback);
        return playback;
    }

    private void RenderBlock(Span<Vector2> block)
    {
        while (starting.TryDequeue(out var next))
        {
            if (next.Loops || next.Sound.IsMusic || RepeatsOf(next.Sound).Admit(next, (double)framesRendered / Sound.SampleRate))
                playing.Add(next);
        }

        for (int i = playing.Count - 1; i >= 0; i--)
        {
            if (!playing[i].AddTo(block))
                playing.RemoveAt(i);
        }

        Limit(block);
        framesRendered += block.Length;
    }

    private Repeats RepeatsOf(Sound sound) => repeats.GetValueOrDefault(sound) ?? (repeats[sound] = new Repeats());

    /// <summary>Turns down at once what is too loud, and comes back within a tenth of a second.</summary>
    private void Limit(Span<Vector2> block)
    {
        foreach (ref var frame in block)
        {
            peak = Math.Max(Math.Max(Math.Abs(frame.X), Math.Abs(frame.Y)), Math.Max(peak * LimiterRecovery, Ceiling));
            frame *= Ceiling / peak;
        }
    }
}
