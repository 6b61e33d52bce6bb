using System.Collections.Concurrent;

namespace Quorvan.Engine;

/// <summary>Data that the workshop ships under a key and that is read once per process.</summary>
public interface IAsset<TSelf> where TSelf : class, IAsset<TSelf>
{
    /// <summary>The kind under which the index lists it; keys are unique within a kind.</summary>
    static abstract string Kind { get; }

    static abstract TSelf Read(string key, byte[] bytes);
}

/// <summary>One line of the index. Several keys may share a file.</summary>
public sealed record AssetEntry(string Kind, string Key, string Label, string File)
{
    public static AssetEntry Parse(string line) => line.Split('\t') is [var kind, var key, var label, var file]
        ? new AssetEntry(kind, key, label, file)
        : throw new InvalidDataException($"The asset index is damaged at '{line}'.");

    public override string ToString() => $"{Kind}\t{Key}\t{Label}\t{File}";
}

/// <summary>Everything shipped, by kind and key. It never changes, so it outlives a stage and any thread may read it.</summary>
public sealed class AssetLibrary
{
    public const string IndexFile = "index.txt";

    private static AssetLibrary? current;

    private readonly string folder;
    private readonly Dictionary<(string Kind, string Key), AssetEntry> byKey;
    private readonly ConcurrentDictionary<(Type Type, string Key), object> loaded = new();

    public AssetLibrary(string folder)
    {
        this.folder = folder;
        Entries = [.. File.ReadLines(Path.Combine(folder, IndexFile)).Select(AssetEntry.Parse)];
        byKey = Entries.ToDictionary(entry => (entry.Kind, entry.Key));
    }

    /// <summary>The program's own assets, unless the workshop has put the ones it is checking here.</summary>
    public static AssetLibrary Current
    {
        get => current ??= new AssetLibrary(ShippedFolder);
        set => current = value;
    }

    /// <summary>Beside a published program; in a developer's build all programs share artifacts/assets.</summary>
    public static string ShippedFolder
    {
        get
        {
            string beside = Path.Combine(AppContext.BaseDirectory, "assets");
            string shared = Path.GetFullPath("../../../assets", AppContext.BaseDirectory);
            return Directory.Exists(beside) || !Directory.Exists(shared) ? beside : shared;
        }
    }

    public IReadOnlyList<AssetEntry> Entries { get; }

    public AssetEntry? Entry(string kind, string key) => byKey.GetValueOrDefault((kind, key));

    public bool Has(string kind, string key) => byKey.ContainsKey((kind, key));

    public IEnumerable<AssetEntry> Labelled(string label) => Entries.Where(entry => entry.Label == label);

    public IEnumerable<string> Keys(string kind) => Entries.Where(entry => entry.Kind == kind).Select(entry => entry.Key);

    /// <exception cref="FileNotFoundException">A listed file is missing, as after an archive was unpacked in part.</exception>
    public void CheckFiles()
    {
        if (Entries.FirstOrDefault(entry => !File.Exists(Path.Combine(folder, entry.File))) is { } entry)
            throw new FileNotFoundException($"The file {entry.File} is missing in {folder}.");
    }

    public byte[] ReadBytes(AssetEntry entry) => File.ReadAllBytes(Path.Combine(folder, entry.File));

    public Stream OpenFile(AssetEntry entry) => File.OpenRead(Path.Combine(folder, entry.File));

    /// <summary>The asset, read at its first use; null when nothing is shipped under the key.</summary>
    public T? Find<T>(string key) where T : class, IAsset<T>
    {
        if (loaded.TryGetValue((typeof(T), key), out object? known))
            return (T)known;

        return Entry(T.Kind, key) is { } entry ? (T)loaded.GetOrAdd((typeof(T), key), T.Read(key, ReadBytes(entry))) : null;
    }

    public T Get<T>(string key) where T : class, IAsset<T> =>
        Find<T>(key) ?? throw new FileNotFoundException($"There is no {T.Kind} '{key}' among the assets.");
}
