/*
 * Fills the panel for CurrentData and turns its buttons into changes of the player's lab record.
 * SetInfoUI redraws the whole panel and ends in RefreshTimer, which Update also calls by itself so
 * that the countdown, the video buttons and the diamond price follow the clock. Starting a
 * research pays at once, while finishing and shortening wait for an answer and are wrapped in
 * WhileSameResearchRuns. The click handlers change the record and do not redraw the panel
 * themselves.
 */
namespace Quorvan;

// The panel of the selected research, and the ways to start and to hurry it.
public sealed partial class UILab
{
    [Bind] private readonly UIGridCellLab SelectedTechIcon = null!;
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text CurrentValueText = null!;
    [Bind] private readonly Node NextArrow = null!;
    [Bind] private readonly Text NextValueText = null!;
    [Bind] private readonly Image ProgressImage = null!;
    [Bind] private readonly Node BottomTimeLayout = null!;
    [Bind] private readonly Text TimeText = null!;
    [Bind] private readonly Node GroupProgress = null!;
    [Bind] private readonly Text LeftTimeText = null!;
    [Bind] private readonly Node ResearchingFX = null!;
    [Bind] private readonly Button ResearchButton = null!;
    [Bind("ResearchButton/Price/Coin")] private readonly Image CostIconImage = null!;
    [Bind("ResearchButton/Price/CostText")] private readonly PriceLabel UnlockCostText = null!;
    [Bind] private readonly Button QuickFinishButton = null!;
    [Bind("QuickFinishButton/Price/CostText")] private readonly PriceLabel SkipCostText = null!;
    [Bind] private readonly Button QuickFinishADButton = null!;
    [Bind] private readonly Button HalfCutButton = null!;
    [Bind("HalfCutButton/Price/CostText")] private readonly Text HalfCutText = null!;
    [Bind] private readonly Node MaxLvButton = null!;
    [Bind] private readonly Node AnotherResearching = null!;
    [Bind] private readonly Node NotFulfilled = null!;

    /// <summary>
    /// Held at zero once the end time has passed, so the countdown stops at 00:00:00 and the
    /// progress bar does not fill beyond 1.
    /// </summary>
    private static TimeSpan TimeLeft => Record.ProgressEndTime > Clock.Now ? Record.ProgressEndTime - Clock.Now : TimeSpan.Zero;

    /// <summary>For an action that waits for an answer: it holds only while the level that was running at the tap still runs.</summary>
    private static Action WhileSameResearchRuns(Action action)
    {
        // Both are read at the tap. The level counts as well as the study: if a study goes from
        // level 2 to 3 and is started again while the question is open, the TID still matches but
        // the level does not, and the answer is dropped.
        int tid = Record.Progressing, level = Record.Complete.GetValueOrDefault(tid);
        return () =>
        {
            // A TID of zero means that nothing ran at the tap; without this test, zero would match
            // zero and the action would run with no research.
            if (tid != 0 && Record.Progressing == tid && Record.Complete.GetValueOrDefault(tid) == level)
                action();
        };
    }

    private static void OnClickAD_Finish() => AdsPlayer.Offer("Lab", WhileSameResearchRuns(RecvReward_Finish));

    private static void OnClickAD_Shorten() => AdsPlayer.Offer("Lab", WhileSameResearchRuns(Record.ShortenResearch));

    private static void RecvReward_Finish()
    {
        // Looked up before the completion, while Progressing still names the study.
        var research = DataTable.I.GetLabData(Record.Progressing)!;
        Record.OnCompleteResearch();
        // GetLV is read after the completion, so one is taken off to get the level at which the
        // video was used: a study that has just reached 3 is recorded under 2.
        UserContainer.UserFirstPlayData.Upsert(UserFirstPlayData.LabVideo(research.TID, research.GetLV() - 1), 1);
    }

    private static void OnClickDia()
    {
        // The price is fixed at the tap: the same amount is checked, shown and taken, even if less
        // time is left when the player answers.
        int cost = LabRules.GetSkipCost(TimeLeft.TotalSeconds);
        if (!UserContainer.I.Check(eCurrency.Dia, cost))
        {
            Toast.I.ShowKey("toast_0007");
            return;
        }

        // If the research ends while the question is open, the wrapped action does nothing and no
        // diamonds are taken.
        Popup.I.ShowUseCurrency(eCurrency.Dia, cost, Localizing.Get("popup_0033"), WhileSameResearchRuns(() =>
        {
            UserContainer.I.Add(eCurrency.Dia, -cost);
            Record.OnCompleteResearch();
        }));
    }

    private void OnClickUnlock()
    {
        var research = CurrentData;
        // SetInfoUI hides the button in these same cases; testing them again covers a record that
        // has changed since the panel was drawn.
        if (Record.Progressing > 0 || !research.IsResearchUnlock() || research.IsResearchMaxLevel())
            return;

        if (!UserContainer.I.Check(research.CostType, research.GetResearchCost()))
        {
            Toast.I.ShowKey("toast_0001");
            return;
        }

        // No question is asked here, so check, payment and start follow each other in one call and
        // need no WhileSameResearchRuns.
        UserContainer.I.Add(research.CostType, -research.GetResearchCost());
        Record.StartResearch(research.TID);
        SoundManager.I.PlaySFX("sfx_ui_upgrade");
    }

    private void SetInfoUI()
    {
        var research = CurrentData;
        var status = DataTable.I.GetLabPartData(research.PartTID)!.SubKind;
        bool isMax = research.IsResearchMaxLevel();
        bool isRunning = research.IsResearching();
        // Idle means that this study has levels left and that no research runs at all, not merely
        // that this one does not.
        bool isIdle = !isMax && Record.Progressing == 0;

        SelectedTechIcon.Set(this, research);
        NameText.Key = Localizing.GetKey(status);
        CurrentValueText.Content = LabRules.ValueText(status, research.GetStatValue());
        NextValueText.Content = LabRules.ValueText(status, research.GetStatValue(levelAdj: 1));
        NextValueText.SetActive(!isMax);
        NextArrow.SetActive(!isMax);
        TimeText.Set("short", TimeSpan.FromSeconds(research.GetResearchTime()));
        CostIconImage.Sprite = research.CostType.GetIcon();

        MaxLvButton.SetActive(isMax);
        BottomTimeLayout.SetActive(isIdle);
        ResearchButton.SetActive(isIdle && research.IsResearchUnlock());
        NotFulfilled.SetActive(isIdle && !research.IsResearchUnlock());
        // What remains is a study below its maximum while a different one runs: with study 5
        // running, an unfinished study 7 shows this.
        AnotherResearching.SetActive(!isMax && !isIdle && !isRunning);
        GroupProgress.SetActive(isRunning);
        ResearchingFX.SetActive(isRunning);
        QuickFinishButton.SetActive(isRunning);
        RefreshTimer();
    }

    private void RefreshTimer()
    {
        var research = CurrentData;
        bool isRunning = research.IsResearching();
        bool hasVideo = isRunning && Record.HasVideoLeft;
        // The two video buttons exclude each other: CanCompleteViaAD chooses between finishing and
        // shortening. Both vanish when no video is left or this study is not running.
        QuickFinishADButton.SetActive(hasVideo && Record.CanCompleteViaAD);
        HalfCutButton.SetActive(hasVideo && !Record.CanCompleteViaAD);
        HalfCutText.Set("0", LabRules.MinutesCutByVideo((int)TimeLeft.TotalSeconds));
        // The bar changes its meaning here: levels reached for a study at rest, elapsed share of
        // the time for a running one.
        if (!isRunning)
        {
            ProgressImage.Fill = (float)research.GetLV() / research.MaxLevel;
            UnlockCostText.Show(research.CostType, research.GetResearchCost());
            return;
        }

        // With 30 of 120 seconds left the bar stands at 1 - 30 / 120 = 0.75. Math.Max keeps a
        // research time of zero from being a divisor.
        ProgressImage.Fill = 1 - (float)TimeLeft.TotalSeconds / Math.Max(research.GetResearchTime(), 1);
        // TotalHours keeps whole days in the count, so 26 hours and 5 minutes read 26:05:00.
        LeftTimeText.Content = $"{(int)TimeLeft.TotalHours:00}:{TimeLeft.Minutes:00}:{TimeLeft.Seconds:00}";
        SkipCostText.Show(eCurrency.Dia, LabRules.GetSkipCost(TimeLeft.TotalSeconds));
    }
}
