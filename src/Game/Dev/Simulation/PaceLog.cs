/*
 * Times stages, boss fights and defeats by comparing each frame of the loaded game with the one
 * before. Watch tells defeat from victory, NoteDefeat and NoteVictory turn them into times, and
 * Report writes these out, with null for a time that is not known.
 */
using System.Text.Json.Nodes;

namespace Quorvan;

/// <summary>Watches a simulated game: notes how fast the main stage goes.</summary>
public sealed class PaceLog
{
    private readonly List<double> stageSeconds = [], bossSeconds = [];
    private (int Stage, double Time)? firstDefeat;
    private double? firstBoss, firstWall, stageBegan, bossBegan;
    private int stage, seenDefeats, defeats;
    private long frames;

    /// <summary>Seconds in the game scene; the title does not count.</summary>
    private double Now => frames * (double)Stage.FrameSeconds;

    /// <summary>Every frame.</summary>
    public void Watch()
    {
        if (GameProcess.Existing is not { IsGameLoaded: true } battle)
            return;

        frames++;
        var progress = UserContainer.Basic;
        // Both checks need the last frame's values, so these are updated only afterwards; stage is
        // 0 until the first frame has been seen.
        if (battle.DefeatCount > seenDefeats && battle.IsMainStage)
            NoteDefeat();
        else if (stage > 0 && progress.Stage > stage)
            NoteVictory();

        stage = progress.Stage;
        seenDefeats = battle.DefeatCount;
        if (battle is { IsMainStage: true, IsWaveActive: true, IsBossWave: true })
            bossBegan ??= Now;
    }

    public void Report(JsonObject report)
    {
        report["deaths"] = defeats;
        report["firstBossSeconds"] = Rounded(firstBoss);
        report["firstDefeatStage"] = firstDefeat?.Stage;
        report["firstDefeatSeconds"] = Rounded(firstDefeat?.Time);
        report["firstWallSeconds"] = Rounded(firstWall);
        report["stageSeconds"] = Median(stageSeconds);
        report["bossSeconds"] = Median(bossSeconds);
    }

    private static double? Rounded(double? seconds) => seconds is { } known ? Math.Round(known, 1) : null;

    /// <summary>
    /// Of an even count the upper middle is taken: 10, 20, 30 and 40 give 30.
    /// </summary>
    private static double? Median(List<double> values) => values.Count == 0 ? null : Rounded(values.Order().ElementAt(values.Count / 2));

    private void NoteDefeat()
    {
        firstDefeat ??= (stage, Now);
        defeats++;
        // Without a start, the coming victory adds nothing to stageSeconds, which so holds only
        // stages won without a defeat.
        stageBegan = null;
        bossBegan = null;
    }

    private void NoteVictory()
    {
        firstBoss ??= Now;
        // Watch has not moved stage on yet, so it is still the one just won.
        if (stage == firstDefeat?.Stage)
            firstWall ??= Now - firstDefeat.Value.Time;

        if (stageBegan is { } began)
            stageSeconds.Add(Now - began);

        bossSeconds.Add(Now - (bossBegan ?? Now));
        stageBegan = Now;
        bossBegan = null;
    }
}
