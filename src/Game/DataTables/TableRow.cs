namespace Quorvan;

/// <summary>
/// A row of a design table. The public fields of its class are the table's columns: in their order they are stored (see
/// <see cref="RowFormat"/>), by their names they are authored in content/tables, and their attributes are checked by the build.
/// </summary>
public abstract class TableRow
{
    /// <summary>Unique within the table. Wherever a row is named, 0 means none.</summary>
    public readonly int TID;

    public override string ToString() => $"{GetType().Name} {TID}";
}
