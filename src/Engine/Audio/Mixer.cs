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

    /// <summary>What is left of a sound that gives way to another: -14 dB.</summary>
    private const float Yielded = 0.2f;

    private static readonly float LimiterRecovery = MathF.Exp(-1 / (0.1f * Sound.SampleRate));

    /// <summary>What gives way is down within a tenth of a second. Music is back within a second.</summary>
    private static readonly float Yielding = MathF.Exp(-BlockSize / (0.04f * Sound.SampleRate)),
        Returning = MathF.Exp(-BlockSize / (0.4f * Sound.SampleRate));

    /// <summary>Six milliseconds from silence to full volume.</summary>
    private const float FadeStep = 1f / BlockSize;

    private readonly ConcurrentQueue<Playback> starting = new();
    private readonly List<Playback> playing = [];
    private readonly Dictionary<Sound, Repeats> repeats = [];
    private readonly RecentStarts crowd = new();
    private long framesRendered;
    private volatile Fader? leader;
    private float musicLevel = 1, effectLevel = 1;
    private float peak, level = 1;
    private volatile bool isHeard = true;

    /// <summary>Of the source to which all others give way.</summary>
    internal Fader? Leader { get => leader; set => leader = value; }

    /// <summary>
    /// False while there are no speakers or they are about to pause: the mix fades, since it would click if it broke off. What begins
    /// meanwhile is heard later only if it loops.
    /// </summary>
    public bool IsHeard { get => isHeard; set => isHeard = value; }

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
        if (IsHeard || loops)
            starting.Enqueue(playback);
        return playback;
    }

    private void RenderBlock(Span<Vector2> block)
    {
        while (starting.TryDequeue(out var next))
        {
            bool isFree = next.Loops || next.Sound.IsMusic || next.Fader == leader;
            if (isFree || RepeatsOf(next.Sound).Admit(next, (double)framesRendered / Sound.SampleRate))
                playing.Add(next);
        }

        GiveWay();
        for (int i = playing.Count - 1; i >= 0; i--)
        {
            var next = playing[i];
            if (!next.AddTo(block, next.Fader == leader ? 1 : next.Sound.IsMusic ? musicLevel : effectLevel))
                playing.RemoveAt(i);
        }

        Limit(block);
        Fade(block);
        framesRendered += block.Length;
    }

    /// <summary>To a big effect by as much as that is loud, and to a leader altogether.</summary>
    private void GiveWay()
    {
        float loudest = 0;
        foreach (var playback in playing)
        {
            if (playback.Sound.Class == EffectClass.Big)
                loudest = Math.Max(loudest, playback.Level);
        }

        float goal = leader is { IsMuted: false } ? Yielded : 1;

        // Effects are back at once, or the chime that follows a film would begin too softly.
        effectLevel = Math.Max(goal, Approach(effectLevel, goal));
        musicLevel = Approach(musicLevel, Math.Min(goal, float.Lerp(1, Yielded, loudest)));

        static float Approach(float level, float goal) => float.Lerp(goal, level, goal < level ? Yielding : Returning);
    }

    private Repeats RepeatsOf(Sound sound) => repeats.GetValueOrDefault(sound) ?? (repeats[sound] = new Repeats(crowd));

    private void Fade(Span<Vector2> block)
    {
        float goal = IsHeard ? 1 : 0;
        foreach (ref var frame in block)
        {
            level += Math.Clamp(goal - level, -FadeStep, FadeStep);
            frame *= level;
        }
    }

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
