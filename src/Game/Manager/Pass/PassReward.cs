namespace Quorvan;

/// <summary>Something that a pass gives. The default gives nothing.</summary>
/// <param name="Group">The pass whose slot it empties, or <see cref="NoSlot"/>.</param>
public readonly record struct PassReward(int Hash, int Group, int ItemID, int Amount)
{
    public const int NoSlot = -1;

    public PassReward(PassItemData slot) : this(slot.Hash, slot.Group, slot.ItemTID, slot.Amount)
    {
    }

    /// <summary>What each crown earns once a season's last level is reached.</summary>
    public static PassReward Repeat =>
        new(NoSlot, NoSlot, DataTable.Info.VantorPassRepeatRewardItemTID, DataTable.Info.VantorPassRepeatRewardItemAmount);
}
