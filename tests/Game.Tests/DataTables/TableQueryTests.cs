/*
 * Checks the lookups and formulas that the game asks of its tables, each against a few rows made
 * up for the case. A test names just the columns that matter, the rest stay zero or empty, and
 * `Use` returns the `DataTable` to query. The expected numbers are worked out by hand from those
 * rows, so a changed formula shows up here as a changed number. One test reads the shipped tables
 * instead, to catch texts whose variables nobody fills.
 */
namespace Quorvan.Tests;

public sealed class TableQueryTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The band with the highest start not above the difficulty counts, and growth is measured from
    /// that start: 15 lies in the band from 10, so 100 + (15 - 10) * 10 = 150, and 25 gives 500 + 5
    /// * 20 = 600. Below the first band the result is null, while an unknown identifier throws.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(15, 150)]
    [InlineData(20, 500)]
    [InlineData(25, 600)]
    public void A_difficulty_falls_into_the_last_band_that_it_has_reached(int difficulty, int? stage)
    {
        object Band(int from, int basic, int increase) =>
            new { TID = from, Identifier = 1, Difficulty = from, Stage_Basic = basic, Stage_Increase = increase };
        var tables = new TestTables().Rows<DungeonData>(Band(1, 10, 1), Band(10, 100, 10), Band(20, 500, 20)).Use();

        Assert.Equal(stage, tables.GetDungeonData(1, difficulty)?.GetStage(difficulty));
        Assert.Throws<KeyNotFoundException>(() => tables.GetDungeonData(2, difficulty));
    }

    /// <summary>
    /// A bracket opens only above its stage: 100 still gets the quests of 50, and 101 those of 100.
    /// Stage 0 gets the lowest bracket although it has passed none.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(100, 50)]
    [InlineData(101, 100)]
    public void Daily_quests_change_once_a_bracket_is_passed(int highestStage, int bracket)
    {
        var tables = new TestTables().Rows<DailyQuestData>(
            [.. new[] { 0, 50, 100 }.Select(stage => new { TID = stage + 1, StageCondition = stage })]);

        Assert.Equal(bracket, Assert.Single(tables.Use().GetDailyQuestList(highestStage)).StageCondition);
    }

    [Fact]
    public void Attack_speed_stands_in_no_section_of_combat_power()
    {
        // The attack speed row has weight in two sections and must still be missing from both
        // lists, yet remain reachable by its status.
        var tables = new TestTables().Rows<CombatPowerStatusData>(
            new { TID = 1, Status = eStatus.AttackSpeed, AttackSection = 1f, HealthSection = 1f },
            new { TID = 2, Status = eStatus.Attack, AttackSection = 1f, OtherSection = 1f }).Use();

        Assert.Equal(2, Assert.Single(tables.GetCombatPowerStatusAttackList()).TID);
        Assert.Equal(2, Assert.Single(tables.GetCombatPowerStatusOtherList()).TID);
        Assert.Empty(tables.GetCombatPowerStatusHealthList());
        Assert.Equal(1, tables.GetCombatPowerStatusData(eStatus.AttackSpeed).TID);
    }

    [Fact]
    public void A_collection_is_found_only_by_what_can_be_collected()
    {
        // Gear 5 is listed twice but must yield TID 3 once. The last three pairs must find
        // nothing: a category that is not collected here, no category, and an item of 0.
        eCategory[] categories = [eCategory.Gear, eCategory.Gear, eCategory.Treasure, eCategory.None, eCategory.Skill];
        int[] items = [5, 5, 9, 7, 0];
        var tables = new TestTables().Rows<CollectionData>(new { TID = 3, CategoryList = categories, ReqList = items }).Use();

        var found = categories.Zip(items, tables.GetCollectionTIDByRequireItem).ToList();

        Assert.Equal([3], found[0]!);
        Assert.All(found.Skip(2), Assert.Null);
    }

    [Fact]
    public void A_treasure_is_drawn_only_at_levels_where_it_has_weight()
    {
        // Position n - 1 of the list holds the weight for level n. At level 2 the first row weighs
        // 0 and drops out, which leaves (TID 2, weight 2).
        var tables = new TestTables().Rows<GachaTreasureData>(
            new { TID = 1, ProbabilityList = new[] { 10, 0, 5, 0, 0 } }, new { TID = 2, ProbabilityList = new[] { 1, 2, 0, 0, 0 } }).Use();

        Assert.Equal([(2, 2)], tables.GetGachaTreasureDataByLevel(2)!);
        // Levels 0 and 6 lie outside the five columns and give null, whereas levels 4 and 5 exist
        // but give empty lists. The totals below are 0 in both situations; level 1 adds up to 10 +
        // 1 = 11.
        Assert.Equal([null, 2, 1, 1, 0, 0, null], Enumerable.Range(0, 7).Select(level => tables.GetGachaTreasureDataByLevel(level)?.Count));
        Assert.Equal([0, 11, 2, 5, 0, 0, 0], Enumerable.Range(0, 7).Select(tables.GetGachaTreasureDataTotalProb));
    }

    [Fact]
    public void Trait_grades_come_as_often_as_they_weigh()
    {
        var tables = new TestTables().Rows<BuddyTraitGradeData>(
            new { TID = 1, Probability = 3 }, new { TID = 2, Probability = 0 }, new { TID = 3, Probability = 1 }).Use();

        var drawn = Enumerable.Range(0, 2000).CountBy(_ => tables.GetBuddyTraitRandomGrade()).ToDictionary();

        Assert.Equal([1, 3], drawn.Keys.Order());
        // Grade 3 has 1 of 4 shares, so 500 of 2000 draws are expected. The standard deviation is
        // about 19, which puts the limits more than three deviations away and makes a chance
        // failure rare.
        Assert.InRange(drawn[3], 430, 570);
    }

    [Fact]
    public void A_count_raises_the_last_pass_reward_that_it_reaches()
    {
        var tables = new TestTables().Rows<PassItemData>(
            [.. new[] { 10, 20, 30 }.Select(goal => new { TID = goal, ConditionKind = eQuest.MonsterKill, ConditionValue = goal })]).Use();

        // A count equal to the goal already reaches it, so 20 finds the second reward. A count
        // below the first goal finds none, nor does a quest kind without rows.
        Assert.Equal(20, tables.GetPassItemData(eQuest.MonsterKill, 20)?.TID);
        Assert.Null(tables.GetPassItemData(eQuest.MonsterKill, 5));
        Assert.Null(tables.GetPassItemData(eQuest.HighestStage, 25));
    }

    [Fact]
    public void The_price_of_an_item_level_stops_rising()
    {
        var tables = new TestTables()
            .Rows<ItemVariableGradeData>(new { TID = 1, Grade = eGrade.Rare, LastLevelUpLevel = 10, LevelUpCost = 2 }).Use();

        // The numbers fit a cost of 2 plus the level, with the level capped at 10: 2 + 3 = 5, and
        // 2 + 10 = 12 for level 30.
        Assert.Equal((5, 12), (tables.GetItemLevelUpCost(eGrade.Rare, 3), tables.GetItemLevelUpCost(eGrade.Rare, 30)));
    }

    /// <summary>
    /// A maximum of 50 with 10 levels per limit break makes five values and four steps. Each step
    /// is (55 - 10) / 4 cut to 11, so the last value is 54 and not 55. With a maximum of 10 there
    /// are no steps to divide by, and the value must stay at 10.
    /// </summary>
    [Theory]
    [InlineData(50, new[] { 10, 21, 32, 43, 54 })]
    [InlineData(10, new[] { 10, 10, 10, 10, 10 })]
    public void A_passive_grows_in_whole_steps(int maxLevel, int[] values)
    {
        var passive = new TestTables().Tune(new { CostumeMaxLevel = maxLevel, CostumeLevelPerLimitBreak = 10 })
            .Rows<CostumePassiveData>(new { TID = 1, FirstValue = 10, MaxValue = 55 }).Use().GetCostumePassiveData(1)!;

        Assert.Equal(values, Enumerable.Range(1, 5).Select(level => passive.GetValue(level)));
    }

    /// <summary>
    /// At level 3 the damage is 65 * (1 + 0.5 * 2) = 130. Solidarity counts for the costume skill
    /// alone: 130 * 1.25 = 162.5, shown as 162. The buff is -20 - 0.25 * 2 = -20.5, shown without
    /// its sign. The skill has one buff, so the second variable stays as written.
    /// </summary>
    [Theory]
    [InlineData(eSkillType.Hero, "130%")]
    [InlineData(eSkillType.Costume, "162%")]
    public void A_skill_tells_its_numbers_in_green(eSkillType type, string damage)
    {
        Localization.UseTable(Localization.MainTable, "en", ("desc", "{damage} {hit_interval} {buff_value1} {buff_value2}"));
        var skill = new TestTables()
            .Rows<SkillData>(new { TID = 1, Type = type, DescKey = "desc", Attack = 65, AttackMulitiplier = 0.5f, HitInterval = 0.1f })
            .Rows<SkillBuffData>(new { TID = 1, SkillTID = 1, BasicValue = -20f, AddValue = -0.25f }).Use().GetSkillData(1)!;

        Assert.Equal(
            $"<color=#52c546>{damage}</color> <color=#52c546>0.1</color> <color=#52c546>20.5%</color> {{buff_value2}}",
            skill.GetDesc(level: 3, solidarity: 0.25));
    }

    [Fact]
    public void No_shipped_skill_passive_or_lock_leaves_a_variable_unfilled()
    {
        foreach (string locale in Localization.Locales)
        {
            Localization.Locale = locale;
            // Skills whose key is "_" are left out of the check.
            var skills = DataTable.I.GetSkillDataList().FindAll(skill => skill.DescKey != "_").Select(skill => skill.GetDesc(1, 0));
            var passives = DataTable.I.GetCostumePassiveDataList().Select(passive => passive.GetDesc(1));
            var locks = DataTable.I.GetContentUnlockDataList().Select(unlock => unlock.GetLockToastMessage());
            Assert.All(skills.Concat(locks).Concat(passives), text => Assert.DoesNotContain("{", text));
        }
    }

    [Fact]
    public void A_lock_names_its_quest_by_the_place_in_the_chain()
    {
        Localization.UseTable(Localization.MainTable, "en", ("toast_0009", "after quest {quest}"));
        var tables = new TestTables().Rows<GuideQuestData>(new { TID = 10 }, new { TID = 70 })
            .Rows<ContentUnlockData>(new { TID = 1, ConditionType = eContentUnlockCondition.GuideQuestComplete, ConditionValue = 70 })
            .Use();

        // TID 70 is the second guide quest row, so the text must say 2 and not 70.
        Assert.Equal("after quest 2", tables.GetContentUnlockData(1)!.GetLockToastMessage());
    }
}
