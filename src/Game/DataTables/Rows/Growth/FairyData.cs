namespace Quorvan;

/// <summary>A fairy; the TID is its level. Attack, health and critical damage are bonuses in percent.</summary>
[Numbered]
public sealed class FairyData : TableRow
{
    [TextKey] public readonly string NameKey = "";
    [TextKey] public readonly string DescKey = "";
    [LayoutKey] public readonly string PrefabName = "";  // its skeleton is this in lower case with "_SkeletonData"
    [Ascending] public readonly long Attack;
    [Ascending] public readonly long Health;
    [Ascending] public readonly int CriticalDamage;
    public readonly int DiaReward;                       // for discovering it
}
