namespace Quorvan;

// Gear, skills and buddies by their category.
public sealed partial class UserContainer
{
    /// <summary>Null for another category and for an unknown TID.</summary>
    public UserItemPart? GetItemPart(eCategory category, int tid) => category switch
    {
        eCategory.Gear => GearData.Gears.GetValueOrDefault(tid),
        eCategory.Skill => SkillData.Skills.GetValueOrDefault(tid),
        eCategory.Buddy => BuddyData.Buddies.GetValueOrDefault(tid),
        _ => null,
    };

    /// <summary>
    /// To be called once after copies were given or spent: the hero's numbers and the badge follow.
    /// Every copy of a buddy rolls its traits anew, so their totals are rebuilt too.
    /// </summary>
    public void RecalcItems(eCategory category, eRecalc announcement = eRecalc.NoToast)
    {
        var (source, badge) = category switch
        {
            eCategory.Gear => (eRecalc.GearAll, RedDot.KEY_GEAR),
            eCategory.Skill => (eRecalc.Skill, RedDot.KEY_SKILL),
            _ => (eRecalc.Buddy, RedDot.KEY_BUDDY),
        };
        Recalc(source | announcement, category == eCategory.Buddy ? BuddyData.RebuildTraitStatuses() : []);
        RedDot.I.Check(badge);
    }

    /// <summary>Raises a collection as far as its items allow, in one step.</summary>
    public void LevelUpCollection(int tid)
    {
        if (!CollectionData.CanLevelUp(tid))
            return;

        CollectionData.CollectionLevel[tid] = CollectionData.GetReachableLevel(tid);
        CollectionData.Calc(DataTable.I.GetCollectionData(tid));
        Save(true);
        UI.Get<UIPopupItemCollection>()?.Refresh(true);
    }
}
