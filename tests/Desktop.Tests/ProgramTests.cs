/*
 * Starts the real program as a desktop or a shell would and judges it by its exit code, its error
 * text, its pictures and the files it leaves. In these tests 0 is a good end, 1 a start or a run
 * that failed, and 2 a mistake on the command line. Tests with a window open their own virtual
 * display, and each test has a fresh folder for its saves.
 */
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Quorvan.Tests;

public sealed class ProgramTests : IDisposable
{
    private readonly TemporaryFolder folder = new();

    public void Dispose() => folder.Dispose();

    [LinuxFact]
    public void The_game_plays_in_a_window_without_an_error_and_ends_when_the_system_asks()
    {
        using var display = new VirtualDisplay();
        using var game = display.Start("--data", folder.Path);

        // The first copy is still running on this folder, so the second must be refused, with a
        // single line of explanation.
        var second = RealProgram.Run("--data", folder.Path, "--simulate", "1");
        Assert.Equal(1, second.ExitCode);
        Assert.DoesNotContain('\n', second.Errors);

        // Something must have been drawn before the program is asked to quit, or the test would
        // only cover the start.
        display.WaitFor(picture => !picture.IsPlain);
        var ending = game.Quit();
        Assert.Equal(0, ending.ExitCode);
        Assert.DoesNotContain("Error", ending.Errors);
    }

    [LinuxFact]
    public void A_click_opens_a_page_of_the_gallery_the_wheel_moves_it_and_escape_leads_back()
    {
        using var display = new VirtualDisplay();
        using var host = new HeadlessHost();
        using var gallery = display.Start("--gallery", "Main art");
        var middle = Screen.DesignSize / 2;
        var top = Settled(display);
        Gallery.Open("");
        host.Step();

        // The same list without a window tells how far to roll until the page's card is in view, and where it is then.
        int notches = 0;
        // Goes on until the corner of the card is in view, but rolls at least one notch. The 0.3
        // seconds after each let the list glide to its place before it is measured.
        for (; !Camera.View.Contains(host.Find("List/Main art").WorldRect.Min) || notches == 0; notches++, host.Run(0.3f))
            host.Roll("Gallery/List", -1);

        display.Roll(middle, -2);
        display.WaitFor(picture => picture.Differs(top) > 0.1);
        display.Roll(middle, 2);
        // Two notches down and two up must lead back to the same picture.
        display.WaitFor(picture => picture.Differs(top) < 0.001);

        display.Press("Escape");
        display.WaitFor(picture => picture.Differs(top) > 0.1);
        display.Roll(middle, -notches);
        // The list has to come to rest, or the card would not yet lie where the host measured it.
        Settled(display);
        display.Click(VirtualDisplay.PointOf(host.Find("List/Main art")));
        display.WaitFor(picture => picture.Differs(top) < 0.001);
        Assert.Equal(0, gallery.Quit().ExitCode);
    }

    [LinuxFact]
    public void The_click_that_gives_the_window_the_focus_also_presses_what_lies_there_once()
    {
        using var display = new VirtualDisplay();
        using var player = new WindowPlayer(display, "--gallery", "UIGame");
        player.Click("UIGameSkill/AutoButton");
        player.WaitUntil(static _ => !UserContainer.Skill.IsAutoSkill);

        // The mouse still lies on the button. Taking the focus, giving it back and clicking are
        // one command, so the click follows the focus at once.
        display.DoToWindow("windowfocus 0 windowfocus %1 click 1");
        // Twenty more frames give a wrongly repeated press the time to show: pressed once the
        // switch is on, pressed twice it is off again.
        long end = player.Probe.Ask(static _ => Clock.Frame) + 20;
        // The question runs in another process and can capture nothing, so the frame number
        // travels as text.
        player.WaitUntil(static end => Clock.Frame > long.Parse(end), $"{end}");
        Assert.True(player.Probe.Ask(static _ => UserContainer.Skill.IsAutoSkill));
    }

    [LinuxFact]
    public void The_window_opens_where_it_was_left_also_after_a_full_screen()
    {
        using var display = new VirtualDisplay();
        using (var first = new RealProgram(display, "--gallery", "--data", folder.Path))
        {
            display.WaitFor(picture => !picture.IsPlain);
            var before = Settled(display);
            display.DoToWindow("windowsize --sync %1 400 500 windowmove --sync %1 30 40");

            // Both points lie in the bars that the wider window has once the program has followed.
            display.WaitFor(seen => seen.At(new Vector2(100, 600)) == seen.At(new Vector2(820, 100)) && seen.Differs(before) > 0.1);
            Assert.Equal(0, first.Quit().ExitCode);
        }

        // The first window must be gone, or its last picture would pass for the second one's.
        display.WaitFor(picture => picture.IsPlain);
        using var second = new RealProgram(display, "--gallery", "--data", folder.Path);
        display.WaitFor(picture => !picture.IsPlain);
        Assert.Matches(@"Position: 30,40\b[^$]*Geometry: 400x500", display.DoToWindow("getwindowgeometry"));

        string place = File.ReadAllText(folder.File("window.txt"));
        // Deleted so that the text compared at the end can only have been written by the second
        // run.
        File.Delete(folder.File("window.txt"));
        var lowestCorner = Screen.DesignSize - new Vector2(10);
        var outside = display.Look().At(lowestCorner);
        // Stands for a full screen: the window begins beyond the display's corner and is larger
        // than before. Such a place is not to be remembered; the file must again hold the earlier
        // one.
        display.DoToWindow("windowmove --sync %1 -5 -5 windowsize --sync %1 550 970");
        // This point lay outside the small window, so a new colour there shows that the program
        // has drawn at the new size.
        display.WaitFor(seen => seen.At(lowestCorner) != outside);
        Assert.Equal(0, second.Quit().ExitCode);
        Assert.Equal(place, File.ReadAllText(folder.File("window.txt")));
    }

    [LinuxFact]
    public void A_start_that_fails_says_so_on_the_display_and_waits_to_be_read()
    {
        using var display = new VirtualDisplay();
        // The test itself plays the first copy by holding the folder's store open, so the program
        // finds it taken.
        using var firstCopy = new FileStore(folder.Path);
        using var second = new RealProgram(display, "--data", folder.Path);
        // The program ends only after its message is closed, so this must come before the wait for
        // its end.
        display.CloseMessageBox();

        var ending = second.WaitForEnd();
        Assert.Equal(1, ending.ExitCode);
        Assert.StartsWith("Another copy", ending.Errors);
    }

    [LinuxFact]
    public void A_graphics_driver_that_fails_is_told_on_the_display_too()
    {
        using var display = new VirtualDisplay();
        // Mesa looks for its drivers in this folder; as it does not exist, OpenGL cannot start.
        string[] command = ["env", "LIBGL_DRIVERS_PATH=/nonexistent", .. RealProgram.Built];
        using var game = new RealProgram(display, command, ["--data", folder.Path]);
        display.CloseMessageBox();

        Assert.Contains("The game needs OpenGL", game.WaitForEnd().Errors);
    }

    [Theory]
    [InlineData("preferences.new", "Is the disk full?")]
    [InlineData("preferences", "Another program seems to have")]
    public void A_simulation_whose_saves_fail_says_why_and_does_not_end_as_a_success(string blocked, string reason)
    {
        // A folder where a file should go makes that step of saving fail: the draft in the first
        // case, the save itself in the second.
        Directory.CreateDirectory(Path.Combine(folder.Path, blocked));

        var ending = RealProgram.Run("--simulate", "10", "--data", folder.Path);

        Assert.Equal(1, ending.ExitCode);
        Assert.Matches($"unsaved.*{Regex.Escape(reason)}", ending.Errors);
    }

    [LinuxFact]
    public void Warnings_that_a_full_disk_cannot_take_end_no_game()
    {
        Directory.CreateDirectory(Path.Combine(folder.Path, "preferences.new"));

        // Each write to /dev/full fails as on a full disk. The second "sh" only fills $0, so that
        // "$@" is the whole command, and exec lets the program take the shell's place.
        string[] command = ["sh", "-c", "exec \"$@\" 2>/dev/full", "sh", .. RealProgram.Built];
        using var program = new RealProgram(null, command, ["--simulate", "10", "--data", folder.Path]);
        var ending = program.WaitForEnd();

        // The 1 comes from the saves that failed; the lost warnings themselves count as no errors
        // in the figures.
        Assert.Equal(1, ending.ExitCode);
        Assert.Contains("\"errors\":0", ending.Output);
    }

    [LinuxFact]
    public void Without_a_display_the_program_says_so_in_one_line() => Assert.Equal(
        new Ending(1, Errors: "There is no display to open a window on; start the game from a desktop."),
        RealProgram.Run("--gallery"));

    [Theory]
    [InlineData("--sise", "540x960")]
    [InlineData("--simulate", "1", "--gallery", "NoSuchPage")]
    public void A_mistake_on_the_command_line_gets_one_line_and_exit_code_2(params string[] options)
    {
        var ending = RealProgram.Run(options);

        Assert.Equal(2, ending.ExitCode);
        // The dot matches no line break, so this accepts exactly one line that is not empty.
        Assert.Matches("^.+$", ending.Errors);
    }

    [Fact]
    public void A_simulated_minute_ends_with_a_line_of_figures()
    {
        var ending = RealProgram.Run("--simulate", "60", "--seed", "3");
        var figures = JsonNode.Parse(ending.Output.Split('\n')[^1])!;

        Assert.True(ending.ExitCode == 0, ending.Errors);
        Assert.InRange((double)figures["seconds"]!, 60, 75);
        // Time is counted in frames of a sixtieth of a second: 3600 frames are 60 seconds.
        Assert.Equal((double)figures["seconds"]!, (int)figures["frames"]! / 60.0, tolerance: 0.01);
        Assert.Equal(0, (int)figures["errors"]!);
    }

    /// <summary>A picture may be read while the program is still putting it up.</summary>
    private static Snapshot Settled(VirtualDisplay display)
    {
        var last = display.Look();
        Thread.Sleep(200);
        // The left side is read before the assignment, so each picture is compared with the one
        // before it. Two equal ones in a row end the wait.
        return display.WaitFor(picture => last.Differs(last = picture) == 0);
    }
}
