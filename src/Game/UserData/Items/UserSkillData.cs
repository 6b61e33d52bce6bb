namespace Quorvan;

/// <summary>The hero's skills and their line-ups. All slots start locked.</summary>
public sealed class UserSkillData : UserItemData<UserSkillPart>
{
    public Dictionary<int, UserSkillPart> Skills = [];

    public Dictionary<eBattleContent, UserPresetGroup> PresetGroups = new()
    {
        [eBattleContent.MainStage] = new(GameDef.PRESET_COUNT, GameDef.SKILL_SLOT, UserPresetGroup.Locked),
    };

    public bool IsAutoSkill;
    public eSkillSlotNewMark[] SlotNewStates = new eSkillSlotNewMark[GameDef.SKILL_SLOT];

    public UserPresetGroup Preset => PresetGroups[eBattleContent.MainStage];
    public int[] Slots => Preset.CurrentPreset;

    public override void Init()
    {
        InitParts(Skills, DataTable.I.GetHeroSkillDataList());
        Preset.ChangeAll((_, tid) => IfStillListed(tid));
    }

    public void UnlockSlot(int index) => Preset.ChangeAll((slot, tid) => slot == index ? Math.Max(tid, UserPresetGroup.Empty) : tid);

    /// <summary>A cheat.</summary>
    public void LockSlot(int index) => Preset.ChangeAll((slot, tid) => slot == index ? UserPresetGroup.Locked : tid);

    /// <summary>A cheat.</summary>
    public void Remove(int skillTID)
    {
        if (Preset.FindIndex(skillTID) is >= 0 and var slot)
            GameProcess.Existing?.EquipSkill(slot, 0);
        Skills[skillTID].Forget();
    }
}

public enum eSkillSlotNewMark
{
    None = 0,

    /// <summary>Marked as new until a skill is put in.</summary>
    NeedEquip = 1,

    /// <summary>Opened out of sight: the skill page still owes its popup.</summary>
    NeedCheck = 2,
}
