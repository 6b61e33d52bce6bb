/*
 * Answers questions about a table row by setting its numbers against the player's records in
 * UserContainer, as extension methods on the row types. Several look the row's TID up in a record,
 * where a missing entry counts as 0. The lab questions build on GetLV: cost and value follow from
 * the finished level, and CanResearch joins them with the prerequisites. GetRecalc and GetPeriod
 * need no record, only the row and the tuning numbers.
 */
namespace Quorvan;

// Questions about a row that only the player's records can answer. None of them changes a record.
public static partial class DataTableExtension
{
    public static string GetDesc(this SkillData skill, int level) => skill.GetDesc(level, UserContainer.Costume.SolidarityEffectMultiplier);

    public static eRecalc GetRecalc(this GearData gear) => gear.Type switch
    {
        eGear.Weapon => eRecalc.GearWeapon,
        eGear.Body => eRecalc.GearBody,
        eGear.Head => eRecalc.GearHead,
        _ => eRecalc.None,
    };

    /// <summary>A period begins and ends at the reset hour.</summary>
    public static (DateTime Start, DateTime End) GetPeriod(this ContentDateTimeData dates)
    {
        // The hour is added in local time before the conversion, so the start falls on the local
        // reset hour of StartDay; the end is then counted from the converted start.
        var start = Clock.FromLocal(dates.StartDay.AddHours(DataTable.Info.ResetTime_Local));
        return (start, Clock.AddDays(start, dates.Duration));
    }

    /// <summary>
    /// Locked while dungeons as a whole are. After that the dungeon's own row decides: without a
    /// row it is open, with one it must be both active and unlocked for the player.
    /// </summary>
    public static bool IsDungeonLock(this DungeonDisplayData dungeon) =>
        ContentObserver.I.IsLock(eContentUnlock.Dungeon)
        || (DataTable.I.GetContentUnlockData(eContentUnlock.Dungeon, dungeon.TID) is { } row
            && !(row.IsActive && UserContainer.Basic.IsUnlock(row)));

    public static bool IsRewardReclaimed(this NoticeData notice) =>
        !UserContainer.UserFirstPlayData.IsFirstPlay(UserFirstPlayData.NoticeReward(notice.TID));

    public static int GetCollectionLevel(this CollectionData collection) =>
        UserContainer.UserCollectionData.CollectionLevel.GetValueOrDefault(collection.TID);

    public static bool IsMaxLevel(this CollectionData collection) =>
        collection.GetCollectionLevel() >= DataTable.I.GetItemMaxLevel(collection.Tab);

    public static int GetUpgradeableLevel(this CollectionData collection) =>
        UserContainer.UserCollectionData.GetReachableLevel(collection.TID);

    public static int GetLevel(this TreasureData treasure) => UserContainer.Treasure.GetLevel(treasure.TID);

    public static int GetQuality(this TreasureData treasure) => UserContainer.Treasure.TreasureQuality.GetValueOrDefault(treasure.TID);

    public static int GetTotalCount(this TreasureData treasure) => UserContainer.Treasure.GetTotalCount(treasure.TID);

    public static bool IsEquip(this TreasureData treasure) => UserContainer.Treasure.Slots.ContainsValue(treasure.TID);

    /// <summary>The finished level; 0 before the first.</summary>
    public static int GetLV(this LabData research) => UserContainer.Lab.Complete.GetValueOrDefault(research.TID);

    public static bool IsResearching(this LabData research) => UserContainer.Lab.Progressing == research.TID;

    public static bool IsResearchMaxLevel(this LabData research) => UserContainer.Lab.IsMaxLevel(research.TID);

    /// <summary>
    /// Grows with the finished level: with Cost 100 and CostLevelMult 50, level 1 costs 100 and
    /// level 3 costs 200.
    /// </summary>
    public static int GetResearchCost(this LabData research) => research.Cost + research.CostLevelMult * research.GetLV();

    /// <summary>In seconds, shortened by the lab's own research.</summary>
    public static int GetResearchTime(this LabData research) =>
        (int)MathF.Ceiling((UserContainer.Lab.GetStatus(eStatus.LabResearchReduce) * -0.01f + 1) * research.RequireTime);

    /// <summary>Its value <paramref name="levelAdj"/> levels from the finished one.</summary>
    public static int GetStatValue(this LabData research, int levelAdj = 0, bool clamp = true)
    {
        int level = Math.Min(research.GetLV() + levelAdj, clamp ? research.MaxLevel : int.MaxValue);
        // Level 1 gives Value itself. With Value 10, ValueIncrease 5 and level 2 finished,
        // levelAdj 1 gives 10 + 2 * 5 = 20.
        return level <= 0 ? 0 : research.Value + (level - 1) * research.ValueIncrease;
    }

    /// <summary>All that it requires is at its last level.</summary>
    public static bool IsResearchUnlock(this LabData research) =>
        research.RequireTIDList.All(tid => DataTable.I.GetLabData(tid)?.IsResearchMaxLevel() ?? true);

    /// <summary>
    /// Progressing is 0 while the lab is idle, so nothing can start during another research.
    /// </summary>
    public static bool CanResearch(this LabData research) =>
        UserContainer.Lab.Progressing == 0 && research.IsResearchUnlock() && !research.IsResearchMaxLevel()
        && UserContainer.I.Check(research.CostType, research.GetResearchCost());
}
