namespace Quorvan;

/// <summary>A treasure on its shelf. Its bar counts level and spare copies together, up to the last level.</summary>
public sealed class UIGridCellTreasure : UIGridCellItem
{
    protected override void ShowDetail() => UI.ShowPopup<UITreasureDetail>(popup => popup.Show(TID, slot: -1));

    protected override void Draw()
    {
        var data = DataTable.I.GetTreasureData(TID)!;
        int last = DataTable.Info.TreasureMaxLevel;
        int total = data.GetTotalCount();
        FrameImage.Sprite = GameDef.Frames[(eGrade)Math.Min(data.GetQuality() + 1, (int)eGrade.Transcendent)];
        IconImage.Sprite = data.GetIcon();
        LevelText.Content = $"{data.GetLevel()}";
        Copies.Show($"{total}/{last}", (float)total / last, total > data.GetLevel(), data.GetLevel() >= last);
    }
}
