namespace Quorvan.Tests;

public sealed class SettingsTests : IDisposable
{
    private readonly GameRun game = new(() => Stage.Provide(new ServiceSettings { SupportAddress = "help@lingerlight.example" }));

    public SettingsTests()
    {
        game.EnterGame();
        OpenSettings();
    }

    private HeadlessHost Host => game.Host;

    public void Dispose() => game.Dispose();

    [Fact]
    public void Switches_act_at_once_and_are_as_they_were_left_after_a_restart()
    {
        string[] switches = ["BGM", "SFX", "Vibrate", "CameraShake", "PushNotification"];
        game.Tap("GameTab");
        game.Tap("UISettingToggleBGM");
        Assert.False(SoundManager.I.BGM.IsPlaying);
        Assert.True(Host.IsShown("UISettingToggleBGM/On"));
        Array.ForEach(switches[1..], name => game.Tap($"UISettingToggle{name}"));

        game.Restart();
        game.WaitForScene("Game");
        OpenSettings();
        game.Tap("GameTab");
        Assert.All(switches, name => Assert.True(Host.IsShown($"UISettingToggle{name}/Off")));
        Assert.True(SoundManager.I.SFX.IsMuted && !SoundManager.I.BGM.IsPlaying);
        Assert.True(UserContainer.Setting is { IsVibrate: false, IsCameraShake: false });

        game.Tap("UISettingToggleBGM");
        Host.Run(0.3f);
        Assert.True(SoundManager.I.BGM.IsPlaying && Host.IsShown("UISettingToggleBGM/On"));
    }

    [Fact]
    public void Another_language_is_asked_for_in_both_and_remembered_unless_the_command_line_names_one()
    {
        game.Tap("GameTab");
        game.Tap("LanguageButton");
        game.Tap(nameof(UIGridCellSettingsLanguage));
        game.Tap("UIPopup/CancelButton");
        Assert.Equal("en", Localization.Locale);

        game.Tap(nameof(UIGridCellSettingsLanguage));
        Host.Run(0.4f);
        Assert.Matches("^Switch to 한국어.*\n언어를 한국어", Host.Read("UIPopup/MessageText"));
        game.Tap("UIPopup/OkButton");
        Host.Run(1);
        Assert.False(Host.IsShown(nameof(UISettingsLanguage)));
        Assert.Equal("한국어", Host.Read("LanguageButton/LanguageText"));

        game.Restart(language: "en");
        Assert.Equal("en", Localization.Locale);
        game.Restart();
        Assert.Equal("ko", Localization.Locale);
    }

    [Fact]
    public void The_feedback_mail_tells_who_writes_in_a_form_that_mail_programs_read()
    {
        UserContainer.I.Add(eCurrency.Dia, 3500);
        game.Tap("HelpButton");

        string mail = Assert.Single(Host.Device.Opened);
        Assert.Matches(@"^mailto:[^?]+\?subject=%5BQV%5DFeedback&body=Please%20write[^ +&\n]+$", mail);
        Assert.Matches(@"here\.\n{4}_{43}\n\nCreateDate : (.|\n)*PlayerID : null\n\nInfo : N0P0S0D3500F\d+\n\n_{43}\n$",
            Uri.UnescapeDataString(mail));
    }

    [Fact]
    public void No_link_is_dead_the_pages_are_the_games_own_and_a_mail_that_cannot_open_says_so()
    {
        game.Tap("PrivacyPolicyButton");
        Host.Run(0.5f);
        Assert.Contains("Nothing is sent", Host.Read("UIPage/PageText"));
        Assert.Empty(Host.Device.Opened);

        game.Tap("UIPage/OkButton");
        Host.Device.OpensAddresses = false;
        game.Tap("HelpButton");
        Host.RunUntil(() => Host.IsShown("UIToast"), 1);
    }

    [Fact]
    public void The_kinds_of_notification_open_only_while_notifications_are_on_and_are_switched_one_by_one()
    {
        game.Tap("GameTab");
        game.Tap("UISettingTogglePushNotification");
        game.Tap("UISettingPushNotiPopupButton");
        game.Tap("UISettingTogglePushNotification");
        Assert.False(Host.IsShown(nameof(UIPopupPushConfigMenu)));

        game.Tap("UISettingPushNotiPopupButton");
        game.Tap("UISettingToggleLab");
        game.Tap("UISettingTogglePushNotificationNightButton");
        Assert.Contains(DataTable.Info.NightTimeNotificationRange, Host.Read("BalloonText"));
        Assert.Equal(63 - (int)ePushType.Lab, (int)UserContainer.Setting.PushFlag);
    }

    private void OpenSettings()
    {
        Host.Device.CanVibrate = true;
        game.Tap("SettingsButton");
        game.Tap("OptionButton");
    }
}
