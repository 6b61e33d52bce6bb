/*
 * Update keeps two rhythms: the side groups fade every frame, while the repeat mark and the pass
 * countdown refresh once a second through everySecond. WireButtons, called from OnCreated,
 * connects the clicks and starts that timer, and Start draws the first values. Whether a button is
 * offered at all is decided apart from this, in methods such as RefreshOffers and
 * RefreshIdleRewardButton, which read the user's data afresh on each call. Show runs both when it
 * lays out the main stage.
 */
namespace Quorvan;

// The buttons around the battlefield, and when those that come and go are there.
public sealed partial class UIGame
{
    private const float SideFadeSeconds = 0.12f;

    [Bind] private readonly Button SettingsButton = null!;
    [Bind] private readonly Button MailBoxButton = null!;
    [Bind] private readonly Button MeditationButton = null!;
    [Bind] private readonly Button IdleRewardButton = null!;
    [Bind] private readonly Button DailyQuestButton = null!;
    [Bind] private readonly Button EventButton = null!;
    [Bind] private readonly Button ReturnToStageButton = null!;
    [Bind] private readonly Button CollectionButton = null!;
    [Bind] private readonly Button VantorPassButton = null!;
    [Bind] private readonly Button NormalPassButton = null!;
    [Bind] private readonly Button DroneCharger = null!;
    [Bind] private readonly Button RunawayButton = null!;
    [Bind] private readonly Button AutoTryButton = null!;
    [Bind] private readonly Button LuckyDropBalloonButton = null!;
    [Bind] private readonly Node AutoTryOn = null!;
    [Bind] private readonly Node MeditationRepeat = null!;
    [Bind] private readonly Image MeditationBuff1Image = null!;
    [Bind] private readonly Image MeditationBuff2Image = null!;
    [Bind] private readonly Image MeditationBuff3Image = null!;
    [Bind] private readonly TimeLeftText VantorPassExpireTimeText = null!;
    [Bind] private readonly Text CombatPowerText = null!;
    [Bind] private readonly UIToggle StatusDetailToggle = null!;
    [Bind] private readonly UIHeroInfo UIStatusDetail = null!;
    private readonly PeriodicTimer everySecond = new(isIgnoreTimeScale: true);

    /// <summary>Where the button stands, or will stand once it is shown.</summary>
    public Vector2 MeditationButtonPos => MeditationButton.Node.PositionWhenShown();

    public bool IsStatusDetailOpen => UIStatusDetail.IsActive;

    public void ShowMeditationButton(bool active)
    {
        MeditationButton.SetActive(active);
        RedDot.I.Check(RedDot.KEY_MEDITATION);
    }

    /// <summary>
    /// Index 0 and 1 pick the first two images, and any other index lands on the third. An inactive
    /// buff is drawn grey.
    /// </summary>
    public void RefreshMeditationBuff(int index, bool active)
    {
        (index switch { 0 => MeditationBuff1Image, 1 => MeditationBuff2Image, _ => MeditationBuff3Image }).SetGrayscale(!active);
        RedDot.I.Check(RedDot.KEY_MEDITATION);
    }

    public void RefreshIdleRewardButton()
    {
        var away = TimeSpan.FromTicks(UserContainer.Basic.AccumulatedNonPlayedTime);
        // The time away has to exceed the limit: with a limit of 10 minutes, exactly 10 is not
        // enough. A positive DevIdleRewardTime passes regardless.
        bool hasRested = away.TotalMinutes > DataTable.Info.IdleRewardIgnoreTime || UserContainer.I.DevIdleRewardTime > 0;
        IdleRewardButton.SetActive(hasRested && isMainStage && !ContentObserver.I.IsTutorialRunning);
    }

    /// <summary>
    /// Shows the way back to an earlier stage while it is on offer, and takes away the passes that have nothing left to give.
    /// </summary>
    public void RefreshOffers()
    {
        var basic = UserContainer.Basic;
        ReturnToStageButton.SetActive(basic.Stage >= DataTable.Info.ReturnToStageCondition && !basic.IsReturnedToStage);
        // This only hides the normal pass and does not bring it back, while the Vantor pass below
        // is switched both ways by its current ID. Locked content leaves its button untouched.
        if (basic.IsUnlock(eContentUnlock.NormalPass) && PassManager.I.IsAllNormalPassAllClear())
            NormalPassButton.SetActive(false);
        if (basic.IsUnlock(eContentUnlock.VantorPass))
            VantorPassButton.SetActive(PassManager.I.GetCurrentVantorPassID() != 0);
    }

    public void RefreshCombatPower() => CombatPowerText.Content = UserContainer.Basic.CombatPower ?? "";

    public void RefreshStatusDetail()
    {
        if (UIStatusDetail.Node.IsActive)
            UIStatusDetail.Refresh();
    }

    public void DrawStatusDetail(bool show)
    {
        StatusDetailToggle.Set(show);
        UIStatusDetail.SetActive(show);
        UIGameBasicUpgrade.SetCovered(show);
        // The refresh does nothing while the panel is inactive, so it comes after SetActive.
        RefreshStatusDetail();
    }

    public void OnClickVantorPass() => UI.I.ShowPass(nameof(UIVantorPass));

    protected override void Start()
    {
        RefreshGold();
        RefreshCombatPower();
        foreach (var (index, buff) in UserContainer.Meditation.Buffs.Index())
            RefreshMeditationBuff(index, buff.IsActive);
    }

    protected override void Update()
    {
        // Has to precede the timer check, which leaves Update early between ticks.
        FadeSideButtons();
        if (!everySecond.LoopCheck())
            return;

        if (MeditationButton.IsActive)
        {
            // The mark means that meditation repeats by itself: nothing waits to be collected, no
            // ad is on offer, and the AutoMeditation effect is owned.
            MeditationRepeat.SetActive(UserContainer.Meditation is { ReceivableReward: false, WatchbleAds: false }
                && UserContainer.Shop.ExistsEffect(eItemEffect.AutoMeditation));
        }

        if (VantorPassButton.IsActive)
        {
            var season = PassManager.I.Season;
            // Without a season the end falls back to its default, and the next line hides the
            // text.
            VantorPassExpireTimeText.End = season?.EndTime ?? default;
            VantorPassExpireTimeText.SetActive(season is not null && !VantorPassExpireTimeText.IsFarOff);
        }
    }

    /// <summary>
    /// They are out of sight while the sheet of a tab or a banner would cut through them, but stay in their places. No banner takes away
    /// what a finger points at.
    /// </summary>
    private void FadeSideButtons()
    {
        // Without a GameTab the pattern does not match, so only a banner can hide the sides.
        bool isHidden = UI.GameTab is { CurrentTab: not UIGameTab.eTab.None }
            || (HasBanner && !IsAtSide(GuideQuestObserver.I.UIGuideFinger) && !IsAtSide(ContentObserver.I.UITutorialFinger));
        float step = Node.FrameSeconds / SideFadeSeconds;
        // At 0.03 seconds a frame the step is 0.25, so a full fade takes four frames. Both sides
        // take their value from Left.Alpha, which keeps them equal, and the clamp holds them at 0
        // or 1 once they arrive.
        Left.Alpha = Right.Alpha = Math.Clamp(Left.Alpha + (isHidden ? -step : step), 0, 1);
    }

    /// <summary>
    /// A missing finger, or one that points at no control, counts as not at the side.
    /// </summary>
    private bool IsAtSide(UIGuideFinger? finger) =>
        finger?.PointedControl is { } button && (button.IsWithin(Left.Node) || button.IsWithin(Right.Node));

    private void WireButtons()
    {
        MailBoxButton.Clicked += UI.ShowPopup<UIMailBox>;
        MeditationButton.Clicked += UI.ShowPopup<UIMeditation>;
        DailyQuestButton.Clicked += UI.ShowPopup<UIDailyQuest>;
        EventButton.Clicked += UI.ShowPopup<UIBulletinBoard>;
        ReturnToStageButton.Clicked += () => UI.ShowPopup<UIReturnToStage>(offer => offer.Show());
        CollectionButton.Clicked += UI.ShowPopup<UIPopupItemCollection>;
        NormalPassButton.Clicked += () => UI.I.ShowPass(nameof(UINormalPass));
        VantorPassButton.Clicked += OnClickVantorPass;
        SettingsButton.Clicked += () => UI.ShowPopup<UISettingTogglePopup>(popup => popup.Show(withTween: false));
        IdleRewardButton.Clicked += () => UI.ShowPopup<UIIdleReward>(popup => popup.Show());
        // The method group fixes the DroneManager instance at wiring time, whereas the lambda
        // below looks up Battle at each click.
        DroneCharger.Clicked += DroneManager.I.Charge;
        RunawayButton.Clicked += () => Battle.Runaway();
        // The compound assignment flips the stored flag and yields the new value, so the mark and
        // the setting agree.
        AutoTryButton.Clicked += () => AutoTryOn.SetActive(UserContainer.Dungeon.IsAutoTry ^= true);
        LuckyDropBalloonButton.Clicked += () => BalloonLuckyDrop.Show();
        StatusDetailToggle.OnToggle = DrawStatusDetail;

        CollectionButton.SetActive(GameFeature.Collection.Use);
        everySecond.Init(1);
    }
}
