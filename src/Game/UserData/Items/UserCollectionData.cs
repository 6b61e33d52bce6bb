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

        var allowed = ItemsOf(collection).Select(item => item.Level.Div(item.Step) * item.Step);
        return Math.Min(allowed.DefaultIfEmpty().Min(), last);
    }

    /// <summary>The level that the collection rises to next, once its items have grown: the next whole step of any of them.</summary>
    public int GetNextLevel(CollectionData collection)
    {
        int level = collection.GetCollectionLevel();
        return ItemsOf(collection).Select(item => (level.Div(item.Step) + 1) * item.Step).DefaultIfEmpty().Min();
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

    /// <summary>The level of each item that the collection asks for, and the steps in which its levels count.</summary>
    private static IEnumerable<(int Level, int Step)> ItemsOf(CollectionData collection)
    {
        foreach (var (category, tid) in collection.CategoryList.Zip(collection.ReqList))
        {
            if (category == eCategory.None || tid == 0)
                continue;

            var (level, grade) = category == eCategory.Costume && UserContainer.Costume.Costumes.TryGetValue(tid, out var costume)
                ? (costume.Level, costume.Data.FrameGrade)
                : UserContainer.I.GetItemPart(category, tid) is { } item ? (item.Level, item.Grade) : (0, eGrade.None);
            yield return (level, DataTable.I.GetItemCollectionLevelStep(collection.Tab, grade));
        }
    }
}
