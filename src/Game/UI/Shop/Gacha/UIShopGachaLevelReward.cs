namespace Quorvan;

/// <summary>The gifts of all levels of a draw, opened at the next one.</summary>
public sealed class UIShopGachaLevelReward : UIBase
{
    private const float CellHeight = 270;

    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind] private readonly Text TitleText = null!;

    public void Show(eCategory category)
    {
        TitleText.SetCategory(category);
        Show(withTween: true);
        new Cells<UIGridCellShopGachaLevelReward>(ScrollView.Content)
            .Add(DataTable.I.GetGachaLevelUpRewardDataList(category)!, (cell, reward) => cell.Init(reward, category))
            .OnDone(() =>
            {
                // Within the last levels this is beyond the end, where the list stops.
                ScrollView.Node.RebuildLayout();
                ScrollView.Offset = (UserContainer.Shop.Gachas[category].Level - 1) * CellHeight;
            });
    }
}
