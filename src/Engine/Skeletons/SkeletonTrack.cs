namespace Quorvan.Engine;

/// <summary>What a view tells its listeners.</summary>
/// <param name="Animation">The name under which it was played.</param>
/// <param name="Name">Of a named event, such as "hit"; otherwise empty.</param>
public readonly record struct TrackEvent(int Track, string Animation, string Name = "");

internal enum TrackNews { Started, Fired, Completed, Ended }

/// <summary>One playing of an animation, or of nothing.</summary>
internal struct TrackEntry
{
    public string? Name;
    public SkeletonAnimation? Animation;
    public bool Repeats, HasBegun;
    public float Speed, Mix, MixTime;

    /// <summary>Never wrapped, and wide enough for an idle that lasts a day.</summary>
    public double Time;

    /// <summary>While it is queued: the time of the entry before it at which it starts; 0 for when that one completes.</summary>
    public double Delay;

    public readonly float Weight => MixTime >= Mix ? 1 : MixTime / Mix;
    public readonly float PoseTime => (float)(Repeats ? Time % Animation!.Duration : Math.Min(Time, Animation!.Duration));
}

/// <summary>The clockwork of one track: what plays, what still fades out below it, what waits. It knows nothing of poses.</summary>
internal sealed class SkeletonTrack(int index, Queue<(TrackNews, TrackEvent)> news)
{
    /// <summary>Sums of frame times fall just short of round moments; an event must not come a frame late for that.</summary>
    private const double Slack = 1e-5;

    private const int MostLayers = 4;

    private readonly TrackEntry[] layers = new TrackEntry[MostLayers];
    private readonly Queue<TrackEntry> waiting = new();
    private int count;

    /// <summary>The last one plays; those before it fade out.</summary>
    public ReadOnlySpan<TrackEntry> Layers => layers.AsSpan(0, count);

    public int Index => index;
    public TrackEntry Playing => count > 0 ? Current : default;

    private ref TrackEntry Current => ref layers[count - 1];

    public void Set(in TrackEntry entry)
    {
        waiting.Clear();
        Begin(entry);
    }

    public void Add(in TrackEntry entry)
    {
        if (count == 0)
            Begin(entry);
        else
            waiting.Enqueue(entry);
    }

    public void Clear()
    {
        AddEvent(TrackNews.Ended);
        waiting.Clear();
        count = 0;
    }

    public void Advance(float seconds)
    {
        if (count == 0)
            return;

        if (count > 1)
            Fade(seconds);

        double left = seconds;
        while (waiting.TryPeek(out var next) && SecondsUntil(next) is var due && due <= left + Slack)
        {
            Run(due);
            left = Math.Max(0, left - due);
            Begin(waiting.Dequeue());
        }

        Run(left);
        if (count == 1 && Current.Animation is null && waiting.Count == 0)
            count = 0;
    }

    private void Begin(in TrackEntry entry)
    {
        AddEvent(TrackNews.Ended);

        // A higher track fades in over what lies below; the first has nothing to come from.
        if (count == 0 && index > 0)
            layers[count++] = default;
        if (count == MostLayers)
            Drop(1);

        layers[count++] = entry;
        AddEvent(TrackNews.Started);
    }

    private void Fade(float seconds)
    {
        int covered = 0;
        for (int i = 0; i < count; i++)
        {
            ref var layer = ref layers[i];
            layer.MixTime += seconds;
            if (i < count - 1)
                layer.Time += seconds * layer.Speed;
            if (layer.MixTime >= layer.Mix)
                covered = i;
        }

        Drop(covered);
    }

    private void Drop(int oldest)
    {
        count -= oldest;
        Array.Copy(layers, oldest, layers, 0, count);
    }

    private double SecondsUntil(in TrackEntry next)
    {
        ref var current = ref Current;
        double duration = current.Animation?.Duration ?? current.Mix;
        double start = next.Delay > 0 ? next.Delay : current.Repeats ? (Rounds(current.Time, duration) + 1) * duration : duration;
        return start <= current.Time ? 0 : (start - current.Time) / current.Speed;
    }

    /// <summary>Moves the playing entry on and tells of every event and completion that it passes, however long the step.</summary>
    private void Run(double seconds)
    {
        ref var entry = ref Current;
        double from = entry.HasBegun ? entry.Time + Slack : -Slack;
        entry.Time += seconds * entry.Speed;
        entry.HasBegun = true;
        if (entry.Animation is not { } animation)
            return;

        double to = entry.Time + Slack, duration = animation.Duration;
        for (double start = entry.Repeats ? Math.Floor(Math.Max(0, from) / duration) * duration : 0; start <= to; start += duration)
        {
            foreach (var (time, name) in animation.Events)
            {
                if (start + time > from && start + time <= to)
                    AddEvent(TrackNews.Fired, name);
            }

            if (start + duration > from && start + duration <= to)
                AddEvent(TrackNews.Completed);
            if (!entry.Repeats)
                return;
        }
    }

    private static double Rounds(double time, double duration) => Math.Floor((time + Slack) / duration);

    private void AddEvent(TrackNews kind, string name = "")
    {
        if (count > 0 && Current.Name is { } animation)
            news.Enqueue((kind, new TrackEvent(index, animation, name)));
    }
}
