/*
 * Pairs each table text with the row class of the same name and reads it as a TableFile. The
 * constructor reads everything, and each file writes into the same Problems list, so one call of
 * ReportTo passes on all that was found, also by checks that ran in between. The indexer throws
 * for a class whose table was missing.
 */
namespace Quorvan.Workshop;

/// <summary>All tables as the designers wrote them, and the mistakes found in them so far.</summary>
public sealed class TableSet
{
    private readonly Dictionary<Type, TableFile> files = [];

    /// <param name="texts">Each file by its path; its name is that of its row class.</param>
    public TableSet(IEnumerable<(string Path, string Text)> texts)
    {
        var unread = RowTypes.ToDictionary(type => type.Name);
        foreach (var (path, text) in texts)
        {
            // Remove takes the name off as it finds it, so a second file of that name ends up
            // among the problems, and what is left after the loop is missing.
            if (unread.Remove(Path.GetFileNameWithoutExtension(path), out var type))
                files[type] = new TableFile(type, path, text, Problems);
            else
                Problems.Add(new Problem(path, 1, "no row class has this name, or its table stands elsewhere too"));
        }
        Problems.AddRange(unread.Keys.Select(name => new Problem("content/tables", 1, $"{name}.table is missing")));
    }

    public List<Problem> Problems { get; } = [];

    public IEnumerable<TableFile> Files => files.Values;

    private static IEnumerable<Type> RowTypes =>
        typeof(TableRow).Assembly.GetTypes()
            .Where(type => type.BaseType == typeof(TableRow) && !type.IsDefined(typeof(WithoutTableAttribute), inherit: false))
            .Append(typeof(GameInfoData));

    public TableFile this[Type type] => files[type];

    public static IEnumerable<(string Path, string Text)> Sources(Workbench bench) =>
        bench.ContentFiles("tables", "*.table").Select(path => (path, bench.ReadText(path)));

    public void ReportTo(Workbench bench) => Problems.ForEach(problem => bench.Report(problem.File, problem.Line, problem.Message));
}
