namespace Quorvan;

/// <summary>The rows of one table, in file order and by TID.</summary>
public sealed class Table<T> : ReadOnlyList<T> where T : TableRow
{
    private readonly Dictionary<int, T> byTID = [];

    /// <summary>Reads the asset named like the row class. A row without a TID of its own is logged and dropped.</summary>
    public Table(Func<string, byte[]> read, string? logName = null) : base([])
    {
        logName ??= typeof(T).Name[..^"Data".Length];
        var format = new RowFormat(typeof(T));
        using var reader = new BinaryReader(new MemoryStream(read(typeof(T).Name)));
        while (reader.BaseStream.Position < reader.BaseStream.Length)
        {
            var row = (T)format.Read(reader);
            if (row.TID == 0)
                CDebug.LogError($"TID is 0 in {logName}");
            else if (byTID.TryAdd(row.TID, row))
                Origin.Add(row);
            else
                CDebug.LogError($"The duplicate TID: {row.TID} in {logName}");
        }
    }

    public bool Has(int tid) => byTID.ContainsKey(tid);

    /// <summary>Null for 0, which means none; any other TID without a row is also logged as an error.</summary>
    public T? Get(int tid)
    {
        if (!byTID.TryGetValue(tid, out var row) && tid != 0)
            CDebug.LogError($"Can not find TID of {typeof(T).Name}: <{tid}>");
        return row;
    }
}
