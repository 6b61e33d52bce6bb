/*
 * Works out the idle rewards once, shows them, and pays exactly those amounts. Show runs CoShow,
 * which settles the minutes, lets Earn write the rewards into fields, fills the texts and cells,
 * and opens the popup when the cells are ready. Both buttons lead to Receive, which closes the
 * popup and pays from the same fields; the video only raises the gold passed to it.
 */
namespace Quorvan;

/// <summary>Pays what the heroes earned while the game was closed: plainly, or with more gold after a video. Only that closes it.</summary>
public sealed class UIIdleReward : UIBase
{
    [Bind] private readonly Text TimeText = null!;
    [Bind] private readonly Text GoldText = null!;
    [Bind] private readonly RewardWell Well = null!;
    [Bind] private readonly Node AlarmDevActived = null!;
    [Bind] private readonly Button ReceiveButton = null!;
    [Bind] private readonly Button MuchGoldButton = null!;
    [Bind] private readonly Node ReceiveWaiting = null!;
    [Bind] private readonly Node MuchGoldWaiting = null!;
    [Bind("ReceiveButton/Line")] private readonly Node ReceiveLine = null!;
    [Bind("MuchGoldButton/Line")] private readonly Node MuchGoldLine = null!;
    [Bind("MuchGoldButton/Line/Label")] private readonly Text MuchGoldText = null!;

    private readonly List<int> RewardItems = [];
    private BigValue RewardGold;
    private int RewardBluePudding, RewardFairyJewel;
    /// <summary>
    /// The idle time as it stood at opening. Receive subtracts just this much, so time added in the
    /// meantime is kept.
    /// </summary>
    private long countedTicks;

    private static UserContainer User => UserContainer.I;
    private static bool IsFreeOfAds => UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds);

    public void Show() => Run(CoShow());

    protected override void OnCreated()
    {
        base.OnCreated();
        // A player who is free of ads is left with the button for more gold alone.
        ReceiveButton.SetActive(!IsFreeOfAds);
        ReceiveButton.Clicked += OnClickReceive;
        MuchGoldButton.Clicked += () => AdsPlayer.Offer("IdleReward", RewardedCallback, ShowWaiting);
    }

    private static void Pay(eCurrency currency, int amount)
    {
        // Nothing earned means neither a payment nor icons flying to the counter.
        if (amount <= 0)
            return;

        User.Add(currency, amount);
        UI.I.Attract(currency, Camera.Center, eAttractLocation.Battle);
    }

    private IEnumerator<Wait> CoShow()
    {
        // Blocks the back key already while the cells are awaited; it is set once more after the
        // popup has opened.
        SetEscape(true);
        int max = UserContainer.Basic.NonPlayedMaxTime;
        countedTicks = UserContainer.Basic.AccumulatedNonPlayedTime;
        double away = TimeSpan.FromTicks(countedTicks).TotalMinutes;
        // A developer's time replaces the real one and is not held to the maximum. Otherwise
        // fractions are dropped and the maximum applies: with a maximum of 600, 90.9 minutes count
        // as 90 and 700 as 600.
        int minutes = User.DevIdleRewardTime > 0 ? User.DevIdleRewardTime : (int)Math.Clamp(away, 0, max);
        Earn(minutes);

        AlarmDevActived.SetActive(User.DevIdleRewardTime > 0);
        TimeText.Set("current", minutes).Set("max", max);
        MuchGoldText.Set("much", DataTable.Info.IdleRewardGoldMuch);
        GoldText.Content = RewardGold.ToText();
        AddCells();
        // FitToCells measures the content, so the cells must exist first.
        if (!Well.Cells.IsDone)
            yield return Wait.For(Well.Cells);

        Well.FitToCells();
        Show(withTween: true);
        SetEscape(true);
    }

    private void Earn(int minutes)
    {
        // A rate of 0.5 gives one and a half times the gold. The meditation buff is left out of
        // it.
        RewardGold = User.GetIdleRewardGold(minutes) * (1 + User.GetStatusFloat(eStatus.GoldRate, isIgnoreMeditation: true));
        RewardBluePudding = User.GetIdleRewardBluePudding(minutes);
        RewardFairyJewel = User.GetIdleRewardFairyJewel(minutes);
        // One draw for each interval: 120 minutes at an interval of 60 give two. The gear is drawn
        // now, not on payment, so that the cells can show it; the same id may come up twice and
        // then gets two cells.
        for (int draws = minutes.Div(DataTable.Info.IdleRewardGearInterval); draws > 0; draws--)
            RewardItems.Add(User.GetGachaTID(eCategory.Gear));
    }

    private void AddCells()
    {
        if (RewardBluePudding > 0)
            Well.Cells.Add(cell => cell.Set(eCurrency.BluePudding, RewardBluePudding));
        if (RewardFairyJewel > 0)
            Well.Cells.Add(cell => cell.Set(eCurrency.FairyJewel, RewardFairyJewel));
        Well.Cells.Add(RewardItems, (cell, tid) => cell.SetGear(tid, 1, isShowAmount: false));
    }

    private void OnClickReceive()
    {
        SoundManager.I.PlaySFX("sfx_ui_button_reward");
        Receive(RewardGold);
    }

    /// <summary>
    /// Multiplies the gold after its rate was applied; the other rewards stay the same.
    /// </summary>
    private void RewardedCallback() => Receive(RewardGold * DataTable.Info.IdleRewardGoldMuch);

    /// <summary>Shows a spinner in place of each button's label while the video loads.</summary>
    private void ShowWaiting(bool active)
    {
        ReceiveWaiting.SetActive(active);
        MuchGoldWaiting.SetActive(active);
        ReceiveLine.SetActive(!active);
        MuchGoldLine.SetActive(!active);
    }

    private void Receive(BigValue gold)
    {
        // Hide comes before the payment, so a second tap or a late video callback ends here
        // instead of paying again.
        if (IsClosing)
            return;

        Hide();
        User.AddGold(gold, withRefresh: false);
        UI.I.Attract(eCurrency.Gold, Camera.Center, eAttractLocation.Battle, isWaitDelay: false, DataTable.Info.IdleRewardAttractGold);
        Pay(eCurrency.BluePudding, RewardBluePudding);
        Pay(eCurrency.FairyJewel, RewardFairyJewel);
        RewardItems.ForEach(tid => User.GetItemPart(eCategory.Gear, tid)!.Give(1));
        // One recalculation after all pieces are given serves the whole list.
        if (RewardItems.Count > 0)
            User.RecalcItems(eCategory.Gear);

        // A developer's time is used up by one payment and leaves the player's real idle time
        // untouched.
        if (User.DevIdleRewardTime > 0)
            User.DevIdleRewardTime = 0;
        else
            UserContainer.Basic.AccumulatedNonPlayedTime -= countedTicks;
        UI.Game?.RefreshIdleRewardButton();
        LocalPushManager.ResetNotifications();
    }
}
