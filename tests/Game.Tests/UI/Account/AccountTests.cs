/*
 * Plays linking, merging, signing out and deleting through the real screens, on two computers that
 * share one folder as their cloud unless a test gives them another. UserContainer and AuthManager
 * are global and speak for the computer that runs, so one is closed before the other starts. Most
 * tests begin with LinkAtHome, which leaves Mara linked with a mark of 7 and fills firstSave and
 * savePath; QuitAtHome adds lastSave. BeginMergeOnLaptop then brings a guest with a mark of 2 to
 * the point of choosing. Tests exchange the cloud's copy by writing to savePath.
 */
namespace Quorvan.Tests;

/// <summary>The account's flows in the whole game, on two computers. A save is known by what the player has paid.</summary>
public sealed class AccountTests : IDisposable
{
    private const string LinkButton = "SignInWithGoogleButton", GuestButton = "SignInAnonymouslyButton";

    private readonly TemporaryFolder folder = new();
    private readonly TemporaryFolder stick = new();
    private readonly Computer home;
    private readonly Computer laptop;

    public AccountTests()
    {
        home = new Computer(folder.Path);
        laptop = new Computer(folder.Path);
    }

    /// <summary>
    /// Reads and writes the records of whichever computer is running, so the value has to be set
    /// again or compared after each change of computer.
    /// </summary>
    private static int Mark { get => UserContainer.UserAccount.PaidCash; set => UserContainer.UserAccount.PaidCash = value; }
    private static bool IsLinked => AuthManager.I.IsAccountLinked(AuthManager.eIdentity.Google);

    /// <summary>The save of the player who was linked at home, when he was made, and as he has left it.</summary>
    private byte[]? firstSave, lastSave;

    /// <summary>
    /// Set together with firstSave in LinkAtHome; the helpers and tests that read or write the
    /// cloud's copy need that to have run.
    /// </summary>
    private string savePath = "";

    /// <summary>
    /// Searches the folder anew at each read, subfolders included.
    /// </summary>
    private string[] Saves => Directory.GetFiles(folder.Path, "*save-*", SearchOption.AllDirectories);

    /// <summary>
    /// The computers go first, because they work in the folders that are deleted after them.
    /// </summary>
    public void Dispose()
    {
        home.Dispose();
        laptop.Dispose();
        folder.Dispose();
        stick.Dispose();
    }

    /// <summary>
    /// The laptop takes over 7 and raises it to 8, while the save on the home computer still says
    /// 7. The new side therefore gives 8 and the current one 7.
    /// </summary>
    [Theory]
    [InlineData("SelectNewButton", 8)]
    [InlineData("SelectCurrentButton", 7)]
    public void One_game_moves_to_a_second_computer_and_the_first_is_asked_which_to_keep(string side, int kept)
    {
        LinkAtHome();
        home.Quit();

        BeginMergeOnLaptop();
        laptop.Choose("SelectNewButton");
        laptop.FinishLink();
        Assert.Equal((7, true, 1f), (Mark, IsLinked, Clock.Scale));
        string player = AuthManager.GetCloudUserID();
        Mark = 8;
        laptop.Quit();

        home.Start(hour: 15);
        home.Host.RunUntil(() => home.Host.IsShown(side));
        // At the start the choice cannot be put off, unlike in a merge that was begun in the
        // settings.
        Assert.False(home.Host.IsShown("CancelButton"));
        home.Choose(side);
        home.Game.WaitForScene("Game");
        Assert.Equal((kept, player, true), (Mark, AuthManager.I.PlayerId, IsLinked));
        Assert.True(Front.I.Quitable);
        // The side that was kept must also be the one in the cloud, even where it was the older
        // game.
        Assert.Contains($"\"PaidCash\":{kept}", home.Cloud.Load("user_data_account"));
    }

    [Fact]
    public void Turning_back_from_a_merge_leaves_both_players_as_they_were_and_the_local_save_still_follows()
    {
        LinkAtHome();
        home.Quit();
        BeginMergeOnLaptop();
        // A save in the middle of the undecided merge must not land in Mara's account; the 7 at
        // home proves that in the end.
        UserContainer.I.Save(true);
        laptop.Game.Tap("SelectCurrentButton");
        laptop.Game.Tap("UIAccountSelectData/CancelButton");
        laptop.Host.Run(1);
        // The first cancel only leaves the confirmation. The merge itself goes on until the
        // comparison is cancelled too.
        Assert.True(AuthManager.I.IsMerging);

        laptop.Game.Tap("UIAccountChangeData/CancelButton");
        laptop.Host.Run(1);
        Assert.Equal((false, 1f, 0), (IsLinked, Clock.Scale, Front.I.TouchLockCount));
        Mark = 3;
        laptop.Quit();
        Assert.Contains("\"PaidCash\":3", laptop.Store.Read()["user_data_account"]);

        // Play makes no choice, so home finds its own account unchanged and has nothing to ask.
        home.Play(hour: 15);
        Assert.Equal((7, true), (Mark, IsLinked));
    }

    [Theory]
    [InlineData("SelectNewButton", "the first, empty copy")]
    [InlineData("SelectNewButton", "an older copy")]
    [InlineData("SelectCurrentButton", "an older copy")]
    public void A_save_that_is_exchanged_while_the_player_chooses_is_neither_taken_nor_given_up(string side, string find)
    {
        LinkAtHome();
        // Must be read before QuitAtHome: this is the copy from the time of linking, while
        // lastSave is the one from after closing.
        byte[] olderSave = File.ReadAllBytes(savePath);
        QuitAtHome();
        BeginMergeOnLaptop();
        File.WriteAllBytes(savePath, find == "an older copy" ? olderSave : firstSave!);
        laptop.Choose(side);
        laptop.Acknowledge("popup_account_0003");
        laptop.Host.Run(1);
        // Whichever side was chosen, the guest keeps his 2, stays unlinked, and gets time and
        // touches back.
        Assert.Equal((2, false, 1f, 0), (Mark, IsLinked, Clock.Scale, Front.I.TouchLockCount));

        // With the true save in place again the same merge must succeed, so the refusal may leave
        // nothing behind that blocks it.
        File.WriteAllBytes(savePath, lastSave!);
        laptop.TapInSettings(LinkButton);
        laptop.Identify("mara", isNew: false);
        laptop.Choose("SelectNewButton");
        laptop.FinishLink();
        Assert.Equal((7, true), (Mark, IsLinked));
    }

    [Theory]
    [InlineData("SelectNewButton", 7)]
    [InlineData("SelectCurrentButton", 2)]
    public void A_save_that_arrives_just_before_its_account_is_merged_away_keeps_the_account(string side, int kept)
    {
        LinkAtHome();
        byte[] arriving = File.ReadAllBytes(savePath);
        QuitAtHome();
        BeginMergeOnLaptop();
        // Used as a hook, not to spoil anything: it hears the name of each call, and false lets
        // the call through. The save is thus written at the last moment before the player is
        // deleted.
        laptop.Cloud.Spoils = call =>
        {
            if (call == "delete player")
                File.WriteAllBytes(savePath, arriving);
            return false;
        };
        laptop.Choose(side);

        laptop.Acknowledge("popup_account_0002");
        // The new side has already been taken when the deletion is refused, so the mark is 7 and
        // yet there is no link. With the current side the guest's 2 was never touched.
        Assert.Equal((kept, false), (Mark, IsLinked));
        Assert.Equal(arriving, File.ReadAllBytes(savePath));
    }

    /// <summary>
    /// Cancel changes nothing. OK with the save still empty links the guest and removes the old
    /// account's file. OK after a real save has arrived is refused, and that file stays.
    /// </summary>
    [Theory]
    [InlineData("CancelButton", false, null)]
    [InlineData("OkButton", false, "popup_account_0001")]
    [InlineData("OkButton", true, "popup_account_0002")]
    public void An_account_whose_save_is_empty_again_is_merged_away_only_if_the_player_says_so(string answer, bool arrivesLate, string? message)
    {
        LinkAtHome();
        QuitAtHome();
        File.WriteAllBytes(savePath, firstSave!);
        BeginMergeOnLaptop(hasSave: false);
        // Written while the question is open, so the answer rests on a state that is no longer
        // true.
        if (arrivesLate)
            File.WriteAllBytes(savePath, lastSave!);
        laptop.Game.Tap($"UIPopup/{answer}");
        laptop.Host.Run(1);
        if (message is not null)
            laptop.Acknowledge(message);
        laptop.Host.Run(1);

        bool isLinked = message == "popup_account_0001";
        Assert.Equal((2, isLinked, !isLinked, 1f), (Mark, IsLinked, File.Exists(savePath), Clock.Scale));
    }

    [Fact]
    public void Taking_a_save_from_a_friends_stick_costs_neither_that_one_nor_the_account_in_the_own_folder()
    {
        LinkAtHome();
        home.Quit();
        laptop.CloudFolder = stick.Path;
        laptop.Play(hour: 14);
        Mark = 9;
        laptop.TapInSettings(LinkButton);
        laptop.Identify("Nora", isNew: true);
        laptop.FinishLink();
        // From here on the stick holds Nora with 9 and the shared folder holds Mara with 7.
        laptop.Quit();

        home.CloudFolder = stick.Path;
        home.Play(hour: 15);
        home.TapInSettings(LinkButton);
        home.Identify("Nora", isNew: false);
        home.Choose("SelectNewButton");
        home.FinishLink();
        home.Quit();

        // Each start finds the other folder than the last one and must ask. Taking the new side
        // gives 7, 9 and 7 again, which shows that no visit has overwritten the folder left
        // behind.
        foreach (var (own, mark, hour) in new[] { (folder, 7, 16), (stick, 9, 17), (folder, 7, 18) })
        {
            home.CloudFolder = own.Path;
            home.Start(hour);
            home.Choose("SelectNewButton");
            home.Game.WaitForScene("Game");
            Assert.Equal((mark, true), (Mark, IsLinked));
            home.Quit();
        }

        // Without a choice in between, both folders follow the one game.
        home.CloudFolder = stick.Path;
        home.Start(hour: 19);
        // Now the game with 7 is kept and goes to the stick as well. The next start in the shared
        // folder uses Play, which expects no question.
        home.Choose("SelectCurrentButton");
        home.Game.WaitForScene("Game");
        home.Quit();
        home.CloudFolder = folder.Path;
        home.Play(hour: 20);
        Assert.Equal(7, Mark);
    }

    [Fact]
    public void A_new_link_after_a_cancelled_merge_brings_the_cloud_save_at_closing_back()
    {
        LinkAtHome();
        home.Quit();
        BeginMergeOnLaptop();
        laptop.Game.Tap("UIAccountChangeData/CancelButton");
        laptop.Host.Run(1);
        laptop.TapInSettings(LinkButton);
        laptop.Identify("Nora", isNew: true);
        laptop.FinishLink();
        Mark = 3;
        // Nothing saves by hand after the mark is set, so the 3 can reach the cloud only if
        // closing uploads again. The cancelled merge must not have left that switched off.
        laptop.Host.Stage.Quit();

        Assert.Contains("\"PaidCash\":3", laptop.Cloud.Load("user_data_account"));
    }

    [Fact]
    public void A_folder_that_hangs_shows_it_lets_the_player_turn_back_and_does_not_end_the_cloud_for_the_whole_run()
    {
        home.Play(hour: 13);
        using var answer = new ManualResetEventSlim();
        // Occupies the folder with a call that waits until answer is set. The task is dropped on
        // purpose, since it ends only with the test.
        _ = home.Cloud.Folder.Serve(_ => answer.Wait(Timeout.Infinite));

        home.TapInSettings(LinkButton);
        home.Game.Tap("WaitSign/CancelButton");
        // Turning back must take effect within half a second and may not wait for the folder.
        home.Host.RunUntil(() => home.Host.IsShown("UIPopup/MessageText"), limitSeconds: 0.5f);
        home.Acknowledge("popup_account_0002");
        home.Host.Run(1);
        Assert.Equal((1f, 0, false), (Clock.Scale, Front.I.TouchLockCount, home.Host.IsShown("WaitSign")));

        Mark = 4;
        // The limit is twice the interval of the cloud save, in seconds: 5 minutes would give 600.
        // The first call still hangs all this time, so signing in and saving have to work in spite
        // of it.
        home.Host.RunUntil(() => AuthManager.I.IsSignedIn, limitSeconds: GameTime.CLOUD_SAVE_MINUTES * 120);
        Assert.Contains("\"PaidCash\":4", home.Cloud.Load("user_data_account"));
        // Releases the waiting call before the event is disposed.
        answer.Set();
    }

    [Fact]
    public void A_folder_that_hangs_is_shown_only_to_a_player_who_waits_for_his_account_and_Escape_turns_back()
    {
        home.Play(hour: 13);
        using var answer = new ManualResetEventSlim();
        _ = home.Cloud.Folder.Serve(_ => answer.Wait(Timeout.Infinite));

        // Blocked touches alone are no reason for the sign, even when they last three seconds.
        using (Front.I.BlockTouches())
            home.Host.Run(3);
        Assert.False(home.Host.IsShown("WaitSign"));

        home.TapInSettings(LinkButton);
        home.Host.RunUntil(() => home.Host.IsShown("WaitSign"));
        home.Host.PressBack();
        home.Host.Run(1);
        // The back key may close only the sign; the settings beneath it stay open.
        Assert.Equal((false, true), (home.Host.IsShown("WaitSign"), home.Host.IsShown("UISettings")));
        home.Acknowledge("popup_account_0002");
        answer.Set();
    }

    [Fact]
    public void A_merge_that_fails_after_the_other_save_was_taken_builds_the_battle_anew_and_in_the_next_junk_is_no_empty_save()
    {
        LinkAtHome();
        QuitAtHome();
        BeginMergeOnLaptop();
        // True makes the call fail with Failure. By the time the player is to be deleted, the
        // other save has already been taken.
        laptop.Cloud.Spoils = call => call == "delete player";
        laptop.Cloud.Failure = new RequestFailedException("cut off");
        laptop.Choose("SelectNewButton");

        laptop.Acknowledge("popup_account_0002");
        // The records have changed under the running battle, so the game goes through the title to
        // build it again. The mark is 7, though the link has failed.
        laptop.Game.WaitForScene("Title");
        laptop.Game.WaitForScene("Game");
        Assert.Equal((7, false, 1f), (Mark, IsLinked, Clock.Scale));

        laptop.TapInSettings(LinkButton);
        laptop.Identify("mara", isNew: false);
        laptop.Host.RunUntil(() => laptop.Host.IsShown("SelectNewButton"));
        // A true beginning of 40 bytes followed by 400 zeros cannot be read as a save. Taking it
        // for an empty one would let the account be merged away.
        File.WriteAllBytes(savePath, [.. lastSave!.Take(40), .. new byte[400]]);
        laptop.Choose("SelectNewButton");
        laptop.Acknowledge("popup_account_0003");
        Assert.Equal(7, Mark);
    }

    [Fact]
    public void The_chooser_refuses_a_wrong_passphrase_and_cancelling_it_lets_the_game_go_on()
    {
        LinkAtHome();
        home.Quit();
        laptop.Play(hour: 14);
        laptop.TapInSettings(LinkButton);
        laptop.Game.Tap("NameField");
        // Blanks and capitals do not matter in a name: the complaint is about the passphrase, so
        // Mara was recognised.
        laptop.Host.Type("NameField", " MARA ");
        laptop.Host.Type("PassphraseField", "a guess");
        laptop.Game.Tap("UIIdentityChooser/OkButton");
        laptop.Host.Run(0.2f);
        Assert.Equal(Localizing.Get(AccountErrors.WrongPassphrase), laptop.Host.Read("ProblemText"));
        Assert.Equal("", laptop.Host.Find("PassphraseField").Get<InputField>()!.Value);

        laptop.Host.PressBack();
        laptop.Acknowledge("popup_account_0002");
        laptop.Host.Run(1);
        // Cancelling is reported as one error, which has to be taken here. It does not count as a
        // try to link.
        Assert.Contains("Canceled", Assert.Single(laptop.Host.TakeErrors()).Message);
        Assert.Equal((0, 1f, 0, true), (AuthManager.I.LinkTryCount, Clock.Scale, Front.I.TouchLockCount, AuthManager.I.IsGuestAccount()));
    }

    [Theory]
    [InlineData("Mara", 9)]
    [InlineData("Nora", 0)]
    [InlineData(null, 0)]
    public void After_a_sign_out_the_account_brings_the_game_back_and_a_new_one_or_a_guest_starts_anew(string? name, int mark)
    {
        LinkAtHome();
        string player = AuthManager.GetCloudUserID();
        // Set after linking and saved by nobody here, so signing out itself must upload the 9 that
        // Mara gets back.
        Mark = 9;
        SignOutAtHome();

        // He closes the title when he sees that the folder is missing.
        home.CloudFolder = folder.File("missing");
        home.Start(hour: 14);
        home.Game.PassTitle();
        home.Quit();

        home.CloudFolder = folder.Path;
        home.Start(hour: 15);
        home.Game.Tap(name is null ? GuestButton : LinkButton);
        if (name is not null)
            home.Identify(name, isNew: name != "Mara");
        home.Game.WaitForScene("Game");
        Assert.Equal((mark, name is not null, name == "Mara"), (Mark, IsLinked, AuthManager.I.PlayerId == player));
    }

    [Fact]
    public void After_a_sign_out_the_place_of_an_unplugged_drive_is_no_new_cloud()
    {
        LinkAtHome();
        SignOutAtHome();
        // The folder moves away with all its files and an empty one takes its place, as a mount
        // point remains when its drive is gone.
        Directory.Move(folder.Path, stick.File("drive"));
        Directory.CreateDirectory(folder.Path);

        home.Start(hour: 14);
        home.Game.PassTitle();
        home.Game.Tap(LinkButton);
        home.Identify("Mara", isNew: false);
        home.Host.Run(1);

        Assert.Equal(Localizing.Get(AccountErrors.Emptied), home.Host.Read("ProblemText"));
        // Besides the message, nothing may be written there, or the empty place would become a
        // second cloud.
        Assert.Empty(Directory.GetFiles(folder.Path));
    }

    [Fact]
    public void An_account_whose_save_is_empty_again_starts_no_new_game_and_a_guest_after_that_leaves_it_alone()
    {
        LinkAtHome();
        home.Quit();
        // Only after home has quit, since closing could write the file again.
        File.WriteAllBytes(savePath, firstSave!);
        // The flag makes the title wait for a choice, so that the laptop can sign in before any
        // game begins.
        laptop.Start(hour: 14, () => Preferences.SetBool(Global.PREF_KEY_AFTER_SIGN_OUT, true));
        laptop.Game.PassTitle();
        laptop.Game.Tap(LinkButton);
        laptop.Identify("Mara", isNew: false);
        laptop.Acknowledge("popup_account_0007");

        laptop.Game.Tap(GuestButton);
        laptop.Game.WaitForScene("Game");
        Assert.True(AuthManager.I.IsGuestAccount());
        // The guest gets a game of his own, and the account's file stays the same to the byte.
        Assert.Equal(firstSave, File.ReadAllBytes(savePath));
    }

    [Fact]
    public void A_sign_out_whose_upload_fails_keeps_the_player_and_his_save()
    {
        LinkAtHome();
        home.TapInSettings("LogoutButton");
        // Cut only after the settings are open, so that it is the upload of the sign-out that
        // fails.
        home.Host.Device.IsNetworkReachable = false;
        home.Game.Tap("UIAccountSignOut/OkButton");
        home.Host.RunUntil(() => home.Host.IsShown("UIPopup/MessageText"));
        Assert.Contains(Localizing.Get(AccountErrors.Unreachable), home.Host.Read("UIPopup/MessageText"));
        home.Acknowledge("popup_sign_out_failed");
        home.Host.Run(1);

        Assert.Equal((true, 0), (IsLinked, Front.I.TouchLockCount));
        Assert.Contains("\"PaidCash\":7", home.Store.Read()["user_data_account"]);
    }

    [Fact]
    public void A_guest_who_signs_out_must_type_the_word_and_then_is_gone_here_and_in_the_cloud()
    {
        home.Play(hour: 13);
        string player = AuthManager.GetCloudUserID();
        Mark = 7;
        home.TapInSettings("LogoutButton");
        home.Game.Tap("UIAccountSignOut/OkButton");
        home.Game.Tap("DeleteInputField");
        // The small letter and the trailing blank are not accepted; only then is the word typed
        // properly.
        home.Host.Type("DeleteInputField", "delete ");
        home.Game.Tap("DeleteButton");
        home.Host.Run(0.5f);
        Assert.False(home.Host.IsShown(nameof(UIAccountDeleteDoubleCheck)));

        home.Host.Type("DeleteInputField", "Delete");
        home.Game.Tap("DeleteButton");
        home.Cloud.Spoils = call => call == "delete player";
        home.Cloud.Failure = new AuthenticationException("not now");
        home.Game.Tap("UIAccountDeleteDoubleCheck/DeleteButton");
        home.Acknowledge("popup_account_0004");
        // The failed deletion in the cloud must come before any loss here, so the player still has
        // his 7.
        Assert.Equal(7, Mark);

        // Spoils is still set, yet this second try has to succeed: the test relies on the cloud
        // spoiling the call just once.
        home.Game.Tap("UIAccountDelete/DeleteButton");
        home.Game.Tap("UIAccountDeleteDoubleCheck/DeleteButton");
        home.Host.Run(1);
        home.Host.PressBack();
        home.Acknowledge("popup_account_0005");
        // Closed before the folder is searched, so that a save written at closing would be found
        // as well.
        home.Dispose();
        Assert.Empty(Saves);

        home.Play(hour: 14);
        Assert.Equal((0, false), (Mark, AuthManager.I.PlayerId == player));
    }

    [Fact]
    public void A_guest_whose_details_cannot_be_fetched_still_gets_into_the_game()
    {
        home.Start(hour: 13, () => Preferences.SetBool(Global.PREF_KEY_AFTER_SIGN_OUT, true));
        home.Cloud.Spoils = call => call == "fetch";
        home.Cloud.Failure = new RequestFailedException("The line is dead.");
        home.Game.PassTitle();
        home.Game.Tap(GuestButton);

        home.Game.WaitForScene("Game");
        // HasSpoiled proves that the fetch really failed; without it the test would also pass if
        // nobody had fetched.
        Assert.True(home.Cloud.HasSpoiled && AuthManager.I.IsSignedIn);
    }

    private void LinkAtHome()
    {
        home.Start(hour: 13);
        // Listens to the cloud calls without spoiling any. The first time exactly one save exists,
        // its path and bytes are kept together; from then on firstSave is set and the search is
        // skipped.
        home.Cloud.Spoils = _ =>
        {
            firstSave ??= Saves is [var made] ? File.ReadAllBytes(savePath = made) : null;
            return false;
        };
        home.Game.EnterGame();
        Mark = 7;
        home.TapInSettings(LinkButton);
        home.Identify("Mara", isNew: true);

        // Neither a tap beside the message nor the back key may leave the battle standing.
        home.Host.RunUntil(() => home.Host.IsShown("UIPopup/MessageText"));
        home.Host.Run(0.5f);
        home.Host.Tap(new Vector2(0, 9));
        home.Host.PressBack();
        home.FinishLink();
    }

    private void SignOutAtHome()
    {
        home.TapInSettings("LogoutButton");
        home.Game.Tap("UIAccountSignOut/OkButton");
        home.Acknowledge("popup_account_0006");
        // Signing out ends the program by itself, so it only remains to dispose of the computer.
        Assert.True(home.Host.Stage.HasQuit);
        home.Dispose();
    }

    private void QuitAtHome()
    {
        home.Quit();
        // Read after closing, which may still write the save. Needs the path found by LinkAtHome.
        lastSave = File.ReadAllBytes(savePath);
    }

    /// <param name="hasSave">Else a message comes in the place of the comparison.</param>
    private void BeginMergeOnLaptop(bool hasSave = true)
    {
        laptop.Play(hour: 14);
        // Differs from Mara's 7, so that each test can tell whose save it has in the end.
        Mark = 2;
        laptop.TapInSettings(LinkButton);
        laptop.Identify("mara", isNew: false);
        // Returns with the question still open, so that the caller can change the folder before
        // answering.
        laptop.Host.RunUntil(() => laptop.Host.IsShown(hasSave ? "SelectNewButton" : "UIPopup/MessageText"));
    }
}
