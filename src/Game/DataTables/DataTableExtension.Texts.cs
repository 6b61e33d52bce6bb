/*
 * Turns rows into text keys or finished, localized texts. Shop contents and pass rewards borrow
 * the keys of the item they stand for, and HasNameDesc tests those keys. Skill descriptions start
 * from a localized template whose variables in braces are replaced one after another by coloured
 * numbers. Lock messages are chosen by the row's condition and filled in the same way, without the
 * colour.
 */
using System.Globalization;
using System.Text;

namespace Quorvan;

// The keys and texts that describe a row.
public static partial class DataTableExtension
{
    private const string HighlightColor = "#52c546";

    /// <summary>
    /// Expects a currency that has an item row; the operator after the call only quiets the
    /// compiler and checks nothing.
    /// </summary>
    public static string GetTipTitleKey(this eCurrency currency) => currency.GetItemData()!.TipTitle;

    public static string GetTipDescKey(this eCurrency currency) => currency.GetItemData()!.TipDesc;

    public static string GetNameKey(this ShopItemData content) =>
        content.Kind == eShopItem.Item ? content.GetItemData()?.Name ?? "" : content.NameKey;

    public static string GetDescKey(this ShopItemData content) =>
        content.Kind == eShopItem.Item ? content.GetItemData()?.Desc ?? "" : content.DescKey;

    public static string GetNameKey(this PassItemData reward) => reward.GetItemData()?.Name ?? "";

    public static string GetDescKey(this PassItemData reward) => reward.GetItemData()?.Desc ?? "";

    /// <summary>
    /// The key "_" marks a text that is deliberately absent; one such key is enough for false, as
    /// is a null content.
    /// </summary>
    public static bool HasNameDesc(this ShopItemData? content) =>
        content is not null && content.GetNameKey() != "_" && content.GetDescKey() != "_";

    public static bool HasNameDesc(this PassItemData? reward) =>
        reward is not null && reward.GetNameKey() != "_" && reward.GetDescKey() != "_";

    /// <summary>The skill's description with its numbers filled in. A variable that the skill has no number for stays as it is.</summary>
    /// <param name="solidarity">The share by which the costumes' solidarity strengthens a costume's skill.</param>
    public static string GetDesc(this SkillData skill, int level, double solidarity)
    {
        var text = new StringBuilder(Localizing.Get(skill.DescKey));
        Fill("damage", Damage(0), "%");
        Fill("second_damage", Damage(1), "%");
        Fill("skill_second", skill.Duration);
        Fill("object_count", skill.ObjectCount);
        Fill("object_interval", skill.ObjectInterval);
        Fill("hit_count", skill.HitCount);
        Fill("hit_interval", skill.HitInterval);

        // Without an element no element row is asked for, and the element variables stay in the
        // text.
        if (skill.Element != eSkillElement.None)
        {
            var element = DataTable.I.GetSkillElementData(skill.Element);
            Fill("element_damage", element.Damage, "%");
            Fill("element_second", element.Duration);
            // A skill's own ElementValue overrides the element's; 0 means that it has none.
            Fill("element_value", skill.ElementValue == 0 ? element.Value : skill.ElementValue, "%");
        }

        // The variables are numbered from 1, so the first buff fills buff_second1 and buff_value1.
        // Buffs after the second are not shown, and a skill without buffs skips the loop.
        foreach (var (i, buff) in DataTable.I.GetSkillBuffDataList(skill.TID)?.Take(2).Index() ?? [])
        {
            Fill($"buff_second{i + 1}", buff.Duration);
            // The sign is dropped, so the wording of the description has to say whether the buff
            // raises or lowers.
            Fill($"buff_value{i + 1}", Math.Abs(buff.GetValue(level)), "%");
        }
        return text.ToString();

        // Only costume skills gain from solidarity: a share of 0.25 turns an attack of 150 into
        // 187.5, rounded to 188 and written as a BigValue.
        object Damage(int index) => skill.Type == eSkillType.Costume
            ? ((BigValue)Math.Round((solidarity + 1) * skill.GetSkillAttack(level, index))).ToText()
            : skill.GetSkillAttack(level, index);

        void Fill(string variable, object value, string unit = "")
        {
            // A float is written with a point whatever the player's culture, and with at most
            // seven significant digits, which hides binary rounding noise.
            object shown = value is float number ? number.ToString("G7", CultureInfo.InvariantCulture) : value;
            // The outer braces are escaped ones, so the variable damage is searched for as
            // {damage}. A variable missing from the text changes nothing.
            text.Replace($"{{{variable}}}", $"<color={HighlightColor}>{shown}{unit}</color>");
        }
    }

    public static string GetDesc(this CostumePassiveData passive, int level) =>
        Localizing.Get(passive.Kind, passive.GetValue(level), HighlightColor);

    /// <summary>What a player is told who touches something that this row still locks; empty if he cannot work toward it.</summary>
    public static string GetLockToastMessage(this ContentUnlockData unlock)
    {
        string value = unlock.ConditionValue.ToString(CultureInfo.InvariantCulture);
        // A quest condition holds a TID, so it is shown as the quest's order instead. Conditions
        // that belong to no dungeon end in the empty text.
        return unlock.ConditionType switch
        {
            eContentUnlockCondition.None => Localizing.Get("toast_0005"),
            eContentUnlockCondition.StageClear or eContentUnlockCondition.StageClearDisplay =>
                Localizing.Get("toast_0006").Replace("{stage}", value),
            eContentUnlockCondition.GuideQuestComplete or eContentUnlockCondition.GuideQuestDisplay =>
                Localizing.Get("toast_0009").Replace("{quest}", $"{DataTable.I.GetGuideQuestData(unlock.ConditionValue)!.GetOrder()}"),
            var other => ContentObserver.DungeonOf(other) is { } dungeon ? After(dungeon) : "",
        };

        string After(eBattleContent dungeon) => Localizing.Get("unlock_dungeon_stage_clear")
            .Replace("{dungeon}", Localizing.Get(Localizing.GetKey(dungeon))).Replace("{stage}", value);
    }
}
