namespace Quorvan;

// The place on the main stage, and what the highest stage earns for minutes away. The formulas grant nothing.
public sealed partial class UserContainer
{
    private const int StagesPerMilestone = 20;

    /// <summary>A cheat: above 0, the minutes that the idle reward pays for.</summary>
    public int DevIdleRewardTime { get; set; }

    public void AddStage(int delta)
    {
        SetStage(BasicData.Stage + delta);
        if (delta <= 0)
            return;

        GuideQuestObserver.I.Observe(eQuest.StageClear);
        RedDot.I.Check(RedDot.KEY_GLORBRIN);
    }

    /// <summary>Standing on a stage means having cleared those before it.</summary>
    public void SetStage(int stage)
    {
        BasicData.Stage = Math.Max(stage, 1);
        BasicData.IsBonusBoxRolled = false;
        int cleared = BasicData.Stage - 1;
        if (cleared <= BasicData.HighestStage)
            return;

        SetHighestStage(cleared);
        if (cleared % StagesPerMilestone == 0)
            AnalyticsManager.I.LogEvent("PlayContent", "Category", nameof(eBattleContent.MainStage), "Step", cleared);
    }

    public void SetHighestStage(int stage)
    {
        BasicData.Stage = Math.Min(BasicData.Stage, stage + 1);
        BasicData.HighestStage = stage;
        GuideQuestObserver.I.Observe(eQuest.HighestStage);
        ContentObserver.I.ObserveCostume(eCostumeGain.HighestStage);
        PassManager.I.UpdatePassQuest(eQuest.HighestStage, stage);
        Save(true);
    }

    public BigValue GetIdleRewardGold(int minutes)
    {
        float stages = DataTable.Info.IdleRewardGoldCorrectMultiplier * minutes / DataTable.Info.IdleRewardGoldInterval;
        return StageInfo.GetGoldPerStage(BasicData.HighestStage) * stages;
    }

    public int GetIdleRewardBluePudding(int minutes)
    {
        var info = DataTable.Info;
        int perBoss = info.BossFirstKillBluePuddingStart + BasicData.HighestStage.Div(info.BossFirstKillBluePuddingEachStage);
        return FloorPercent(minutes.Div(info.IdleRewardBluePuddingInterval) * info.IdleRewardBluePuddingRate * perBoss);
    }

    public int GetIdleRewardVantorPudding(int minutes) => (int)(GetIdleRewardBluePudding(minutes) * 0.1f);

    /// <summary>For each interval, what the normal waves of one stage drop on average.</summary>
    public int GetIdleRewardFairyJewel(int minutes)
    {
        var info = DataTable.Info;
        int monsters = StageInfo.GetStageData(BasicData.HighestStage).NormalMonsterCount * info.MaxWave;
        int perDrop = info.DropFairyJewelStart + BasicData.HighestStage.Div(info.DropFairyJewelEachStage) * info.DropFairyJewelIncrease;
        return minutes.Div(info.IdleRewardFairyJewelInterval) * FloorPercent(monsters * info.DropFairyJewelProbability * perDrop);
    }

    private static int FloorPercent(int percent) => (int)MathF.Floor(percent * 0.01f);
}
