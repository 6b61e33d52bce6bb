using System.Collections.Concurrent;

namespace Quorvan.Workshop;

/// <summary>A mistake in the content, printed in the form that build tools and editors jump to.</summary>
public sealed record Problem(string File, int Line, string Message)
{
    public override string ToString() => $"{File}({Line}): error CONTENT: {Message}";
}

/// <summary>Where makers find the content, put their assets and report mistakes. Any thread may use it.</summary>
public sealed class Workbench(string root, string outputFolder)
{
    private readonly ConcurrentDictionary<(string Kind, string Key), AssetEntry> entries = new();
    private readonly ConcurrentBag<Problem> problems = [];
    private int written;

    public string Root => root;
    public string OutputFolder => outputFolder;
    public int Written => written;
    public IReadOnlyList<Problem> Problems => [.. problems.Distinct().OrderBy(problem => (problem.File, problem.Line))];

    /// <summary>The files below a folder of content/, in stable order, as paths from the root of the repository.</summary>
    public IEnumerable<string> ContentFiles(string folder, string pattern)
    {
        string path = Path.Combine(root, "content", folder);
        return !Directory.Exists(path) ? [] : Directory.EnumerateFiles(path, pattern, SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal);
    }

    public string ReadText(string file) => File.ReadAllText(Path.Combine(root, file));

    public void Report(string file, int line, string message) => problems.Add(new Problem(file, line, message));

    /// <summary>Ships an asset in a file of its own.</summary>
    public void Ship(string kind, string key, ReadOnlySpan<byte> bytes, string label = "")
    {
        var entry = new AssetEntry(kind, key, label, $"{kind}/{key}");
        Write(entry.File, bytes);
        List(entry);
    }

    /// <summary>Puts an asset into the index whose file is already there: shared with other keys, or kept from the last build.</summary>
    public void List(AssetEntry entry)
    {
        if (!entries.TryAdd((entry.Kind, entry.Key), entry))
            Report(entry.File, 1, $"there are two of {entry.Kind} '{entry.Key}'");
    }

    /// <summary>Takes the last build's assets over, except those of one kind.</summary>
    public void KeepAllBut(string kind)
    {
        foreach (var entry in new AssetLibrary(outputFolder).Entries.Where(entry => entry.Kind != kind))
            List(entry);
    }

    /// <summary>Writes a file below the output folder unless it already has this content.</summary>
    public void Write(string file, ReadOnlySpan<byte> bytes)
    {
        string path = Path.Combine(outputFolder, file);
        if (File.Exists(path) && bytes.SequenceEqual(File.ReadAllBytes(path)))
            return;

        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(path, bytes);
        Interlocked.Increment(ref written);
    }

    /// <summary>Writes the index and removes the files that it no longer names.</summary>
    public void WriteIndex()
    {
        var lines = entries.Values.Select(entry => entry + "\n").Order(StringComparer.Ordinal);
        Write(AssetLibrary.IndexFile, System.Text.Encoding.UTF8.GetBytes(string.Concat(lines)));

        var kept = entries.Values.Select(entry => entry.File).Append(AssetLibrary.IndexFile)
            .Select(file => Path.GetFullPath(file, outputFolder)).ToHashSet();
        foreach (string file in Directory.GetFiles(outputFolder, "*", SearchOption.AllDirectories).Where(file => !kept.Contains(file)))
            File.Delete(file);
    }
}
