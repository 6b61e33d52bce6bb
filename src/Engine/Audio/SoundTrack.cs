namespace Quorvan.Engine;

/// <summary>Plays a sound at moments of a timeline, through the <see cref="AudioSource"/> on this node or above it.</summary>
public sealed class SoundTrack : Track, IChecked
{
    public required Sound Sound { get; init; }

    /// <summary>Seconds.</summary>
    public float[] At { get; init; } = [0];

    public float Volume { get; init; } = 1;

    public override void Evaluate(Playhead playhead)
    {
        foreach (float moment in At)
        {
            if (playhead.Crosses(moment))
                Node.GetAbove<AudioSource>().IfAlive()?.PlayOneShot(Sound, Volume);
        }
    }

    public IEnumerable<string> Faults() =>
        Node.GetAbove<AudioSource>() is null ? ["a SoundTrack needs an AudioSource on its node or above"] : [];
}
