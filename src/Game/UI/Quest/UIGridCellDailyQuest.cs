/*
 * Draws a quest that can pay twice: once when it is complete, and once more for a video. State is
 * worked out from the quest at each read, and both Refresh and the list's sorting go by it. Both
 * reward buttons lead to OnClickReceive, which claims at once or after the video; RewardedCallback
 * then records the claim and refreshes the whole list.
 */
namespace Quorvan;

/// <summary>One daily quest. Its progress is a wick that burns towards a lantern.</summary>
public sealed class UIGridCellDailyQuest : Component
{
    private const float DoneAlpha = 0.55f;

    [Bind] private readonly Node Gilding = null!;
    [Bind] private readonly Node Seam = null!;
    [Bind] private readonly Group Body = null!;
    [Bind] private readonly UIGridCellReward UIGridCellReward = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Image ProgressImage = null!;
    [Bind] private readonly Node Spark = null!;
    [Bind] private readonly Node ProgressMax = null!;
    [Bind] private readonly Text ProgressText = null!;
    [Bind] private readonly Button ReceiveButton = null!;
    [Bind] private readonly Node Unavailable = null!;
    [Bind] private readonly UIRedDot UIRedDot = null!;
    [Bind] private readonly Button WatchAdsButton = null!;
    [Bind] private readonly Button NoInternetButton = null!;
    [Bind] private readonly Node Waiting = null!;
    [Bind] private readonly Node Complete = null!;

    private Quest Quest = null!;
    private DailyQuestData data = null!;

    /// <summary>In the order of the list.</summary>
    public enum eState { Claimable, Running, Claimed, Done }

    /// <summary>
    /// The first arm ignores the stored state: an incomplete quest is Running whatever has been
    /// recorded. A complete one goes from None over Received to Done.
    /// </summary>
    public eState State => Quest.UserData.State switch
    {
        _ when !Quest.IsComplete => eState.Running,
        eQuestState.None => eState.Claimable,
        eQuestState.Received => eState.Claimed,
        _ => eState.Done,
    };

    public void Init(Quest quest)
    {
        // Set before Refresh, which reads it through State.
        Quest = quest;
        data = DataTable.I.GetDailyQuestData(quest.UserData.TID)!;
        Node.Name = $"{nameof(UIGridCellDailyQuest)}_{data.TID}";
        UIGridCellReward.Set(data.RewardType, data.RewardValue);
        quest.ShowName(NameText);
        Refresh();
    }

    public void Refresh()
    {
        RefreshProgress();
        RefreshButton();
    }

    protected override void OnCreated()
    {
        ReceiveButton.Clicked += OnClickReceive;
        WatchAdsButton.Clicked += OnClickReceive;
        NoInternetButton.Clicked += () => Popup.I.ShowIcon("toast_0011");
    }

    private void RefreshProgress()
    {
        Quest.ShowProgress(ProgressText, ProgressImage);
        ProgressMax.SetActive(ProgressImage.Fill == 1);
        Spark.SetActive(ProgressImage.Fill is > 0 and < 1);
        // Puts the spark at the burning end: a fill of 0.25 on a bar 200 wide gives x = 50.
        Spark.AnchoredPosition = new Vector2(ProgressImage.Fill * ProgressImage.Node.Size.X, 0);
    }

    private void RefreshButton()
    {
        var state = State;
        // With the RemoveAds effect no connection is needed. Otherwise a claimed quest shows
        // either the video button or the one that tells of the missing internet.
        bool canWatch = state == eState.Claimed
            && (UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds) || Utility.ValidateInternetConnection());
        Gilding.SetActive(state == eState.Claimable);
        Seam.SetActive(state != eState.Claimable);
        Body.Alpha = state == eState.Done ? DoneAlpha : 1;
        ReceiveButton.SetActive(state == eState.Claimable);
        UIRedDot.SetActive(state == eState.Claimable);
        Unavailable.SetActive(state == eState.Running);
        WatchAdsButton.SetActive(canWatch);
        NoInternetButton.SetActive(state == eState.Claimed && !canWatch);
        Complete.SetActive(state == eState.Done);
    }

    private void OnClickReceive()
    {
        // Only Claimable and Claimed have something to give.
        if (State is eState.Running or eState.Done)
            return;

        // Taken now, because the video runs in between and a rebuild of the list may release this
        // cell before the reward flies.
        var start = UIGridCellReward.Node.Position;
        SoundManager.I.PlaySFX("sfx_ui_button_reward");
        if (State == eState.Claimable)
            RewardedCallback(start);
        else
            AdsPlayer.Offer("DailyQuest", () => RewardedCallback(start), Waiting.SetActive);
    }

    private void RewardedCallback(Vector2 start)
    {
        DailyQuestObserver.I.QuestClear(Quest, data, start);
        // Refreshes every cell and sorts them, and is skipped if the list has been closed
        // meanwhile.
        UI.Get<UIDailyQuest>()?.Refresh();
        // Comes after the refresh, which is what makes Complete visible. Only the second claim
        // reaches Done, so the first plays nothing here.
        if (this.IsAlive() && State == eState.Done)
            Complete.Get<Tweener>()!.Restart();
    }
}
