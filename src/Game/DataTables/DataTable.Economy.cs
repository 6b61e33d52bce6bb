/*
 * Serves draw, shop, pass and gift look-ups in two ways. Keys that are asked for by category,
 * grade, hash, group or effect go through indexes built once on first use, while the methods that
 * return a List or search by another column scan their table on each call. Treasure odds are
 * turned from one row per treasure into one list per draw level before they are read.
 */
namespace Quorvan;

// Queries about draws, the shop, passes and gifts.
public sealed partial class DataTable
{
    private RowIndex<eCategory, GachaData> GachaDataDic => field ??= new(GachaTable, row => row.Category);
    private RowIndex<eGachaQuantity, GachaNumberData> GachaNumberDataDic => field ??= new(GachaNumberTable, row => row.Kind);
    private RowIndex<eGrade, GachaGradeData> GachaGradeDic => field ??= new(GachaGradeTable, row => row.Grade);
    private RowIndex<int, PassItemData> PassItemDataDic => field ??= new(PassItemTable, row => row.Hash);

    private RowIndex<eCategory, GachaLevelUpRewardData> GachaLevelUpRewardDataDic =>
        field ??= new(GachaLevelUpRewardTable, row => row.Category);

    private RowIndex<int, PassItemData> PassItemsByGroup => field ??= new(PassItemTable, row => row.Group);

    /// <summary>
    /// Rows without an effect are left out, so eItemEffect.None is no key here; such rows are still
    /// found by TID or PID.
    /// </summary>
    private RowIndex<eItemEffect, ShopData> ShopDataDic =>
        field ??= new(ShopTable.Where(row => row.ItemEffect != eItemEffect.None), row => row.ItemEffect);

    /// <summary>
    /// The first row sets the number of columns, so each other row needs at least as many
    /// probabilities. Rows 1: [5, 0] and 2: [3, 4] give [(1, 5), (2, 3)] for level 1 and [(2, 4)]
    /// for level 2. An empty table gives no columns.
    /// </summary>
    private ReadOnlyList<(int TID, int Weight)>[] Treasures => field ??=
    [
        .. Enumerable.Range(0, GachaTreasureTable.FirstOrDefault()?.ProbabilityList.Count ?? 0).Select(column =>
            new ReadOnlyList<(int, int)>([.. GachaTreasureTable.Select(row => (row.TID, row.ProbabilityList[column])).Where(HasWeight)])),
    ];

    public ReadOnlyList<GachaData>? GetGachaDataList(eCategory category) => GachaDataDic.All(category);

    public GachaNumberData GetGachaNumberData(eGachaQuantity size) => GachaNumberDataDic[size][0];

    public GachaGradeData GetGachaGradeData(eGrade grade) => GachaGradeDic[grade][0];

    /// <summary>The treasures that a draw of this level, counted from 1, can give.</summary>
    public ReadOnlyList<(int TID, int Weight)>? GetGachaTreasureDataByLevel(int level) => Treasures.ElementAtOrDefault(level - 1);

    /// <summary>
    /// Sums the weights left for the level, and gives 0 for a level outside the columns.
    /// </summary>
    public int GetGachaTreasureDataTotalProb(int level) => GetGachaTreasureDataByLevel(level)?.Sum(treasure => treasure.Weight) ?? 0;

    public ReadOnlyList<GachaLevelUpRewardData>? GetGachaLevelUpRewardDataList(eCategory category) =>
        GachaLevelUpRewardDataDic.All(category);

    /// <summary>The reward for the level after this one.</summary>
    public GachaLevelUpRewardData? GetGachaLevelUpRewardData(eCategory category, int level) =>
        GetGachaLevelUpRewardDataList(category)?.Find(row => row.Level == level + 1);

    public ReadOnlyList<ShopData> GetShopDataList(eItemEffect effect) => ShopDataDic[effect];

    /// <summary>
    /// The index is a position from 0 among the rows of this effect, not a TID.
    /// </summary>
    public ShopData GetShopData(eItemEffect effect, int index) => ShopDataDic[effect][index];

    public ShopData? GetShopData(string pid) => ShopTable.Find(row => row.PID == pid);

    public List<ShopItemData> GetShopItemDataList(int shopTID) => ShopItemTable.FindAll(row => row.ShopTID == shopTID);

    public List<ShopItemEffectData> GetShopItemEffectDataList(eItemEffect effect) =>
        ShopItemEffectTable.FindAll(row => row.Group == effect);

    public PassItemData GetPassItemDataHash(int hash) => PassItemDataDic[hash][0];

    /// <summary>
    /// An unknown group gives an empty list, so callers need no null test.
    /// </summary>
    public ReadOnlyList<PassItemData> GetPassItemDataList(int group) => PassItemsByGroup.All(group) ?? new([]);

    /// <summary>The rewards of all passes that this count has reached.</summary>
    public List<PassItemData> GetPassItemDataList(eQuest kind, int count) => PassItemTable.FindAll(ReachedBy(kind, count));

    /// <summary>
    /// Takes the last match in table order: with conditions 10, 20 and 30, a count of 25 gives the
    /// row for 20. Rows of a kind must therefore ascend, and the search is not limited to one
    /// group.
    /// </summary>
    public PassItemData? GetPassItemData(eQuest kind, int count) => PassItemTable.FindLast(ReachedBy(kind, count));

    public PassItemData? GetPassItemData(int group, int level) => PassItemsByGroup.All(group)?.Find(row => row.Level == level);

    public List<AttendanceRewardData> GetAttendanceDataList(eBulletinType type) => AttendanceRewardTable.FindAll(row => row.Type == type);

    public List<AttendanceRewardData> GetAttendanceDataList(eBulletinType type, int optionalValue) =>
        AttendanceRewardTable.FindAll(row => row.Type == type && row.OptionalValue == optionalValue);

    public TimeBoxData? GetTimeBoxDataByGrade(eTimeBoxGrade grade) => TimeBoxTable.Find(row => row.BoxGrade == grade);

    private static bool HasWeight((int TID, int Weight) treasure) => treasure.Weight > 0;

    /// <summary>
    /// Shared by the list and the single look-up so that both agree on the limit, which is
    /// inclusive.
    /// </summary>
    private static Predicate<PassItemData> ReachedBy(eQuest kind, int count) =>
        row => row.ConditionKind == kind && row.ConditionValue <= count;
}
