/*
 * Supplies the shared page code with the skills' data and passes equipping on to GameProcess. When
 * shown, it first deals with newly opened slots and then lets the base draw the page.
 */
namespace Quorvan;

/// <summary>The skill page. It also announces the slots that have opened since it was last seen.</summary>
public sealed class UISkill : UIPresetPage
{
    public override eCategory Category => eCategory.Skill;

    protected override UserPresetGroup Preset => UserContainer.Skill.Preset;
    protected override IEnumerable<int> Listed => UserContainer.Skill.Parts.Select(skill => skill.TID);
    protected override (eStatus, long) OwnedEffect => (eStatus.SkillDamageRate, UserContainer.I.SkillOwnedEffect);
    protected override bool AbleLevelUp => UserContainer.Skill.AbleLevelUp;
    protected override string BadgeKey => RedDot.KEY_SKILL;

    public override void RefreshSlot(int index)
    {
        UI.GameSkill?.RefreshNewMark(index);
        base.RefreshSlot(index);
    }

    protected override void Put(int slot, int tid) => GameProcess.I.EquipSkill(slot, tid);

    protected override void ChangePreset() => GameProcess.I.ChangeSkillPreset();

    protected override void EquipAuto() => GameProcess.I.EquipSkillAuto();

    protected override void LevelUpAll() => UserContainer.Skill.LevelUp(0);

    protected override void OnShown()
    {
        var marks = UserContainer.Skill.SlotNewStates;
        // Asked before the loop, which clears NeedCheck. Two new slots thus bring one popup, but
        // both are refreshed.
        if (marks.Contains(eSkillSlotNewMark.NeedCheck))
            UI.ShowPopup<UINewSkillSlot>(popup => popup.Show());

        for (int slot = 0; slot < marks.Length; slot++)
        {
            if (marks[slot] != eSkillSlotNewMark.NeedCheck)
                continue;

            // The state must change before RefreshSlot, which has UI.GameSkill refresh its mark
            // for this slot. Being no longer NeedCheck, the slot is not announced again.
            marks[slot] = eSkillSlotNewMark.NeedEquip;
            RefreshSlot(slot);
        }

        base.OnShown();
    }
}
