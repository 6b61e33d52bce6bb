namespace Quorvan;

/// <summary>The buddies, their line-ups, and what their traits add to the hero. Traits count whether their buddy fights or not.</summary>
public sealed class UserBuddyData : UserItemData<UserBuddyPart>
{
    public Dictionary<int, UserBuddyPart> Buddies = [];

    public Dictionary<eBattleContent, UserPresetGroup> PresetGroups = new()
    {
        [eBattleContent.MainStage] = new(GameDef.PRESET_COUNT, GameDef.BUDDY_SLOT, UserPresetGroup.Empty),
    };

    private readonly Dictionary<eStatus, int> TraitStatuses = [];

    public UserPresetGroup Preset => PresetGroups[eBattleContent.MainStage];
    public int[] Slots => Preset.CurrentPreset;

    public override void Init()
    {
        InitParts(Buddies, DataTable.I.GetBuddyDataList());
        Preset.ChangeAll((_, tid) => IfStillListed(tid));
        RefreshTraitStatuses(true);
    }

    public int GetTraitStatus(eStatus status) => TraitStatuses.TryGetValue(status, out int total) ? total : 0;

    /// <summary>After traits were rolled.</summary>
    public void RefreshTraitStatuses(bool isInit)
    {
        var touched = RebuildTraitStatuses();
        if (!isInit)
            UserContainer.I.Recalc(eRecalc.None, touched);
    }

    /// <summary>A cheat.</summary>
    public void Remove(int characterTID)
    {
        if (Preset.FindIndex(characterTID) is >= 0 and var slot)
            GameProcess.Existing?.EquipBuddy(slot, 0);
        Buddies[characterTID].Forget();
    }

    /// <summary>Answers the statuses that may have changed, among them those of traits that were rolled away.</summary>
    internal eStatus[] RebuildTraitStatuses()
    {
        HashSet<eStatus> touched = [.. TraitStatuses.Keys, eStatus.BuddyAttackSpeedRate];
        TraitStatuses.Clear();
        foreach (var trait in Parts.SelectMany(buddy => buddy.Traits).Where(trait => !trait.IsPersonal))
        {
            TraitStatuses.Increase(trait.Data.Status, trait.Value);
            touched.Add(trait.Data.Status);
        }

        foreach (var fighter in GameProcess.Existing?.Buddies ?? [])
        {
            fighter.IfAlive()?.RefreshAttack();
            fighter.IfAlive()?.RefreshAttackSpeed();
        }

        return [.. touched];
    }
}
