/*
 * Replays the crowns earned since the last Refresh. Refresh keeps the former target as the
 * starting point, reads a new target from the pass manager, draws the start and runs CoCatchUp,
 * which fills the bar once for each missing crown and ends on the target. A Refresh during the
 * replay stops it and starts from the target it was heading for, not from the half-filled bar.
 */
namespace Quorvan;

/// <summary>Today's crowns and the season's level. It catches up with the record crown by crown, from what it showed last.</summary>
public sealed class UIVantorQuest : Component
{
    private const float BarSeconds = 0.3f;

    [Bind(From.Below)] private readonly UIVantorQuestCell[] cells = [];
    [Bind] private readonly Image vantorQuestProgressBar = null!;
    [Bind] private readonly Particles completeProgressbar = null!;
    [Bind] private readonly Text conditionCountText = null!;
    [Bind] private readonly Text vantorPassLevelText = null!;
    [Bind] private readonly Particles levelUpEffect = null!;

    private string conditionKey = "";
    private Standing target;

    private static int KillsPerCrown => DataTable.Info.VantorPassBossMonsterCount;
    private static int CrownsPerDay => DataTable.Info.VantorPassCrownCount;

    public void Refresh()
    {
        // Taken before target is overwritten. On the first call it is the default with Season 0,
        // so any other season is drawn at once without a replay.
        var shown = target;
        var passes = PassManager.I;
        target = new Standing(
            passes.GetCurrentVantorPassID(),
            passes.GetCurrentVantorPassAttendanceDays(),
            passes.GetCurrentVantorPassLevel(),
            passes.GetCurrentVantorPassCrown(),
            passes.GetCurrentVantorPassExp() % KillsPerCrown);
        if (shown.Season != target.Season)
            shown = target;
        else if (shown.Day != target.Day)
            shown = target with { Crowns = 0, Kills = 0 };

        // Must be set before ShowBar, which puts it on the text.
        conditionKey = DataTable.I.GetPassItemDataList(target.Season)[0].ConditionDescKey;
        StopRoutines();
        vantorPassLevelText.Content = $"{shown.Level}";
        foreach (var (index, cell) in cells.Index())
            cell.SetCrown(index < shown.Crowns);
        ShowBar(shown);
        Run(CoCatchUp(shown));
    }

    /// <summary>
    /// Standing is a struct, so counting up shown leaves target as it is.
    /// </summary>
    private IEnumerator<Wait> CoCatchUp(Standing shown)
    {
        // From 1 crown to 3 it runs for places 1 and 2, the second and third cell.
        for (int crown = shown.Crowns; crown < target.Crowns; crown++)
        {
            yield return Wait.For(CoFillBar(1));
            completeProgressbar.Play();
            cells.ElementAtOrDefault(crown)?.AnimateJumpAndRotate();
            SoundManager.I.PlaySFX("sfx_ui_upgrade");
            // A crown raises the level by one at most. Whatever is left, as after bought levels,
            // is set in one step at the end.
            if (shown.Level < target.Level)
            {
                shown.Level++;
                vantorPassLevelText.Content = $"{shown.Level}";
                levelUpEffect.Play();
            }

            // Leaves the full bar in view for a frame before it empties.
            yield return Wait.NextFrame;
            vantorQuestProgressBar.Fill = 0;
        }

        // With the day's crowns complete the bar is not run to the kills, as ShowBar fills it. The
        // exact comparison works because ShowBar stores this same quotient.
        if (target.Crowns < CrownsPerDay && vantorQuestProgressBar.Fill != (float)target.Kills / KillsPerCrown)
            yield return Wait.For(CoFillBar((float)target.Kills / KillsPerCrown));
        vantorPassLevelText.Content = $"{target.Level}";
        ShowBar(target);
    }

    private IEnumerator<Wait> CoFillBar(float goal)
    {
        float start = vantorQuestProgressBar.Fill;
        for (float elapsed = 0; elapsed < BarSeconds; elapsed += Clock.RealDelta)
        {
            vantorQuestProgressBar.Fill = float.Lerp(start, goal, elapsed / BarSeconds);
            // Cut down to whole kills: a bar at 0.58 with 10 kills per crown reads 5.
            conditionCountText.Set("current", (int)(vantorQuestProgressBar.Fill * KillsPerCrown));
            yield return Wait.NextFrame;
        }

        // The loop ends short of the goal, so it is set exactly here.
        vantorQuestProgressBar.Fill = goal;
    }

    private void ShowBar(Standing standing)
    {
        bool isComplete = standing.Crowns >= CrownsPerDay;
        vantorQuestProgressBar.Fill = isComplete ? 1 : (float)standing.Kills / KillsPerCrown;
        conditionCountText.Set("current", standing.Kills).Set("max", KillsPerCrown).Key = isComplete ? "common_complete" : conditionKey;
    }

    /// <param name="Day">The record's AttendanceDays, which also a bought day raises.</param>
    /// <param name="Kills">Towards the next crown.</param>
    private record struct Standing(int Season, int Day, int Level, int Crowns, int Kills);
}
