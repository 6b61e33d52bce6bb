namespace Quorvan;

/// <summary>One of the four dungeons. Its TID keys the player's record of it and is the KindValue of its unlock.</summary>
public sealed class DungeonDisplayData : TableRow
{
    [Unique] public readonly eBattleContent Type;
    [Unique] public readonly eCurrency CostType;             // its key
    public readonly int DailyKeyCount;
    public readonly int DailyAdChance;                       // keys a day by video
    public readonly int DungeonIdentifier;
    public readonly int DungeonWaveIdentifier;
    [Positive] public readonly int LuckyDropMult;            // factor on the reward of a lucky drop
    [Between(0, 100)] public readonly int LuckyDropPercent;
    public readonly int LuckyDropWeight;                     // percent added by each clear without one
    public readonly int LuckyDropMinClearCount;              // keys to spend in a day before there is any
    public readonly int SweepUnlockStage;                    // unused
    [Positive] public readonly float SweepKeyExpectCount;    // keys of a sweep for one lucky drop
    [Ref<ShopData>] public readonly int CostPackageShopTID;  // offered when the keys run out
}
