namespace Quorvan.Tests;

public sealed class SleepTests : IDisposable
{
    private readonly GameScene scene = new(level: 30);

    public SleepTests()
    {
        Host.Tap("SettingsButton");
        Host.Run(0.4f);
        Host.Tap("SleepModeButton");
        Host.Run(0.4f);
    }

    private HeadlessHost Host => scene.Host;

    private static (bool Hidden, bool Muted, int Frames) State =>
        (GameCamera.IsAsleep, SoundManager.I.SFX.IsMuted, Screen.FramesPerPicture);

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_battle_earns_on_unseen_until_the_flame_is_carried_all_the_way_even_under_a_message()
    {
        Popup.I.ShowOKNonClosable("popup_save_failed", null);
        Host.PressBack();
        Host.Run(20);
        Assert.NotEqual("0", Host.Read("EarnedGoldText"));
        Assert.False(Host.Draw().Shows(Localizing.Get("common_ok")));

        Host.Drag("Slider/Handle", new Vector2(580, 0));
        Host.Step();
        Assert.Equal(((true, true, 3), 0f), (State, Host.Find("Slider").Get<Slider>()!.Value));

        Wake();
        Assert.Equal((false, false, 1), State);
        Assert.Single(Front.I.PopupRoot!.Children);
    }

    [Fact]
    public void Lessons_that_fall_due_in_the_night_hold_up_no_battle_and_play_one_after_another_in_the_morning()
    {
        Host.RunUntil(() => UserContainer.Basic.HighestStage >= 3, limitSeconds: 300);
        Assert.True(GameCamera.IsAsleep && ContentObserver.I.IsLock(eContentUnlock.LongPress));

        Wake();
        Host.Step(2);
        Assert.Equal(0, Clock.Scale);
        scene.PlayUntil(() => UserContainer.Basic.IsUnlock(eContentUnlock.Gear, 1));

        Assert.False(ContentObserver.I.IsLock(eContentUnlock.LongPress));
    }

    [Theory]
    [InlineData(50, "0m")]
    [InlineData(3 * 3600 + 5 * 60, "3h 5m")]
    [InlineData(26 * 3600 + 3 * 60, "1d 2h 3m")]
    [InlineData(26 * 3600 + 3 * 60, "1일 2시간 3분", "ko")]
    public void It_tells_how_long_it_has_lasted(int seconds, string text, string locale = "en")
    {
        Localization.Locale = locale;
        Host.Now += TimeSpan.FromSeconds(seconds);
        Host.Run(1.1f);

        Assert.Equal(text, Host.Read("UIPopupSleepMode/BattleTimeText"));
    }

    [Fact]
    public void A_tap_on_the_dark_hides_the_clock_and_a_screen_that_is_taken_away_wakes_the_game()
    {
        Host.Tap("Moon");
        Assert.False(Host.IsShown("UIPopupSleepMode/TimeText"));

        UI.I.CloseUIs();
        Host.Step();
        Assert.Equal((false, false, 1), State);
    }

    private void Wake() => Host.Drag("Slider/Handle", new Vector2(680, 0));
}
