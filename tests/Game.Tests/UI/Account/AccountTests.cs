namespace Quorvan.Tests;

/// <summary>The account's flows in the whole game, on two computers. A save is known by the mini-game stage that it has reached.</summary>
public sealed class AccountTests : IDisposable
{
    private const string LinkButton = "SignInWithGoogleButton";

    private readonly TemporaryFolder folder = new();
    private readonly Computer home;
    private readonly Computer laptop;

    public AccountTests()
    {
        home = new Computer(folder.Path);
        laptop = new Computer(folder.Path);
    }

    private static int Mark { get => UserContainer.Basic.MiniGameHighestStage; set => UserContainer.Basic.MiniGameHighestStage = value; }
    private static bool IsLinked => AuthManager.I.IsAccountLinked(AuthManager.eIdentity.Google);

    private string[] Saves => Directory.GetFiles(folder.Path, "*save-*", SearchOption.AllDirectories);

    public void Dispose()
    {
        home.Dispose();
        laptop.Dispose();
        folder.Dispose();
    }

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
        Assert.False(home.Host.IsShown("CancelButton"));
        home.Choose(side);
        home.Game.WaitForScene("Game");
        Assert.Equal((kept, player, true), (Mark, AuthManager.I.PlayerId, IsLinked));
        Assert.True(Front.I.Quitable);
        Assert.Contains($"\"MiniGameHighestStage\":{kept}", home.Cloud.Load("user_data_basic"));
    }

    [Fact]
    public void Turning_back_from_a_merge_leaves_both_players_as_they_were_and_the_local_save_still_follows()
    {
        LinkAtHome();
        home.Quit();
        BeginMergeOnLaptop();
        UserContainer.I.Save(true);
        laptop.Game.Tap("SelectCurrentButton");
        laptop.Game.Tap("UIAccountSelectData/CancelButton");
        laptop.Host.Run(1);
        Assert.True(AuthManager.I.IsMerging);

        laptop.Game.Tap("UIAccountChangeData/CancelButton");
        laptop.Host.Run(1);
        Assert.Equal((false, 1f, 0), (IsLinked, Clock.Scale, Front.I.TouchLockCount));
        Mark = 3;
        laptop.Quit();
        Assert.Contains("\"MiniGameHighestStage\":3", laptop.Store.Read()["user_data_basic"]);

        home.Play(hour: 15);
        Assert.Equal((7, true), (Mark, IsLinked));
    }

    [Fact]
    public void A_merge_that_fails_after_the_other_save_was_taken_builds_the_battle_anew()
    {
        LinkAtHome();
        home.Quit();
        BeginMergeOnLaptop();
        laptop.Cloud.Spoils = call => call == "delete player";
        laptop.Cloud.Failure = new RequestFailedException("cut off");
        laptop.Choose("SelectNewButton");

        laptop.Acknowledge("popup_account_0002");
        laptop.Game.WaitForScene("Title");
        laptop.Game.WaitForScene("Game");
        Assert.Equal((7, false, 1f), (Mark, IsLinked, Clock.Scale));
    }

    [Fact]
    public void The_chooser_refuses_a_wrong_passphrase_and_cancelling_it_lets_the_game_go_on()
    {
        LinkAtHome();
        home.Quit();
        laptop.Play(hour: 14);
        laptop.TapInSettings(LinkButton);
        laptop.Game.Tap("NameField");
        laptop.Host.Type("NameField", " MARA ");
        laptop.Host.Type("PassphraseField", "a guess");
        laptop.Game.Tap("UIIdentityChooser/OkButton");
        laptop.Host.Run(0.2f);
        Assert.Equal(Localizing.Get(AccountErrors.WrongPassphrase), laptop.Host.Read("ProblemText"));
        Assert.Equal("", laptop.Host.Find("PassphraseField").Get<InputField>()!.Value);

        laptop.Host.PressBack();
        laptop.Acknowledge("popup_account_0002");
        laptop.Host.Run(1);
        Assert.Contains("Canceled", Assert.Single(laptop.Host.TakeErrors()).Message);
        Assert.Equal((0, 1f, 0, true), (AuthManager.I.LinkTryCount, Clock.Scale, Front.I.TouchLockCount, AuthManager.I.IsGuestAccount()));
    }

    [Theory]
    [InlineData("SignInWithGoogleButton")]
    [InlineData("SignInAnonymouslyButton")]
    public void After_a_sign_out_the_account_brings_the_game_back_and_a_guest_starts_anew(string button)
    {
        LinkAtHome();
        string player = AuthManager.GetCloudUserID();
        Mark = 9;
        home.TapInSettings("LogoutButton");
        home.Game.Tap("UIAccountSignOut/OkButton");
        home.Acknowledge("popup_account_0006");
        Assert.True(home.Host.Stage.HasQuit);
        home.Dispose();

        home.Start(hour: 14);
        home.Game.Tap(button);
        if (button == LinkButton)
            home.Identify("Mara", isNew: false);
        home.Game.WaitForScene("Game");
        Assert.Equal(button == LinkButton ? (9, true) : (0, false), (Mark, AuthManager.I.PlayerId == player));
    }

    [Fact]
    public void A_sign_out_whose_upload_fails_keeps_the_player_and_his_save()
    {
        LinkAtHome();
        home.TapInSettings("LogoutButton");
        home.Host.Device.IsNetworkReachable = false;
        home.Game.Tap("UIAccountSignOut/OkButton");
        home.Acknowledge("popup_sign_out_failed");
        home.Host.Run(1);

        Assert.Equal((true, 0), (IsLinked, Front.I.TouchLockCount));
        Assert.Contains("\"MiniGameHighestStage\":7", home.Store.Read()["user_data_basic"]);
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
        Assert.Equal(7, Mark);

        home.Game.Tap("UIAccountDelete/DeleteButton");
        home.Game.Tap("UIAccountDeleteDoubleCheck/DeleteButton");
        home.Host.Run(1);
        home.Host.PressBack();
        home.Acknowledge("popup_account_0005");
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
        home.Game.Tap("SignInAnonymouslyButton");

        home.Game.WaitForScene("Game");
        Assert.True(home.Cloud.HasSpoiled && AuthManager.I.IsSignedIn);
    }

    private void LinkAtHome()
    {
        home.Play(hour: 13);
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

    private void BeginMergeOnLaptop()
    {
        laptop.Play(hour: 14);
        Mark = 2;
        laptop.TapInSettings(LinkButton);
        laptop.Identify("mara", isNew: false);
        laptop.Host.RunUntil(() => laptop.Host.IsShown("SelectNewButton"));
    }
}
