namespace Quorvan;

/// <summary>A row of a list of odds: an item on the colour of its grade, and its chance.</summary>
public abstract class UIGridCellItemRate : Component
{
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text NameText = null!;

    [Bind] protected Text RateText { get; private set; } = null!;

    protected void SetItem(eGrade grade, Sprite? icon, string nameKey)
    {
        FrameImage.Sprite = GameDef.GetSprite($"panel_itemprobability_grade_{(int)grade}");
        IconImage.Sprite = icon;
        NameText.Key = nameKey;
    }
}
