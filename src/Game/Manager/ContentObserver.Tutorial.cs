namespace Quorvan;

// The runner of lessons: it clears the stage, plays the steps of a row one after another, and records what they have opened.
public sealed partial class ContentObserver
{
    private const float LongestBlockSeconds = 15;

    private readonly Queue<TutorialData> Queue = new();
    private Routine? TutorialRoutine;
    private bool IsUseCharacterTab;
    private UITutorialLine? shownLine;
    private UIGuideFinger? shownFinger;

    /// <summary>What the lesson blocks; one that is stopped gives it back.</summary>
    private readonly Stack<InputBlock> touchBlocks = [];

    public bool IsTutorialRunning => TutorialRoutine is not null;

    public UITutorialLine? UITutorialLine => shownLine.IfAlive();
    public UIGuideFinger? UITutorialFinger => shownFinger.IfAlive();

    private static GameProcess Battle => GameProcess.I;

    /// <summary>Plays the lessons, which end with its scene.</summary>
    private static Component? Conductor => (Component?)GameProcess.Existing ?? Glorbrin.Process.Existing;

    private static bool IsInGameScene => GameProcess.Existing is not null;

    /// <summary>Does nothing while another lesson runs, or where there is no scene to play it in.</summary>
    /// <param name="firstEntry">It plays on the screen that is open, instead of closing all first.</param>
    public void PlayTutorial(int contentUnlockTID, bool firstEntry = false)
    {
        if (IsTutorialRunning || Conductor is not { } conductor || DataTable.I.GetContentUnlockData(contentUnlockTID) is not { } row)
            return;

        Queue.Clear();
        DataTable.I.GetTutorialDataList(contentUnlockTID).ForEach(Queue.Enqueue);
        if (!IsInGameScene)
            IsMinigameActiveRope = IsUseSlimeCannon = IsMinigamePut = false;
        TutorialRoutine = conductor.Run(CoPlayTutorial(row, firstEntry));
        conductor.Run(CoWatchForDeadEnd(row, TutorialRoutine));
    }

    /// <summary>Plays the lesson of a screen at the first visit after its content has opened.</summary>
    public void FirstEntryTutorial(eContentUnlock content, int kindValue)
    {
        // It would have to wait for the dungeon's end, and its screen may be closed by then. The next stage may bring a lesson of its own,
        // which closes the screen. Either way it comes at the next visit.
        if (GameProcess.Existing is { IsMainStage: false } or { IsDungeonAhead: true } or { IsWaveChanging: true })
            return;

        if (DataTable.I.GetContentUnlockData(content, eContentUnlockCondition.FirstEntry, kindValue) is { } row
            && States.GetValueOrDefault(row.ConditionValue) && !UserContainer.Basic.IsUnlock(row))
            PlayTutorial(row.TID, firstEntry: true);
    }

    /// <summary>Ends a running lesson without recording it, so that it is played again.</summary>
    public void StopTutorial()
    {
        TutorialRoutine?.Stop();
        TutorialClear();
    }

    public void TutorialClear()
    {
        TutorialRoutine = null;
        UITutorialLine?.Node.Release();
        shownLine = null;
        HideTutorialFinger();
        while (touchBlocks.Count > 0)
            ReleaseTouchLock();
    }

    private static void CustomLog(ContentUnlockData row, int point) =>
        FenwixLog.Log($"[{row.TID}] {point} Resv:{Battle.ReservedDungeonInfo.BattleContent} Current:{Battle.BattleContent}");

    private static void PauseBattle(bool isPaused) => GameProcess.Existing?.SetTimeMute(isPaused, isTutorial: true);

    private static void CloseScreens()
    {
        UI.I.CloseUIs();
        UI.GameTab?.SelectTab(UIGameTab.eTab.None);
    }

    private static IEnumerator<Wait> CoClearStage(ContentUnlockData row, bool firstEntry)
    {
        while (!Battle.IsMainStage)
            yield return Wait.NextFrame;
        PauseBattle(true);

        // A popup that still stands in the queue would open over the lesson, and hold up those that the lesson waits for.
        while (!firstEntry && !Battle.IsDungeonAhead && (UI.HasPopups || UI.I.HasQueuedPopups))
        {
            yield return Wait.NextFrame;

            // The sleep screen is a popup too, and the battle must earn on behind it.
            PauseBattle(!GameCamera.IsAsleep);
        }

        // The last popup may have been the way into a dungeon, and those of the expedition stay open behind its battles.
        CustomLog(row, 0);
        if (Battle.IsDungeonAhead || !Battle.IsMainStage)
            yield return Wait.For(CoAwaitDungeon(row));

        if (!firstEntry)
            CloseScreens();
        UI.I.HidePasses();
    }

    private static IEnumerator<Wait> CoAwaitDungeon(ContentUnlockData row)
    {
        CustomLog(row, 1);
        yield return Wait.Until(() => !Battle.IsMainStage || !Battle.IsDungeonAhead);
        CustomLog(row, 2);
        PauseBattle(false);
        CustomLog(row, 3);
        yield return Wait.Until(() => Battle.IsMainStage);
        CustomLog(row, 4);
        PauseBattle(true);
    }

    private IEnumerator<Wait> CoPlayTutorial(ContentUnlockData row, bool firstEntry)
    {
        IsUseCharacterTab = false;

        // Even a lesson without steps must not end before PlayTutorial holds its routine. A tap in this frame could use up what the
        // lesson will point at.
        yield return Wait.For(CoLocked(Wait.NextFrame));
        if (IsInGameScene && Queue.Count > 0)
            yield return Wait.For(CoClearStage(row, firstEntry));

        List<int> unlocked = [];
        while (Queue.TryDequeue(out var step))
        {
            yield return Wait.For(CoPlayStep(row, step, unlocked));
            AnalyticsManager.I.LogEvent("ClearTutorial", "TID", step.TID);
        }

        EndTutorial(row, unlocked);
    }

    /// <summary>Sets states only. Covers come off by the lesson's own Unlock steps.</summary>
    private void EndTutorial(ContentUnlockData row, List<int> unlocked)
    {
        if (IsUseCharacterTab)
            UI.I.UICharacter?.SetScrollLock(false);

        States[row.TID] = true;
        unlocked.ForEach(tid => States[tid] = true);
        UserContainer.Basic.PaidTutorialSteps.RemoveAll(tid => DataTable.I.GetTutorialData(tid)?.ContentUnlockTID == row.TID);
        var kind = KindOf(row);
        if (kind.Tab is { } tab)
            States[BaseRow(tab).TID] = true;
        kind.Taught?.Invoke();
        RedDot.I.CheckAll();

        // The expedition's screen is open by now, and lets the battle go on when it closes.
        if (row.Kind != eContentUnlock.FarawayExpeditions)
            PauseBattle(false);

        TutorialClear();
        UI.Game?.RefreshIdleRewardButton();
        ReleaseScheduler();
        UserContainer.I.Save(true);
    }

    /// <summary>A lesson that blocks the screen and offers nothing to press would do so for ever.</summary>
    private IEnumerator<Wait> CoWatchForDeadEnd(ContentUnlockData row, Routine lesson)
    {
        for (float blocked = 0; TutorialRoutine == lesson;)
        {
            bool isBlocking = UITutorialFinger?.HasLostTarget ?? touchBlocks.Count > 0;
            blocked = isBlocking ? blocked + Clock.RealDelta : 0;
            if (blocked > LongestBlockSeconds)
                PutOffTutorial(row);
            yield return Wait.NextFrame;
        }
    }

    /// <summary>The game goes on, and the lesson stays due.</summary>
    private void PutOffTutorial(ContentUnlockData row)
    {
        FenwixLog.LogError($"[TUTORIAL] Lesson {row.TID} leads nowhere, {Queue.Count} steps before its end, and is put off.");
        if (IsUseCharacterTab)
            UI.I.UICharacter?.SetScrollLock(false);

        FairyFarm.I.MovableFairy = true;
        PauseBattle(false);
        StopTutorial();
        ReleaseScheduler();
    }

    private void TakeTouchLock() => touchBlocks.Push(Front.I.BlockTouches());

    private void ReleaseTouchLock()
    {
        if (touchBlocks.TryPop(out var block))
            block.Dispose();
    }

    /// <summary>Keeps the player's hands off while the lesson waits for something that a tap could spoil.</summary>
    private IEnumerator<Wait> CoLocked(Wait wait)
    {
        TakeTouchLock();
        yield return wait;
        ReleaseTouchLock();
    }
}
