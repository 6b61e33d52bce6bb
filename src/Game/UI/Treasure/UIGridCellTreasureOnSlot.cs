namespace Quorvan;

/// <summary>A bell jar for a treasure that is worn.</summary>
public sealed class UIGridCellTreasureOnSlot : UIGridCellItemOnSlot
{
    /// <summary>The first slot opens with treasures as such.</summary>
    protected override ContentUnlockData? Unlock =>
        DataTable.I.GetContentUnlockData(Index == 0 ? eContentUnlock.TreasureDungeon : eContentUnlock.TreasureSlot, Index);

    protected override void ShowDetail() => UI.ShowPopup<UITreasureDetail>(popup => popup.Show(TID, Index));

    protected override void Draw()
    {
        var data = DataTable.I.GetTreasureData(TID)!;
        IconImage.Sprite = data.GetIcon();
        LevelText.Content = UserContainer.Treasure.HasTreasure(TID) ? $"Lv {data.GetLevel()}" : "";
    }
}
