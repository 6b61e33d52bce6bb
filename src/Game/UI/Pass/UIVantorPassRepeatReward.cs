/*
 * Draws the repeat reward from the pass manager's counts and the fixed item in PassReward.Repeat.
 * A click claims it if it can be had, and else opens its description.
 */
namespace Quorvan;

/// <summary>The end of a season's track: what each further crown earns, a few times a day.</summary>
public sealed class UIVantorPassRepeatReward : PassSlotFace
{
    [Bind] private readonly Text repeatCount = null!;

    public void Refresh()
    {
        var passes = PassManager.I;
        bool isReached = passes.GetCurrentVantorPassLevel() >= passes.GetCurrentVantorPassMaxLevel();
        int most = DataTable.Info.VantorPassRepeatRewardMaxCount;
        int received = passes.GetReceivedRepeatRewardCount();
        SetItem(DataTable.I.GetItemData(PassReward.Repeat.ItemID)!, PassReward.Repeat.Amount);
        // It counts as taken only at the day's limit: with a limit of 3, two claims leave it open
        // and the third closes it.
        SetState(isReached, passes.CanReceiveRepeatReward(), isTaken: received == most);
        repeatCount.Set("0", received).Set("1", most);
    }

    protected override void OnClick()
    {
        // Asked anew at the click, as the state drawn by the last Refresh may be out of date.
        if (PassManager.I.CanReceiveRepeatReward())
            PassManager.I.ReceiveRepeatReward();
        else
            UI.ShowPopup<UIPopupPassItemDesc>(popup => popup.ShowRepeatReward(PassReward.Repeat.ItemID, PassReward.Repeat.Amount));
    }
}
