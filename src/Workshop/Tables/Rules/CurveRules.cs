/*
 * Rebuilds the curves of upgrades and stages from their rows and looks for places where the player
 * would stall. Check first tests the upgrades, then passes those of attack and health to
 * CheckStages, because the strength of monsters and the gold of a stage are derived from them.
 * There a local function works out each stage, and neighbouring stages are compared up to
 * LastStage.
 */
namespace Quorvan.Workshop;

/// <summary>Basic upgrades and stages: the road must climb without a dip or a wall. Floats are exact enough to see its shape.</summary>
public sealed class CurveRules(TableSet tables) : TableRules(tables)
{
    private const int LastStage = 3000;

    // Late heroes grow by half a percent a day, so a step that is a gate at first would hold them for weeks.
    private const int FirstSteadyStage = 22, FirstLateStage = 1001;
    /// <summary>
    /// The first bounds the larger of the two growth factors, the second the product of both.
    /// </summary>
    private const double SteepestStep = 1.8, SteepestLateStep = 1.2;

    /// <summary>
    /// These must outlast LastStage, so CheckUpgrade asks them for a high enough MaxLevel.
    /// </summary>
    private static readonly eStatus[] Endless = [eStatus.Attack, eStatus.Health, eStatus.HealthRecovery];
    private static readonly eStatus[] Shots = [eStatus.DoubleShotDamageRate, eStatus.TripleShotDamageRate, eStatus.QuadrupleShotDamageRate];

    protected override void Check()
    {
        // Needs each kind at most once, since ToDictionary throws on a second.
        var upgrades = Rows<BasicUpgradeData>().ToDictionary(row => row.Kind);
        Exactly(upgrades.Values, row => row.Kind, [.. Endless, eStatus.CriticalRate, eStatus.CriticalDamageRate, .. Shots]);
        foreach (var row in upgrades.Values)
            CheckUpgrade(row, upgrades);

        // Without both curves no stage can be worked out, so the stages are left alone.
        if (upgrades.TryGetValue(eStatus.Attack, out var attack) && upgrades.TryGetValue(eStatus.Health, out var health))
            CheckStages(Rows<StageData>(), attack, health);
    }

    /// <summary>
    /// Level 1 gives exactly Value_Basic, because the growth is multiplied by level - 1.
    /// </summary>
    private static double Value(BasicUpgradeData row, int level) =>
        row.Value_Basic + (row.Value_Amplify * (level / row.NeedGold_Divide) + 1.0) * row.Value_Increase * (level - 1) * row.Value_Correct;

    /// <summary>
    /// Level 1 costs NeedGold_Basic. The power doubles the growing part at level NeedGold_Divide
    /// and makes it fourfold at twice that level.
    /// </summary>
    private static double Price(BasicUpgradeData row, int level) => row.NeedGold_Basic + (level - 1.0) * (level / row.NeedGold_Step + 1)
        * row.NeedGold_Increase * row.NeedGold_Correct * Math.Pow(2, level / row.NeedGold_Divide);

    private void CheckUpgrade(BasicUpgradeData row, Dictionary<eStatus, BasicUpgradeData> upgrades)
    {
        Expect(row, !Shots.Contains(row.Kind) || row.UnlockKind != eStatus.None, "extra shots come from unlocking, so they need a lock");
        if (Endless.Contains(row.Kind))
        {
            // Stage 3000 is measured at level 3000 times the rate, and a fifth is added as
            // reserve: a rate of 2 needs a MaxLevel above 7200.
            Expect(row, row.MaxLevel > 1.2 * LastStage * Info.BattleHeroStageRate, $"ends before stage {LastStage}");
            Expect(row, row.NeedGold_Basic >= 1 && row.Value_Correct > 0, "levels must cost and give something");
        }
        if (row.UnlockKind == eStatus.None)
            return;

        // If the kind that unlocks this one has no row, the comparison with null is false and the
        // row is reported too.
        Expect(row, row.UnlockLevel <= upgrades.GetValueOrDefault(row.UnlockKind)?.MaxLevel, "can never be reached");
        // Follows the locks, one hop for each upgrade at most. An open chain runs out by then and
        // leaves null: A behind B, with B free, ends after two hops. If A and B lock each other,
        // two hops lead back to A and the row is reported.
        var opener = row;
        for (int i = 0; i < upgrades.Count && opener is not null; i++)
            opener = upgrades.GetValueOrDefault(opener.UnlockKind);
        Expect(row, opener?.UnlockKind is null, "the locks form a circle");
    }

    private void CheckStages(List<StageData> bands, BasicUpgradeData attack, BasicUpgradeData health)
    {
        var first = bands[0];
        // The cast keeps the fraction: rates of 1 and 4 give the normal waves 0.2 of the gold,
        // where whole numbers would give 0.
        double waveShare = (double)Info.StageGoldNormalWaveRate / (Info.StageGoldNormalWaveRate + Info.StageGoldBossWaveRate);
        double goldOfWave = At(1).Gold * waveShare / Info.MaxWave;
        double jewelsOfOne = Info.MaxWave * Info.DropFairyJewelProbability * Info.DropFairyJewelStart / 100.0;
        Expect(first, first.MinStage == 1, "the first row begins at 1");
        Expect(first, goldOfWave / first.NormalMonsterCount >= Info.DropGoldCoinCount_Normal, "coins would be worth less than 1");
        Expect(first, first.NormalMonsterCount * jewelsOfOne >= 1, "early idle rewards would hold no fairy jewels");

        // Stages are compared one by one rather than row by row, so a jump where one band hands
        // over to the next is seen as well.
        var before = At(1);
        for (int stage = 2; stage <= LastStage; stage++)
        {
            var now = At(stage);
            var tougher = now.Health / before.Health;
            var fiercer = now.Attack / before.Attack;
            // Before stage 22 steep steps are allowed. From 1001 on two mild steps can be a wall
            // together: 1.1 times 1.1 is 1.21, above 1.2.
            bool isWall = stage >= FirstSteadyStage && Math.Max(tougher, fiercer) >= SteepestStep
                || stage >= FirstLateStage && tougher * fiercer > SteepestLateStep;
            Expect(now.Band, tougher > 1, $"health falls at stage {stage}", nameof(StageData.Monster_HP_CorrectIncrease));
            Expect(now.Band, fiercer > 1, $"attack falls at stage {stage}", nameof(StageData.Monster_ATK_CorrectIncrease));
            Expect(now.Band, !isWall, $"stage {stage} is a wall", nameof(StageData.MinStage));
            Expect(now.Band, now.Gold >= before.Gold, $"gold falls at stage {stage}", nameof(StageData.DropGold_Correct));
            before = now;
        }

        (StageData Band, double Health, double Attack, double Gold) At(int stage)
        {
            // Takes the last row that has begun, which relies on the rows being in order of
            // MinStage.
            var row = bands.FindLast(row => row.MinStage <= stage) ?? first;
            int level = stage * Info.BattleHeroStageRate, paid = Info.StageGoldAttackLevelMultiplier;
            // The curves cross over: monster health follows the hero's attack, monster attack the
            // hero's health. Gold is the price of the next few attack levels: with 5 levels a
            // stage, stage 1 pays for 1 to 5 and stage 2 for 6 to 10, so no level is paid twice.
            return (
                row,
                (stage / row.Monster_HP_Divide + 1) * Value(attack, level) * row.Monster_HP_Correct * row.Monster_HP_CorrectIncrease,
                (stage / row.Monster_ATK_Divide + 1) * Value(health, level) * row.Monster_ATK_Correct * row.Monster_ATK_CorrectIncrease,
                Enumerable.Range((stage - 1) * paid + 1, paid).Sum(bought => Price(attack, bought)) * row.DropGold_Correct);
        }
    }
}
