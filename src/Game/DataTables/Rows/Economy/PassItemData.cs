namespace Quorvan;

/// <summary>A reward of a pass, on its free or its paid track.</summary>
public sealed class PassItemData : TableRow
{
    [Unique, Positive] public readonly int Hash;  // saves know the reward by it: never use one again
    [Ref<ShopData>] public readonly int Group;    // the pass
    public readonly int Level;
    public readonly bool IsFree;
    public readonly bool IsAdViewable;            // only a video claims it
    [TextKey("current", "max")] public readonly string ConditionDescKey = "";
    public readonly eQuest ConditionKind;
    public readonly int ConditionValue;
    [Ref<ItemData>] public readonly int ItemTID;
    [Positive] public readonly int Amount;

    /// <summary>It belongs to a season.</summary>
    public bool IsPremium => ConditionKind == eQuest.VantorPassLevel;
}
