/*
 * Saves preferences into a temporary folder, damages or blocks the files there, and checks what a
 * restarted program reads back. The constructor attaches a store to the folder, SaveStages makes
 * one save per number, Damage spoils a file, and Restart ends the host, lets a test tamper with
 * the folder and attaches a new store. The old host has to go before the new store comes, because
 * a folder in use turns a second store away.
 */
namespace Quorvan.Tests;

public sealed class PreferenceTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private HeadlessHost host = new();

    public PreferenceTests() => Preferences.Use(new FileStore(folder.Path));

    public static TheoryData<string> Damages =>
        ["deleted", "emptied", "cut short", "zeroed", "one digit changed", "noise", "text appended"];

    private string Main => folder.File("preferences");

    public void Dispose()
    {
        host.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void What_was_flushed_survives_a_kill_and_what_was_not_is_gone()
    {
        // 1000 rounds of 5 UTF-16 units, or 9 bytes in UTF-8. The quote and the line break need
        // escaping, and the emoji is a surrogate pair that must not be torn apart.
        string book = string.Concat(Enumerable.Repeat("\"😀가\n", 1000));
        Preferences.SetString("name", "등불 \"keeper\"\n");
        Preferences.SetString("book", book);
        Preferences.SetInt("stage", -12);
        Preferences.SetBool("music", false);
        Preferences.Flush();
        // Never flushed, so -12 has to come back: disposing the host in Restart acts as a kill and
        // writes nothing, unlike Quit.
        Preferences.SetInt("stage", 13);

        Restart();

        Assert.Equal("등불 \"keeper\"\n", Preferences.GetString("name"));
        Assert.Equal(book, Preferences.GetString("book"));
        Assert.Equal(-12, Preferences.GetInt("stage"));
        // The fallback is the opposite of the stored value, so a lost entry could not pass for a
        // stored false.
        Assert.False(Preferences.GetBool("music", otherwise: true));
        Assert.Equal(7, Preferences.GetInt("unknown", otherwise: 7));
    }

    [Fact]
    public void Quitting_writes_what_nobody_flushed()
    {
        Preferences.SetInt("stage", 13);

        host.Stage.Quit();

        Assert.Equal("13", StateFile.Read(Main)!["stage"]);
    }

    [Theory, MemberData(nameof(Damages))]
    public void One_damaged_file_costs_nothing_and_two_cost_one_save(string damage)
    {
        SaveStages(11, 12);

        // With the main file spoiled, 12 has to come from the copy. Once the copy is spoiled too,
        // the save before it, 11, is what remains.
        Restart(() => Damage(Main, damage));
        Assert.Equal(12, Preferences.GetInt("stage"));

        Restart(() => Damage(Main + ".copy", damage));
        Assert.Equal(11, Preferences.GetInt("stage"));

        // A deleted file leaves nothing to set aside; any other damage leaves two files, one from
        // each restart.
        bool leftAFile = damage != "deleted";
        Assert.Equal(leftAFile ? 2 : 0, Directory.GetFiles(folder.Path, "*set-aside*").Length);
        Assert.Equal(leftAFile, Log.Recent.Any(line => line.Message.Contains("set-aside-2")));
    }

    [Fact]
    public void A_full_disk_is_reported_leaves_the_last_save_whole_and_the_next_save_catches_up()
    {
        SaveStages(11);
        // Writes to /dev/full fail for lack of space, and the link leads the new file there. Where
        // that device is missing, an open read handle that shares reading alone keeps writers out
        // instead.
        if (File.Exists("/dev/full"))
            File.CreateSymbolicLink(Main + ".new", "/dev/full");
        else
            File.Create(Main + ".new").Dispose();
        using (File.Exists("/dev/full") ? null : File.OpenRead(Main + ".new"))
            SaveStages(12);

        Assert.False(Preferences.WaitForDisk());
        Assert.Contains(Log.Recent, line => line.Level == LogLevel.Warning && line.Message.Contains("failed"));
        Assert.Equal("11", StateFile.Read(Main)!["stage"]);

        // Removes the link, not the device. No value is set again, so the flush has to write the
        // 12 that failed before.
        File.Delete(Main + ".new");
        Preferences.Flush();
        Restart();
        Assert.Equal(12, Preferences.GetInt("stage"));
    }

    /// <summary>A folder in the file's place refuses to be replaced, as on Windows a file does that is open.</summary>
    [Fact]
    public void A_save_waits_for_a_program_that_holds_its_file_for_a_moment()
    {
        Directory.CreateDirectory(Main);
        var release = Task.Delay(300).ContinueWith(_ => Directory.Delete(Main));
        SaveStages(12);

        // SaveStages returns after WaitForDisk, so a finished release shows that the save kept
        // trying for the 300 ms until the folder was gone.
        Assert.True(release.IsCompletedSuccessfully);
        Assert.Null(Preferences.DiskFailure);
        Assert.Equal("12", StateFile.Read(Main)!["stage"]);
    }

    [Theory]
    [InlineData("[1]")]
    [InlineData("""{"stage":12}""")]
    [InlineData("""{"stage":null}""")]
    [InlineData("{")]
    public void A_file_with_the_right_checksum_but_no_texts_by_key_is_damaged(string body)
    {
        // 64-bit FNV-1a over the characters of the body, wrapping on overflow. It has to match
        // what StateFile computes, or Read would return null for a wrong checksum and the test
        // would no longer reach the body.
        ulong checksum = body.Aggregate(14695981039346656037, (sum, next) => (sum ^ next) * 1099511628211);
        File.WriteAllText(Main, $"state 1 {checksum:x16}\n{body}");

        Assert.Null(StateFile.Read(Main));
    }

    [Fact]
    public void A_file_that_cannot_be_opened_gives_way_only_to_a_sound_one()
    {
        if (OperatingSystem.IsWindows())
            return;

        SaveStages(12);
        // On Unix FileShare.None is an advisory lock: it makes another open fail but does not
        // prevent a rename. The first restart can fall back on the sound copy; the second has to
        // throw rather than begin with empty preferences, and must leave the locked copy in place.
        using (File.Open(Main, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Restart();
        Assert.Equal(12, Preferences.GetInt("stage"));

        using (File.Open(Main + ".copy", FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Throws<IOException>(() => Restart());
        Assert.True(File.Exists(Main + ".copy"));
    }

    [Fact]
    public void Others_keep_their_way_into_a_folder_that_was_there_but_read_neither_the_files_nor_a_folder_made_for_them()
    {
        if (OperatingSystem.IsWindows())
            return;

        const UnixFileMode Shared = (UnixFileMode)0b111_101_101;
        File.SetUnixFileMode(folder.Path, Shared);
        SaveStages(12);
        Restart();
        // The store creates this folder itself, so it gets owner-only rights (700), while the
        // existing folder keeps its 755.
        new FileStore(folder.File("made")).Dispose();

        Assert.Equal(Shared, File.GetUnixFileMode(folder.Path));
        Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(Main));
        Assert.Equal((UnixFileMode)0b111_000_000, File.GetUnixFileMode(folder.File("made")));
    }

    [Fact]
    public void A_second_copy_of_the_program_is_turned_away_from_the_folder()
    {
        var refusal = Assert.Throws<IOException>(() => new FileStore(folder.Path));

        Assert.StartsWith("Another copy", refusal.Message);
    }

    [Fact]
    public void After_deleting_everything_no_file_remembers_the_sign_in()
    {
        Preferences.SetString("session", "secret");
        SaveStages(11, 12);

        Preferences.DeleteAll();
        // One flush is not enough: the save before the latest is kept as a reserve and would still
        // hold the secret. The second flush pushes it out.
        Preferences.Flush();
        Preferences.Flush();
        host.Dispose();

        Assert.DoesNotContain(Directory.GetFiles(folder.Path), file => File.ReadAllText(file).Contains("secret"));
    }

    private static void SaveStages(params int[] stages)
    {
        foreach (int stage in stages)
        {
            Preferences.SetInt("stage", stage);
            Preferences.Flush();
            // Waiting here keeps the saves apart. The result is dropped because the full-disk test
            // expects a failure and asks again itself.
            Preferences.WaitForDisk();
        }
    }

    private static void Damage(string file, string damage)
    {
        string text = File.ReadAllText(file);
        // Deleting first means a new file is written, so another name linked to the same content
        // would stay as it was.
        File.Delete(file);
        if (damage == "deleted")
            return;

        // The changed digit keeps length and syntax intact, so just the checksum can tell; it
        // needs a file that contains "12". The last arm serves "text appended".
        File.WriteAllText(file, damage switch
        {
            "emptied" => "",
            "cut short" => text[..^4],
            "zeroed" => new string('\0', text.Length),
            "one digit changed" => text.Replace("\"12\"", "\"92\""),
            "noise" => "\n\u00ff{[\n",
            _ => text + "}",
        });
    }

    private void Restart(Action? meanwhile = null)
    {
        host.Dispose();
        meanwhile?.Invoke();
        host = new HeadlessHost();
        Preferences.Use(new FileStore(folder.Path));
    }
}
