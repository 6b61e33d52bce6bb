namespace Quorvan;

/// <summary>
/// The conductor of the game scene: it owns the fighters, the battle being fought and the routine that runs it.
/// This file holds the life of the scene; how a battle is opened and closed is told in GameProcess.Settlement.cs.
/// </summary>
[FrameOrder(FrameTurn.Conductor)]
public sealed partial class GameProcess : MonoSingleton<GameProcess>
{
    [Bind] private readonly Node BlackScreen = null!;
    [Bind] private readonly ScrollHandler ScrollHandler = null!;

    /// <summary>The first wave of the scene has been set up.</summary>
    public bool IsGameLoaded { get; private set; }

    /// <summary>The battle goes on and earns. It does not while a lesson, a dungeon's result or the expedition's map waits for a tap.</summary>
    public bool IsFighting => !IsSettled && Clock.Scale > 0;

    /// <summary>The speed of the game while it is not paused.</summary>
    public float TimeScale { get; private set; } = 1;

    /// <summary>A dropped time box is on its way to the inventory.</summary>
    public bool IsTimeBoxSpawning { get; set; }

    /// <summary>The highest cleared chamber that the player has been told of, or that was cleared when the scene started.</summary>
    public int LastClearedTrialChamberTID { get; set; }

    /// <summary>The defeat tip's own counters, which must outlive the popup.</summary>
    public Dictionary<int, int> DefeatTipHoldCounts { get; } = [];

    private static GameInfoData Info => DataTable.Info;
    private static UserBasicData Progress => UserContainer.Basic;
    private static UIGame Display => UI.Game!;

    /// <summary>Pauses the battle or lets it go on. While a tutorial runs, only the tutorial may.</summary>
    public void SetTimeMute(bool isMute, bool isTutorial = false)
    {
        if (isTutorial || !ContentObserver.I.IsTutorialRunning)
            Clock.Scale = isMute ? 0 : TimeScale;
    }

    public void SetTimeScale(float scale) => Clock.Scale = TimeScale = scale;

    /// <summary>
    /// Before the scene is left. The routines end first, or a wave would count as won when its monsters are taken away.
    /// A pause ends too, since nobody would be left to lift it.
    /// </summary>
    public void ClearObjects()
    {
        Judge();
        Settle();
        StopRoutines();
        IsGameLoaded = false;
        Clock.Scale = 1;
        ScrollHandler.ClearObjects();
        ClearFighters();

        HeadUpUIs.Clear();
        HeadUpRoot.ReleaseChildren();
        DamageRoot.ReleaseChildren();
    }

    protected override void Start() => Run(CoStart());

    protected override void Update()
    {
        if (!IsGameLoaded || !Front.I.IsMainScene)
            return;

        GuideQuestObserver.I.UpdateGuideFinger();
        ScrollHandler.UpdateScroll();
        Judge();
        UpdateBattleTime();
        UpdateMainStageTime();
        UpdateHeadUp();
    }

    protected override void OnFocus(bool hasFocus)
    {
        if (!IsGameLoaded)
            return;

        if (hasFocus)
        {
            Progress.RecordIdleRewardTime(isRecordStart: false);
            LocalPushManager.CancelAllNotifications();
        }
        else
        {
            GoAway();
        }
    }

    protected override void OnQuit()
    {
        if (UserContainer.I.HasRecords)
            GoAway();
    }

    private void GoAway()
    {
        Judge();
        Progress.BeginAbsence();
        UserContainer.I.Save(isCloud: !AuthManager.I.CloudSaveLock);

        LocalPushManager.CancelAllNotifications();
        LocalPushManager.SetupNotifications();
    }

    private IEnumerator<Wait> CoStart()
    {
        yield return Wait.For(CoStartServices());
        yield return Wait.For(CoBuildScene());

        StartTimer("StartMainStage");
        StartMainStage();
        EndTimer("StartMainStage");
        ContentObserver.I.Observe(eContentUnlockCondition.GameStart);
        for (var currency = eCurrency.Gold; currency <= eCurrency.DungeonKey_DiceRage; currency++)
            UI.I.Refresh(currency);

        UI.I.UICurrency?.Set(eCurrency.Dia);
        yield return Timed("WaitUntil IsGameLoaded", Wait.Until(() => IsGameLoaded));

        BlackScreen.SetActive(false);
        Progress.InitIdleRewardTime();
        LastClearedTrialChamberTID = UserContainer.Dungeon.ClearedTrialChamberTID;
        GuideQuestObserver.I.Reset(withRefresh: true);
        GuideQuestObserver.I.Observe(eQuest.Minigame);
        RedDot.I.Init();
        UserContainer.I.DeliverReceipts();
        yield return Wait.For(BulletinBoardManager.I.CoShowAttendancePopup());
        yield return Wait.For(GameEntryScheduler.I.StartScheduler());
    }

    /// <summary>After the title each of these finds its work done; they are here so that the scene can also start alone.</summary>
    private IEnumerator<Wait> CoStartServices()
    {
        yield return Timed("Front.CoInit", Wait.For(Front.I.CoInit(Front.eScene.Main, Node)));
        yield return Timed("AuthManager.InitializeAsync", Wait.For(AuthManager.I.InitializeAsync()));
        yield return Timed("Localizing.CoInit", Wait.For(Localizing.CoInit()));
        yield return Timed("DataTable.CoInit", Wait.For(DataTable.I.CoInit()));

        RemoteConfigManager.I.Init();
        BulletinBoardManager.I.MakeBulletinList();
        yield return Wait.For(UserContainer.I.CoLoad());
        GuideQuestObserver.I.Init();
        DailyQuestObserver.I.Init();
        yield return Timed("SoundManager.CoInit", Wait.For(SoundManager.I.CoInit()));
    }

    private IEnumerator<Wait> CoBuildScene()
    {
        yield return Timed("GameDef.CoLoad", Wait.For(GameDef.CoLoad()));
        ScrollHandler.Load();
        LoadFever();
        if (Global.HasDevOverlay)
            yield return Wait.For(Assets.Instantiate(nameof(UIDev), UI.I.Node));
        yield return Timed("UI.CoInit", Wait.For(UI.I.CoInit()));
        UI.StartTimer("FairyFarm.Load");
        FairyFarm.I.Load().OnEnded(_ => UI.EndTimer("FairyFarm.Load"));
        yield return Timed("CoLoadCharacters", Wait.For(CoLoadCharacters()));
        RefreshHealthRecovery();
        yield return Timed("WaitUntil FairyFarm.IsLoadComplete", Wait.Until(() => FairyFarm.I.IsLoadComplete));
    }
}
