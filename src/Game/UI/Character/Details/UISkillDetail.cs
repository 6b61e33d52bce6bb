/*
 * Fills the detail popup of one skill. Show chooses what the arrows step through, and the base
 * then sets TID and calls Refresh. Refresh draws the common head first, then the cooldown, the
 * description and, for a skill with an element, the element's icon and text.
 */
namespace Quorvan;

/// <summary>A skill with its element and cooldown.</summary>
public sealed class UISkillDetail : UIGradedItemDetail
{
    private const string ValueColor = "#52c546";

    [Bind] private readonly Text DescText = null!;
    [Bind] private readonly Text CooldownText = null!;
    [Bind] private readonly Node Element = null!;
    [Bind] private readonly Image ElementIconImage = null!;
    [Bind] private readonly Text ElementDescText = null!;

    protected override UIItemPage Owner => UI.Skill!;
    protected override eStatus OwnedStatus => eStatus.SkillDamageRate;

    private UserSkillPart Skill => UserContainer.Skill.Skills[TID];

    /// <param name="isSlot">The arrows step through the equipped skills instead of all.</param>
    public void Show(SkillData data, bool isSlot, bool isDescPopup) =>
        Show(data.TID, isSlot ? Equipped : UserContainer.Skill.Parts.Select(skill => skill.TID), isDescPopup);

    protected override bool LevelUp() => UserContainer.Skill.LevelUp(TID);

    protected override void Refresh()
    {
        base.Refresh();
        CooldownText.Set("time", Skill.Data.CooldownTime);
        // The numbers in the description follow the shown level, so a skill at level 0 is
        // described as at level 1.
        DescText.Content = Skill.Data.GetDesc(Skill.GetShownLevel());
        Element.SetActive(Skill.Data.Element != eSkillElement.None);
        // The element's row is looked up only while its block is on, so None needs no row in the
        // table.
        if (Element.IsActive)
            SetElementDescText(DataTable.I.GetSkillElementData(Skill.Data.Element));
    }

    private void SetElementDescText(SkillElementData element)
    {
        ElementIconImage.Sprite = GameDef.SkillElementIcons[element.Element];

        // An element adds nothing to a skill that only strengthens the hero.
        ElementDescText.SetActive(Skill.Data.Attack > 0);
        // The key depends on the element, but the same four values are passed for each. A Damage
        // of 30 is passed as 30%, a Duration of 3 as a bare 3, both in ValueColor.
        ElementDescText.Key = $"skill_element_{element.Element}_desc";
        ElementDescText.Set("damage", $"<color={ValueColor}>{element.Damage}%</color>");
        ElementDescText.Set("second", $"<color={ValueColor}>{element.Duration}</color>");
        ElementDescText.Set("rate", $"<color={ValueColor}>{element.DamageCondition}%</color>");
        ElementDescText.Set("value", $"<color={ValueColor}>{element.Value}%</color>");
    }
}
