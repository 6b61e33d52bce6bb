namespace Quorvan;

/// <summary>Decides when a dungeon pays a multiple of its reward. Every unlucky roll improves the next.</summary>
public static class LuckyDropManager
{
    /// <summary>In place of the last roll: a lucky drop has just happened, or a new day has begun.</summary>
    public const int NO_LUCKYDROP_NUM = 101, MAKE_LUCKYDROP_NUM = -1;

    public static bool SHOW_LOG { get => Stage.Service<Switch>().IsOn; set => Stage.Service<Switch>().IsOn = value; }

    /// <summary>Answers whether the next clear is lucky.</summary>
    public static bool CalcLuckyDrop(
        UserDungeonPart dungeon, ref int dailyKeyConsumeCount, ref int luckyDropNum, ref int luckyDropProbStack)
    {
        var rules = dungeon.DisplayData;
        LOG($"열쇠 소모 체크: \n누적 소모치: {dailyKeyConsumeCount} / 필요치: {rules.LuckyDropMinClearCount}");
        if (dailyKeyConsumeCount < rules.LuckyDropMinClearCount)
        {
            luckyDropProbStack = 0;
            return Unlucky($"열쇠 소모 부족- 현재 누적 소모 열쇠: {dailyKeyConsumeCount}");
        }

        if (dungeon.LastDifficulty < 2)
            return Unlucky("스킵 - 난이도 낮음.");

        if (luckyDropNum >= NO_LUCKYDROP_NUM)
        {
            luckyDropNum = 0;
            return Unlucky("스킵 - 바로 전에 발동되었음.");
        }

        luckyDropNum = Well512.Range(0, 101);
        LOG($"계산 중:\n 현재 랜덤: {luckyDropNum} vs 기본 확률 {rules.LuckyDropPercent} + 가중치 {luckyDropProbStack}");
        if (luckyDropNum > rules.LuckyDropPercent + luckyDropProbStack)
        {
            luckyDropProbStack += rules.LuckyDropWeight;
            return Unlucky($"발동 안 됨- 가중치 추가됨: {luckyDropProbStack}");
        }

        dailyKeyConsumeCount = 0;
        luckyDropProbStack = 0;
        luckyDropNum = NO_LUCKYDROP_NUM;
        LOG("적용! + 변수 초기화");
        return true;
    }

    /// <summary>The lucky drops in a sweep of many keys: the expected number, give or take a twentieth.</summary>
    public static int CalcSweepLuckyDrop(UserDungeonPart dungeon, int totalCount)
    {
        float expected = totalCount / dungeon.DisplayData.SweepKeyExpectCount;
        int spread = Math.Max((int)(expected * 0.05f), 1);
        return (int)MathF.Ceiling(expected) + Well512.Range(-spread, spread + 1);
    }

    public static void LOG(string message)
    {
        if (SHOW_LOG)
            CDebug.Log("럭키드랍", "FFFFFF", message);
    }

    private static bool Unlucky(string reason)
    {
        LOG(reason);
        return false;
    }

    private sealed class Switch
    {
        public bool IsOn { get; set; }
    }
}
