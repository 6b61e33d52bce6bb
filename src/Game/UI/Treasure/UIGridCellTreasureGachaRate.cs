namespace Quorvan;

/// <summary>A treasure and its chance.</summary>
public sealed class UIGridCellTreasureGachaRate : UIGridCellItemRate
{
    /// <param name="index">Among the treasures that this level of the well can give.</param>
    public void Set(int level, int index)
    {
        var (tid, weight) = DataTable.I.GetGachaTreasureDataByLevel(level)![index];
        var treasure = DataTable.I.GetTreasureData(tid)!;
        SetItem(treasure.Grade, treasure.GetIcon(), treasure.NameKey);
        RateText.Content = $"{weight * 100.0 / DataTable.I.GetGachaTreasureDataTotalProb(level):0.000000}%";
    }
}
