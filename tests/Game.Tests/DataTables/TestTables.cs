namespace Quorvan.Tests;

/// <summary>
/// Gives the current stage tables other than the shipped ones. Values are anonymous objects that name the columns:
/// <c>new TestTables().Tune(new { MaxWave = 1 }).Use()</c>.
/// </summary>
public sealed class TestTables
{
    private readonly Dictionary<string, byte[]> replaced = [];

    /// <summary>Replaces all rows of a table. Columns that are not named stay zero or empty.</summary>
    public TestTables Rows<T>(params object[] rows) where T : TableRow, new() => Store<T>(rows.Select(values => Fill(new T(), values)));

    /// <summary>Changes some columns of a table's rows: of all, or of those chosen.</summary>
    public TestTables Change<T>(object values, Func<T, bool>? isChosen = null) where T : TableRow =>
        Store<T>(new Table<T>(Read).Select(row => isChosen?.Invoke(row) ?? true ? Fill(row, values) : row));

    /// <summary>Changes some of the shipped tuning values.</summary>
    public TestTables Tune(object values) => Store<GameInfoData>([Fill(new DataTable(Read).GameInfoValue, values)]);

    public TestTables Bytes<T>(byte[] bytes)
    {
        replaced[typeof(T).Name] = bytes;
        return this;
    }

    public DataTable Use() => Stage.Provide(new DataTable(Read));

    private static object Fill(object row, object values)
    {
        foreach (var column in new RowFormat(row.GetType()).Columns)
        {
            if (column.Field.GetValue(row) is Array { Length: 0 })
                column.Field.SetValue(row, Array.CreateInstance(column.ValueType, column.Length));
        }
        foreach (var value in values.GetType().GetProperties())
            row.GetType().GetField(value.Name)!.SetValue(row, value.GetValue(values));
        return row;
    }

    private byte[] Read(string name) => replaced.GetValueOrDefault(name) ?? DataTable.ReadShipped(name);

    private TestTables Store<T>(IEnumerable<object> rows) => Bytes<T>(new RowFormat(typeof(T)).Write(rows));
}
