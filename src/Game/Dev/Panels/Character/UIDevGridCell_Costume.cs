/*
 * Ties a costume's record to the shared row. Costumes have levels but no cards, so it builds on
 * DevItemRow directly and passes the level calls on itself.
 */
namespace Quorvan;

public sealed class UIDevGridCell_Costume : DevItemRow
{
    protected override int Level => Part.Level;
    protected override string NameKey => Part.Data.NameKey;
    protected override bool IsEquipped => UserContainer.Costume.CurrentCostume == TID;
    protected override bool NotifiesLevels => true;

    private UserCostumePart Part => UserContainer.Costume.Costumes[TID];

    public override void Give() => Part.Give(withReserveNew: false);

    public override void Withdraw() => UserContainer.Costume.Remove(TID);

    public override void SetLevel(int level) => Part.SetLevel(level, forDev: true);

    /// <summary>
    /// Reports a change each time, so a recalculation follows every step, even one that leaves the
    /// level as it was.
    /// </summary>
    public override bool AddLevel(int levels)
    {
        Part.AddLevel(levels, forDev: true);
        return true;
    }

    /// <summary>A costume is only ever swapped, never taken off.</summary>
    protected override void ToggleEquip()
    {
        if (IsEquipped)
            return;

        // Points the costume screen, if there is one, at this costume before it is worn.
        UI.Costume?.UICostumeDetail.Set(Part.Data);
        GameProcess.I.EquipCostume(TID);
        NotifyEquip(true);
    }
}
