/*
 * Runs one mini-game scene that shows either the lobby or a stage. Lobby and StartStage both pass
 * through Enter, which switches the roots and empties the old stage. While a stage runs,
 * CheckGameEnd looks at houses, cannons and slimes; a win goes through ClearStage, a defeat
 * straight to EndStage, which shows a popup after a short wait. The popup's choice leads to Retry
 * or Lobby. A first clear also queues a reward show, which the next entry to the lobby plays.
 */
namespace Quorvan.Glorbrin;

public enum GameState { None, Lobby, Game, GameOver }

/// <summary>Runs the mini-game's scene. This file holds its parts and the way between lobby, stage and result.</summary>
public sealed partial class Process : MonoSingleton<Process>
{
    private const string Presentation = "Presentation";
    private const float EndPopupDelay = 0.3f;

    [Bind("MainRoot/Exit")] private readonly Button stageExitButton = null!;
    [Bind("MainRoot/Retry")] private readonly Button retryButton = null!;
    [Bind("MainRoot/Title/Words")] private readonly Text m_stageText = null!;
    [Bind] private readonly Text m_moneyText = null!;
    [Bind] private readonly Node m_objectRoot = null!;
    [Bind] private readonly Node m_mainRoot = null!;
    [Bind] private readonly UIRewardPresentation rewardPresentation = null!;

    /// <summary>
    /// Filled by Pay and emptied by Lobby. It survives a retry, so a reward earned just before one
    /// is still shown when the lobby opens.
    /// </summary>
    private readonly Queue<string> postLobby = new();

    /// <summary>The wait for the popup that ends this run of a stage.</summary>
    private Routine? ending;

    [Bind] public Node LobbyRoot { get; private set; } = null!;
    [Bind] public Node PopupRoot { get; private set; } = null!;

    /// <summary>Leads back to the main game.</summary>
    [Bind] public Button ExitButton { get; private set; } = null!;

    public AssetRef[] BuiltInTemplates { get; init; } = [];

    /// <summary>Aids for authoring, which only the editor shows.</summary>
    public Node[] DisableInGame { get; init; } = [];

    public GameState GameState { get; private set; }

    // Every object lists itself from its creation until the end of the frame in which it is destroyed.
    public List<SlimeHouse> SlimeHouses { get; } = [];
    public List<RopeHole> RopeHoles { get; } = [];
    public List<SlimeCannon> SlimeCannons { get; } = [];
    public List<Slime> Slimes { get; } = [];
    public List<Rope> Ropes { get; } = [];

    public int CurrentStage
    {
        get;
        private set
        {
            field = value;
            m_stageText.Set("stage", value);
        }
    }

    /// <summary>Counts only within this run of the stage.</summary>
    public int Money
    {
        get;
        set
        {
            field = value;
            m_moneyText.Content = $"{value}";
        }
    }

    /// <summary>
    /// Nothing is stored here: reads and writes go to the handler. 0 means that no stage has been
    /// cleared, and Start, StartStage and AnswerButton all go by that.
    /// </summary>
    public int HighestStage { get => Handler.HighestStage; private set => Handler.HighestStage = value; }

    /// <summary>The one stage that can be cleared for the first time.</summary>
    public int EnterableStage => HighestStage + 1;

    private static GlorbrinHandler Handler => GlorbrinHandler.I;

    public static void Pause(bool isPaused) => Clock.Scale = isPaused ? 0 : 1;

    public void Lobby()
    {
        Enter(GameState.Lobby);
        m_cellStages.ForEach(static cell => cell.Refresh());
        Handler.OnEnterLobby?.Invoke();
        while (postLobby.TryDequeue(out string? action))
        {
            if (action != Presentation)
                continue;

            ScrollToProgress(ClimbSeconds);
            rewardPresentation.Presentation();
        }

        PointAtNextStage();
    }

    public void StartStage(int stage)
    {
        // Must come first: it destroys what stands under the object root and empties the lists, so
        // nothing of the new stage may exist before it.
        Enter(GameState.Game);
        CurrentStage = stage;
        ReadStage(stage);

        // Neither answers before the first clear, and the way back to the main game lies under "Exit".
        stageExitButton.SetActive(HighestStage > 0);
        retryButton.SetActive(HighestStage > 0);
        Handler.OnEnterGame?.Invoke();
        if (stage == StageWithFirstItem)
            PointAtShop();
    }

    public void Retry() => StartStage(CurrentStage);

    public void OnClickExit() => AnswerButton(Lobby);

    public void OnClickRetry() => AnswerButton(Retry);

    /// <summary>Called after every arrival and every loss of a slime. Victory goes before defeat.</summary>
    public void CheckGameEnd()
    {
        // Once a run is decided, later arrivals and losses stop here, so one run cannot end twice.
        if (GameState != GameState.Game)
            return;

        // TrueForAll also holds for an empty list, so the houses must have listed themselves
        // before the first check. With one of two houses full, empty cannons and a slime still on
        // its way, nothing is decided yet; when that slime is gone too, the stage is lost.
        if (SlimeHouses.TrueForAll(static house => house.IsFull))
            ClearStage();
        else if (SlimeCannons.TrueForAll(static cannon => cannon.RemainCount <= 0) && Slimes.TrueForAll(static slime => slime.IsGone))
            EndStage(() => CreatePopup<UIPopupExit>()?.Init(isStrong: true), "sfx_gln_lose");
    }

    protected override void OnCreated()
    {
        if (!Global.IsEditor)
            Array.ForEach(DisableInGame, static aid => aid.SetActive(false));
        BuildLobby();
        Utility.CreateClone(GetBuiltInTemplate("AudioListener"), Node);
        ExitButton.Clicked += OnClickExitToHost;
        stageExitButton.Clicked += OnClickExit;
        retryButton.Clicked += OnClickRetry;
    }

    protected override void Start()
    {
        DiaOnlyUI = Handler.Dia;
        ScrollToProgress(seconds: 0);
        // With nothing cleared the player goes straight into stage 1. With 3 stages cleared the
        // lobby opens, and stage 4 is the enterable one.
        if (HighestStage == 0)
            StartStage(1);
        else
            Lobby();
    }

    private static void OnClickExitToHost()
    {
        // The handler is asked at the click, not when the button is wired. Without an exit there
        // is no sound either.
        if (Handler.OnClickExit is not { } exit)
            return;

        exit();
        SoundManager.I.Play("sfx_btn_bubble");
    }

    private static IEnumerator<Wait> CoShowEnd(Action showPopup, string sound)
    {
        yield return Wait.Seconds(EndPopupDelay);
        showPopup();
        SoundManager.I.Play(sound);
    }

    /// <summary>
    /// The check is needed besides the hidden buttons, because OnClickExit and OnClickRetry are
    /// public and can be called without them.
    /// </summary>
    private void AnswerButton(Action answer)
    {
        if (HighestStage <= 0)
            return;

        SoundManager.I.Play("sfx_btn_bubble");
        answer();
    }

    /// <summary>
    /// GameOver is not set through here but by EndStage, so the finished stage stays in view behind
    /// its popup.
    /// </summary>
    private void Enter(GameState state)
    {
        bool isLobby = state == GameState.Lobby;
        Front.I.Quitable = isLobby;
        GameState = state;
        LobbyRoot.SetActive(isLobby);
        m_mainRoot.SetActive(!isLobby);
        CleanStage();
    }

    private void CleanStage()
    {
        // A popup still waiting belongs to the old run and would otherwise open over the lobby or
        // the next try.
        ending?.Stop();
        Utility.DestroyChildren(m_objectRoot);
        Utility.DestroyChildren(itemRow);
        m_ropeHandle = null;
        m_cellItems.Clear();
        // Destroyed objects stay listed until the end of the frame, but StartStage reads the next
        // stage within this one. Left in, they would count in CheckGameEnd together with the new
        // objects.
        Slimes.Clear();
        SlimeCannons.Clear();
        SlimeHouses.Clear();
    }

    private void ClearStage()
    {
        // True only for a first clear. With 5 stages cleared, winning stage 2 again compares 2
        // with 6 and pays nothing. Raising HighestStage moves EnterableStage on, so the same stage
        // cannot pay twice.
        if (CurrentStage == EnterableStage)
        {
            HighestStage = CurrentStage;
            if (TableManager.I.GetGlorbrinStageData(CurrentStage) is { } row)
                Pay(row.FirstReward);
            AnalyticsManager.I.LogEvent("PlayContent", "Category", "Glorbrin", "Step", HighestStage);
        }

        EndStage(() => CreatePopup<UIPopupResult>()?.Init(), "sfx_gln_win");
    }

    private void Pay(int dia)
    {
        // Listeners hear of the gain before the balance changes. The balance then rises at once;
        // the flight queued below is only its display.
        Handler.OnEarnDia?.Invoke(dia);
        Handler.Dia += dia;
        VibrateManager.I.ViberateIOS();
        postLobby.Enqueue(Presentation);
    }

    private void EndStage(Action showPopup, string sound)
    {
        // Set before the wait, not with the popup, so that CheckGameEnd is already closed during
        // the delay.
        GameState = GameState.GameOver;
        ending = Run(CoShowEnd(showPopup, sound));
    }
}
