using System.Text.RegularExpressions;
using Source = System.Runtime.CompilerServices.CallerArgumentExpressionAttribute;

namespace Quorvan.Workshop;

/// <summary>
/// What the game takes for granted about its rows, beyond the attributes of single columns. Those are checked first, so
/// the rules here may follow any [Ref] and find no table empty. A failure names the columns that its condition mentions.
/// </summary>
public abstract partial class TableRules(TableSet tables)
{
    protected const string None = "_";

    protected static readonly eGrade[] Grades = Members<eGrade>();

    protected GameInfoData Info => (GameInfoData)tables[typeof(GameInfoData)].Rows[0];

    /// <summary>A member that is read off a row, as in "skill.Range", or a name alone.</summary>
    [GeneratedRegex(@"(?<=\.)\w+|^\w+$")]
    private static partial Regex Member { get; }

    /// <summary>Adds every broken rule to the problems of the set.</summary>
    public static void CheckAll(TableSet tables)
    {
        if (tables.Problems.Count == 0)
            ColumnRules.Check(tables);
        if (tables.Problems.Count > 0)
            return;

        TableRules[] all =
        [
            new TuningRules(tables), new CurveRules(tables), new BattleRules(tables), new ItemRules(tables), new HomeRules(tables),
            new GachaRules(tables), new ShopRules(tables), new GiftRules(tables), new UnlockRules(tables), new QuestRules(tables),
            new DungeonRules(tables),
        ];
        Array.ForEach(all, rules => rules.Check());
    }

    protected abstract void Check();

    /// <summary>All but None and Max.</summary>
    protected static T[] Members<T>() where T : struct, Enum =>
        [.. Enum.GetValues<T>().Where(value => $"{value}" is not ("None" or "Max"))];

    protected List<T> Rows<T>(Func<T, bool>? where = null) where T : TableRow =>
        [.. tables[typeof(T)].Rows.Cast<T>().Where(where ?? (_ => true))];

    protected T? Find<T>(int tid) where T : TableRow => (T?)tables[typeof(T)].Find(tid);

    /// <summary>For columns that are declared as a [Ref].</summary>
    protected T Get<T>(int tid) where T : TableRow => Find<T>(tid)!;

    /// <summary>The row that opens a content, as against the one for the first visit to it.</summary>
    protected ContentUnlockData? Unlock(eContentUnlock kind, int value = 0) =>
        Rows<ContentUnlockData>(row => row.Kind == kind && row.KindValue == value).FirstOrDefault();

    /// <summary>Mails and passes can carry nothing else.</summary>
    protected bool IsMailable(int item) => Find<ItemData>(item)?.RewardType is eReward.Currency or eReward.Costume;

    /// <summary>Gear, skills and buddies are not given as items: the player would see them and get nothing.</summary>
    protected bool IsGrantable(int item) => Find<ItemData>(item) is { RewardType: not (eReward.Gear or eReward.Skill or eReward.Buddy) };

    /// <summary>The grade of the gear, hero skill, buddy or costume with this TID, if there is one.</summary>
    protected eGrade? GradeOf(eCategory category, int tid) => category switch
    {
        eCategory.Gear => Find<GearData>(tid)?.Grade,
        eCategory.Skill => Find<SkillData>(tid) is { Type: eSkillType.Hero } skill ? skill.Grade : null,
        eCategory.Buddy => Find<BuddyData>(tid)?.Grade,
        eCategory.Costume => Find<CostumeData>(tid)?.FrameGrade,
        eCategory.Treasure => Find<TreasureData>(tid)?.Grade,
        _ => null,
    };

    /// <summary>Whether a reward exists that names gear, skills and buddies by their own TID and all else by an item's.</summary>
    protected bool IsReward(eReward type, int tid) => type is eReward.Gear or eReward.Skill or eReward.Buddy
        ? GradeOf(Enum.Parse<eCategory>($"{type}"), tid) is not null
        : IsGrantable(tid);

    /// <param name="code">The condition as written; give the name of the column where the condition does not show it.</param>
    protected void Expect(object row, bool holds, string rule, [Source(nameof(holds))] string code = "")
    {
        if (!holds)
            Report(row.GetType(), row, code, rule);
    }

    /// <summary>The rows have exactly these keys, each once.</summary>
    protected void Exactly<T, TKey>(
        IEnumerable<T> rows, Func<T, TKey> key, IEnumerable<TKey> wanted, [Source(nameof(key))] string code = "") where T : TableRow
    {
        Distinct(rows, key, code);
        Covers(rows, key, wanted, code);
        foreach (var row in rows)
            Expect(row, wanted.Contains(key(row)), $"the game has no place for {key(row)}", code);
    }

    /// <summary>Each of these keys has a row.</summary>
    protected void Covers<T, TKey>(IEnumerable<T> rows, Func<T, TKey> key, IEnumerable<TKey> wanted, [Source(nameof(key))] string code = "")
        where T : TableRow
    {
        foreach (var missing in wanted.Except(rows.Select(key)))
            Report(typeof(T), null, code, $"a row for {missing} is missing");
    }

    protected void Some<T>(Func<T, bool> test, string what, [Source(nameof(test))] string code = "") where T : TableRow
    {
        if (Rows(test).Count == 0)
            Report(typeof(T), null, code, $"{what} is missing");
    }

    protected void Distinct<T, TKey>(IEnumerable<T> rows, Func<T, TKey> key, [Source(nameof(key))] string code = "") where T : TableRow
    {
        HashSet<TKey> seen = [];
        foreach (var row in rows.Where(row => !seen.Add(key(row))))
            Report(typeof(T), row, code, $"{key(row)} stands twice");
    }

    /// <summary>Tests each row against the one before it.</summary>
    protected void Follows<T>(IEnumerable<T> rows, Func<T, T, bool> holds, string rule, [Source(nameof(holds))] string code = "")
        where T : TableRow
    {
        foreach (var (before, row) in rows.Zip(rows.Skip(1)))
            Expect(row, holds(before, row), rule, code);
    }

    protected void Rises<T>(IEnumerable<T> rows, Func<T, double> value, [Source(nameof(value))] string code = "") where T : TableRow =>
        Follows(rows, (before, row) => value(row) > value(before), "must rise from row to row", code);

    protected void NeverFalls<T>(IEnumerable<T> rows, Func<T, double> value, [Source(nameof(value))] string code = "") where T : TableRow =>
        Follows(rows, (before, row) => value(row) >= value(before), "must not fall from row to row", code);

    /// <summary>The rows count up by one.</summary>
    protected void Counts<T>(IEnumerable<T> rows, Func<T, int> value, int from = 1, [Source(nameof(value))] string code = "")
        where T : TableRow
    {
        foreach (var row in rows)
        {
            Expect(row, value(row) == from, $"{from} comes next", code);
            from = value(row) + 1;
        }
    }

    private void Report(Type type, object? row, string code, string rule)
    {
        var file = tables[type];
        var named = Member.Matches(code).Select(word => word.Value).Intersect(file.Format.Columns.Select(column => column.Name));
        file.Report(row, string.Join(", ", named.DefaultIfEmpty(nameof(TableRow.TID))), rule);
    }
}
