/*
 * Derives pictures, items and numbers from rows, using only the tables and never the player's
 * records. Shop contents, pass rewards and currencies are first resolved to their item row by
 * GetItemData, and the icon and currency questions then go on from that row, passing null or false
 * along when there is none. The level and difficulty formulas are linear: a base value plus a step
 * for each level or difficulty above the first.
 */
namespace Quorvan;

/// <summary>The small rules that turn a row into a picture, an item or a number, so that no screen has to repeat them.</summary>
public static partial class DataTableExtension
{
    /// <summary>
    /// Lifts currency numbers into the range of item TIDs: Gold, 0, has the item row 100000 and
    /// FairyDew, 11, has 100011. Changing it parts the currencies from their rows.
    /// </summary>
    private const int CurrencyItemOffset = 100000;

    public static Sprite? GetIcon(this SkillData skill) => GameDef.GetSprite(skill.IconName);

    public static Sprite? GetIcon(this BuddyData buddy) => GameDef.GetSprite(buddy.IconName);

    public static Sprite? GetIcon(this CostumeData costume) => GameDef.GetSprite(costume.IconName);

    public static Sprite? GetIcon(this TreasureData treasure) => GameDef.GetSprite(treasure.IconName);

    public static Sprite? GetIcon(this GearData gear) => GameDef.GetSprite("IconGear", gear.IconName);

    /// <summary>Only fairies and moonlight have a picture of their own in the shop.</summary>
    public static Sprite? GetIcon(this ItemData item, bool isShopAtlas = false) =>
        GameDef.GetSprite(isShopAtlas && item.RewardType is eReward.Fairy or eReward.Moonlight ? "Shop" : "Main", item.IconName);

    public static Sprite? GetIcon(this eCurrency currency, bool isShopAtlas = false) => currency.GetItemData()?.GetIcon(isShopAtlas);

    /// <summary>
    /// An item shows its own icon, from the shop's sheet where it has one there; other content
    /// names a shop sprite itself.
    /// </summary>
    public static Sprite? GetIcon(this ShopItemData content) =>
        content.Kind == eShopItem.Item ? content.GetItemData()?.GetIcon(isShopAtlas: true) : GameDef.GetShopSprite(content.IconName);

    public static Sprite? GetIcon(this PassItemData reward) => reward.GetItemData()?.GetIcon();

    public static bool IsCurrencyType(this ItemData item) => item.RewardType == eReward.Currency;

    /// <summary>
    /// False for content that is not an item, since GetItemData then gives null.
    /// </summary>
    public static bool IsCurrencyType(this ShopItemData content) => content.GetItemData()?.IsCurrencyType() ?? false;

    public static bool IsCurrencyType(this PassItemData reward) => reward.GetItemData()?.IsCurrencyType() ?? false;

    /// <summary>
    /// The ID of a currency item is the eCurrency number itself, without the offset that its TID
    /// carries. The type is tested first because the IDs of other items would be cast to unrelated
    /// currencies.
    /// </summary>
    public static eCurrency GetCurrencyType(this ItemData item) => item.IsCurrencyType() ? (eCurrency)item.ID : eCurrency.None;

    /// <summary>
    /// ItemTID is read only for the kind Item; callers must expect null for other kinds.
    /// </summary>
    public static ItemData? GetItemData(this ShopItemData content) =>
        content.Kind == eShopItem.Item ? DataTable.I.GetItemData(content.ItemTID) : null;

    public static ItemData? GetItemData(this PassItemData reward) => DataTable.I.GetItemData(reward.ItemTID);

    public static ItemData? GetItemData(this eCurrency currency) => DataTable.I.GetItemData(currency);

    /// <summary>The TID of the currency's item row.</summary>
    public static int GetID(this eCurrency currency) => CurrencyItemOffset + (int)currency;

    public static bool IsCollectionItem(this GearData gear) => IsCollected(eCategory.Gear, gear);

    public static bool IsCollectionItem(this SkillData skill) => IsCollected(eCategory.Skill, skill);

    public static bool IsCollectionItem(this BuddyData buddy) => IsCollected(eCategory.Buddy, buddy);

    public static bool IsCollectionItem(this CostumeData costume) => IsCollected(eCategory.Costume, costume);

    /// <summary>
    /// Goes through the rows of all boxes on each call and keeps those whose Group is this box's
    /// TID.
    /// </summary>
    public static List<TimeBoxItemData> GetTimeBoxRewardList(this TimeBoxData box) =>
        DataTable.I.GetTimeBoxItemDataList().FindAll(content => content.Group == box.TID);

    /// <summary>
    /// Entries of 0 or less count as empty places, so a list of nothing but zeros is no reward.
    /// </summary>
    public static bool HasReward(this NoticeData notice) => notice.RewardItemList.Any(item => item > 0);

    /// <summary>The number that players know the quest by, from 1.</summary>
    public static int GetOrder(this GuideQuestData quest) => DataTable.I.GetGuideQuestIndex(quest.TID) + 1;

    /// <summary>0 for units shorter than a day.</summary>
    public static int ConvertToDays(this eDateTime unit) => unit switch
    {
        eDateTime.Day => 1,
        eDateTime.Week => 7,
        eDateTime.Month => 30,
        eDateTime.Year => 365,
        _ => 0,
    };

    /// <summary>Damage in percent of the first kind of hit (index 0) or of the second.</summary>
    public static int GetSkillAttack(this SkillData skill, int level, int damageIndex = 0) =>
        (int)((skill.AttackMulitiplier * (level - 1) + 1) * (damageIndex == 0 ? skill.Attack : skill.SecondAttack));

    /// <summary>
    /// Level 1 gives BasicValue: with BasicValue 10 and AddValue 2, level 3 gives 14.
    /// </summary>
    public static float GetValue(this SkillBuffData buff, int level) => buff.BasicValue + buff.AddValue * (level - 1);

    /// <summary>The level is the costume's limit break. Steps are whole numbers, rounded down.</summary>
    public static int GetValue(this CostumePassiveData passive, int level)
    {
        // One less than the number of limit breaks, because the first already has FirstValue: 50
        // levels at 10 per limit break make 5 limit breaks and 4 steps.
        int steps = DataTable.Info.CostumeMaxLevel.Div(DataTable.Info.CostumeLevelPerLimitBreak) - 1;
        // The step is rounded before it is multiplied, so the last level can stay below MaxValue:
        // from 10 to 51 in 4 steps, each step is 10 and level 5 gives 50.
        return passive.FirstValue + (passive.MaxValue - passive.FirstValue).Div(steps) * (level - 1);
    }

    /// <summary>
    /// The band's own Difficulty is where its count begins: with Difficulty 10, Stage_Basic 100 and
    /// Stage_Increase 5, difficulty 13 gives stage 115.
    /// </summary>
    public static int GetStage(this DungeonData band, int difficulty) =>
        band.Stage_Basic + band.Stage_Increase * (difficulty - band.Difficulty);

    /// <summary>
    /// Both lists are read at the same index, so they must list the rewards in the same order and
    /// length.
    /// </summary>
    public static int GetRewardValue(this DungeonData band, int index, int difficulty) =>
        band.RewardBasicList[index] + band.RewardIncreaseList[index] * (difficulty - band.Difficulty);

    /// <summary>
    /// The category is part of the key, so the lookup does not rest on the TID alone.
    /// </summary>
    private static bool IsCollected(eCategory category, TableRow row) =>
        DataTable.I.GetCollectionTIDByRequireItem(category, row.TID) is not null;
}
