/*
 * Plays the title scene of a whole headless game with single services replaced by the private
 * fakes below. The callback given to GameRun hands each fake to Stage.Provide, and the tests then
 * tap through the terms. They read the outcome from the buttons shown, the addresses opened, the
 * quit flag or a counter in the fake.
 */
namespace Quorvan.Tests;

/// <summary>The title with the services of a phone.</summary>
public sealed class TitleServiceTests
{
    [Fact]
    public void On_iOS_the_terms_end_with_the_tracking_notice_and_an_old_version_stays_at_the_update_message()
    {
        using var game = new GameRun(() =>
        {
            Global.IsIos = true;
            Stage.Provide<IRemoteConfigService>(new NewerVersion());
        });
        game.Tap("AgreeButton");
        game.Host.Run(2);
        // Agreeing alone must not create saved data on iOS, because the tracking notice still
        // waits for NextButton.
        Assert.False(UserContainer.I.ExistSavedData);

        game.Tap("NextButton");
        game.Tap("UIPopup/OkButton");
        game.Host.Run(5);
        Assert.Equal(["https://store.example/quorvan"], game.Host.Device.Opened);
        Assert.True(game.Host.IsShown("UIPopup/OkButton") && !game.Host.IsShown("StartButton"));
    }

    [Theory]
    [InlineData(false, false, true)]
    [InlineData(true, false, false)]
    [InlineData(false, true, false)]
    public void Only_an_update_that_fails_ends_the_game_and_the_editor_asks_for_none(bool isUnreachable, bool isEditor, bool quits)
    {
        using var game = new GameRun(() =>
        {
            Global.IsEditor = isEditor;
            Stage.Provide<IAppUpdater>(new FailingUpdater(isUnreachable));
        });
        game.Tap("AgreeButton");
        game.Host.Run(2);

        // Exactly one of the two must hold. The unreachable updater throws when asked and the game
        // goes on; in the editor the same failing update would quit if anybody asked for it.
        Assert.Equal((quits, !quits), (game.Host.Stage.HasQuit, game.Host.IsShown("StartButton")));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 1)]
    [InlineData(3, 0)]
    public void The_social_service_gets_two_tries_and_hears_of_the_start_once(int startsNeeded, int activations)
    {
        var social = new SlowSocial(startsNeeded);
        using var game = new GameRun(() => Stage.Provide<ISocialService>(social));
        game.PassTitle();

        Assert.Equal(activations, social.Activations);
    }

    private sealed class NewerVersion : IRemoteConfigService
    {
        public Task<IReadOnlyDictionary<string, string>?> FetchAsync() => Task.FromResult<IReadOnlyDictionary<string, string>?>(
            new Dictionary<string, string> { ["Version"] = "99.0.0", ["App_Store_url"] = "https://store.example/quorvan" });
    }

    private sealed class FailingUpdater(bool isUnreachable) : IAppUpdater
    {
        public Task<bool> IsUpdateAvailableAsync() => isUnreachable ? throw new RequestFailedException("far") : Task.FromResult(true);

        public Task<bool> UpdateAsync() => Task.FromResult(false);
    }

    private sealed class SlowSocial(int startsNeeded) : ISocialService
    {
        /// <summary>
        /// Start counts the captured parameter down. With 2 the second try reaches 0 and one
        /// activation follows; with 3 two tries leave 1, so there is none.
        /// </summary>
        public bool IsInitialized => startsNeeded <= 0;
        public bool IsLoggedIn => false;
        public int Activations { get; private set; }

        public void Start(Action onStarted, Action<bool> onGameShown)
        {
            // Counted before the callback, so that onStarted already sees the new IsInitialized.
            startsNeeded--;
            onStarted();
        }

        public void ActivateApp() => Activations++;
    }
}
