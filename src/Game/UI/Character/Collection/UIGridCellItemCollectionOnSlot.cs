namespace Quorvan;

/// <summary>The sticker of an item that a collection asks for. While its level is too low, only a pale print of it shows.</summary>
public sealed class UIGridCellItemCollectionOnSlot : Component
{
    [Bind] private readonly Group Sticker = null!;
    [Bind] private readonly Image EdgeImage = null!;
    [Bind] private readonly Image FrameImage = null!;
    [Bind] private readonly Image IconImage = null!;
    [Bind] private readonly Text Text = null!;

    /// <summary>The game's red is meant for dark grounds.</summary>
    public required Color LackingColor { get; init; }

    public required float LackingAlpha { get; init; }

    /// <summary>Items count in whole steps, so a collection level asks for the next multiple of the step.</summary>
    public static int NeededLevel(int targetLv, int step) => step == 0 ? 0 : (targetLv + step - 1) / step * step;

    /// <param name="targetLv">The collection's level for which the need is shown.</param>
    public void Set(int tid, eCategory category, eGrade collGrade, int targetLv)
    {
        SetActive(category != eCategory.None);
        if (category == eCategory.None)
            return;

        var (grade, icon, level) = Describe(tid, category);
        int needed = NeededLevel(targetLv, DataTable.I.GetItemCollectionLevelStep(collGrade, grade));
        bool isLacking = level < needed;
        EdgeImage.Sprite = FrameImage.Sprite = category.GetFrame(grade);
        EdgeImage.SetActive(!isLacking);
        IconImage.Sprite = icon;
        FrameImage.SetGrayscale(isLacking);
        IconImage.SetGrayscale(isLacking);
        Sticker.Alpha = isLacking ? LackingAlpha : 1;
        Text.Content = isLacking ? $"<color=#{LackingColor.ToHEX()}>{level}</color> / {needed}" : $"{level} / {needed}";
    }

    private static (eGrade Grade, Sprite? Icon, int Level) Describe(int tid, eCategory category)
    {
        if (UserContainer.I.GetItemPart(category, tid) is { } item)
            return (item.Grade, item.GetIcon(), item.Level);

        var costume = UserContainer.Costume.Costumes[tid];
        return (costume.Data.FrameGrade, costume.Data.GetIcon(), costume.Level);
    }
}
