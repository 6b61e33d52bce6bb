using static Quorvan.Tests.PlayTests;

namespace Quorvan.Tests;

/// <summary>The real program on two save folders and one cloud folder, played with mouse and keys.</summary>
public sealed class TwoComputerTests : IDisposable
{
    private const string Passphrase = "wick and wax";

    private readonly TemporaryFolder folder = new();
    private readonly VirtualDisplay display = new();
    private readonly Dictionary<string, Rect> places = [];

    private string Cloud => Directory.CreateDirectory(folder.File("shared")).FullName;

    public void Dispose()
    {
        display.Dispose();
        folder.Dispose();
    }

    [LinuxFact]
    public void A_linked_game_goes_on_on_a_second_computer_comes_back_survives_a_sign_out_and_is_deleted()
    {
        FindPlaces();
        GiveSave("home", mark: 7);
        GiveSave("laptop", mark: 2);

        using (var game = Start("home"))
        {
            ClickInSettings("UISettings/SignInWithGoogleButton");
            Identify();
            display.WaitFor(picture => !IsGolden(picture, places["UIIdentityChooser/Title"]));
            display.Type(Passphrase);
            display.Press("Return");
            ClickAway("UIPopup/OkButton");
            Close(game);
        }

        using (var game = Start("laptop"))
        {
            ClickInSettings("UISettings/SignInWithGoogleButton");
            Identify();
            ChooseAccountsSave();
            ClickAway("UIPopup/OkButton");
            Close(game);
        }

        Assert.Equal(7, Saved("laptop").MiniGameHighestStage);
        using (var game = Start("home"))
        {
            ChooseAccountsSave();
            ClickInSettings("UISettings/LogoutButton");
            WaitForGolden("UIAccountSignOut/OkButton");
            display.ClickUntil(places["UIAccountSignOut/OkButton"].Center, _ => Saved("home").HighestStage == 0);
            AnswerLastMessage(game);
        }

        using (var game = Start("home"))
        {
            var guest = places["Title/SignInAnonymouslyButton"];
            display.WaitFor(picture => IsGolden(picture, guest));
            display.ClickUntil(places["Title/SignInWithGoogleButton"].Center, picture => !IsGolden(picture, guest));
            Identify();
            display.WaitFor(_ => Saved("home").MiniGameHighestStage == 7);
            ClickInSettings("UISettings/DeleteAccountButton");
            WaitForGolden("UIAccountDelete/Title");
            display.Type("delete");
            display.Click(places["UIAccountDelete/DeleteButton"].Center);
            WaitForGolden("UIAccountDeleteDoubleCheck/CancelButton");
            display.ClickUntil(places["UIAccountDeleteDoubleCheck/DeleteButton"].Center, _ => Saved("home").HighestStage == 0);
            AnswerLastMessage(game);
        }

        Assert.Equal(0, Saved("home").HighestStage);
        Assert.Empty(Directory.GetFiles(Cloud, "save-*", SearchOption.AllDirectories));
    }

    /// <summary>Looks up in the screens' samples where things are, so that the test repeats no layout's numbers.</summary>
    private void FindPlaces()
    {
        Find("UISettingTogglePopup", "ToggleButton", "OptionButton");
        Find("UISettings", "Title", "SignInWithGoogleButton", "LogoutButton", "DeleteAccountButton");
        Find("UIIdentityChooser", "Title");
        Find("UIAccountChangeData", "SelectNewButton");
        Find("UIAccountSelectData", "OkButton");
        Find("UIAccountSignOut", "OkButton");
        Find("UIAccountDelete", "Title", "DeleteButton");
        Find("UIAccountDeleteDoubleCheck", "CancelButton", "DeleteButton");

        using var title = new Rehearsal(new() { ["user_data_basic"] = "null", [Global.PREF_KEY_AFTER_SIGN_OUT] = "1" });
        places["Title/SignInWithGoogleButton"] = title.Find("SignInWithGoogleButton");
        places["Title/SignInAnonymouslyButton"] = title.Find("SignInAnonymouslyButton");
        Popup.I.ShowOKNonClosable("popup_account_0001", null);
        places["UIPopup/OkButton"] = title.Find("UIPopup/OkButton");
    }

    private void Find(string screen, params string[] names)
    {
        using var host = new HeadlessHost();
        var opening = ScreenSample.Named(screen).Single().Start();
        host.RunUntil(() => !opening.IsRunning);
        foreach (string path in names.Select(name => $"{screen}/{name}"))
            places[path] = Rect.Around(VirtualDisplay.PointOf(host.Find(path)), host.Find(path).Size);
    }

    /// <summary>A player whom no lesson or gift greets; his save is known by its mini-game stage.</summary>
    private void GiveSave(string computer, int mark)
    {
        using var host = new HeadlessHost { Now = DateTime.Now };
        Launch.Prepare();
        Preferences.Use(new FileStore(folder.File(computer)));
        UserContainer.I.CoLoad().MoveNext();
        AdvancedPlayer.Become();
        UserContainer.Basic.MiniGameHighestStage = mark;
        foreach (var board in UserContainer.UserAttendance.AttendanceRewards.Values)
            board.Rewards = board.Rewards.ToDictionary(day => day.Key, _ => (true, true));
        UserContainer.I.Save(false);
    }

    private UserBasicData Saved(string computer) =>
        RecordText.Read<UserBasicData>(StateFile.Read(folder.File($"{computer}/preferences"))!.GetValueOrDefault("user_data_basic"));

    private RealProgram Start(string computer) => display.Start("--data", folder.File(computer), "--cloud", Cloud, "--language", "en");

    private void WaitForGolden(string path) => display.WaitFor(picture => IsGolden(picture, places[path]));

    /// <summary>A popup that is still closing elsewhere may swallow the first click.</summary>
    private void ClickAway(string path)
    {
        WaitForGolden(path);
        display.ClickUntil(places[path].Center, picture => !IsGolden(picture, places[path]));
    }

    /// <summary>Tries until the game has come and whatever greets the player has been sent away.</summary>
    private void ClickInSettings(string button)
    {
        display.WaitFor(picture => IsGolden(picture, places["UISettings/Title"]) || TryOpenSettings());
        display.Click(places[button].Center);
    }

    private bool TryOpenSettings()
    {
        foreach (string step in (string[])["ToggleButton", "OptionButton"])
        {
            display.Click(places[$"UISettingTogglePopup/{step}"].Center);
            Thread.Sleep(700);
        }

        if (IsGolden(display.Look(), places["UISettings/Title"]))
            return true;

        display.Press("Escape");
        Thread.Sleep(500);
        return false;
    }

    private void Identify()
    {
        WaitForGolden("UIIdentityChooser/Title");
        display.Type("Mara");
        display.Press("Tab");
        display.Type(Passphrase);
        display.Press("Return");
    }

    private void ChooseAccountsSave()
    {
        WaitForGolden("UIAccountChangeData/SelectNewButton");
        var confirm = places["UIAccountSelectData/OkButton"];
        display.ClickUntil(places["UIAccountChangeData/SelectNewButton"].Center, picture => IsGolden(picture, confirm));
        ClickAway("UIAccountSelectData/OkButton");
    }

    private void AnswerLastMessage(RealProgram game)
    {
        ClickAway("UIPopup/OkButton");
        Assert.Equal(new Ending(0), game.WaitForEnd() with { Output = "" });
    }

    private void Close(RealProgram game)
    {
        display.CloseWindow();
        Assert.Equal(new Ending(0), game.WaitForEnd() with { Output = "" });
    }
}
