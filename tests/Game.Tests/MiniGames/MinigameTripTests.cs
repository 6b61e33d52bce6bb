/*
 * Travels between the main game and the mini-game and checks what has to outlive the change of
 * scene: progress, diamonds, time away and a clean scene tree. Enter changes the scene directly,
 * while the first test takes the way over the event board. Enter and Leave both wait until the
 * wanted scene is the only one loaded, so the steps after them can use its objects at once.
 */
using Quorvan.Glorbrin;

namespace Quorvan.Tests;

/// <summary>From the main game into the mini-game and back.</summary>
public sealed class MinigameTripTests : IDisposable
{
    /// <summary>
    /// With stage 2 as the highest one cleared, the next to play is stage 3, which the test of the
    /// reward relies on.
    /// </summary>
    private readonly GameScene game = GameScene.Advanced(() => GlorbrinHandler.I.HighestStage = 2);

    private HeadlessHost Host => game.Host;
    private static int Diamonds => UserContainer.Basic.Currencies[eCurrency.Dia];

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_event_board_leads_a_new_player_into_the_first_stage_and_he_can_leave_it_for_the_main_game()
    {
        GlorbrinHandler.I.DeleteSavedData();
        Host.Run(1);
        Host.Tap("EventButton");
        Host.Run(1);
        Host.Tap(Host.Find("Jellies"));
        Host.RunUntil(() => GameRun.SceneNames is [GlorbrinHandler.SceneName]);
        Assert.Equal((GameState.Game, "Stage 1"), (Process.I.GameState, Host.Read("MainRoot/Title")));

        // What the first lesson asks for, at the pace of a beginner.
        for (int end = 0; end < 2; end++)
        {
            Host.Run(1);
            // Handle and hole are asked for anew on each pass, so the second drag moves the rope's
            // other end to a pin that is still empty.
            MinigameScene.Drag(Host, GlorbrinHandler.I.GetNotUsedRopeHandle()!.Position, GlorbrinHandler.I.GetEmptyHole()!.Position);
        }

        Host.Run(1);
        Host.Tap(GlorbrinHandler.I.GetSlimeCannon()!);
        Host.Run(1);
        Assert.True(Process.I.Ropes[0].IsWorking);

        Leave();
        Assert.True(Front.I.Quitable);
        Assert.Equal(0, Front.I.TouchLockCount);
    }

    [Fact]
    public void A_cleared_stage_and_its_diamonds_survive_a_kill_on_the_result_popup()
    {
        Enter();
        // Worked out before play, because winning changes the balance that it starts from.
        int owed = Diamonds + DataTable.I.GetGlorbrinStageData(3)!.FirstReward;
        Assert.Equal($"{Diamonds}", Host.Read("DiaText"));
        Host.Tap("Open");
        MinigameSolution.Play(Host);
        Assert.True(ContentObserver.I is { IsMinigamePut: true, IsMinigameActiveRope: true, IsUseSlimeCannon: true });

        // The kill comes while the popup is still open, so the stage and its reward must be kept
        // without any tap on it.
        game.Player.Kill();
        Assert.Equal((3, owed), (ContentObserver.I.MinigameHighestStage, Diamonds));
    }

    [Fact]
    public void The_badge_calls_while_a_stage_is_open_and_rests_after_the_last()
    {
        UserContainer.UserAccount.AttendanceCount = 100;
        Assert.Equal(RedDot.eType.Normal, RedDot.I.GetStatus(RedDot.KEY_GLORBRIN));

        ContentObserver.I.MinigameHighestStage = DataTable.I.GetGlorbrinStageDataList().Count;
        Assert.Equal(RedDot.eType.None, RedDot.I.GetStatus(RedDot.KEY_GLORBRIN));
    }

    [Fact]
    public void The_time_in_the_pantry_counts_as_time_away_and_the_battle_goes_on()
    {
        // The value is in ticks. A negative one is taken as zero, or it would make the difference
        // below too large.
        long before = Math.Max(0, UserContainer.Basic.AccumulatedNonPlayedTime);
        Enter();
        Assert.Equal((Front.eScene.Minigame, "Minigame"), (Front.I.Scene, SoundManager.I.LastBGMName));
        Assert.Same(Process.I.PopupRoot, UI.Get("Minigame"));
        Assert.Same(Process.I.LobbyRoot, UI.Get("MinigameLobby"));

        // The clock jumps 20 minutes ahead, and the range below leaves one more minute for the
        // time that the trip itself takes.
        Host.Now += TimeSpan.FromMinutes(20);
        Leave();
        Assert.InRange(TimeSpan.FromTicks(UserContainer.Basic.AccumulatedNonPlayedTime - before).TotalMinutes, 20, 21);
        Assert.Null(GlorbrinHandler.I.OnEarnDia);
        game.AwaitFight();
    }

    [Fact]
    public void Ten_trips_leave_nothing_behind()
    {
        // ToList makes all ten trips happen here, once and before the collection; a lazy query
        // would travel again on each enumeration.
        var trips = Enumerable.Range(0, 10).Select(_ => TakeTrip()).ToList();
        GC.Collect();

        // The stage may still know the newest component of each class, and with it the last scene.
        Assert.DoesNotContain(trips.SkipLast(1), trip => trip.World.IsAlive);
        // Equal counts on all trips collapse into one pair, so a single node or body left over
        // from an earlier trip would give a second.
        Assert.Single(trips.Select(trip => (trip.Nodes, trip.Bodies)).Distinct());
        Assert.Equal(0, trips[0].Bodies);
    }

    /// <summary>Counts in the lobby, after a stage that was left with a slime in the air.</summary>
    private (int Nodes, int Bodies, WeakReference World) TakeTrip()
    {
        Enter();
        Host.Tap("Open");
        Host.Tap(Process.I.SlimeCannons[0].Node);
        Host.Tap("MainRoot/Exit");
        Host.Step();
        // The world is held strongly only inside this method; the caller gets a weak reference,
        // which lets the collection show whether the scene was released.
        var world = Process.I.Node.Get<PhysicsWorld>()!;
        var counts = (Scenes.Root.Branch().Count(), world.BodyCount, new WeakReference(world));
        Leave();
        return counts;
    }

    private void Enter()
    {
        ContentObserver.I.ChangeScene(GlorbrinHandler.SceneName);
        Host.RunUntil(() => GameRun.SceneNames is [GlorbrinHandler.SceneName]);
    }

    private void Leave()
    {
        Host.Tap("ExitButton");
        Host.RunUntil(() => GameRun.SceneNames is ["Game"]);
    }
}
