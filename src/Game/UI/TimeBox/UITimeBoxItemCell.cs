/*
 * Fills one line of a box's content from its table row. Init works out the amount, then lets the
 * parsed category choose between a plain item and random cards. Each branch switches on only its
 * own icon and leaves the other's alone, so a cell is meant to be filled once.
 */
namespace Quorvan;

/// <summary>One line of a box's content. A line of random cards can be tapped for the list of what it may give.</summary>
public sealed class UITimeBoxItemCell : Component
{
    [Bind] private readonly Image ItemIcon = null!;
    [Bind] private readonly Image RandomSlotIcon = null!;
    [Bind(nameof(RandomSlotIcon))] private readonly Button RateButton = null!;
    [Bind] private readonly Image RandomQuestionIcon = null!;
    [Bind] private readonly Text ItemName = null!;
    [Bind] private readonly Text ItemAmount = null!;

    public void Init(TimeBoxItemData data)
    {
        var minAmount = TimeBoxManager.I.CalculateAmount(data.Kind, data.Amount);
        string least = minAmount.ToText();
        string most = TimeBoxManager.I.CalculateMaxAmount(data.Kind, data.Amount, data.AmountMaxRate).ToText();
        // The lower amount alone decides: at 0 the line is hidden, though the rest of it is still
        // filled in.
        SetActive(minAmount > 0);
        // The texts are compared, not the numbers, so two amounts that read alike are shown once:
        // 5 and 5 give "5", 5 and 8 give "5 ~ 8".
        ItemAmount.Content = least == most ? least : $"{least} ~ {most}";

        var (category, grade) = TimeBoxManager.I.ParseTimeBoxItem(data.Kind);
        if (category == eCategory.None)
            ShowItem(data);
        else
            ShowRandomCards(data, category, grade);
    }

    private void ShowItem(TimeBoxItemData data)
    {
        // Only the kind Item points to a row of the item table. For other kinds this stays null,
        // and both name and icon fall back to the content row's own.
        var item = data.Kind == eTimeBoxItem.Item ? DataTable.I.GetItemData(data.ItemTID) : null;
        ItemIcon.SetActive(true);
        ItemName.Key = item?.Name ?? data.NameKey;
        ItemIcon.Sprite = item?.GetIcon(isShopAtlas: true)
            ?? (data.Kind == eTimeBoxItem.FairyMergeReward ? GameDef.GetSprite(data.IconName) : GameDef.GetShopSprite(data.IconName));
    }

    private void ShowRandomCards(TimeBoxItemData data, eCategory category, eGrade grade)
    {
        RandomSlotIcon.SetActive(true);
        RandomSlotIcon.Sprite = GameDef.GetSprite(data.IconName);
        RandomQuestionIcon.Sprite = GameDef.UnknownIcons[grade];
        ItemName.Set("grade", new TextEntry($"grade_{grade}")).Key = data.NameKey;
        // Every call adds a handler, so filling the same cell twice would open the popup twice on
        // one tap.
        RateButton.Clicked += () => UI.ShowPopup<UIPopupRandomRewardRate>(popup => popup.Show(category, grade));
    }
}
