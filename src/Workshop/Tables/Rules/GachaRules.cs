/*
 * Checks the tables behind draws: their sizes and prices, their levels and the odds of each item.
 * Check settles the shared tables first and then runs CheckDraw for each category, which matches
 * the drawn rows to the items that exist. CheckDraw hands each level with its column of odds to
 * CheckLevel, which adds them up by grade and compares them with the displayed rates.
 */
namespace Quorvan.Workshop;

/// <summary>Draws: complete odds that add up, and that are the ones players are told.</summary>
public sealed class GachaRules(TableSet tables) : TableRules(tables)
{
    private const float Tolerance = 0.001f;

    /// <summary>
    /// Only these need odds that add up to 100, displayed rates and rewards for levels; treasures
    /// are spared all three.
    /// </summary>
    private static readonly eCategory[] Published = [eCategory.Gear, eCategory.Skill, eCategory.Buddy];

    protected override void Check()
    {
        Covers(Rows<GachaGradeData>(), row => row.Grade, Grades);
        NeverFalls(Rows<GachaGradeData>(), row => row.UnlockAttendance);
        Exactly(Rows<GachaNumberData>(), row => row.Kind, Members<eGachaQuantity>());
        foreach (var row in Rows<GachaNumberData>())
            Expect(row, row.MaxNumber >= row.BasicNumber, "the most is below the least");
        // Sorted by kind, the three rows fall into place as free, small and large. With another
        // number of rows the prices are not compared.
        if (Rows<GachaNumberData>().OrderBy(row => row.Kind).ToList() is [var free, var small, var large])
            CheckPrices(free, small, large);
        foreach (var row in Rows<GachaLevelUpRewardData>())
            Expect(row, IsReward(row.RewardType, row.RewardTID), "there is no such reward");

        Covers(Rows<GachaData>(), row => row.Category, [.. Published, eCategory.Treasure]);
        Exactly(Rows<GachaRateDisplayData>(), row => (row.Category, row.Grade), [
            .. from category in Published from grade in Grades select (category, grade)]);

        CheckDraw<GachaGearData>(eCategory.Gear, Rows<GearData>(), row => row.ProbabilityList);
        CheckDraw<GachaSkillData>(eCategory.Skill, Rows<SkillData>(row => row.Type == eSkillType.Hero), row => row.ProbabilityList);
        CheckDraw<GachaBuddyData>(eCategory.Buddy, Rows<BuddyData>(), row => row.ProbabilityList);
        CheckDraw<GachaTreasureData>(eCategory.Treasure, Rows<TreasureData>(), row => [.. row.ProbabilityList]);
    }

    /// <summary>Free draws add items to the others, at both sizes.</summary>
    private void CheckPrices(GachaNumberData free, GachaNumberData small, GachaNumberData large)
    {
        const int MostVideos = 1000;
        // Tries each number of videos from 0 to 999. Multiplying crosswise compares items per cost
        // without dividing: 15 items for 100 against 35 for 300 gives 35 * 100 = 3500, below 15 *
        // 300 = 4500, so the large draw fails.
        bool isLargeWorthIt = Enumerable.Range(0, MostVideos).All(videos =>
        {
            int freeNumber = free.GetNumber(videos, 0);
            return large.GetNumber(videos, freeNumber) * Info.GachaSmallCost >= small.GetNumber(videos, freeNumber) * Info.GachaLargeCost;
        });
        Expect(large, isLargeWorthIt, "an item of the large draw costs more than one of the small", nameof(large.BasicNumber));
    }

    private void CheckDraw<T>(eCategory category, IEnumerable<TableRow> items, Func<T, IReadOnlyList<float>> oddsOf) where T : TableRow
    {
        var rows = Rows<T>();
        // An item without a grade becomes None and is sorted and summed as such.
        eGrade Grade(T row) => GradeOf(category, row.TID) ?? eGrade.None;
        Exactly(rows, row => row.TID, [.. items.Select(item => item.TID)]);
        Follows(rows, (before, row) => Grade(row) >= Grade(before), "lower grades come first, or locked ones are drawn");

        var levels = Rows<GachaData>(row => row.Category == category);
        Counts(levels, row => row.Level);
        Rises(levels, row => row.NeedExp);
        NeverFalls(levels, row => (int)row.HighGrade);
        if (Published.Contains(category))
        {
            var rewards = Rows<GachaLevelUpRewardData>(row => row.Category == category);
            // The first level is where players start, so rewards begin with the second.
            Exactly(rewards, row => (row.Category, row.Level), levels.Skip(1).Select(level => (category, level.Level)));
        }

        // The position of a level is also its column in the odds: the first level reads column 0.
        // The length is tested before that column is read, and the first row stands for all the
        // others.
        foreach (var (i, level) in levels.Index())
        {
            Expect(level, i > 0 || level.NeedExp == 0, "the first level is free");
            Expect(level, i < oddsOf(rows[0]).Count, "there is no column of odds for it", nameof(level.Level));
            if (i < oddsOf(rows[0]).Count)
                CheckLevel(level, i, rows[^1], rows.ToLookup(Grade, row => oddsOf(row)[i]));
        }
    }

    private void CheckLevel(GachaData level, int column, TableRow lastRow, ILookup<eGrade, float> odds)
    {
        // Works both ways: a grade up to HighGrade without odds is reported, and so is a higher
        // one that has some. A grade with no rows sums to 0.
        Expect(level, Grades.All(grade => odds[grade].Sum() > 0 == grade <= level.HighGrade), "exactly the grades up to it must have odds");
        if (!Published.Contains(level.Category))
            return;

        // Adds in float from row to row, where Sum would add in double, so the rounding of float
        // is part of the result. Aggregate needs at least one row. A total of 99.9995 passes,
        // 99.99 does not.
        float sum = odds.SelectMany(grade => grade).Aggregate((a, b) => a + b);
        Expect(lastRow, Math.Abs(sum - 100) < Tolerance,
            $"level {level.Level} adds up to {sum}, not 100", nameof(GachaGearData.ProbabilityList));
        foreach (var shown in Rows<GachaRateDisplayData>(row => row.Category == level.Category))
        {
            // The displayed rate belongs to a whole grade, so the odds of its items are added
            // before comparing, with a tenth of the tolerance.
            float real = odds[shown.Grade].Sum();
            Expect(shown, Math.Abs(shown.ProbabilityList[column] - real) < Tolerance / 10, $"at level {level.Level} the odds are {real}");
        }
    }
}
