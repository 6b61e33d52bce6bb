namespace Quorvan.Engine;

/// <summary>
/// A figure that plays animations on numbered tracks, higher ones over lower ones, on the battlefield or under a canvas.
/// Its feet stand on the node's pivot. A frame only moves times and tells events; the pose is worked out when somebody looks.
/// </summary>
public sealed partial class SkeletonView : Visual, ITinted, IChecked
{
    private readonly List<SkeletonTrack> tracks = [];
    private readonly Queue<(TrackNews Kind, TrackEvent Event)> news = new();
    private bool isReady, isRaising;

    public event Action<TrackEvent>? Started;

    /// <summary>A named event of an animation, such as "hit".</summary>
    public event Action<TrackEvent>? Fired;

    /// <summary>An animation reached its last moment; a repeating one does so every round.</summary>
    public event Action<TrackEvent>? Completed;

    /// <summary>An animation left its track: followed, replaced or cleared. One that only completed stays, holding its last pose.</summary>
    public event Action<TrackEvent>? Ended;

    /// <summary>Setting it drops tracks, listeners and skin without a word, then plays <see cref="Animations"/>.</summary>
    public SkeletonData? Data
    {
        get;
        set
        {
            field = value;
            tracks.Clear();
            news.Clear();
            Started = Fired = Completed = Ended = null;
            pose = value is null ? null : new SkeletonPose(value);
            skin = 0;
            isPoseStale = true;
            if (isReady)
                Restart();
        }
    }

    /// <summary>What it plays by itself, one name for each track from 0.</summary>
    public string[] Animations { get; set; } = [];

    /// <summary>Whether <see cref="Animations"/> repeat.</summary>
    public bool Loop { get; set; } = true;

    /// <summary>The speed of all tracks; 0 freezes the figure.</summary>
    public float TimeScale { get; set; } = 1;

    /// <summary>Moves on while the game is paused.</summary>
    public bool IsRealTime { get; set; }

    public bool HasAnimation(string name) => Data?.HasAnimation(name) ?? false;

    /// <summary>Replaces what the track plays and what waits on it. An unknown name is logged and changes nothing.</summary>
    /// <returns>The animation's length in seconds at speed 1.</returns>
    public float Play(int track, string animation, bool loop = false, float speed = 1)
    {
        if (Entry(animation, loop, speed) is not { } entry)
            return 0;

        Track(track).Set(entry);
        RaiseEvents();
        return entry.Animation!.Duration;
    }

    /// <summary>Plays when the one before it completes, or <paramref name="delay"/> seconds after that one began.</summary>
    public void Queue(int track, string animation, bool loop = false, float delay = 0)
    {
        if (Entry(animation, loop, 1) is { } entry)
            Track(track).Add(entry with { Delay = delay });
        RaiseEvents();
    }

    /// <summary>Fades the track out when what it plays completes.</summary>
    public void QueueEmpty(int track, float mixSeconds = 0.1f) => Track(track).Add(new TrackEntry { Mix = mixSeconds, Speed = 1 });

    /// <summary>At once, without blending.</summary>
    public void ClearTrack(int track)
    {
        Track(track).Clear();
        RaiseEvents();
    }

    public void ClearTracks()
    {
        tracks.ForEach(static track => track.Clear());
        RaiseEvents();
    }

    /// <summary>Clears all tracks and plays <see cref="Animations"/> from their beginning.</summary>
    public void Restart()
    {
        ClearTracks();
        for (int track = 0; track < Animations.Length && Data is not null; track++)
            Play(track, Animations[track], Loop);
    }

    /// <summary>The speed for "move" at which the feet hold on ground that passes at so many world units a second.</summary>
    public float WalkPace(float groundSpeed) => Data?.WalkSpeed is > 0 and var walk ? groundSpeed / walk : 1;

    /// <summary>The name of what the track plays, or holds the last pose of; null when it is empty or fading out.</summary>
    public string? Playing(int track) => Track(track).Playing.Name;

    /// <summary>The length in seconds of what the track plays; 0 when it is empty.</summary>
    public float DurationOn(int track) => Track(track).Playing.Animation?.Duration ?? 0;

    /// <summary>The track is empty, or its animation has run through at least once.</summary>
    public bool IsComplete(int track) => Track(track).Playing.Time >= DurationOn(track);

    /// <summary>Moves all tracks on, as a frame does.</summary>
    public void Advance(float seconds)
    {
        foreach (var track in tracks)
            track.Advance(seconds);
        RaiseEvents();
    }

    public IEnumerable<string> Faults()
    {
        if (Data is null)
            yield break;

        foreach (string name in Animations.Where(name => !HasAnimation(name)))
            yield return $"{Data.Key} has no animation '{name}'";
        if (startingSkin is not null && Data.FindSkin(startingSkin) < 0)
            yield return $"{Data.Key} has no skin '{startingSkin}'";
    }

    protected override void OnCreated()
    {
        isReady = true;
        if (startingSkin is not null)
            Skin = startingSkin;
        if (tracks.Count == 0)
            Restart();
    }

    protected override void Animate()
    {
        if (TimeScale > 0)
            Advance((IsRealTime ? Clock.RealDelta : Clock.Delta) * TimeScale);
    }

    private SkeletonTrack Track(int index)
    {
        while (tracks.Count <= index)
            tracks.Add(new SkeletonTrack(tracks.Count, news));
        return tracks[index];
    }

    private TrackEntry? Entry(string name, bool loop, float speed)
    {
        if (Data?.FindAnimation(name) is { } animation)
            return new TrackEntry { Name = name, Animation = animation, Repeats = loop, Speed = speed, Mix = animation.Mix };

        Log.Error($"{Data?.Key ?? "A view without data"} has no animation '{name}'.", Node);
        return null;
    }

    /// <summary>
    /// Listeners hear only once the tracks are in order again, and one at a time, so they may play and clear as they like.
    /// </summary>
    private void RaiseEvents()
    {
        isPoseStale = true;
        if (isRaising)
            return;

        isRaising = true;
        while (news.TryDequeue(out var next))
        {
            var listeners = next.Kind switch
            {
                TrackNews.Started => Started,
                TrackNews.Fired => Fired,
                TrackNews.Completed => Completed,
                _ => Ended,
            };
            Log.Guard(listeners, next.Event, Node);
        }

        isRaising = false;
    }
}
