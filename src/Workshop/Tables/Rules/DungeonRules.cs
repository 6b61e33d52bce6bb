/*
 * Checks that dungeons, trial chambers and expeditions have waves to fight, grow harder in order
 * and pay rewards that fit them. Check takes each dungeon with its bands of difficulty, then every
 * group of waves whoever uses it, then the chambers and the expedition. These lean on the same two
 * tables: DungeonData for strength and rewards, DungeonWaveData for the fight. Waves links them by
 * identifier, and an empty answer from it means that a battle could not begin.
 */
using System.Text.RegularExpressions;

namespace Quorvan.Workshop;

/// <summary>Dungeons, trial chambers and the expedition: every battle can begin, can end, and pays what others count on.</summary>
public sealed partial class DungeonRules(TableSet tables) : TableRules(tables)
{
    private const int Maps = 6, SkillsLeftBySeals = 10;

    /// <summary>
    /// Takes one to three digits, a fraction if wanted, and one or two capitals: 1.5B and 999AA
    /// match, 1500 and 1.5b do not.
    /// </summary>
    [GeneratedRegex(@"^\d{1,3}(\.\d+)?[A-Z]{1,2}$")]
    private static partial Regex LetterUnits { get; }

    protected override void Check()
    {
        Exactly(Rows<DungeonDisplayData>(), row => (row.Type, row.CostType), [
            (eBattleContent.DiaWanted, eCurrency.DungeonKey_DiaWanted), (eBattleContent.GoldCave, eCurrency.DungeonKey_GoldCave),
            (eBattleContent.PuddingRush, eCurrency.DungeonKey_PuddingRush), (eBattleContent.DiceRage, eCurrency.DungeonKey_DiceRage)]);
        foreach (var dungeon in Rows<DungeonDisplayData>())
        {
            CheckDungeon(dungeon);
            CheckBands(dungeon, Rows<DungeonData>(row => row.Identifier == dungeon.DungeonIdentifier));
        }
        // Grouping keeps the order of the rows, so the first and last of a group are its first and
        // last wave as written.
        foreach (var waves in Rows<DungeonWaveData>().GroupBy(row => row.Identifier))
            CheckWaves([.. waves]);
        CheckTrialChambers();
        CheckExpedition();
    }

    private List<DungeonWaveData> Waves(int identifier) => Rows<DungeonWaveData>(row => row.Identifier == identifier);

    private void CheckDungeon(DungeonDisplayData row)
    {
        Expect(row, row.TID == (int)row.Type, "saves and unlocks know a dungeon by the number of its type");
        Expect(row, row.SweepKeyExpectCount >= 2, "a sweep could count more lucky runs than runs");
        Expect(row, row.LuckyDropMult > 1, "luck must pay");
        Expect(row, Get<ShopData>(row.CostPackageShopTID).Kind == eShopProduct.CurrencyPackage, "must be a CurrencyPackage");
        Expect(row, Waves(row.DungeonWaveIdentifier).Count > 0, "there are no such waves");

        // Only the first wave is tested for the rules of its dungeon. Take(1) also copes with an
        // empty list, which the line above has already reported.
        foreach (var wave in Waves(row.DungeonWaveIdentifier).Take(1))
        {
            if (row.Type == eBattleContent.DiceRage)
                Expect(wave, wave.Rule is eBattleRule.Solo or eBattleRule.Chase, "the dice boss fights alone");
            if (row.Type != eBattleContent.GoldCave)
                continue;

            Expect(wave, wave.Rule == eBattleRule.Chase && wave.BossHealthLine == 2, "the gold cave is a chase with two bars");
            // Reading the second kind needs a list of at least two slots.
            Expect(wave, wave.MonsterCountList[0] > 0 && wave.MonsterTIDList[1] == 0, "the gold cave has one kind of monster");
        }
    }

    /// <summary>
    /// A band holds from its own difficulty up to the start of the next. Each start is therefore
    /// compared with what the band before gives one difficulty earlier: with bands from 1 and 11,
    /// the basic stage of the second must not be below the first band's stage at 10.
    /// </summary>
    private void CheckBands(DungeonDisplayData dungeon, List<DungeonData> bands)
    {
        Covers(bands, row => (row.Identifier, row.Difficulty), [(dungeon.DungeonIdentifier, 1)]);
        Rises(bands, row => row.Difficulty);
        Follows(bands, (before, row) => row.Stage_Basic >= before.GetStage(row.Difficulty - 1), "is easier than the difficulty before");
        // Rewards are compared slot by slot, so a rise in one slot does not make up for a fall in
        // another.
        Follows(
            bands,
            (before, row) => row.RewardBasicList.Index().All(paid => paid.Item >= before.GetRewardValue(paid.Index, row.Difficulty - 1)),
            "pays less than the difficulty before");

        int gold = eCurrency.Gold.GetID();
        // Null leaves the choice of rewards open. A fixed list must be written in ascending order
        // of ID, because it is compared with the sorted rewards of the row.
        int[]? fixedRewards = dungeon.Type switch
        {
            eBattleContent.GoldCave => [gold],
            eBattleContent.PuddingRush => [eCurrency.VantorPudding.GetID(), eCurrency.BluePudding.GetID()],
            _ => null,
        };
        foreach (var row in bands)
        {
            // Except drops empty slots and also repeats, so gold, 0, gold counts as gold alone.
            if (fixedRewards is null)
                Expect(row, row.RewardTIDList.All(item => item == 0 || item != gold && IsGrantable(item)), "cannot be given here");
            else
                Expect(row, row.RewardTIDList.Except([0]).Order().SequenceEqual(fixedRewards),
                    $"must be {string.Join(" and ", fixedRewards)}");
        }
    }

    private void CheckWaves(List<DungeonWaveData> waves)
    {
        // The rule, the map and the time limit of the whole battle are asked of this wave alone.
        var first = waves[0];
        var last = waves[^1];
        Counts(waves, row => row.Wave);
        Expect(first, first.Rule != eBattleRule.None && first.StagePresetTID != 0 && first.TimeLimit > 0,
            "the first wave needs all of them");
        // The pattern fails both for a boss that has no row and for one without a skeleton.
        Expect(last, Find<MonsterData>(last.BossMonsterTID) is { BossSkeletonName: not None }, "a boss with a skeleton ends the battle");
        if (first.Rule == eBattleRule.Chase)
            Expect(last, last.BossPosition == eBossPosition.OutsidePoint, "a hunted boss waits outside");
        // Only the last wave must be free of monsters; with a single wave there would be nothing
        // to break through.
        if (first.Rule == eBattleRule.WaveBreak)
            Expect(last, waves.Count > 1 && last.MonsterCountList.Sum() == 0, "the boss has the last of several waves to itself");

        foreach (var row in waves)
        {
            Expect(row, row.MonsterTIDList.SequenceEqual(first.MonsterTIDList), "the kinds are read from the first wave");
            // Pairs each count with the kind in the same slot: 5 of kind 0 is reported, while 0 of
            // kind 0 or 0 of a real kind passes.
            Expect(row, row.MonsterCountList.Zip(first.MonsterTIDList).All(kind => kind is not ( > 0, 0)), "counts monsters of no kind");
            // Under WaveBreak the waves before the last may do without a boss; under the other
            // rules every wave has one.
            Expect(row, row.BossMonsterTID != 0 || first.Rule == eBattleRule.WaveBreak, "this rule needs a boss");
            Expect(row, row.BossMonsterTID == 0 || row.BossHealthLine > 0, "a boss needs a bar");
        }
    }

    private void CheckTrialChambers()
    {
        var chambers = Rows<TrialChamberData>();
        var skills = Rows<SkillData>(row => row.Type == eSkillType.Hero);
        Rises(chambers, row => Get<DungeonData>(row.DungeonTID).Stage_Basic);
        // Once a chamber is closed, those after it must be closed too: open, open, closed passes,
        // open, closed, open does not.
        Follows(chambers, (before, row) => before.Active || !row.Active, "lies behind a closed chamber");
        // Texts that do not match are left out before they are converted; the loop below reports
        // them.
        Rises(chambers.Where(row => LetterUnits.IsMatch(row.CombatPower)), row => (double)BigValue.FromText(row.CombatPower));
        foreach (var row in chambers)
        {
            var battle = Get<DungeonData>(row.DungeonTID);
            // Empty slots are removed first, or two of them would look like a seal used twice.
            var seals = row.SealedSkillElementList.Where(element => element != eSkillElement.None).ToList();
            Expect(battle, battle.Difficulty == row.TID, $"is saved as progress, so it must be the chamber's TID {row.TID}");
            Expect(battle, battle.IsAbsoluteStage && battle.RewardTIDList.Sum() == 0, "a chamber is of fixed strength and pays no items");
            Expect(row, Waves(row.DungeonWaveIdentifier).Count > 0, "there are no such waves");
            Expect(row, LetterUnits.IsMatch(row.CombatPower), "is written like 1.5B");
            Expect(row, seals.Count > 0 && seals.Distinct().Count() == seals.Count,
                "needs seals, each once", nameof(row.SealedSkillElementList));
            // Counts the hero skills of elements that are not sealed: seals on fire and ice must
            // leave ten skills of the others.
            Expect(row, skills.Count(skill => !seals.Contains(skill.Element)) >= SkillsLeftBySeals,
                "leaves too few skills", nameof(row.SealedSkillElementList));
        }
    }

    private void CheckExpedition()
    {
        var areas = Rows<ExpeditionData>();
        Exactly(areas, row => row.TID, Enumerable.Range(1, UserExpeditionData.MAX_AREA));
        Exactly(Rows<ExpeditionDungeonWaveData>(), row => row.TID, Enumerable.Range(1, Maps));
        // Shared by all areas, so Add turns down a battle that stands twice in one area as well as
        // one that stands in two.
        HashSet<int> battles = [];
        foreach (var row in areas)
        {
            // With maps 1 and 2 here and 2 and 3 elsewhere, map 1 is left and the area passes;
            // with only map 2 it would fail.
            var others = areas.Where(area => area != row).SelectMany(area => area.StagePresetTIDList);
            Expect(row, row.StagePresetTIDList.Except(others).Any(), "without a map of its own the area may find all of them taken");
            Expect(row, row.DungeonTIDList.All(battles.Add), "a battle stands twice");
            foreach (var battle in row.DungeonTIDList.Select(Get<DungeonData>))
                Expect(battle, !battle.IsAbsoluteStage && battle.Stage_Increase == 0, "an expedition is as strong as the player");
        }
        foreach (var row in Rows<ExpeditionDungeonWaveData>())
            Expect(row, row.DungeonWaveIdentifierList.All(identifier => Waves(identifier).Count > 0), "there are no such waves");

        // Zones need a reward of both sorts, for the last and for the others.
        Covers(Rows<ExpeditionZoneRewardData>(), row => row.LastReward, [false, true]);
        foreach (var row in Rows<ExpeditionZoneRewardData>())
        {
            // The type is written in the row and in the item, and the two must agree.
            Expect(row, IsGrantable(row.RewardTID) && Get<ItemData>(row.RewardTID).RewardType == row.RewardType, "cannot be given");
            Expect(row, row.RewardType != eReward.TimeBox || row.Amount == 1, "boxes come one by one");
        }
    }
}
