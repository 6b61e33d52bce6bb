/*
 * Finds the rows behind gear, buddies, costumes, items, collections, labs and fairy upgrades. Most
 * look-ups go through an index that is built on first use and then kept; pairs such as reward and
 * ID serve as keys where one column is not enough. Two paths do more: collections are turned
 * inside out, from collection to items into item to collections, and fairy upgrades get their kind
 * by way of their display row.
 */
namespace Quorvan;

// Queries about what the player collects and raises.
public sealed partial class DataTable
{
    private RowIndex<eGrade, GearData> GearDataDic => field ??= new(GearTable, row => row.Grade);
    private RowIndex<eGrade, BuddyTraitData> BuddyTraitDic => field ??= new(BuddyTraitTable, row => row.BuddyGrade);
    private RowIndex<eGrade, BuddyTraitGradeData> BuddyTraitGradeDic => field ??= new(BuddyTraitGradeTable, row => row.Grade);
    private RowIndex<eCostumeGain, CostumeData> CostumeDataDic => field ??= new(CostumeTable, row => row.GainType);
    private RowIndex<(eReward, int), ItemData> ItemDataDicByReward => field ??= new(ItemTable, row => (row.RewardType, row.ID));
    private RowIndex<eGrade, ItemVariableGradeData> ItemVariableGradeDataDic => field ??= new(ItemVariableGradeTable, row => row.Grade);
    private RowIndex<int, LabData> LabDataDic => field ??= new(LabTable, row => row.Step);

    private RowIndex<(eCategory, eGrade), ItemVariableIncreaseData> ItemVariableIncreaseDataDic =>
        field ??= new(ItemVariableIncreaseTable, row => (row.Category, row.Grade));

    private RowIndex<(eGrade, eGrade), CollectionLevelStepData> CollectionStepDic =>
        field ??= new(CollectionLevelStepTable, row => (row.TabGrade, row.ItemGrade));

    /// <summary>
    /// The outer position is the category's number; each map leads from an item's TID to the TIDs
    /// of the collections that need it.
    /// </summary>
    private Dictionary<int, HashSet<int>>[] CollectionsByItem => field ??= IndexCollections();

    /// <summary>
    /// An upgrade row does not carry its kind, so the key is read from the display row it points
    /// to. The filter must come first: it drops rows without a display row, which the key selector
    /// would otherwise dereference as null.
    /// </summary>
    private RowIndex<eFairyUpgrade, FairyUpgradeData> FairyUpgradeDataDic => field ??= new(
        FairyUpgradeTable.Where(row => ExistsFairyUpgradeDisplayData(row.DisplayTID)),
        row => GetFairyUpgradeDisplayData(row.DisplayTID)!.Kind);

    private RowIndex<eFairyUpgrade, FairyUpgradeDisplayData> FairyUpgradeDisplayDataDic =>
        field ??= new(FairyUpgradeDisplayTable, row => row.Kind);

    /// <summary>
    /// OrderBy is stable, so rows with equal SortOrder keep their table order.
    /// </summary>
    private ReadOnlyList<FairyUpgradeDisplayData> SortedFairyUpgradeDisplayList =>
        field ??= new([.. FairyUpgradeDisplayTable.OrderBy(row => row.SortOrder)]);

    public int LabStepCount => LabDataDic.Count;

    /// <summary>
    /// Max throws on an empty sequence of ints, hence the test for an empty table.
    /// </summary>
    public int LabHighestStep => LabTable.Count == 0 ? 0 : LabTable.Max(row => row.Step);

    public bool ExistsGearData(int tid) => GearTable.Has(tid);

    public GearData? GetGearData(eGear type, eGrade grade, int group) =>
        GearDataDic.All(grade)?.Find(row => row.Type == type && row.Group == group);

    public bool ExistsBuddyData(int tid) => BuddyTable.Has(tid);

    public ReadOnlyList<BuddyTraitData> GetBuddyTraitDataList(eGrade buddyGrade) => BuddyTraitDic[buddyGrade];

    public BuddyTraitGradeData GetBuddyTraitGradeData(eGrade grade) => BuddyTraitGradeDic[grade][0];

    /// <summary>Draws the grade of a new trait by the rows' weights: 1 for the first row, 0 when nothing has any weight.</summary>
    public int GetBuddyTraitRandomGrade()
    {
        // With weights 70, 25 and 5 the roll is drawn against a total of 100.
        int roll = Chance.Range(0, BuddyTraitGradeTable.Sum(row => row.Probability));
        // Each row takes its weight off the roll, and the row that brings it below 0 wins: a roll
        // of 69 gives 1, 70 gives 2 and 95 gives 3. The lambda changes roll, so rows must be
        // visited once and in order. No match is -1, which becomes 0.
        return BuddyTraitGradeTable.FindIndex(row => (roll -= row.Probability) < 0) + 1;
    }

    public ReadOnlyList<CostumeData> GetCostumeDataList(eCostumeGain gain) => CostumeDataDic[gain];

    public ItemData? GetItemData(eReward type, int id) => ItemDataDicByReward.First((type, id));

    /// <summary>
    /// The enum's number is used as the item's ID, so the two must stay in step.
    /// </summary>
    public ItemData? GetItemData(eCurrency currency) => GetItemData(eReward.Currency, (int)currency);

    /// <summary>The copies that take an item from this level to the next.</summary>
    public int GetItemLevelUpCost(eGrade grade, int level)
    {
        var row = ItemVariableGradeDataDic[grade][0];
        // The cost grows by 1 per level and then stays flat. With LevelUpCost 2 and
        // LastLevelUpLevel 10, level 3 costs 5, and level 10 and all above cost 12.
        return Math.Min(level, row.LastLevelUpLevel) + row.LevelUpCost;
    }

    public int GetItemMaxLevel(eGrade grade) => ItemVariableGradeDataDic[grade][0].MaxLevel;

    public ItemVariableIncreaseData? GetItemVariableIncreaseData(eCategory category, eGrade grade) =>
        ItemVariableIncreaseDataDic.First((category, grade));

    /// <summary>The collections that ask for an item.</summary>
    public IReadOnlySet<int>? GetCollectionTIDByRequireItem(eCategory category, int tid) =>
        CollectionsByItem.ElementAtOrDefault((int)category)?.GetValueOrDefault(tid);

    /// <summary>
    /// Takes the Step of the pair's last row, or 0 when the pair has no rows.
    /// </summary>
    public int GetItemCollectionLevelStep(eGrade tab, eGrade itemGrade) => CollectionStepDic.All((tab, itemGrade))?[^1].Step ?? 0;

    public ReadOnlyList<LabData>? GetLabDataByStep(int step) => LabDataDic.All(step);

    public bool ExistsTreasureData(int tid) => TreasureTable.Has(tid);

    public bool ExistsFairyUpgradeDisplayData(int tid) => FairyUpgradeDisplayTable.Has(tid);

    public FairyUpgradeDisplayData? GetFairyUpgradeDisplayData(eFairyUpgrade kind) => FairyUpgradeDisplayDataDic.First(kind);

    public ReadOnlyList<FairyUpgradeDisplayData> GetSortedFairyUpgradeDisplayDataList() => SortedFairyUpgradeDisplayList;

    public FairyUpgradeData? GetFairyUpgradeData(eFairyUpgrade kind, int level)
    {
        // The farm's clock asks in every frame, so no closure here.
        foreach (var row in FairyUpgradeDataDic[kind])
        {
            if (row.Level == level)
                return row;
        }
        return null;
    }

    /// <summary>
    /// Reads the last row instead of searching for the highest, so a kind's rows must end with its
    /// top level.
    /// </summary>
    public int GetFairyUpgradeLastLevel(eFairyUpgrade kind) => FairyUpgradeDataDic[kind][^1].Level;

    public FairyBucketData? GetFairyBucketData(eFairyBucket kind) => FairyBucketTable.Find(row => row.Kind == kind);

    /// <summary>One map for each category that can be collected: gear, skills, buddies, costumes.</summary>
    private Dictionary<int, HashSet<int>>[] IndexCollections()
    {
        // The positions 0 to 3 match the category numbers, so a new collectable category needs its
        // own map here.
        Dictionary<int, HashSet<int>>[] maps = [[], [], [], []];
        foreach (var row in CollectionTable)
        {
            // ReqList and CategoryList run in parallel: entry i of one belongs to entry i of the
            // other.
            for (int i = 0; i < row.ReqList.Count; i++)
            {
                int item = row.ReqList[i];
                // An item of 0 is an empty slot, and a category outside the four maps is passed
                // over. TryAdd starts a set with this collection; if the item is already known,
                // the TID joins its set, where a repeat changes nothing.
                if (item != 0 && maps.ElementAtOrDefault((int)row.CategoryList[i]) is { } map && !map.TryAdd(item, [row.TID]))
                    map[item].Add(row.TID);
            }
        }
        return maps;
    }
}
