/*
 * Runs the game on a FileStore in a temporary folder and checks which messages the player sees
 * when saving or loading goes wrong. Failures are provoked by directories placed where the store
 * wants a file, or by text appended to its files. MessagesAfterSaving does the common work: it
 * saves, waits for the disk, lets popups open, and reads and answers them.
 */
namespace Quorvan.Tests;

/// <summary>The whole game on a real folder.</summary>
public sealed class SaveWarningTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private GameRun game;

    public SaveWarningTests() => game = Enter();

    public void Dispose()
    {
        // The game goes first, since its store still works in the folder.
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void A_disk_that_takes_no_save_is_told_of_once_and_again_only_after_it_has_worked()
    {
        string inTheWay = folder.File("preferences.new");
        // The second round shows that one successful save arms the warning again. Each round
        // expects no message, then one, then none while the disk still fails.
        for (int spell = 0; spell < 2; spell++)
        {
            Assert.Empty(MessagesAfterSaving());
            Directory.CreateDirectory(inTheWay);
            Assert.Equal([Localizing.Get("popup_save_failed")], MessagesAfterSaving());
            Assert.Empty(MessagesAfterSaving());
            Directory.Delete(inTheWay);
        }
    }

    /// <summary>A folder in the file's place refuses to be replaced, as on Windows a file does that is open.</summary>
    [Fact]
    public void A_save_that_another_program_keeps_open_is_blamed_on_no_full_disk()
    {
        Assert.Empty(MessagesAfterSaving());
        File.Delete(folder.File("preferences"));
        Directory.CreateDirectory(folder.File("preferences"));

        Assert.Equal([Localizing.Get("popup_save_held")], MessagesAfterSaving());
    }

    [Fact]
    public void The_question_before_quitting_says_that_progress_is_unsaved()
    {
        // A write still under way could own preferences.new, and creating a directory over an
        // existing file throws.
        Preferences.WaitForDisk();
        Directory.CreateDirectory(folder.File("preferences.new"));
        // The warning about the failed save is answered here, so the popup read below is the
        // question asked on pressing back.
        MessagesAfterSaving();

        game.Host.PressBack();
        game.Host.Run(0.5f);

        Assert.Equal(Localizing.Get("popup_quit_unsaved"), game.Host.Read("UIPopup/Root/MessageText"));
    }

    /// <summary>
    /// With two files damaged the third still holds a save to go back to; with all three damaged
    /// nothing is left.
    /// </summary>
    [Theory]
    [InlineData("popup_save_went_back", "preferences", "preferences.copy")]
    [InlineData("popup_save_lost", "preferences", "preferences.copy", "preferences.earlier")]
    public void A_damaged_save_is_told_of_once_when_the_game_has_begun(string message, params string[] damaged)
    {
        Assert.Empty(MessagesAfterSaving());
        // The game must have ended before the files are damaged, or it could write over them.
        game.Dispose();
        Array.ForEach(damaged, file => File.AppendAllText(folder.File(file), "}"));

        game = Enter();

        Assert.Equal([Localizing.Get(message)], MessagesAfterSaving());
        Assert.Empty(MessagesAfterSaving());
    }

    private GameRun Enter()
    {
        var run = new GameRun(() => Preferences.Use(new FileStore(folder.Path)));
        run.EnterGame();
        return run;
    }

    /// <summary>Reads the open messages and answers them.</summary>
    private List<string> MessagesAfterSaving()
    {
        UserContainer.I.Save(false);
        Preferences.WaitForDisk();
        game.Host.Run(0.5f);

        List<UIPopup> open = [.. Front.I.PopupRoot!.GetAllBelow<UIPopup>()];
        // The texts are collected before the first tap, because answering closes the popups.
        var messages = open.ConvertAll(popup => popup.Node.Find("Root/MessageText")!.Get<Text>()!.Content);
        open.ForEach(_ => game.Tap("OkButton"));
        game.Host.Run(0.5f);
        Preferences.WaitForDisk();
        return messages;
    }
}
