namespace Quorvan.Engine;

/// <summary>A source's volume and mute: set on the main thread, read by the one that plays.</summary>
internal sealed class Fader
{
    public volatile float Volume = 1;
    public volatile bool IsMuted;
}

/// <summary>One sound on its way through the mixer. Only <see cref="Stop"/> is for the main thread.</summary>
internal sealed class Playback(Sound sound, Fader fader, float volume, bool loops)
{
    /// <summary>An effect is as loud on two speakers as it measures on one.</summary>
    private const float Centre = 0.7071f / short.MaxValue;

    private volatile bool isStopped;
    private Band? band;
    private int position;
    private float? gain;

    public Sound Sound => sound;
    public Fader Fader => fader;
    public bool Loops => loops;
    public float Volume { get; set; } = volume;
    public int Take { get; set; }

    /// <summary>Its volume at this moment, before it gives way to anything.</summary>
    public float Level => isStopped || fader.IsMuted ? 0 : fader.Volume * Volume;

    public void Stop() => isStopped = true;

    /// <summary>Adds the next frames to the mix and tells whether there is more to come.</summary>
    /// <param name="share">What is left of its level when it gives way.</param>
    public bool AddTo(Span<Vector2> mix, float share)
    {
        Span<Vector2> own = stackalloc Vector2[mix.Length];
        bool isLast = isStopped;
        float goal = share * Level;
        bool goesOn = sound.IsMusic ? RenderMusic(own) : RenderEffect(own);

        // A jump in volume would click, so every change is spread over the block.
        float from = gain ?? goal, step = (goal - from) / mix.Length;
        for (int i = 0; i < mix.Length; i++)
            mix[i] += own[i] * (from + step * i);

        gain = goal;
        return goesOn && !isLast;
    }

    private bool RenderMusic(Span<Vector2> block)
    {
        band ??= new Band(sound.ReadScore());
        band.Render(block);
        return loops || band.Round == 0;
    }

    private bool RenderEffect(Span<Vector2> block)
    {
        var samples = sound.Take(Take);
        for (int i = 0; i < block.Length && position < samples.Length; i++)
        {
            block[i] = new Vector2(samples[position++] * Centre);
            if (loops && position == samples.Length)
                position = 0;
        }

        return position < samples.Length;
    }
}
