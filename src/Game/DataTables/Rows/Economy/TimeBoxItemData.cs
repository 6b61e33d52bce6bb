namespace Quorvan;

/// <summary>One thing in a time box.</summary>
public sealed class TimeBoxItemData : TableRow
{
    [Ref<TimeBoxData>] public readonly int Group;
    [TextKey("grade"), Optional] public readonly string NameKey = "";
    public readonly eTimeBoxItem Kind;
    [Ref<ItemData>, Optional] public readonly int ItemTID;
    [Positive] public readonly int Amount;
    public readonly float AmountMaxRate;   // up to this many percent come on top
    public readonly string IconName = "";  // random cards and the merge reward in "Main", the rest in "Shop"
}
