/*
 * Ties a buddy's record to the shared card row; equipping goes through the buddy preset, where
 * ToggleIn finds the slot.
 */
namespace Quorvan;

public sealed class UIDevGridCell_Buddy : DevCardItemRow
{
    public override UserBuddyPart Part => UserContainer.Buddy.Buddies[TID];

    protected override string NameKey => Part.CharacterData.NameKey;
    protected override bool IsEquipped => UserContainer.Buddy.Slots.Contains(TID);

    public override void Withdraw() => UserContainer.Buddy.Remove(TID);

    protected override void ToggleEquip() => ToggleIn(UserContainer.Buddy.Preset, GameProcess.I.EquipBuddy);
}
