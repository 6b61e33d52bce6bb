namespace Quorvan.Workshop;

/// <summary>
/// Sheets drawn before, by fingerprint. Files appear whole or not at all, so a killed build does no harm and several
/// working copies may share one folder.
/// </summary>
public sealed class SheetCache(string folder)
{
    private static readonly TimeSpan KeptUnused = TimeSpan.FromDays(3);

    public static SheetCache Of(string root) =>
        new(Environment.GetEnvironmentVariable("QUORVAN_CACHE") is { Length: > 0 } shared ? shared : Path.Combine(root, "artifacts",
            "cache"));

    /// <summary>The sheet's sprites, drawn now unless they and all their pages are kept.</summary>
    public IReadOnlyList<Sprite> Fetch(Sheet sheet)
    {
        string table = $"{sheet.Fingerprint}";
        if (Use(table) && SpriteTable.Read(table, File.ReadAllBytes(PathOf(table))).All is var kept
            && kept.Select(sprite => sprite.Page.Key).Distinct().All(Use))
            return kept;

        var drawn = sheet.Draw(Keep);
        Keep(table, SpriteTable.Write(drawn));
        return drawn;
    }

    public void CopyPage(string key, string target) => WriteWhole(target, File.ReadAllBytes(PathOf(key)));

    public void ForgetUnused()
    {
        foreach (var file in Directory.CreateDirectory(folder).GetFiles("*.sheet"))
        {
            if (DateTime.UtcNow - file.LastWriteTimeUtc > KeptUnused)
                file.Delete();
        }
    }

    private static void WriteWhole(string path, byte[] bytes)
    {
        string unfinished = $"{path}.{Guid.NewGuid():N}.sheet";
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllBytes(unfinished, bytes);
        File.Move(unfinished, path, overwrite: true);
    }

    private string PathOf(string key) => Path.Combine(folder, key + ".sheet");

    private void Keep(string key, byte[] bytes) => WriteWhole(PathOf(key), bytes);

    private bool Use(string key)
    {
        var file = new FileInfo(PathOf(key));

        // A power cut can leave a new file empty.
        if (file is not { Exists: true, Length: > 0 })
            return false;

        file.LastWriteTimeUtc = DateTime.UtcNow;
        return true;
    }
}
