namespace Quorvan;

/// <summary>
/// Every balancing number of the game: the tuning record, 75 tables, and the questions asked of them. Nothing in it changes.
/// A query that may find nothing returns null; the others throw on a key without rows, which the build rules out.
/// Indexes are built when first asked. A <see cref="ReadOnlyList{T}"/> is shared, a plain list is the caller's own.
/// </summary>
/// <param name="read">Gives the bytes of a table by the name of its row class.</param>
public sealed partial class DataTable(Func<string, byte[]> read)
{
    public const string Kind = "table";
    public const string Label = "DataTable";

    private static DataTable? shipped;
    private static object? reading;

    public readonly GameInfoData GameInfoValue =
        (GameInfoData)new RowFormat(typeof(GameInfoData)).Read(new BinaryReader(new MemoryStream(read(nameof(GameInfoData)))));

    /// <summary>The shipped tables, read once per process, unless the stage was provided with others.</summary>
    public static DataTable I => Stage.Provided<DataTable>() ?? Stage.Provide(Shipped);

    /// <summary>Read once, by whichever thread asks first.</summary>
    public static DataTable Shipped => LazyInitializer.EnsureInitialized(ref shipped, ref reading, static () => new DataTable(ReadShipped));

    public static GameInfoData Info => I.GameInfoValue;

    public bool IsLoaded { get; } = true;

    /// <summary>The step of a start-up that has the tables read; they are there as soon as <see cref="I"/> is.</summary>
    public IEnumerator<Wait> CoInit()
    {
        yield break;
    }

    public static byte[] ReadShipped(string name) => AssetLibrary.Current.ReadBytes(
        AssetLibrary.Current.Entry(Kind, name) ?? throw new FileNotFoundException($"There is no table '{name}' among the assets."));

    public GameInfoData GetGameInfoData() => GameInfoValue;
}
