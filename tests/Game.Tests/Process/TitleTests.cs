/*
 * Drives the title from the terms to the game scene on simulated time, which passes only as the
 * host is told to run. PassTitle brings a player through the terms, Restart begins the program
 * again, and the list of scene names shows whether and how often the scene was changed.
 */
namespace Quorvan.Tests;

public sealed class TitleTests
{
    [Fact]
    public void A_new_player_gets_no_further_than_the_terms_until_he_agrees_and_is_never_asked_again()
    {
        using var game = new GameRun();
        game.Host.Run(5);
        game.Tap("PrivacyPolicyButton");
        game.Host.Run(1);
        Assert.True(game.Host.IsShown("UIPage"));
        game.Host.PressBack();
        game.Host.Run(1);
        Assert.False(game.Host.IsShown("UIPage"));

        // Neither the back key nor a tap beside the terms may count as agreement or close them.
        game.Host.PressBack();
        game.Host.Tap(new Vector2(0, 9));
        game.Host.Run(5);
        Assert.True(game.Host.IsShown("UITermAgree/Root"));
        Assert.False(game.Host.IsShown("StartButton") || UserContainer.I.ExistSavedData);

        game.Tap("PushNotificationNightButton");
        game.PassTitle();
        game.Restart();

        game.WaitForScene("Game");
        Assert.False(UserContainer.Setting.HasPushFlag(ePushType.Night));
        Assert.False(AuthManager.I.IsSignedIn);
    }

    [Fact]
    public void The_game_starts_by_itself_three_seconds_after_the_bar_is_full()
    {
        using var game = new GameRun();
        game.PassTitle();

        // 2.9 seconds fall short of the three, and 0.2 more make 3.1.
        game.Host.Run(2.9f);
        Assert.Equal(["Title"], GameRun.SceneNames);
        game.Host.Run(0.2f);
        Assert.Equal(["Title", "Loading"], GameRun.SceneNames);

        game.WaitForScene("Game");
        Assert.Equal(nameof(eBattleContent.MainStage), SoundManager.I.LastBGMName);
        Toast.I.Show("Hello");
        game.Host.RunUntil(() => game.Host.IsShown("UIToast"), 1);
    }

    [Fact]
    public void Start_pressed_at_the_last_moment_changes_the_scene_once()
    {
        using var game = new GameRun();
        game.PassTitle();
        game.Host.Run(2.8f);
        game.Host.Tap("StartButton");

        // 2.8 and 0.35 seconds pass the moment of the automatic start, so a second change would
        // add another name to the list.
        game.Host.Run(0.35f);
        Assert.Equal(["Title", "Loading"], GameRun.SceneNames);
        game.WaitForScene("Game");
    }

    [Fact]
    public void After_a_sign_out_the_title_waits_at_each_start_until_there_was_a_choice()
    {
        using var game = new GameRun(() => Preferences.SetBool(Global.PREF_KEY_AFTER_SIGN_OUT, true));
        // The second round shows that a start without a choice does not use up the flag.
        for (int starts = 0; starts < 2; starts++)
        {
            game.Restart();
            game.PassTitle();
            game.Host.Run(10);
            Assert.True(game.Host.IsShown("SignInAnonymouslyButton"));
            Assert.False(game.Host.IsShown("StartButton"));
        }

        game.Tap("SignInAnonymouslyButton");
        game.WaitForScene("Game");
        // This time no button is tapped: the choice made before must have ended the waiting.
        game.Restart();
        game.WaitForScene("Game");
    }

    /// <summary>
    /// As text "1.0.10" would sort before "1.0.9", but 10 is more than 9. An empty offer is never
    /// newer.
    /// </summary>
    [Theory]
    [InlineData("1.0.10", "1.0.9", true)]
    [InlineData("1.0.9", "1.0.10", false)]
    [InlineData("1.0.9", "1.0.9", false)]
    [InlineData("", "1.0.9", false)]
    public void Versions_are_compared_number_by_number(string offered, string own, bool isNewer) =>
        Assert.Equal(isNewer, TitleProcess.IsNewer(offered, own));
}
