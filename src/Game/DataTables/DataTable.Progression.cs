/*
 * Looks up unlocks, tutorials, quests and bulletin rows by the columns that callers know. Only the
 * unlocks have indexes, one by condition and one by kind and value, built on first use; the rest
 * scan their table on each call. The daily and guide quests also depend on the order of their
 * rows.
 */
namespace Quorvan;

// Queries about unlocks, lessons, quests and events.
public sealed partial class DataTable
{
    private RowIndex<eContentUnlockCondition, ContentUnlockData> ContentUnlockDataDic =>
        field ??= new(ContentUnlockTable, row => row.ConditionType);

    private RowIndex<(eContentUnlock, int), ContentUnlockData> ContentUnlockDataByKind =>
        field ??= new(ContentUnlockTable, row => (row.Kind, row.KindValue));

    public ReadOnlyList<ContentUnlockData> GetContentUnlockDataList(eContentUnlockCondition condition) => ContentUnlockDataDic[condition];

    public List<ContentUnlockData> GetContentUnlockDataList(eContentUnlock kind) => ContentUnlockTable.FindAll(row => row.Kind == kind);

    public ContentUnlockData? GetContentUnlockData(eContentUnlock kind, int kindValue) => ContentUnlockDataByKind.First((kind, kindValue));

    /// <summary>
    /// Several rows may share a kind and value, so the condition picks among them; null if either
    /// step finds nothing.
    /// </summary>
    public ContentUnlockData? GetContentUnlockData(eContentUnlock kind, eContentUnlockCondition condition, int kindValue) =>
        ContentUnlockDataByKind.All((kind, kindValue))?.Find(row => row.ConditionType == condition);

    public List<TutorialData> GetTutorialDataList(int contentUnlockTID) =>
        TutorialTable.FindAll(row => row.ContentUnlockTID == contentUnlockTID);

    public List<TutorialSupplyData> GetTutorialSupplyDataList(eCategory category) =>
        TutorialSupplyTable.FindAll(row => row.Category == category);

    public bool ExistsGuideQuestData(int tid) => GuideQuestTable.Has(tid);

    /// <summary>The quest's place in the chain from 0, or -1.</summary>
    public int GetGuideQuestIndex(int tid) => GuideQuestTable.FindIndex(row => row.TID == tid);

    /// <summary>The quests of the last bracket that the stage has passed, not merely reached.</summary>
    public List<DailyQuestData> GetDailyQuestList(int highestStage)
    {
        // With conditions 0, 100 and 200, a highest stage of 200 still gives 100, and 201 gives
        // 200. The last match wins, so the brackets must ascend in the table. If none is passed
        // the default is 0, which selects the rows whose condition is 0.
        int bracket = DailyQuestTable.Select(row => row.StageCondition).Distinct().LastOrDefault(stage => stage < highestStage);
        return DailyQuestTable.FindAll(row => row.StageCondition == bracket);
    }

    /// <summary>
    /// Compares Type1 alone, so rows with any Type2 are included.
    /// </summary>
    public List<BulletinBoardData> GetBulletinBoardDataList(eBulletinType type) => BulletinBoardTable.FindAll(row => row.Type1 == type);

    public BulletinBoardData? GetBulletinBoardData(eBulletinType type1, eBulletinType type2) =>
        BulletinBoardTable.Find(row => row.Type1 == type1 && row.Type2 == type2);
}
