namespace Quorvan.Engine;

/// <summary>
/// Plays one clip at a time, and any number of one-shots over it. All that the game can ask is counted in real time,
/// so the answers are the same whether a host has provided a <see cref="Mixer"/> or not.
/// </summary>
public sealed class AudioSource : Component
{
    private readonly Fader fader = new();
    private Playback? playback;
    private double endsAt;

    public Sound? Clip { get; set; }
    public bool Loop { get; set; }

    /// <summary>Plays the clip whenever the node is shown.</summary>
    public bool AutoPlay { get; set; }

    /// <summary>While it is shown and not muted, everything else is lower.</summary>
    public bool Leads { get; init; }

    /// <summary>Also changes what is already sounding.</summary>
    public float Volume { get => fader.Volume; set => fader.Volume = Math.Clamp(value, 0, 1); }

    /// <summary>A muted clip goes on playing unheard.</summary>
    public bool IsMuted { get => fader.IsMuted; set => fader.IsMuted = value; }

    /// <summary>Of the clip; one-shots do not count.</summary>
    public bool IsPlaying => Clock.RealTime < endsAt;

    /// <summary>Starts the clip from its beginning.</summary>
    public void Play()
    {
        Stop();
        if (Clip is null || !IsActive)
            return;

        endsAt = Loop ? double.PositiveInfinity : Clock.RealTime + Clip.Length;
        playback = Stage.Provided<Mixer>()?.Start(Clip, fader, 1, Loop);
        Stage.Provided<SoundRecorder>()?.Played.Add((Clip.Name, Volume));
    }

    /// <summary>Ends the clip; one-shots ring out, also when the node is gone.</summary>
    public void Stop()
    {
        playback?.Stop();
        playback = null;
        endsAt = 0;
    }

    public void PlayOneShot(Sound? sound, float volumeScale = 1)
    {
        if (sound is null || IsMuted || !IsActive)
            return;

        Stage.Provided<Mixer>()?.Start(sound, fader, volumeScale, loops: false);
        Stage.Provided<SoundRecorder>()?.Played.Add((sound.Name, Volume * volumeScale));
    }

    protected override void OnEnabled()
    {
        if (Leads)
            Stage.Provided<Mixer>()?.Leader = fader;
        if (AutoPlay)
            Play();
    }

    protected override void OnDisabled()
    {
        Stop();
        if (Stage.Provided<Mixer>() is { } mixer && mixer.Leader == fader)
            mixer.Leader = null;
    }
}

/// <summary>For tests: once provided to the stage, it lists every sound that starts.</summary>
public sealed class SoundRecorder
{
    public List<(string Name, float Volume)> Played { get; } = [];
}
