namespace Quorvan;

/// <summary>A bucket on the fairy farm that gives summons or moonlight.</summary>
public sealed class FairyBucketData : TableRow
{
    [TextKey] public readonly string NameKey = "";
    [TextKey] public readonly string DescKey = "";
    [SkinKey("fairy_bucket")] public readonly string Skin = "";
    [Unique] public readonly eFairyBucket Kind;
    [LayoutKey] public readonly string PrefabName = "";
    public readonly int DailyChance;       // uses a day
    [Positive] public readonly int Value;  // what one use gives
}
