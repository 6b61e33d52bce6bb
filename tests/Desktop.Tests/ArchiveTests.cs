/*
 * Runs the publish script, unpacks its archive into a temporary folder and checks the files, their
 * size, the notices and the refusal of developers' options. PlayIntoTheBattle then plays the
 * unpacked game on a virtual display and checks its save. At last the test damages the assets, and
 * AssertCannotStart expects a message box and an error. The damage is not undone, so it has to
 * come last.
 */
using System.Diagnostics;
using System.Formats.Tar;
using System.IO.Compression;
using System.Runtime.InteropServices;

namespace Quorvan.Tests;

/// <summary>What a player downloads: made by ./publish, unpacked somewhere else and started.</summary>
public sealed class ArchiveTests
{
    /// <summary>
    /// Holds for the unpacked files together, not for the compressed archive.
    /// </summary>
    private const long MostBytes = 150_000_000;

    /// <summary>
    /// Four folders above the test's own: /r/a/b/c/d/ gives /r.
    /// </summary>
    private static readonly string Root = Path.GetFullPath("../../../..", AppContext.BaseDirectory);

    [LinuxFact]
    public void The_archive_holds_a_game_that_plays_and_saves_with_its_notices_and_without_the_developers_tools()
    {
        using var home = new TemporaryFolder();
        // The inner block closes the archive before the checks; a file that is in it twice throws
        // instead of replacing the first.
        using (var archive = new GZipStream(File.OpenRead(Publish()), CompressionMode.Decompress))
            TarFile.ExtractToDirectory(archive, home.Path, overwriteFiles: false);

        var top = new DirectoryInfo(Path.Combine(home.Path, "Quorvan"));
        string[] names = [.. top.GetFileSystemInfos().Select(entry => entry.Name).Order(StringComparer.Ordinal)];
        Assert.Equal(["Notices.txt", "Quorvan", "assets", "libSDL2-2.0.so.0"], names);
        Assert.InRange(top.GetFiles("*", SearchOption.AllDirectories).Sum(file => file.Length), 0, MostBytes);
        Assert.Empty(top.GetFiles("Gallery*", SearchOption.AllDirectories));

        string notices = File.ReadAllText(Path.Combine(top.FullName, "Notices.txt"));
        string[] texts = [".NET Foundation", "Sam Lantinga", "SIL OPEN FONT LICENSE", "Microsoft Public License", "in the public domain"];
        Assert.All(texts, text => Assert.Contains(text, notices));

        string[] command = [Path.Combine(top.FullName, "Quorvan")];
        foreach (string option in (string[])["--dev", "--editor", "--gallery", "--simulate"])
        {
            // No display is given, so the option has to be refused before the game needs a window.
            using var refused = new RealProgram(null, command, [option]);
            Assert.Equal(new Ending(2, Errors: $"There is no option '{option}'; --help lists them."), refused.WaitForEnd());
        }

        string saves = Path.Combine(home.Path, "saves");
        PlayIntoTheBattle(command, saves);

        string assets = Path.Combine(top.FullName, "assets");
        File.Delete(Path.Combine(assets, "font", "Title"));
        AssertCannotStart(command, saves);
        File.WriteAllBytes(Path.Combine(assets, "Sprites", "all"), []);
        AssertCannotStart(command, saves);
    }

    private static void AssertCannotStart(string[] command, string saves)
    {
        using var display = new VirtualDisplay();
        using var game = new RealProgram(display, command, ["--data", saves]);
        // Closed before the wait, since the game shows the box first and ends after it.
        display.CloseMessageBox();
        // A dot matches no line break, so a stack trace below the sentence would fail this.
        Assert.Matches("^The game cannot start; build or unpack it again.*$", game.WaitForEnd().Errors);
    }

    private static string Publish()
    {
        // X64 becomes "linux-x64", which is the script's argument and also part of the archive's
        // name.
        string system = $"linux-{RuntimeInformation.OSArchitecture}".ToLowerInvariant();
        using var script = Process.Start(new ProcessStartInfo(Path.Combine(Root, "publish"), system) { RedirectStandardError = true })!;
        // Read to the end before waiting: a script that filled the pipe would otherwise block, and
        // the wait with it.
        string errors = script.StandardError.ReadToEnd();
        script.WaitForExit();
        Assert.True(script.ExitCode == 0, errors);
        return Path.Combine(Root, "artifacts", "published", $"Quorvan-{system}.tar.gz");
    }

    private static void PlayIntoTheBattle(string[] command, string saves)
    {
        string file = Path.Combine(saves, "preferences");
        using var display = new VirtualDisplay();
        // Goes through the same steps inside the test to learn where the buttons lie; the real
        // game is watched through its picture.
        using var plan = new Rehearsal();
        using var game = display.Start(command, ["--data", saves, "--language", "en"]);
        var agree = plan.Tap("AgreeButton");
        display.WaitFor(picture => PlayTests.IsGolden(picture, agree));
        display.Click(agree.Center);

        // The title starts the game by itself.
        var upgrade = plan.Find("UIGridCellGameBasicUpgrade_Attack/LevelUpLongPressButton");
        display.WaitFor(picture => PlayTests.IsGolden(picture, upgrade));
        display.CloseWindow();

        // Blanks the output, so that the exit code and the errors alone are compared.
        Assert.Equal(new Ending(0), game.WaitForEnd() with { Output = "" });
        Assert.Contains("user_data_basic", StateFile.Read(file)!.Keys);
    }
}
