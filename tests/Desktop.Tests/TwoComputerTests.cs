/*
 * Follows one account through two computers, each a save folder, that share nothing but the cloud
 * folder. Home starts at mini-game stage 7 and laptop at 2, so the stage found in a folder tells
 * whose save it holds. The runs build on each other and must keep their order: home links its
 * save, laptop takes it over, home signs out and is emptied, then signs in again and deletes the
 * account. All runs use one display, one after the other.
 */
namespace Quorvan.Tests;

/// <summary>The real program on two save folders and one cloud folder, played with mouse and keys.</summary>
public sealed class TwoComputerTests : IDisposable
{
    private const string Passphrase = "wick and wax";

    private readonly TemporaryFolder folder = new();
    private readonly VirtualDisplay display = new();

    /// <summary>
    /// Creating a folder that exists changes nothing, so this may be read for every start.
    /// </summary>
    private string Cloud => Directory.CreateDirectory(folder.File("shared")).FullName;

    public void Dispose()
    {
        display.Dispose();
        folder.Dispose();
    }

    [LinuxFact]
    public void A_linked_game_goes_on_on_a_second_computer_comes_back_survives_a_sign_out_and_is_deleted()
    {
        // Each save is known by its mini-game stage.
        SavedPlayer.Write(folder.File("home"), () => UserContainer.Basic.MiniGameHighestStage = 7);
        SavedPlayer.Write(folder.File("laptop"), () => UserContainer.Basic.MiniGameHighestStage = 2);

        using (var player = Start("home"))
        {
            player.Click("StartButton");
            ClickInSettings(player, "SignInWithGoogleButton");
            Identify(player);
            // Only the first sign-in, which creates the account, is asked to repeat the
            // passphrase.
            player.Type("RepeatField", Passphrase, "Return");
            player.Click("UIPopup/OkButton");
            player.Close().AssertClean();
        }

        using (var player = Start("laptop"))
        {
            player.Click("StartButton");
            ClickInSettings(player, "SignInWithGoogleButton");
            Identify(player);
            ChooseAccountsSave(player);
            player.Click("UIPopup/OkButton");
            player.Close().AssertClean();
        }

        // Read after the program has ended; 7 in place of 2 shows that the account's save replaced
        // the laptop's own.
        Assert.Equal(7, Saved("laptop").MiniGameHighestStage);
        using (var player = Start("home"))
        {
            ChooseAccountsSave(player);
            ClickInSettings(player, "LogoutButton");
            player.Click("UIAccountSignOut/OkButton");
            AnswerLastMessage(player);
        }

        Assert.Equal(0, Saved("home").HighestStage);
        using (var player = Start("home"))
        {
            player.Click("SignInWithGoogleButton");
            Identify(player);
            // The picture is ignored: the display's wait serves only to poll the file until the
            // running program has stored the account's save. Deleting earlier could leave nothing
            // to prove that it came back.
            display.WaitFor(_ => Saved("home").MiniGameHighestStage == 7);
            ClickInSettings(player, "DeleteAccountButton");
            player.Type("DeleteInputField", "delete");
            player.Click("UIAccountDelete/DeleteButton");
            player.Click("UIAccountDeleteDoubleCheck/DeleteButton");
            AnswerLastMessage(player);
        }

        Assert.Equal(0, Saved("home").HighestStage);
        Assert.Empty(Directory.GetFiles(Cloud, "*save-*", SearchOption.AllDirectories));
    }

    private static void ClickInSettings(WindowPlayer player, string button)
    {
        player.Click("SettingsButton");
        player.Click("UISettingTogglePopup/OptionButton");
        player.Click($"UISettings/{button}");
    }

    /// <summary>
    /// Nothing is clicked here: typing waits for each field to have the keyboard, which Tab hands
    /// on from name to passphrase.
    /// </summary>
    private static void Identify(WindowPlayer player)
    {
        player.Type("NameField", "Mara", "Tab");
        player.Type("PassphraseField", Passphrase, "Return");
    }

    private static void ChooseAccountsSave(WindowPlayer player)
    {
        player.Click("UIAccountChangeData/SelectNewButton");
        player.Click("UIAccountSelectData/OkButton");
    }

    /// <summary>
    /// The program ends by itself after this answer, so the window is not closed as in the other
    /// runs.
    /// </summary>
    private static void AnswerLastMessage(WindowPlayer player)
    {
        player.Click("UIPopup/OkButton");
        player.Program.WaitForEnd().AssertClean();
    }

    /// <summary>
    /// Reads the file anew at each call, so it can be polled.
    /// </summary>
    private UserBasicData Saved(string computer) =>
        RecordText.Read<UserBasicData>(StateFile.Read(folder.File($"{computer}/preferences"))!.GetValueOrDefault("user_data_basic"));

    private WindowPlayer Start(string computer) => new(display, "--data", folder.File(computer), "--cloud", Cloud, "--language", "en");
}
