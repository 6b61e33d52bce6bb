namespace Quorvan;

/// <summary>The end of a season's track: what each further crown earns, a few times a day.</summary>
public sealed class UIVantorPassRepeatReward : PassSlotFace
{
    [Bind] private readonly Text repeatCount = null!;

    public void Refresh()
    {
        if (PassManager.I.Season is not { } season)
            return;

        int most = DataTable.Info.VantorPassRepeatRewardMaxCount;
        int received = Math.Min(season.ReceivedRepeatRewardCount, most);
        SetItem(DataTable.I.GetItemData(PassReward.Repeat.ItemID)!, PassReward.Repeat.Amount);
        SetState(isReached: season.Level >= season.MaxLevel, PassManager.I.CanReceiveRepeatReward(), isTaken: received == most);
        repeatCount.Set("0", received).Set("1", most);
    }

    protected override void OnClick()
    {
        if (PassManager.I.CanReceiveRepeatReward())
            PassManager.I.ReceiveRepeatReward();
        else
            UI.ShowPopup<UIPopupPassItemDesc>(popup => popup.ShowRepeatReward(PassReward.Repeat.ItemID, PassReward.Repeat.Amount));
    }
}
