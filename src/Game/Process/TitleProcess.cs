namespace Quorvan;

/// <summary>Runs the title scene: brings up the services, loads the save, asks for the terms, then starts the game.</summary>
public sealed partial class TitleProcess : MonoSingleton<TitleProcess>
{
    private const float LongStep = 0.5f, LastStep = 0.1f;

    [Bind(From.Below)] private readonly UITitle UITitle = null!;
    [Bind] private readonly Node Loading = null!;
    [Bind] private readonly Image LoadingProgressImage = null!;

    private Tween? progress;
    private Routine? startUp;

    public bool IsAgreed { get; set; }
    public Exception? StartUpFailure => startUp?.Failure;

    /// <summary>The game has been asked to start.</summary>
    public bool IsGameStart { get; private set; }

    /// <summary>Only the first call counts, so the button and the automatic start cannot both change the scene.</summary>
    public async Task StartGameAsync(bool withSignInAnonymously)
    {
        if (IsGameStart)
            return;

        IsGameStart = true;
        if (withSignInAnonymously)
            await AuthManager.I.SignInAsync();

        Preferences.DeleteKey(Global.PREF_KEY_AFTER_SIGN_OUT);
        AnalyticsManager.SetCrashUserId(AuthManager.GetCloudUserID());
        ContentObserver.I.ChangeScene("Game");
    }

    /// <summary>Starts without the opening lessons.</summary>
    public void StartGameForDev()
    {
        foreach (var kind in new[] { eContentUnlock.MinigameStart, eContentUnlock.MinigameEnd, eContentUnlock.Intro })
        {
            if (DataTable.I.GetContentUnlockData(kind, 0) is { } row)
                UserContainer.Basic.ContentUnlockStates[row.TID] = true;
        }

        Tasks.Forget(StartGameAsync(false));
    }

    public void SetLoadingProgress(float targetValue, float duration)
    {
        // A slow step that outlived a later, quick one would pull the bar back, and a full bar would never be seen.
        progress?.Stop();
        progress = LoadingProgressImage.TweenFill(targetValue, duration).WithEase(Ease.Linear);
        if (targetValue < 1)
            return;

        progress.OnComplete(() =>
        {
            Loading.SetActive(false);
            UITitle.Refresh();
        });
    }

    protected override void Start() => startUp = Run(CoStart());

    /// <summary>Here the back key leads nowhere, but it puts away what can be read or filled in above the title.</summary>
    protected override void Update()
    {
        if (Input.IsBackPressed)
            BackKeyTarget.TryTap(Front.I.PopupRoot?.Children.LastOrDefault());
    }

    private IEnumerator<Wait> CoStart()
    {
        bool isFirstVisit = !UserContainer.I.IsGameStarted;
        SetLoadingProgress(0, 0);
        if (isFirstVisit)
            yield return Wait.For(CoInitBasics());

        UITitle.Init();
        SetLoadingProgress(0.4f, LongStep);
        yield return Wait.For(Front.I.CoInit(Front.eScene.Title, Node));

        BulletinBoardManager.I.MakeBulletinList();
        yield return Wait.For(UserContainer.I.CoLoad(isTitle: true));
        GuideQuestObserver.I.Init();
        DailyQuestObserver.I.Init();
        SetLoadingProgress(0.6f, LongStep);

        if (!UserContainer.I.ExistSavedData)
            yield return Wait.For(CoAgreeToTerms());
        if (isFirstVisit)
            yield return Wait.For(CoInitServices());

        UserContainer.I.IsGameStarted = true;
        SetLoadingProgress(1, LastStep);
    }

    private static IEnumerator<Wait> CoInitBasics()
    {
        Global.ReadEnvironment();

        // A service that never answers must not keep the player from the title.
        Tasks.Forget(AuthManager.I.InitializeAsync());
        yield return Wait.NextFrame;
        Tasks.Forget(AnalyticsManager.I.InitializeAsync());
        yield return Wait.NextFrame;

        VibrateManager.I.Init();
        if (Global.IsAllowDevMode && !Global.IsEditor)
            Assets.Instantiate(nameof(Reporter), Scenes.Lasting);
        yield return Wait.For(Localizing.CoInit());
        yield return Wait.For(DataTable.I.CoInit());
    }

    private IEnumerator<Wait> CoAgreeToTerms()
    {
        IsAgreed = false;
        Front.I.Create<UITermAgree>(isToast: false, terms => terms.Show());
        yield return Wait.Until(() => IsAgreed);
        yield return Wait.For(UserContainer.I.SaveAsync(true));
    }

    private IEnumerator<Wait> CoInitServices()
    {
        SocialSdkHandler.I.Init();
        AttributionHandler.I.Init();
        AdsPlayer.I.Init();
        if (!Preferences.HasKey(Global.PREF_KEY_AFTER_SIGN_OUT))
        {
            yield return Wait.For(AuthManager.I.SignInAsync());
            UITitle.SetCloudID(AuthManager.GetCloudUserID());
            AnalyticsManager.SetCrashUserId(AuthManager.GetCloudUserID());
        }

        RemoteConfigManager.I.Init();
        if (!Global.IsEditor)
            yield return Wait.For(Global.IsIos ? CoCheckAppUpdateIOS() : CoCheckAppUpdate());
        if (!UserContainer.Setting.IsNotificationPermissionRequested)
            yield return Wait.For(LocalPushManager.RequestNotificationPermission());

        LocalPushManager.Init();
        AdsPlayer.I.SetEvent();
        yield return Wait.For(UI.CoPreload(SetLoadingProgress));
    }
}
