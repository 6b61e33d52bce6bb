namespace Quorvan;

/// <summary>The bar of copies towards an item's next level: green with an arrow when it can level, golden at the last level.</summary>
public sealed class CopiesBar : Component
{
    [Bind] private readonly Image CardProgressImage = null!;
    [Bind] private readonly Image CardProgressLevelUp = null!;
    [Bind] private readonly Node CardProgressMax = null!;
    [Bind] private readonly Text CardText = null!;
    [Bind] private readonly Node UILevelUpArrow = null!;

    public static string MaxText => Localizing.Get("common_max_level");

    /// <param name="countsAtMax">Also at the last level it tells the copies, which then fuse into the next item.</param>
    public void Show(UserItemPart item, bool countsAtMax)
    {
        if (!item.IsOwned)
            Show($"0 / {DataTable.I.GetItemLevelUpCost(item.Grade, 1)}", 0);
        else if (item.IsMaxLevel)
            Show(countsAtMax ? $"{item.Card} / {item.LevelUpCost} ({MaxText})" : MaxText, 0, isMax: true);
        else
            Show($"{item.Card} / {item.LevelUpCost}", (float)item.Card / item.LevelUpCost, item.AbleLevelUp);
    }

    public void Show(string label, float fill, bool ableLevelUp = false, bool isMax = false)
    {
        CardText.Content = label;
        CardProgressImage.Fill = fill;
        CardProgressLevelUp.Fill = fill;
        CardProgressLevelUp.SetActive(ableLevelUp);
        UILevelUpArrow.SetActive(ableLevelUp);
        CardProgressMax.SetActive(isMax);
    }

    public void HideArrow() => UILevelUpArrow.SetActive(false);
}
