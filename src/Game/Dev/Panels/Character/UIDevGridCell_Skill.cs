/*
 * Ties a skill's record to the shared card row; equipping goes through the skill preset, where
 * ToggleIn finds the slot.
 */
namespace Quorvan;

public sealed class UIDevGridCell_Skill : DevCardItemRow
{
    public override UserSkillPart Part => UserContainer.Skill.Skills[TID];

    protected override string NameKey => Part.Data.NameKey;
    protected override bool IsEquipped => UserContainer.Skill.Slots.Contains(TID);

    public override void Withdraw() => UserContainer.Skill.Remove(TID);

    protected override void ToggleEquip() => ToggleIn(UserContainer.Skill.Preset, GameProcess.I.EquipSkill);
}
