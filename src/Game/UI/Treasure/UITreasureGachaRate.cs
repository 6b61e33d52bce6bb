/*
 * Lists the chances for one level and lets the arrows go round through all levels. It opens at the
 * well's present level. Index counts from 0, while the tables and the text count from 1, hence the
 * added ones.
 */
namespace Quorvan;

/// <summary>The odds of each treasure, for one level of the well at a time.</summary>
public sealed class UITreasureGachaRate : UIBase
{
    [Bind] private readonly Text TitleText = null!;
    [Bind] private readonly Text LevelText = null!;
    [Bind] private readonly Button LeftButton = null!;
    [Bind] private readonly Button RightButton = null!;
    [Bind] private readonly LoopScrollCellSource List = null!;

    /// <summary>The level that it shows, less one.</summary>
    private int Index;

    private static UserShopGachaPart Gacha => UserContainer.Shop.Gachas[eCategory.Treasure];

    public void Show()
    {
        TitleText.SetCategory(eCategory.Treasure);
        Show(withTween: true);
        Refresh(Gacha.Level - 1);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        int levels = Gacha.LastData.Level;
        // Adding the number of levels keeps the remainder from going negative: with 10 levels, a
        // step left from index 0 gives 9, the last level.
        LeftButton.Clicked += () => Refresh((Index + levels - 1) % levels);
        RightButton.Clicked += () => Refresh((Index + 1) % levels);
        List.FillWith<UIGridCellTreasureGachaRate>((row, index) => row.Set(Index + 1, index));
    }

    private void Refresh(int index)
    {
        // Must be set before the list is filled, because each row reads Index to find its level.
        Index = index;
        LevelText.Set("level", index + 1);
        // A level without a table gives 0 rows, so no row looks up an entry that is not there.
        List.SetTotalCount(DataTable.I.GetGachaTreasureDataByLevel(index + 1)?.Count ?? 0);
    }
}
