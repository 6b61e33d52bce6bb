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
            ClickWhenGolden("UIPopup/OkButton");
            ClickWhenGolden("Title/StartButton");
            Close(game);
        }

        using (var game = Start("laptop"))
        {
            ClickInSettings("UISettings/SignInWithGoogleButton");
            Identify();
            ChooseAccountsSave();
            ClickWhenGolden("UIPopup/OkButton");
            ClickWhenGolden("Title/StartButton");
            Close(game);
        }

        Assert.Equal(7, Saved("laptop").MiniGameHighestStage);
        using (var game = Start("home"))
        {
            ChooseAccountsSave();
            ClickInSettings("UISettings/LogoutButton");
            ClickWhenGolden("UIAccountSignOut/OkButton");
            AnswerLastMessage(game);
        }

        Assert.Equal(0, Saved("home").HighestStage);
        using (var game = Start("home"))
        {
            display.ClickUntil(places["Title/SignInWithGoogleButton"].Center, picture => IsGolden(picture, places["UIIdentityChooser/Title"]));
            Identify();
            display.WaitFor(_ => Saved("home").MiniGameHighestStage == 7);
            ClickInSettings("UISettings/DeleteAccountButton");
            WaitForGolden("UIAccountDelete/Title");
            display.Type("delete");
            display.Click(places["UIAccountDelete/DeleteButton"].Center);
            WaitForGolden("UIAccountDeleteDoubleCheck/CancelButton");
            display.Click(places["UIAccountDeleteDoubleCheck/DeleteButton"].Center);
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

        using var title = new Rehearsal(new() { ["user_data_basic"] = "null" });
        places["Title/StartButton"] = title.Find("StartButton");
        Popup.I.ShowOKNonClosable("popup_account_0001", null);
        places["UIPopup/OkButton"] = title.Find("UIPopup/OkButton");

        using var signedOut = new Rehearsal(new() { ["user_data_basic"] = "null", [Global.PREF_KEY_AFTER_SIGN_OUT] = "1" });
        places["Title/SignInWithGoogleButton"] = signedOut.Find("SignInWithGoogleButton");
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
        RecordText.Read<UserBasicData>(StateFile.Read(Path.Combine(folder.File(computer), "preferences"))!.GetValueOrDefault("user_data_basic"));

    private RealProgram Start(string computer) => display.Start("--data", folder.File(computer), "--cloud", Cloud, "--language", "en");

    private void WaitForGolden(string path) => display.WaitFor(picture => IsGolden(picture, places[path]));

    private void ClickWhenGolden(string path)
    {
        WaitForGolden(path);
        display.Click(places[path].Center);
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
        Thread.Sleep(300);
        display.Type(Passphrase);
        display.Press("Return");
    }

    private void ChooseAccountsSave()
    {
        WaitForGolden("UIAccountChangeData/SelectNewButton");
        var confirm = places["UIAccountSelectData/OkButton"];
        display.ClickUntil(places["UIAccountChangeData/SelectNewButton"].Center, picture => IsGolden(picture, confirm));
        display.Click(confirm.Center);
    }

    private void AnswerLastMessage(RealProgram game)
    {
        WaitForGolden("UIPopup/OkButton");
        Thread.Sleep(700);
        display.Click(places["UIPopup/OkButton"].Center);
        Assert.Equal(new Ending(0), game.WaitForEnd() with { Output = "" });
    }

    private void Close(RealProgram game)
    {
        display.CloseWindow();
        Assert.Equal(new Ending(0), game.WaitForEnd() with { Output = "" });
    }
}
