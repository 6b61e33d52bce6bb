/*
 * Spoils the game's real tables in memory and checks that the table rules and the asset check
 * report it. The texts are loaded once and shared by the tests. Break changes one cell, and With
 * builds a new TableSet around the changed text, so the shared texts stay as they are. The checks
 * add to the Problems of that set, where the tests look for the expected message and let others
 * stand beside it, as one slip may break several rules.
 */
using System.Text.RegularExpressions;
using Quorvan.Workshop;

namespace Quorvan.Tests;

/// <summary>Each test breaks one line of the real tables, as a designer might, and reads what the build says.</summary>
public sealed partial class TableCheckTests
{
    private static readonly string Root = Path.GetFullPath("../..", AssetLibrary.ShippedFolder);
    /// <summary>
    /// Needs Root, and static fields are set in the order written, so it must stay below it.
    /// </summary>
    private static readonly (string Path, string Text)[] Sources = [.. TableSet.Sources(new Workbench(Root, ""))];

    /// <summary>
    /// A list in brackets is one cell even with blanks inside, so "[0 77 0]" counts once. The
    /// bracket form has to come first, or the other one would take "[0" alone.
    /// </summary>
    [GeneratedRegex(@"\[[^\]]*\]|\S+")]
    private static partial Regex Cell { get; }

    [Theory]
    [InlineData("SkillData", "1001", "Grade", "Shiny", "'Shiny' is no eGrade")]
    [InlineData("SkillData", "1001", "Grade", "3", "'3' is no eGrade")]
    [InlineData("SkillData", "1001", "Range", "1,5", "'1,5' is no Single")]
    [InlineData("SkillData", "1001", "Attack", "-5", "must not be negative")]
    [InlineData("SkillData", "1001", "HitCount", "0", "must be above 0")]
    [InlineData("MonsterData", "1001", "SkillTIDList", "[0 0]", "takes 3 values")]
    [InlineData("MonsterData", "1001", "SkillTIDList", "[0 77 0]", "there is no SkillData 77")]
    [InlineData("MonsterData", "1001", "SkillTIDList", "[1001 0 0]", "only monster skills")]
    [InlineData("StagePresetData", "101", "NormalMonsterTIDList", "[1001 0 1003]", "there is no MonsterData 0")]
    [InlineData("StageData", "50", "Monster_HP_CorrectIncrease", "0.5", "health falls")]
    [InlineData("BasicUpgradeData", "1", "UnlockKind", "CriticalRate", "circle")]
    [InlineData("LongPressData", "1", "PressCountList", "[41 0]", "must rise")]
    [InlineData("CombatPowerStatusData", "19", "HealthSection", "0.01", "restart")]
    [InlineData("CombatPowerStatusData", "19", "Status", "GoldRate", "restart")]
    [InlineData("GearData", "1002", "EquippedEffect", "1", "must rise")]
    [InlineData("CostumePassiveData", "101", "MaxValue", "101", "equal steps")]
    [InlineData("BuddyTraitGradeData", "5", "Probability", "1", "exactly 4 grades")]
    [InlineData("CollectionData", "101", "BuffValue", "0.2", "only whole numbers are paid")]
    [InlineData("GachaRateDisplayData", "1", "ProbabilityList", "[81 66 56 48 41 35 30 26 23 20 18]", "the odds are 80")]
    [InlineData("GachaNumberData", "3", "BasicNumber", "29", "costs more than one of the small")]
    [InlineData("LabData", "101", "CostType", "Gold", "plain price")]
    [InlineData("ShopItemData", "200101", "Kind", "Costume", "sell a costume as an Item")]
    [InlineData("PassItemData", "1001003", "Hash", "1001002", "stands twice")]
    [InlineData("PrescribedMailData", "1", "ExpireDateTime", "Hour", "gone at once")]
    [InlineData("ContentDateTimeData", "1002", "StartDate", "22.03.2027", "yyyy-MM-dd")]
    [InlineData("ContentDateTimeData", "1002", "StartDate", "2027-03-21", "as the season before ends")]
    [InlineData("TutorialData", "202", "StringParam", "minigame_wait_rope_active", "no such wait")]
    [InlineData("TutorialData", "407", "StringParam", "UIShopGachaResults", "no such popup")]
    [InlineData("GuideQuestData", "1001", "RewardType", "Gold", "plain reward")]
    [InlineData("GuideQuestData", "1141", "Value", "84", "once a day has fewer at stage 395")]
    [InlineData("DungeonData", "5001", "Difficulty", "2", "the chamber's TID 1")]
    [InlineData("ExpeditionData", "1", "StagePresetTIDList", "[2 6 2]", "a map of its own")]
    public void A_broken_cell_is_named_with_file_line_row_and_column(string table, string tid, string column, string value, string says)
    {
        var (tables, path, line) = Break(table, tid, column, value);

        TableRules.CheckAll(tables);

        // Checks the place as well as the words. The column may be one of several that the message
        // names before the colon, and the expected text is escaped because it may hold signs that
        // mean something in a pattern.
        Assert.Contains(tables.Problems, problem => (problem.File, problem.Line) == (path, line)
            && Regex.IsMatch(problem.Message, $@"^{table} {tid}, [\w, ]*\b{column}\b[\w, ]*: .*{Regex.Escape(says)}"));
    }

    [Theory]
    [InlineData("SkillData", "9001", "Type", "Hero", "SkillData 9001, TID: a line of items has no gap")]
    [InlineData("GearData", "1028", "Group", "3", "a row for (Weapon, Transcendent, 4) is missing")]
    [InlineData("GachaBuddyData", "101", "ProbabilityList", "[1 1 1 1 1 1 1 1 1 1]", "not 100")]
    [InlineData("ContentUnlockData", "10403", "KindValue", "9", "a row for (SkillSlot, 3) is missing")]
    [InlineData("BuddyData", "102", "TID", "101", "BuddyData 101, TID: 101 stands twice")]
    [InlineData("BuddyData", "102", "Attack", "", "10 values for 11 columns")]
    [InlineData("TimeBoxData", "401", "Probability", "62", "must add up to 99")]
    [InlineData("ShopItemData", "201202", "ItemTID", "100005", "ShopData 2012, SaleQuantity: money now adds 10000")]
    public void A_mistake_between_rows_is_found(string table, string tid, string column, string value, string says)
    {
        var tables = Break(table, tid, column, value).Tables;

        TableRules.CheckAll(tables);

        // Just the text is compared, because the report may belong to another row or table than
        // the changed one: a changed ShopItemData row is reported at ShopData 2012.
        Assert.Contains(tables.Problems, problem => problem.Message.Contains(says));
    }

    [Theory]
    [InlineData("CostumeMaxLevel", "77", "whole limit breaks")]
    [InlineData("HeroPerceptionRange", "0", "HeroPerceptionRange: must be above 0")]
    [InlineData("GachaLargeCost", "0", "GachaLargeCost: must be above 0")]
    public void A_tuning_value_is_reported_on_its_own_line(string name, string value, string says)
    {
        var (path, text) = Sources.Single(source => source.Path.Contains("GameInfoData"));
        // These lines hold a name and a value instead of columns, so Break doesn't fit. The
        // pattern replaces the first word after the name at the start of a line.
        var tables = With(path, Regex.Replace(text, $@"(?<=^{name} +)\S+", value, RegexOptions.Multiline));

        TableRules.CheckAll(tables);

        var problem = Assert.Single(tables.Problems, problem => problem.Message.Contains(says));
        // Problem lines count from 1. The unchanged text can be used for the lookup, because a new
        // value doesn't move any line.
        Assert.StartsWith($"{name} ", text.Split('\n')[problem.Line - 1]);
    }

    [Theory]
    [InlineData("GearData", "1001", "IconName", "nothing", "IconGear/nothing")]
    [InlineData("MonsterData", "1001", "PrefabName", "Nobody", "Nobody")]
    [InlineData("CostumeData", "101", "SkeletonName", "nobody", "nobody_SkeletonData")]
    [InlineData("BuddyData", "102", "SkinName", "proffesor", "buddy_Professor_SkeletonData has no skin 'proffesor'")]
    [InlineData("TimeBoxData", "402", "SkinName", "timebox_luky", "timebox_luky")]
    [InlineData("FairyBucketData", "1", "Skin", "sumon", "sumon")]
    [InlineData("GearData", "1001", "NameKey", "nameless", "nameless")]
    [InlineData("GearData", "1001", "NameKey", "toast_0006", "toast_0006")]
    public void A_bad_key_is_reported(string table, string tid, string column, string value, string key)
    {
        var tables = Break(table, tid, column, value).Tables;
        // Looks at the names of art, skins and texts, which must exist outside the tables. A
        // message may name the full key built from the cell, as "nobody" becomes
        // "nobody_SkeletonData".
        TableAssetCheck.Check(tables);

        Assert.Contains(
            tables.Problems, problem => problem.Message.StartsWith($"{table} {tid}, {column}") && problem.Message.Contains(key));
    }

    [Fact]
    public void No_slip_of_the_hand_crashes_the_check()
    {
        // The fixed seed makes the same hundred slips on each run, so a crash can be repeated.
        var random = new Random(1);
        for (int i = 0; i < 100; i++)
        {
            var (path, text) = Sources[random.Next(Sources.Length)];
            var cells = Cell.Matches(text);
            var hit = cells[random.Next(cells.Count)];
            // Either every line that contains the cell's text is lost, which can be many for a
            // short value, or the cell becomes "None" or "0", or it takes the value of another
            // cell of the same table.
            string slipped = random.Next(3) switch
            {
                0 => string.Join('\n', text.Split('\n').Where(line => !line.Contains(hit.Value))),
                1 => text.Remove(hit.Index, hit.Length).Insert(hit.Index, char.IsLetter(hit.Value[0]) ? "None" : "0"),
                _ => text.Remove(hit.Index, hit.Length).Insert(hit.Index, cells[random.Next(cells.Count)].Value),
            };
            // There is nothing to assert: an exception from the check fails the test.
            TableRules.CheckAll(With(path, slipped));
        }
    }

    /// <summary>
    /// Swaps the text of one path and passes the other sources on in their order.
    /// </summary>
    private static TableSet With(string path, string text) => new(Sources.Select(source => source.Path == path ? (path, text) : source));

    private static (TableSet Tables, string Path, int Line) Break(string table, string tid, string column, string value)
    {
        // The slash makes the whole name match, so a table whose name merely ends the same way is
        // not taken.
        var (path, text) = Sources.Single(source => source.Path.EndsWith($"/{table}.table"));
        string[] lines = text.Split('\n');
        // The place of the column in the heading is also the place of the cell in the row. An
        // unknown column gives -1 and the access below throws, so an outdated case fails instead
        // of testing nothing.
        int place = Cell.Matches(lines.First(line => line.StartsWith("TID "))).ToList().FindIndex(name => name.Value == column);
        // The blank after the number keeps 101 from finding 1011.
        int index = Array.FindIndex(lines, line => line.StartsWith($"{tid} "));
        var cell = Cell.Matches(lines[index])[place];
        // Replaced by position and not by value, since the same value may stand in several cells
        // of the row. An empty value leaves the row one cell short.
        lines[index] = lines[index].Remove(cell.Index, cell.Length).Insert(cell.Index, value);
        // The index counts from 0, reported lines from 1.
        return (With(path, string.Join('\n', lines)), path, index + 1);
    }
}
