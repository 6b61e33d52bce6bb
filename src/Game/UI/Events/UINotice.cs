/*
 * Shows the list of notices and, in its place, one notice with its gift. OnCreated builds the
 * slips, and a tap on one reaches SetNotificationData, which sets selected, swaps the two panes
 * and fills the gift cells. OnClickReward pays the selected notice, records the claim and redraws
 * whatever depends on it. While the list shows, selected is null and nothing can be claimed.
 */
namespace Quorvan;

/// <summary>The notices, newest first. One that is picked takes the list's place and may hold a gift, which is given once.</summary>
public sealed class UINotice : UIBase
{
    [Bind] private readonly Node Board = null!;
    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind] private readonly Node UINoticeDetail = null!;
    [Bind] private readonly Text NoticeTitleText = null!;
    [Bind] private readonly Text NoticeText = null!;
    [Bind] private readonly Node Group_Reward = null!;
    [Bind(From.Below)] private readonly UIGridCellReward[] listRewardGridCell = null!;
    [Bind] private readonly Button ReceiveButton = null!;
    [Bind] private readonly Node Received = null!;
    [Bind] private readonly Button CloseNoticeDetailButton = null!;

    private Cells<UIGridCellNotice> UIGridCellEventList = null!;
    private NoticeData? selected;

    public void OnNotification(NoticeData data) => SetNotificationData(data);

    /// <summary>Back to the list.</summary>
    public void OffNotification() => SetNotificationData(null);

    protected override void OnCreated()
    {
        base.OnCreated();
        ReceiveButton.Clicked += OnClickReward;
        CloseNoticeDetailButton.Clicked += OffNotification;
        UIGridCellEventList = new Cells<UIGridCellNotice>(ScrollView.Content)
            .Add(DataTable.I.GetNoticeDataList().Reverse(), (cell, notice) => cell.Init(notice, this));
    }

    /// <summary>
    /// Pairs items with counts by place and keeps a pair only if both are above zero. Items 5, 0, 7
    /// with counts 2, 1, 0 leave just (5, 2). Zip stops at the shorter list.
    /// </summary>
    private static List<(int ItemTID, int Count)> GiftsOf(NoticeData notice) =>
        [.. notice.RewardItemList.Zip(notice.RewardItemCountList).Where(gift => gift is ( > 0, > 0))];

    private void SetNotificationData(NoticeData? data)
    {
        selected = data;
        Board.SetActive(data is null);
        // While a notice is open the back button is off, and CloseNoticeDetailButton leads back to
        // the list.
        GetBackButton()!.IsInteractable = data is null;
        UINoticeDetail.SetActive(data is not null);
        if (data is null)
            return;

        NoticeTitleText.Key = data.TitleKey;
        NoticeText.Key = data.ContentKey;
        RefreshReward(data);
    }

    private void RefreshReward(NoticeData notice)
    {
        var gifts = GiftsOf(notice);
        bool isClaimed = notice.IsRewardReclaimed();
        Group_Reward.SetActive(notice.HasReward());
        ReceiveButton.SetActive(!isClaimed);
        Received.SetActive(isClaimed);
        // The same cells serve each notice, and the loop below turns on only as many as there are
        // gifts, so those of the last notice must go first.
        Array.ForEach(listRewardGridCell, cell => cell.SetActive(false));
        foreach (var (cell, (itemTID, count)) in listRewardGridCell.Zip(gifts))
        {
            cell.SetActive(true);
            cell.Set(itemTID, $"{count}", isButton: true, count);
            // Set for both cases, so that cells greyed by a claimed notice regain their colour for
            // the next.
            cell.SetGrayScale(isClaimed);
        }
    }

    private void OnClickReward()
    {
        // Guards the one-time gift: without a selection, a reward or an open claim, nothing is
        // paid.
        if (selected is null || !selected.HasReward() || selected.IsRewardReclaimed())
            return;

        // Emptied before the gifts are added, so that the popup shows these alone and the test for
        // an empty reward speaks of them.
        UserContainer.I.ClearRewards();
        GiftsOf(selected).ForEach(gift => UserContainer.I.AddItem(gift.ItemTID, gift.Count, isManual: false));
        if (!UserContainer.I.RewardIsEmpty)
            UI.ShowPopup<UIItemReward>(ShowGifts);

        // Recorded before the refreshes below, which ask whether the gift has been claimed. It is
        // recorded even when no popup opens.
        UserContainer.UserFirstPlayData.Upsert(UserFirstPlayData.NoticeReward(selected.TID), 1);
        RefreshReward(selected);
        RedDot.I.Check(RedDot.KEY_NOTICE_REWARD);
        foreach (var cell in UIGridCellEventList.All)
            cell.Refresh();

        static void ShowGifts(UIItemReward popup)
        {
            // Clears the collected rewards only once the popup closes, since it still has to show
            // them until then.
            popup.CloseCallback = UserContainer.I.ClearRewards;
            popup.Show(withEffect: false);
        }
    }
}
