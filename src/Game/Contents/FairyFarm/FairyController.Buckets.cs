namespace Quorvan;

// The buckets that are offered when summons or moonlight run out.
public sealed partial class FairyController
{
    private const float Millisecond = 0.001f;

    public List<BucketObject> Buckets { get; } = [];

    /// <summary>The kinds that have stood on this field, whether they still do or not.</summary>
    public HashSet<eFairyBucket> SummonedBuckets { get; } = [];

    /// <summary>Puts a bucket on the field, unless one stands there, the last was collected too recently or today's are used up.</summary>
    public void SummonBucket(eFairyBucket kind)
    {
        var record = Record.Buckets[kind];
        if (record.SummonableTime > Clock.Now || record.RemainedChance <= 0 || record.IsSummoned)
            return;

        record.IsSummoned = true;
        Tasks.Forget(CreateNewBucket(record.Data, GetFieldPos(SizeOf(record.Data.PrefabName)), isStartIdle: false));
    }

    public void RemoveAllBuckets() => Buckets.ToList().ForEach(RemoveBucket);

    /// <summary>The collected bucket leaves, and its content flies to the display.</summary>
    public void DisappearBucket(UserFairyBucketPart record)
    {
        if (Buckets.Find(bucket => bucket.Data.Kind == record.Data.Kind) is not { } collected)
            return;

        Buckets.Remove(collected);
        Remove(collected);
        Tasks.Forget(collected.CoDisappear());
        Tasks.Forget(PlayBucketEffectAsync(record.Data.Kind, collected.Node.Position));
    }

    private static bool IsNeedless(BucketObject bucket) => bucket.Data.Kind == eFairyBucket.Moonlight
        ? Record.MoonlightCount >= Farm.MoonlightMax
        : Record.SummonCount >= Farm.SummonMax;

    private Task CreateNewBucket(FairyBucketData data, Vector2 spot, bool isStartIdle)
    {
        SummonedBuckets.Add(data.Kind);
        var request = Assets.Instantiate<BucketObject>(data.PrefabName, Field, bucket =>
        {
            bucket.Init(data, isStartIdle);
            Buckets.Add(bucket);
            Add(bucket, spot);
        });
        return Tasks.Until(() => request.IsDone);
    }

    /// <summary>Withdraws a bucket uncollected: it costs no chance and starts no cooldown.</summary>
    private void RemoveBucket(BucketObject bucket)
    {
        Record.Buckets[bucket.Data.Kind].IsSummoned = false;
        Buckets.Remove(bucket);
        Remove(bucket);
        GameDef.Release(bucket);
    }

    private async Task PlayBucketEffectAsync(eFairyBucket kind, Vector2 worldStart)
    {
        for (int i = 0; i < Look.FairyBucketThrowCount; i++)
        {
            await Tasks.Delay((i == 0 ? Look.FairyBucketStartDelay : Look.FairyBucketDelay) * Millisecond);
            if (!this.IsAlive())
                return;

            Tasks.Forget(ThrowAsync(kind, worldStart, isMarked: i % Look.FairyBucketThrowTerm == 0));
        }
    }

    /// <param name="isMarked">Its arrival plays an effect on the goal.</param>
    private async Task ThrowAsync(eFairyBucket kind, Vector2 worldStart, bool isMarked)
    {
        var (flight, arrival, goal) = kind == eFairyBucket.Summon
            ? (Look.BucketSummonEffect, Look.BucketSummonButtonEffect, Farm.UIFairy!.GetSummonButtonTransform())
            : (Look.BucketMoonlightEffect, Look.BucketMoonlightProgressBarEffect, Farm.UIFairy!.GetMoonlightButtonTransform());

        GameDef.Release(await FlyAsync(flight, worldStart, goal.RectIn(Field).Center, Look.FairyBucketEffectSpeed, RandomSign()));
        if (isMarked)
            await GameDef.PlayUIEffectAsync(arrival, goal);
    }
}
