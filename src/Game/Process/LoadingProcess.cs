namespace Quorvan;

/// <summary>Runs every change of scene: closes the cover, clears the old scene away, and opens when the new one is ready.</summary>
public sealed class LoadingProcess : MonoSingleton<LoadingProcess>
{
    private const int N_LOADING_DOT_MAX_COUNT = 3;
    private const float DotSeconds = 0.2f;

    [Bind] private readonly Text txtLoading = null!;
    [Bind] private readonly Node LoadingGameObj = null!;

    private int nLoadingTextDotCount = 1;

    /// <summary>The cover's motions. They play together, and the first one's duration counts for all.</summary>
    private Tweener[] Tweens { get; init; } = [];

    protected override void OnCreated() => Array.ForEach(Tweens, static tween => tween.Restart());

    protected override void Start()
    {
        Run(coPlayLoadingText());
        Run(CoChangeScene(Scenes.Loaded.First().Name, ContentObserver.I.LoadingNextSceneName));
    }

    private IEnumerator<Wait> CoChangeScene(string left, string next)
    {
        Front.I.SetState(Front.eScene.Loading);
        ContentObserver.I.SetMinigame();
        yield return Wait.For(Tweens[0]);

        // The closed cover has to be on the screen before the long frames begin.
        yield return Wait.NextFrame;
        StartTimer("Scene Clear");

        // A lesson ends with its scene; one that still counted as running would hold the next scene up for ever.
        ContentObserver.I.StopTutorial();
        if (left == "Game")
            ClearGame();
        else if (left == GlorbrinHandler.SceneName)
            ContentObserver.I.ClearMinigame();
        EndTimer("Scene Clear");

        StartTimer("Unload Curr Scene");
        Scenes.Unload(left);
        EndTimer("Unload Curr Scene");

        StartTimer("Load Next Scene");
        yield return Wait.For(Scenes.Load(next));
        EndTimer("Load Next Scene");
        if (next == "Game")
            yield return Wait.For(CoEnterGame());
        else if (next == GlorbrinHandler.SceneName)
            yield return Wait.For(CoEnterMinigame());

        LoadingGameObj.SetActive(false);
        Array.ForEach(Tweens, static tween => tween.PlayBackwards());
        yield return Wait.For(Tweens[0]);
        Scenes.Unload(Node.Scene.Name);
    }

    private static void StartTimer(string label) => LoadTimer.I.Start("SCENE", label);

    private static void EndTimer(string label) => LoadTimer.I.End("SCENE", label);

    /// <summary>From here until the game is entered again, time counts as time away.</summary>
    private static void ClearGame()
    {
        GameProcess.I.ClearObjects();
        UI.I.ClearObjects();
        GameDef.Clear();
        ContentObserver.I.Clear();
        GuideQuestObserver.I.RemoveGuideFinger();
        FairyFarm.I.Clear();
        Front.I.Clear();
        RedDot.I.Clear();
        GC.Collect();

        // The battle's pause and speed end with it, or the next scene would stand still.
        Clock.Scale = 1;

        UserContainer.Basic.BeginAbsence();
        UserContainer.I.Save(false);
        SoundManager.I.StopBGM();
    }

    private static IEnumerator<Wait> CoEnterMinigame()
    {
        yield return Wait.For(Front.I.CoInit(Front.eScene.Minigame, Glorbrin.Process.I.Node));
        SoundManager.I.PlayBGM("Minigame");
    }

    private IEnumerator<Wait> CoEnterGame()
    {
        StartTimer("Init Game Scene");
        yield return Wait.Until(() => GameProcess.Existing is { IsGameLoaded: true });
        EndTimer("Init Game Scene");

        UserContainer.Basic.RecordIdleRewardTime(isRecordStart: false);
        UserContainer.I.Save(true);
        SoundManager.I.PlayBGM(nameof(eBattleContent.MainStage));
    }

    private IEnumerator<Wait> coPlayLoadingText()
    {
        while (true)
        {
            yield return Wait.RealSeconds(DotSeconds);
            nLoadingTextDotCount = (nLoadingTextDotCount + 1) % (N_LOADING_DOT_MAX_COUNT + 1);
            txtLoading.Content = new string('.', nLoadingTextDotCount);
        }
    }
}
