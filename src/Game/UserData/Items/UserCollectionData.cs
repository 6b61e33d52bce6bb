namespace Quorvan;

/// <summary>The collections: sets of items whose weakest member decides how far the set's bonus can be raised.</summary>
public sealed class UserCollectionData : UserDataBase
{
    public Dictionary<int, int> CollectionLevel = [];

    private readonly Dictionary<eStatus, int> Statuses = [];

    public override void Init() => Calc(null);

    public int GetStatus(eStatus status) => Statuses.TryGetValue(status, out int total) ? total : 0;

    public bool CanLevelUp(int tid) => CollectionLevel.GetValueOrDefault(tid) < GetReachableLevel(tid);

    /// <summary>Each item counts in whole steps of levels; one that is not owned keeps the collection at 0.</summary>
    public int GetReachableLevel(int tid)
    {
        if (DataTable.I.GetCollectionData(tid) is not { } collection)
            return 0;

        int last = DataTable.I.GetItemMaxLevel(collection.Tab);
        if (collection.GetCollectionLevel() >= last)
            return last;

        var allowed = collection.CategoryList.Zip(collection.ReqList)
            .Where(item => item is (not eCategory.None, not 0))
            .Select(item => LevelAllowedBy(item.First, item.Second, collection.Tab));
        return Math.Min(allowed.DefaultIfEmpty().Min(), last);
    }

    /// <summary>Sums the bonuses again. With the collection that has changed, the hero's numbers follow.</summary>
    public void Calc(CollectionData? data)
    {
        Statuses.Clear();
        foreach (var collection in DataTable.I.GetCollectionDataList())
        {
            if (collection.CollectionBuff != eStatus.None && CollectionLevel.TryGetValue(collection.TID, out int level))
                Statuses.Increase(collection.CollectionBuff, collection.GetBonus(level));
        }

        if (data is { CollectionBuff: not eStatus.None })
            UserContainer.I.Recalc(eRecalc.Collection, data.CollectionBuff);
    }

    public void CHEAT_REset()
    {
        eStatus[] raised = [.. Statuses.Keys];
        CollectionLevel.Clear();
        Calc(null);
        UserContainer.I.Recalc(eRecalc.Collection, raised);
    }

    public void CHEAT_GetAll()
    {
        foreach (var collection in DataTable.I.GetCollectionDataList())
            CollectionLevel[collection.TID] = DataTable.I.GetItemMaxLevel(collection.Tab);
        Calc(null);
        UserContainer.I.Recalc(eRecalc.Collection, [.. Statuses.Keys]);
    }

    private static int LevelAllowedBy(eCategory category, int tid, eGrade tab)
    {
        var (level, grade) = category == eCategory.Costume && UserContainer.Costume.Costumes.TryGetValue(tid, out var costume)
            ? (costume.Level, costume.Data.FrameGrade)
            : UserContainer.I.GetItemPart(category, tid) is { } item ? (item.Level, item.Grade) : (0, eGrade.None);
        int step = DataTable.I.GetItemCollectionLevelStep(tab, grade);
        return level.Div(step) * step;
    }
}
