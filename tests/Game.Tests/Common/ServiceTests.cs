/*
 * Checks the services beneath the game: scene singletons, the random generator, the periodic timer
 * and the switch for the cheats. The timer tests share Tick, which moves the headless host by
 * frames of 0.4 seconds and writes down when the timer fires.
 */
namespace Quorvan.Tests;

public sealed class ServiceTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_scene_service_ends_with_its_scene_and_is_not_made_again_after_the_quit()
    {
        var scene = host.Show("Meadow");
        Assert.Null(Keeper.Existing);

        var first = Keeper.I;
        Assert.Same(first, Keeper.I);

        scene.Release();
        Assert.Null(Keeper.Existing);
        Assert.NotSame(first, Keeper.I);

        host.Stage.Quit();
        Assert.Null(Keeper.I);
    }

    [Fact]
    public void Of_two_in_a_scene_the_first_serves_and_the_log_says_so_once()
    {
        var scene = host.Show("Meadow");
        var first = scene.Add<Keeper>();
        scene.Add<Keeper>();

        Assert.Same(first, Keeper.I);
        Assert.Same(first, Keeper.I);
        Assert.Equal("There is more than one Keeper in the scene.", Assert.Single(host.TakeErrors()).Message);
    }

    [Fact]
    public void The_generator_gives_the_published_sequence()
    {
        var words = Enumerable.Range(1, 16).Select(word => (uint)word);
        Stage.Provide(new Well512(words));
        Assert.Equal([2692481146, 2447117626, 752362814, 4237304894], Enumerable.Range(0, 4).Select(_ => Well512.Next()));

        // A fresh generator starts the sequence over. Range takes the remainder: 2692481146 gives
        // 46 and 2447117626 gives 26, so the two lists check each other.
        Stage.Provide(new Well512(words));
        Assert.Equal([46, 26, 14, 94, 94, 26, 42, 22, 86, 34], Enumerable.Range(0, 10).Select(_ => Well512.Range(0, 100)));
    }

    /// <summary>
    /// With frames of 0.4 seconds a period of 1 ends in the third frame, at 1.2. The surplus of 0.2
    /// is not carried over, or the third tick would come a frame earlier. A delay only drops the
    /// tick of the first frame.
    /// </summary>
    [Theory]
    [InlineData(1, false, "x..x..x.")]
    [InlineData(1, true, "...x..x.")]
    [InlineData(0, false, "xxxxxxxx")]
    public void A_period_lasts_whole_frames(float interval, bool existsDelay, string ticks)
    {
        var timer = new PeriodicTimer();
        timer.Init(interval, existsDelay);
        Assert.Equal(ticks, Tick(timer, ticks.Length));
    }

    [Fact]
    public void A_pause_at_the_end_of_a_period_does_not_fire_with_every_frame()
    {
        var timer = new PeriodicTimer();
        timer.Init(1);
        // Fires once and then waits 0.8 seconds, so the next running frame would end the period.
        // That frame must fire after the pause, and only once.
        Tick(timer, 3);

        Clock.Scale = 0;
        Assert.Equal("....", Tick(timer, 4));
        Clock.Scale = 1;
        Assert.Equal("x..x", Tick(timer, 4));
    }

    [Fact]
    public void Buddy_traits_ship_switched_on_because_a_run_without_them_would_empty_the_save() => Assert.True(GameFeature.BuddyTrait.Use);

    [Theory]
    [InlineData("Live", false)]
    [InlineData("live", true)]
    [InlineData("1", true)]
    public void Only_the_exact_word_Live_switches_the_cheats_off(string text, bool isDeveloper)
    {
        var shipped = AssetLibrary.Current;
        using var folder = new TemporaryFolder();
        File.WriteAllText(folder.File("word"), text);
        // The library finds a resource through its index, so the folder needs an entry that leads
        // from the name Environment to the file with the word.
        File.WriteAllText(folder.File(AssetLibrary.IndexFile), $"{new AssetEntry(Resource.Kind, "Environment", "", "word")}");
        try
        {
            AssetLibrary.Current = new AssetLibrary(folder.Path);
            Global.ReadEnvironment();
            Assert.Equal(isDeveloper, Global.IsAllowDevMode);
        }
        finally
        {
            // The library is static and shared with other tests, so the shipped one must return
            // even when the assertion fails.
            AssetLibrary.Current = shipped;
        }
    }

    /// <summary>
    /// Steps before it asks, so the first mark already belongs to a frame that has passed. Concat
    /// draws the items one by one, which keeps steps and checks in turn.
    /// </summary>
    private string Tick(PeriodicTimer timer, int frames) => string.Concat(Enumerable.Range(0, frames).Select(_ =>
    {
        host.Step(seconds: 0.4f);
        return timer.LoopCheck() ? 'x' : '.';
    }));

    private sealed class Keeper : MonoSingleton<Keeper>;
}
