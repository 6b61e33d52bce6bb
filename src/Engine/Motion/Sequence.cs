namespace Quorvan.Engine;

/// <summary>
/// Tweens played after and beside each other as one. Each reads its start value when its turn first comes. They give up their
/// own life: only the sequence is stopped, waited for, looped and completed.
/// A tween without duration has already acted when it is made, so it has no place here.
/// </summary>
public sealed class Sequence(Node owner) : Tween(owner, 0, null, static _ => { })
{
    private readonly List<(float Start, Tween Tween)> parts = [];
    private float lastStart, shownTime;

    public Sequence Append(Tween tween) => Insert(lastStart = Duration, tween);

    /// <summary>Starts together with the one appended last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence AppendPause(float seconds)
    {
        lastStart = Duration;
        Duration += seconds;
        return this;
    }

    private protected override void Show(float progress)
    {
        float time = progress * Duration;
        if (time < shownTime)
            Undo(time);

        foreach (var (start, tween) in parts)
        {
            if (time >= start && shownTime <= start + tween.TotalSeconds)
                tween.Pose(time - start);
        }

        shownTime = time;
    }

    /// <summary>Takes back, last first, what lies after a moment, so that a new loop begins as the first one did.</summary>
    private void Undo(float time)
    {
        for (int i = parts.Count - 1; i >= 0; i--)
        {
            var (start, tween) = parts[i];
            if (start <= shownTime && start + tween.TotalSeconds >= time)
                tween.Pose(Math.Max(time - start, 0));
        }

        shownTime = time;
    }

    private Sequence Insert(float start, Tween tween)
    {
        tween.Stop();
        parts.Add((start, tween));
        Duration = Math.Max(Duration, start + tween.TotalSeconds);
        return this;
    }
}
