namespace Quorvan;

/// <summary>An upgrade of the fairy farm. Saves keep its level under this TID.</summary>
public sealed class FairyUpgradeDisplayData : TableRow
{
    [Unique] public readonly eFairyUpgrade Kind;
    [TextKey("level")] public readonly string DescKey = "";
    public readonly float BasicValue;  // before the first level
    public readonly int UnlockLevel;   // of the highest fairy
    [Unique] public readonly int SortOrder;
    [SpriteKey] public readonly string IconImage = "";
}
