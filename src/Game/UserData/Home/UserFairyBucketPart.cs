namespace Quorvan;

/// <summary>A kind of bucket on the farm, which gives summons or moonlight for a video.</summary>
public sealed class UserFairyBucketPart
{
    public int TID;

    /// <summary>Videos left today.</summary>
    public int RemainedChance;

    /// <summary>One stands on the field.</summary>
    public bool IsSummoned;

    /// <summary>The next one appears no sooner.</summary>
    public DateTime SummonableTime;

    public FairyBucketData Data { get; private set; } = null!;

    public void Init(FairyBucketData row)
    {
        TID = row.TID;
        Data = row;
    }

    public void Reset() => RemainedChance = Data.DailyChance;

    public void Give()
    {
        IsSummoned = false;
        if (!AdsPlayer.I.IsPayingForYesterday)
            RemainedChance--;
        SummonableTime = Clock.Now.AddMinutes(DataTable.Info.FairyBucketCooldownTime);
        if (Data.Kind == eFairyBucket.Moonlight)
            UserContainer.Fairy.AddMoonlightCount(Data.Value);
        else if (Data.Kind == eFairyBucket.Summon)
            UserContainer.Fairy.AddSummonCount(FairyFarm.I.SummonMax * Data.Value);
    }
}
