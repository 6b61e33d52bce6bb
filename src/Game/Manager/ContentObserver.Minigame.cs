namespace Quorvan;

// The main game's side of the bridge to the mini-game: its events become quest counts, lessons and diamonds.
public sealed partial class ContentObserver
{
    public int MinigameHighestStage { get => Minigame.HighestStage; set => Minigame.HighestStage = value; }
    public Node? MinigameLobbyRoot => Minigame.LobbyRoot;
    public Node? MinigamePopupRoot => Minigame.PopupRoot;

    // What a lesson's finger points at.
    public Node? MinigameHole { get; private set; }
    public Node? MinigameRopeHandle { get; private set; }
    public Node? MinigameSlimeCannon { get; private set; }

    // What a lesson's steps wait for; the lesson clears them.
    public bool IsUseSlimeCannon { get; set; }
    public bool IsMinigamePut { get; set; }
    public bool IsMinigameActiveRope { get; set; }

    private static GlorbrinHandler Minigame => GlorbrinHandler.I;

    /// <summary>Subscribes to each callback that has no subscriber yet, and hands over the player's numbers.</summary>
    public void SetMinigame()
    {
        Minigame.OnEnterGame ??= OnEnterGame;
        Minigame.OnEnterLobby ??= OnEnterLobby;
        Minigame.OnClickExit ??= OnClickExit;
        Minigame.OnUseSlimeCannon ??= OnUseSlimeCannon;
        Minigame.OnPut ??= OnPut;
        Minigame.OnActiveRope ??= OnActiveRope;
        Minigame.OnEarnDia ??= OnEarnDia;
        Minigame.Dia = UserContainer.Basic.Currencies[eCurrency.Dia];
        Minigame.Stage = UserContainer.Basic.HighestStage;
    }

    public void ClearMinigame()
    {
        Minigame.OnEnterGame -= OnEnterGame;
        Minigame.OnEnterLobby -= OnEnterLobby;
        Minigame.OnClickExit -= OnClickExit;
        Minigame.OnUseSlimeCannon -= OnUseSlimeCannon;
        Minigame.OnPut -= OnPut;
        Minigame.OnActiveRope -= OnActiveRope;
        Minigame.OnEarnDia -= OnEarnDia;
    }

    /// <summary>Notes the first loose rope end, the first free pin and the first blue cannon for a lesson's next step.</summary>
    public void FindMinigameTargets()
    {
        MinigameRopeHandle = Minigame.GetNotUsedRopeHandle();
        MinigameHole = Minigame.GetEmptyHole();
        MinigameSlimeCannon = Minigame.GetSlimeCannon();
    }

    private void OnEnterGame()
    {
        Front.I.Quitable = false;
        GuideQuestObserver.I.Observe(eQuest.MinigamePlay);
        Glorbrin.Process.I.Run(CoEnterMinigameStage());
    }

    private IEnumerator<Wait> CoEnterMinigameStage()
    {
        StopTutorial();
        yield return Wait.Until(static () => Scenes.Only<UIGuideFinger>() is null);
        Observe(eContentUnlockCondition.MinigameEnter);

        // The first lesson shows the way back at its end. Whoever returns without having cleared a stage gets no lesson again.
        if (!IsTutorialRunning)
            Minigame.ShowExitButton(true);
    }

    private void OnEnterLobby()
    {
        Front.I.Quitable = true;
        StopTutorial();
        Minigame.ShowExitButton(UserContainer.Basic.IsMinigameTutorialEnd);
        Observe(eContentUnlockCondition.MinigameExit);
    }

    /// <summary>A stage has switched the back key off, and the way back can be taken from the first stage too.</summary>
    private void OnClickExit()
    {
        MinigameHole = MinigameRopeHandle = MinigameSlimeCannon = null;
        Front.I.Quitable = true;
        ChangeScene("Game");
    }

    private void OnUseSlimeCannon() => IsUseSlimeCannon = true;

    private void OnPut() => IsMinigamePut = true;

    private void OnActiveRope() => IsMinigameActiveRope = true;

    /// <summary>Nothing saves by itself in the mini-game. This save stores the cleared stage and its diamonds together.</summary>
    private static void OnEarnDia(int dia)
    {
        UserContainer.I.Add(eCurrency.Dia, dia);
        UserContainer.I.Save(false);
    }
}
