namespace Quorvan;

/// <summary>The map of the faraway expedition: five cakes and a chest for each. The battle is paused while it shows.</summary>
public sealed class UIExpedition : UIBase
{
    public const int PackageTID = 60001;

    [Bind("Area")] private readonly UIExpeditionAreaButton[] UIExpeditionButton = null!;
    [Bind("Chest")] private readonly UIExpeditionReward[] UIExpeditionRewards = null!;
    [Bind("Progress/Fill")] private readonly Image ProgressImage = null!;
    [Bind] private readonly Text RemainTimeText = null!;
    [Bind] private readonly Button PackageButton = null!;

    private Routine? countdown;

    /// <summary>The open stage panel; one that is closing no longer counts.</summary>
    public static UIExpeditionInfo? UIExpeditionInfo => UI.Get<UIExpeditionInfo>() is { IsClosing: false } panel ? panel : null;

    private static UserExpeditionData Record => UserContainer.UserExpedition;

    public void Show()
    {
        Resume();
        SoundManager.I.PlayBGM(nameof(eBattleContent.FarawayExpedition));
        Greet();
    }

    /// <summary>Shows the map, and the stage panel if one was open, as they stand after a battle.</summary>
    public void Resume()
    {
        SetActive(true);
        Show(withTween: true);
        GameProcess.I.SetTimeMute(true);
        Refresh();
        UIExpeditionInfo?.Resume();

        // The battle has switched the back key off.
        Front.I.SetQuit(true);
    }

    public void Refresh()
    {
        RefreshFarawayButtonList();
        RefreshRewardList();
        ProgressImage.Fill = Record.PlayerCurrentArea / (UserExpeditionData.MAX_AREA - 1f);

        countdown?.Stop();
        countdown = Run(RefreshTime());
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        PackageButton.Clicked += () => UI.ShowPopup<UIShopPackagePopup>(offer => offer.Show(PackageTID, null));
        Array.ForEach(UIExpeditionRewards, chest => chest.RewardButton.Clicked += GiveRewards);
        OnHide += ReturnToMainStage;
    }

    /// <summary>The end of a lesson, or a wave that was being set up, would let the battle go on behind the map.</summary>
    protected override void Update()
    {
        if (Clock.Scale > 0 && IsOpened)
            GameProcess.I.SetTimeMute(true);
    }

    private static void ReturnToMainStage()
    {
        // It is also taken away when the scene is left.
        if (!GameProcess.I.IsGameLoaded)
            return;

        GameProcess.I.SetTimeMute(false);
        GameProcess.I.StartMainStage();
    }

    /// <summary>The greeting plays once in each term but the first, which the expedition's own lesson has opened.</summary>
    private static void Greet()
    {
        var greeting = DataTable.I.GetContentUnlockData(eContentUnlock.FarawayExpeditions, -1)!;
        if (Record.IsFirstEnter)
        {
            Record.IsFirstEnter = false;
            UserContainer.Basic.ContentUnlockStates[greeting.TID] = true;
            UserContainer.I.Save(isCloud: true);
        }
        else if (!UserContainer.Basic.IsUnlock(greeting))
        {
            ContentObserver.I.Unlock(greeting, withDirection: true);
        }
    }

    private void RefreshFarawayButtonList()
    {
        foreach (var (area, button) in UIExpeditionButton.Index())
            button.Init(area, this);
    }

    private void RefreshRewardList()
    {
        foreach (var (index, chest) in UIExpeditionRewards.Index())
            chest.Refresh(index);
    }

    /// <summary>Any open chest gives the rewards of all.</summary>
    private void GiveRewards()
    {
        UserContainer.I.ClearRewards();
        Array.ForEach(UIExpeditionRewards, chest => chest.GiveReward());
        UserContainer.I.Save(isCloud: true);
        UI.ShowPopup<UIItemReward>(popup => popup.Show(withEffect: true, withSFX: false));
    }

    private IEnumerator<Wait> RefreshTime()
    {
        var end = new TimeSpanVariable(Record.NextResetTime);
        RemainTimeText.Set("short", end);
        while (Clock.Now < end.Value)
        {
            yield return Wait.RealSeconds(1);
            RemainTimeText.Refresh();
        }

        Popup.I.ShowOKNonClosable("popup_event_end", () =>
        {
            UIExpeditionInfo?.Hide();
            Hide();
        });
    }
}
