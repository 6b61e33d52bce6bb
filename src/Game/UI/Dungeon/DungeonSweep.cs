namespace Quorvan;

/// <summary>Runs of a dungeon without fighting them, at the highest difficulty that was cleared.</summary>
/// <param name="Reward">Paid already.</param>
/// <param name="LuckyDrops">How many of the runs paid a multiple.</param>
public sealed record DungeonSweep(RewardInfo Reward, int LuckyDrops)
{
    /// <summary>The keys that a slider from 0 to 1 chooses; a half goes to the even neighbour.</summary>
    public static int KeysAt(float share, int usable) => (int)MathF.Round(share * usable);

    /// <summary>Spends the keys, pays, counts the quests and saves. The caller has tested that the player owns that many.</summary>
    public static DungeonSweep Run(UserDungeonPart dungeon, int keys) => UserContainer.I.SaveAfter(() => SpendAndPay(dungeon, keys));

    private static DungeonSweep SpendAndPay(UserDungeonPart dungeon, int keys)
    {
        var rules = dungeon.DisplayData;
        int luckyDrops = keys < MathF.Ceiling(rules.SweepKeyExpectCount) ? RollEachRun(dungeon, keys) : RollByExpectation(dungeon, keys);
        if (luckyDrops > 0)
            dungeon.OnLeaveLuckyEvent();

        var reward = new RewardInfo();
        int difficulty = Math.Max(dungeon.HighestDifficulty, 1);
        reward.Set(DungeonInfo.Of(rules, difficulty).Data, difficulty, keys + luckyDrops * (rules.LuckyDropMult - 1));
        reward.Give(withRefresh: false);

        GuideQuestObserver.I.Observe(rules.Type, keys);
        PassManager.I.CountPassQuest(eQuest.BossMonsterKill, keys);
        return new DungeonSweep(reward, luckyDrops);
    }

    private static int RollEachRun(UserDungeonPart dungeon, int keys)
    {
        LuckyDropManager.LOG("소탕- 여러번 루프 돌리는 로직으로 진행합니다. (시행 횟수가 적음)");
        int luckyDrops = 0;
        for (int run = 0; run < keys; run++)
        {
            dungeon.UseKey(1);
            LuckyDropManager.LOG($"소탕- {run}번째 소탕 럭키드랍 여부: {dungeon.IsLuckyDrop}");
            luckyDrops += dungeon.IsLuckyDrop ? 1 : 0;
            dungeon.OnLeaveLuckyEvent();
        }

        return luckyDrops;
    }

    private static int RollByExpectation(UserDungeonPart dungeon, int keys)
    {
        LuckyDropManager.LOG("소탕- 기댓값 기반의 시뮬레이션 진행합니다.");
        dungeon.UseKey(keys);
        int luckyDrops = LuckyDropManager.CalcSweepLuckyDrop(dungeon, keys);
        dungeon.IsLuckyDrop = Well512.Range(0, 101) < dungeon.DisplayData.LuckyDropPercent;
        return luckyDrops;
    }
}
