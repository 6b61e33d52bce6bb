using System.Runtime.CompilerServices;

namespace Quorvan.Tests;

public sealed class SceneChangeTests : IDisposable
{
    private readonly GameRun game = new();

    private HeadlessHost Host => game.Host;

    private static TimeSpan TimeAway => TimeSpan.FromTicks(UserContainer.Basic.AccumulatedNonPlayedTime);

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_game_that_is_left_in_the_middle_of_everything_leaves_nothing_behind()
    {
        game.PassTitle();
        Host.Run(2);
        string[] atFirst = LiveThings();

        var firstGame = VisitGame();
        Assert.Equal(atFirst, LiveThings());
        Assert.Equal(0, Front.I.TouchLockCount);

        // The engine remembers the newest component of each class, so only a second visit lets go of the first.
        VisitGame();
        GC.Collect();
        Assert.Equal(atFirst, LiveThings());
        Assert.Empty(firstGame.Where(node => node.Reference.IsAlive).Select(node => node.Path));
    }

    [Fact]
    public void The_cover_takes_every_tap_and_counts_its_dots_also_in_a_paused_game()
    {
        game.EnterGame();
        GameProcess.I.SetTimeMute(true);
        ContentObserver.I.ChangeScene("Title");
        Host.Step();

        Host.Tap("SettingsButton");
        Host.Run(0.2f);
        Assert.Equal("..", Host.Read("txtLoading"));
        Host.Run(0.2f);
        Assert.Equal("...", Host.Read("txtLoading"));
        Assert.False(Host.IsShown(nameof(UISettingTogglePopup)));

        game.WaitForScene("Title");
        game.WaitForScene("Game");
    }

    [Fact]
    public void The_back_key_asks_nothing_behind_the_cover()
    {
        game.PassTitle();
        Host.RunUntil(() =>
        {
            Assert.False(Host.IsShown(nameof(UIPopup)));
            Input.FeedKey(Key.Back);
            return GameProcess.Existing is { IsGameLoaded: true };
        });
    }

    [Fact]
    public void Time_on_the_title_counts_as_time_away_once_and_time_in_the_game_does_not()
    {
        game.EnterGame();
        Host.Run(30);
        ContentObserver.I.ChangeScene("Title");
        game.WaitForScene("Title");
        Host.Now += TimeSpan.FromMinutes(20);

        game.WaitForScene("Game");
        Assert.InRange(TimeAway.TotalSeconds, 1200, 1210);
    }

    [Theory]
    [InlineData("Title")]
    [InlineData("Game")]
    public void A_player_who_quits_before_the_battle_has_begun_keeps_his_time_away(string lastScene)
    {
        game.EnterGame();
        game.Restart(TimeSpan.FromHours(2));
        Host.RunUntil(() => UserContainer.I.IsGameStarted && Scenes.Get(lastScene) is not null);
        Host.Step(2);

        game.Restart();
        game.WaitForScene("Game");
        Assert.InRange(TimeAway.TotalMinutes, 120, 121);
    }

    /// <summary>Nodes, routines, tweens and loads, in any order. The stagehand is made at his first use and stays.</summary>
    private static string[] LiveThings() =>
    [
        .. Scenes.Root.Branch().Select(node => node.Path).Where(path => path != "Lasting/Stagehand")
            .Concat(Routines.Running.Cast<object>().Concat(Tweens.Running).Concat(Assets.Pending).Select(thing => thing.ToString()!))
            .Order(),
    ];

    /// <summary>Leaves from a fight, with a popup open, a toast showing, a message closing and another popup still loading.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    private List<(string Path, WeakReference Reference)> VisitGame()
    {
        game.WaitForScene("Game");
        Host.Run(8);
        game.Tap("SettingsButton");
        game.Tap("OptionButton");
        Popup.I.Show("toast_0011");
        Toast.I.Show("Hello");
        ContentObserver.I.ChangeScene("Title");
        Host.Run(0.4f);
        Host.Find("UIPopup").Get<UIPopup>()!.Hide();
        Host.Step(4);
        UI.ShowPopup<UIIdleReward>(popup => popup.Show());
        var nodes = Scenes.Get("Game")!.Branch().Select(node => (node.Path, new WeakReference(node))).ToList();

        game.WaitForScene("Title");
        game.PassTitle();
        Host.Run(2);
        return nodes;
    }
}
