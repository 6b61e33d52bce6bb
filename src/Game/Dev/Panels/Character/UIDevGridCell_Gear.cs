/*
 * Ties a piece of gear to the shared card row; its type names the one slot it can fill.
 */
namespace Quorvan;

public sealed class UIDevGridCell_Gear : DevCardItemRow
{
    public override UserGearPart Part => UserContainer.Gear.Gears[TID];

    protected override string NameKey => Part.Data.NameKey;
    protected override bool IsEquipped => UserContainer.Gear.Slots[Part.Data.Type] == TID;

    public override void Withdraw() => UserContainer.Gear.Remove(TID);

    protected override void ToggleEquip()
    {
        // A TID of 0 empties the slot.
        GameProcess.I.EquipGear(Part.Data.Type, IsEquipped ? 0 : TID);
        // IsEquipped is read again here, so the toast tells the outcome.
        NotifyEquip(IsEquipped);
    }
}
