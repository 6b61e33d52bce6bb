namespace Quorvan;

// The two dungeons whose reward grows during the fight: the gold cave by kills and damage, the dice rage by broken health lines.
public sealed partial class GameProcess
{
    private GoldShares caveGold;
    private float LastBossHealthFillAmount, BossHealthMultiplierAcc;

    /// <summary>Of the dungeon being fought. Every battle gets a new one, so a result popup may keep it.</summary>
    public RewardInfo RewardInfo { get; private set; } = new();

    /// <summary>The lines of the dice rage's boss that are broken.</summary>
    public int BossHealthLine { get; private set; }

    public float BossAttackMultiplier { get; private set; } = 1;
    public float BossHealthMultiplier { get; private set; } = 1;

    /// <summary>The first kill carries the remainder.</summary>
    public void GainGoldGoldCave(Character monster)
    {
        if (monster.IsBoss)
            return;

        RewardInfo.Gold += RewardInfo.Gold.IsZero ? caveGold.Last : caveGold.Each;
        RefreshGoldCaveBossHealthUI();
        GameDef.PlayEffect(BattleGraphics.I.GoldEffect, monster.SelfPosition);
    }

    /// <summary>At every change of the boss's health. Who has come this far has earned the whole share of the small monsters.</summary>
    public void GainGoldGoldCaveBoss(Character boss)
    {
        if (IsSettled)
            return;

        float fill = boss.HealthFillAmount;
        RewardInfo.Gold = StageInfo.GoldPerStage * (1 - DataTable.I.GetGoldCaveBossRate() * fill);
        RefreshGoldCaveBossHealthUI();
        if (fill > LastBossHealthFillAmount)
            return;

        LastBossHealthFillAmount -= Info.DungeonGoldCaveBossHealthRate;
        GameDef.PlayEffect(BattleGraphics.I.GoldEffect, boss.SelfPosition);
    }

    /// <summary>The boss's health has run out: each line pays by its size, and he returns stronger until the last is broken.</summary>
    public void GainDiceDiceRageBoss(Character boss)
    {
        int lines = FirstWave.BossHealthLine;
        float growth = Info.DungeonDiceHealthRate * 0.01f, allLines = ((lines - 1) * 0.5f * growth + 1) * lines;
        RewardInfo.SetShare(DungeonInfo.Data, DungeonInfo.Difficulty, BossHealthMultiplierAcc / allLines);

        if (BossHealthLine >= lines - 1)
        {
            boss.Die(Character.eDeadReason.None);
            return;
        }

        BossHealthLine++;
        BossAttackMultiplier += Info.DungeonDiceAttackRate * 0.01f;
        BossHealthMultiplier += growth;
        BossHealthMultiplierAcc += BossHealthMultiplier;
        boss.RefreshAttack();
        boss.RefreshMaxHealth(force: false);
        boss.SetFullHealth();
    }

    private void ResetDiceRage()
    {
        BossHealthLine = 0;
        BossAttackMultiplier = 1;
        BossHealthMultiplier = 1;
        BossHealthMultiplierAcc = 1;
    }

    private void PrepareGoldCave()
    {
        caveGold = GoldShares.Split(StageInfo.GoldPerStage * DataTable.I.GetGoldCaveNormalRate(), FirstWave.MonsterCountList[0]);
        LastBossHealthFillAmount = 1 - Info.DungeonGoldCaveBossHealthRate;
        RewardInfo.SetFake(eCurrency.Gold);
    }

    /// <summary>The gold still to be won: the bar's upper half drains with the small monsters, its lower half with the boss.</summary>
    private void RefreshGoldCaveBossHealthUI()
    {
        float left = 1 - RewardInfo.Gold.ToFillAmount(StageInfo.GoldPerStage), bossRate = DataTable.I.GetGoldCaveBossRate();
        float fill = left > bossRate ? (left - bossRate) / DataTable.I.GetGoldCaveNormalRate() * 0.5f + 0.5f : left / bossRate * 0.5f;
        Display.SetBossHealth(fill, (StageInfo.GoldPerStage - RewardInfo.Gold).ToText());
    }
}
