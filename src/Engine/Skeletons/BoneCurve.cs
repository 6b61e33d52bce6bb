namespace Quorvan.Engine;

internal enum BoneChannel { Move, Rotate, Scale }

/// <summary>The way to a key from the one before it.</summary>
internal enum KeyEase { Both, Linear, Step, In, Out, Fast, Over, Glide }

/// <summary>A rotation uses only the X of its value.</summary>
internal readonly record struct BoneKey(float Time, Vector2 Value, KeyEase Ease);

/// <summary>The keys of one channel of one bone. In a loop the last key leads on to the first of the next round.</summary>
internal sealed class BoneCurve(int bone, BoneChannel channel, SkeletonAnimation animation)
{
    private readonly List<BoneKey> keys = [];

    public int Bone => bone;
    public BoneChannel Channel => channel;

    public void Add(BoneKey key)
    {
        if (keys.Count > 0 && key.Time < keys[^1].Time)
            throw new FormatException("keys must be in the order of their times");
        keys.Add(key);
    }

    public Vector2 At(float time)
    {
        int next = 0;
        while (next < keys.Count && keys[next].Time <= time)
            next++;

        var from = Key(next - 1);
        var to = Key(next);
        float gap = to.Time - from.Time;
        if (gap < 1e-6f)
            return to.Value;

        float t = Math.Min(1, (time - from.Time) / gap), left = 1 - t;
        if (to.Ease != KeyEase.Glide)
            return Vector2.Lerp(from.Value, to.Value, Eased(to.Ease, t));

        return from.Value * ((1 + 2 * t) * left * left) + Slope(Key(next - 2), from, to) * (t * left * left * gap)
            + to.Value * (t * t * (3 - 2 * t)) - Slope(from, to, Key(next + 1)) * (t * t * left * gap);
    }

    private static float Eased(KeyEase ease, float t) => ease switch
    {
        KeyEase.Linear => t,
        KeyEase.Step => MathF.Floor(t),
        KeyEase.In => t * t,
        KeyEase.Out => 1 - (1 - t) * (1 - t),
        KeyEase.Fast => 1 - (1 - t) * (1 - t) * (1 - t) * (1 - t),
        KeyEase.Over => 1 + (t - 1) * (t - 1) * (2.7f * (t - 1) + 1.7f),
        _ => t * t * (3 - 2 * t),
    };

    /// <summary>Level at a turning point, otherwise as steep as the line between the neighbours.</summary>
    private static Vector2 Slope(BoneKey before, BoneKey at, BoneKey after)
    {
        var trend = (at.Value - before.Value) * (after.Value - at.Value);
        var slope = (after.Value - before.Value) / (after.Time - before.Time);
        return new Vector2(trend.X > 0 ? slope.X : 0, trend.Y > 0 ? slope.Y : 0);
    }

    private BoneKey Key(int index)
    {
        if ((uint)index < keys.Count || !animation.IsLoop)
            return keys[Math.Clamp(index, 0, keys.Count - 1)];

        int round = (int)MathF.Floor((float)index / keys.Count);
        var key = keys[index - round * keys.Count];
        return key with { Time = key.Time + round * animation.Duration };
    }
}
