/*
 * Turns the text of one table into objects of a row class and notes mistakes as Problems, so that
 * reading goes on after them. The constructor does all the reading: Split cuts lines into cells,
 * ReadRows or ReadRecord matches names to columns through Declare, and Set parses a cell and
 * stores it. The problems go into the list that the caller hands in. Once built, Find, RulesOf and
 * Cells serve whoever checks the rows, and Report adds what they find at the right line.
 */
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Quorvan.Workshop;

/// <summary>
/// One file of content/tables, read into rows: a line with the names of the columns, then one row a line. The tuning record
/// is turned on its side, with a name and its value on each line.
/// </summary>
public sealed partial class TableFile
{
    /// <summary>
    /// The line of each row, filled by ReadRows alone. Report looks rows up here without a
    /// fallback, so a row must be entered before its cells are set.
    /// </summary>
    private readonly Dictionary<object, int> rowLines = [];
    private readonly Dictionary<string, int> columnLines = [];
    private readonly List<Problem> problems;
    private ILookup<int, TableRow>? byTID;

    public TableFile(Type type, string path, string text, List<Problem> problems)
    {
        Type = type;
        Path = path;
        Format = new RowFormat(type);
        this.problems = problems;
        var lines = Split(text).ToList();
        if (type == typeof(GameInfoData))
            ReadRecord(lines);
        else
            ReadRows(lines);
    }

    public Type Type { get; }
    public string Path { get; }
    public RowFormat Format { get; }
    public List<object> Rows { get; } = [];

    /// <summary>A list in brackets, a text in quotes, a comment, or a word.</summary>
    [GeneratedRegex("""\[[^\]]*\]|"[^"]*"|//.*|\S+""")]
    private static partial Regex Cell { get; }

    /// <summary>
    /// A lookup, unlike a dictionary, bears a TID that stands twice: the first row in the file
    /// wins. An unknown TID gives null.
    /// </summary>
    public TableRow? Find(int tid) => (byTID ??= Rows.OfType<TableRow>().ToLookup(row => row.TID))[tid].FirstOrDefault();

    public ColumnRuleAttribute[] RulesOf(RowFormat.Column column) => column.Name == nameof(TableRow.TID)
        ? [new PositiveAttribute(), new UniqueAttribute(), .. Type.GetCustomAttributes<ColumnRuleAttribute>()]
        : [.. column.Field.GetCustomAttributes<ColumnRuleAttribute>()];

    /// <summary>Every value of a column; of a list, each entry.</summary>
    public IEnumerable<(object Row, object Value)> Cells(RowFormat.Column column)
    {
        foreach (object row in Rows)
        {
            for (int entry = 0; entry < column.Length; entry++)
                yield return (row, column.Get(row, entry));
        }
    }

    /// <param name="row">Null for what concerns the table as a whole.</param>
    public void Report(object? row, string columns, string message) => problems.Add(new Problem(
        Path,
        row is TableRow ? rowLines[row] : columnLines.GetValueOrDefault(columns.Split(',')[0], 1),
        $"{(row is TableRow ? row : Type.Name)}, {columns}: {message}"));

    private static IEnumerable<Line> Split(string text) => text.Split('\n')
        .Select((line, i) => new Line(i + 1, [.. Cell.Matches(line).Select(cell => cell.Value).Where(cell => !cell.StartsWith("//"))]))
        .Where(line => line.Cells.Length > 0);

    private void ReadRecord(List<Line> lines)
    {
        object record = Activator.CreateInstance(Type)!;
        Rows.Add(record);
        foreach (var (number, cells) in lines)
        {
            if (Declare(cells[0], number) is not { } column)
                continue;

            if (cells.Length == 2)
                Set(record, column, cells[1]);
            else
                Report(record, column.Name, "takes one value");
        }
        ReportMissingColumns();
    }

    private void ReadRows(List<Line> lines)
    {
        // An unknown name stays in the list as null, so that column i still belongs to cell i. An
        // empty file gives no columns, and each one is then reported as missing.
        var columns = lines.Take(1).SelectMany(header => header.Cells.Select(name => Declare(name, header.Number))).ToList();
        ReportMissingColumns();
        foreach (var (number, cells) in lines.Skip(1))
        {
            // With a cell too many or too few, nobody can tell which belongs where, so the whole
            // row is left out of Rows.
            if (cells.Length != columns.Count)
            {
                problems.Add(new Problem(Path, number, $"{Type.Name} {cells[0]}: {cells.Length} values for {columns.Count} columns"));
                continue;
            }

            object row = Activator.CreateInstance(Type)!;
            Rows.Add(row);
            rowLines[row] = number;
            for (int i = 0; i < cells.Length; i++)
            {
                if (columns[i] is { } column)
                    Set(row, column, cells[i]);
            }
        }
    }

    private RowFormat.Column? Declare(string name, int line)
    {
        var column = Format.Columns.FirstOrDefault(column => column.Name == name);
        // Unknown names are noted too, which gives Report their line. A name that stands twice
        // keeps its first line, but its column is still returned, so the later value overwrites
        // the earlier.
        if (!columnLines.TryAdd(name, line))
            problems.Add(new Problem(Path, line, $"{Type.Name}, {name}: stands twice"));
        else if (column is null)
            Report(null, name, "there is no such column");
        return column;
    }

    private void ReportMissingColumns()
    {
        foreach (var column in Format.Columns.Where(column => !columnLines.ContainsKey(column.Name)))
            Report(null, column.Name, "is missing");
    }

    private void Set(object row, RowFormat.Column column, string cell)
    {
        // In a list column [10 20 30] becomes three words and [] none. The values are stored
        // together or not at all: one bad entry leaves the row as it was created.
        string[] words = column.IsList ? cell.Trim('[', ']').Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries) : [cell];
        object?[] values = Array.ConvertAll(words, word => Parse(word, column));
        if (values.Length != column.Length)
            Report(row, column.Name, $"takes {column.Length} values in brackets");
        else if (Array.IndexOf(values, null) is >= 0 and var bad)
            Report(row, column.Name, $"'{words[bad]}' is no {column.ValueType.Name}");
        else
        {
            for (int entry = 0; entry < values.Length; entry++)
                column.Set(row, entry, values[entry]!);
        }
    }

    private static object? Parse(string word, RowFormat.Column column)
    {
        const NumberStyles Decimal = NumberStyles.Float;
        var invariant = CultureInfo.InvariantCulture;
        // Only exact names count: IsDefined refuses a number written as text, and Max is refused
        // even where the enum defines it.
        if (column.ValueType.IsEnum)
            return word != "Max" && Enum.IsDefined(column.ValueType, word) ? Enum.Parse(column.ValueType, word) : null;

        // Null stands for a word that does not fit, and Set reports it. The finite checks are
        // needed because NaN parses, and 1e50 in a Single column parses to infinity.
        return column.Code switch
        {
            TypeCode.Int32 => int.TryParse(word, invariant, out int number) ? number : null,
            TypeCode.Int64 => long.TryParse(word, invariant, out long number) ? number : null,
            TypeCode.Single => float.TryParse(word, Decimal, invariant, out float number) && float.IsFinite(number) ? number : null,
            TypeCode.Double => double.TryParse(word, Decimal, invariant, out double number) && double.IsFinite(number) ? number : null,
            TypeCode.Boolean => bool.TryParse(word, out bool flag) ? flag : null,
            _ => word.Trim('"'),
        };
    }

    /// <summary>
    /// Cells is never empty, which lets both readers take cells[0] unchecked.
    /// </summary>
    private sealed record Line(int Number, string[] Cells);
}
