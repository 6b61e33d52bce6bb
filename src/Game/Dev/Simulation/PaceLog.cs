using System.Text.Json.Nodes;

namespace Quorvan;

/// <summary>Watches a simulated game: notes how fast the main stage goes, and raises an error when it has stopped going.</summary>
public sealed class PaceLog
{
    private const double StuckSeconds = 120;

    private readonly List<double> stageSeconds = [], bossSeconds = [];
    private (int Stage, double Time)? firstDefeat;
    private double? firstBoss, firstWall, stageBegan, bossBegan;
    private (int Battles, int Monsters, double Time) lastSign;
    private int stage, defeats;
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
        if (battle.DefeatCount != defeats)
            NoteDefeat(battle.DefeatCount);
        else if (stage > 0 && progress.Stage > stage)
            NoteVictory();

        stage = progress.Stage;
        if (battle is { IsWaveActive: true, IsBossWave: true })
            bossBegan ??= Now;

        if ((battle.BattleCount, battle.LivedMonsters.Count) != (lastSign.Battles, lastSign.Monsters))
            lastSign = (battle.BattleCount, battle.LivedMonsters.Count, Now);
        else if (Now > lastSign.Time + StuckSeconds)
            ReportStuck();
    }

    public void Report(JsonObject report)
    {
        report["firstBossSeconds"] = Rounded(firstBoss);
        report["firstDefeatStage"] = firstDefeat?.Stage;
        report["firstDefeatSeconds"] = Rounded(firstDefeat?.Time);
        report["firstWallSeconds"] = Rounded(firstWall);
        report["stageSeconds"] = Median(stageSeconds);
        report["bossSeconds"] = Median(bossSeconds);
    }

    private static double? Rounded(double? seconds) => seconds is { } known ? Math.Round(known, 1) : null;

    private static double? Median(List<double> values) => values.Count == 0 ? null : Rounded(values.Order().ElementAt(values.Count / 2));

    private void NoteDefeat(int count)
    {
        firstDefeat ??= (stage, Now);
        defeats = count;
        stageBegan = null;
        bossBegan = null;
    }

    private void NoteVictory()
    {
        firstBoss ??= Now;
        if (stage == firstDefeat?.Stage)
            firstWall ??= Now - firstDefeat.Value.Time;

        if (stageBegan is { } began)
            stageSeconds.Add(Now - began);

        bossSeconds.Add(Now - (bossBegan ?? Now));
        stageBegan = Now;
        bossBegan = null;
    }

    private void ReportStuck()
    {
        lastSign.Time = Now;
        Log.Error($"No monster has come or gone for {StuckSeconds} s at stage {stage}:\n{string.Join('\n', Routines.Running)}");
    }
}
