using System.Security.Cryptography;

namespace Quorvan;

/// <summary>
/// The files of a folder that strangers can write to as well. None is reached through a link, and each is replaced whole.
/// </summary>
/// <param name="environment">Begins the name of each file.</param>
/// <param name="isPrivate">The folder lies beside the save, so what is damaged in it is nobody else's.</param>
/// <param name="patience">Once it has ended, nothing is changed any more.</param>
public sealed class CloudFiles(string folder, string environment, bool isPrivate, CancellationToken patience)
{
    public const int IdDigits = 32;

    /// <summary>Far more than any save has.</summary>
    private const int MostBytes = 8 << 20;

    private const int MostDrafts = 100;
    private const string DraftEnd = ".new";

    public bool IsPrivate => isPrivate;

    /// <summary>Null if there is none. Empty for a link, a pipe and whatever else is no file of a sensible size.</summary>
    public byte[]? Read(string name)
    {
        var file = new FileInfo(PathOf(name));
        if (file is not { LinkTarget: null, Exists: true, Length: > 0 and <= MostBytes })
            return file.LinkTarget is null && !Path.Exists(file.FullName) ? null : [];

        using var stream = file.OpenRead();
        byte[] content = new byte[file.Length];
        stream.ReadExactly(content);
        return content;
    }

    /// <param name="isNew">Fails if there is such a file already.</param>
    public void Write(string name, ReadOnlySpan<byte> content, bool isNew = false)
    {
        DeleteOldDrafts(name);
        string draft = PathOf($"{name}.{RandomNumberGenerator.GetHexString(8)}{DraftEnd}");
        try
        {
            using (var file = isPrivate ? PrivateFile.Open(draft, FileMode.CreateNew) : new FileStream(draft, FileMode.CreateNew))
            {
                file.Write(content);
                file.Flush(flushToDisk: true);
            }

            patience.ThrowIfCancellationRequested();

            // A file can take the place of anything but a folder.
            if (!isNew && Directory.Exists(PathOf(name)))
                Directory.Move(PathOf(name), Path.ChangeExtension(draft, ".old"));
            PatientFile.Move(draft, PathOf(name), overwrite: !isNew);
        }
        catch
        {
            PatientFile.Delete(draft);
            throw;
        }
    }

    public void Delete(string name)
    {
        patience.ThrowIfCancellationRequested();
        PatientFile.Delete(PathOf(name));
    }

    /// <summary>The first of the ids that follow the beginning in a file's name. Null if there is none.</summary>
    public string? FindId(string beginning)
    {
        string start = $"{environment}-{beginning}";
        var ends = Directory.EnumerateFiles(folder, start + "*").Select(path => Path.GetFileName(path)[start.Length..]);
        return ends.Where(end => end.Length == IdDigits && end.All(char.IsAsciiHexDigitUpper)).Min(StringComparer.Ordinal);
    }

    /// <summary>A killed program leaves its draft behind. One that is still being written is newer than the file.</summary>
    private void DeleteOldDrafts(string name)
    {
        var written = File.GetLastWriteTimeUtc(PathOf(name));
        foreach (string draft in Directory.EnumerateFiles(folder, $"{environment}-{name}.*{DraftEnd}").Take(MostDrafts))
        {
            try
            {
                if (File.GetLastWriteTimeUtc(draft) < written)
                    File.Delete(draft);
            }
            catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
            {
                // It may be a stranger's, which nobody else can delete. No save waits for that.
            }
        }
    }

    private string PathOf(string name) => Path.Combine(folder, $"{environment}-{name}");
}
