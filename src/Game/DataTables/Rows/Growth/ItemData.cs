namespace Quorvan;

/// <summary>Anything that a reward, a mail or a product can grant.</summary>
public sealed class ItemData : TableRow
{
    public readonly eReward RewardType;
    public readonly int ID;                                    // the currency's number, or the TID of the costume, box and so on
    [SpriteKey] public readonly string IconName = "";
    [TextKey] public readonly string Name = "";
    [TextKey("0", "number")] public readonly string Desc = "";
    [TextKey, Optional] public readonly string TipTitle = "";  // currencies only
    [TextKey, Optional] public readonly string TipDesc = "";
}
