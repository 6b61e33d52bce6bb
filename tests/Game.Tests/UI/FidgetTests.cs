/*
 * Plays the whole game with seeded random input and checks after every move that no lock count
 * went negative and nothing was logged as a complaint. `Fidget` makes the ordinary moves, aimed by
 * `Aim`, and `Surprise` now and then changes gold, time, screen or stage. At the end `CalmDown`
 * closes what is open, and the battle must then run and earn gold again. One seed feeds both the
 * test's choices and the game's `Chance`.
 */
namespace Quorvan.Tests;

/// <summary>Somebody taps, holds, drags, goes back and changes the language, from the title on and without waiting for anything.</summary>
public sealed class FidgetTests
{
    private const int Moves = 3000;

    /// <summary>
    /// Tried in this order by `CalmDown`, so a reachable cancel wins over an OK.
    /// </summary>
    private static readonly string[] WaysOut =
        ["CancelButton", "OkButton", "ReceiveButton", "MuchGoldButton", "CloseButton", "ToggleButton", "NoButton", "YesButton"];

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    public void Nothing_he_does_leaves_the_game_locked_or_standing(int seed)
    {
        var random = new Random(seed);
        using var run = new GameRun(() => Chance.Seed(seed));
        for (int move = 0; move < Moves; move++)
        {
            // The draw comes first, so it is made even when no game is loaded. One in 200 gives
            // about 15 hits in 3000 moves.
            if (random.Next(200) == 0 && GameProcess.Existing is { IsGameLoaded: true })
                Surprise(run.Host, random);

            Fidget(run.Host, random);
            Assert.True(Front.I.TouchLockCount >= 0);
            Assert.DoesNotContain(Log.Recent, IsComplaint);
            Assert.DoesNotContain(run.Host.TakeErrors(), IsComplaint);
            if (run.Host.Stage.HasQuit)
                run.Restart(away: TimeSpan.FromMinutes(random.Next(300)));
        }

        CalmDown(run);
        run.Host.RunUntil(() => GameProcess.I is { IsMainStage: true, IsWaveActive: true }, limitSeconds: 120);
        Assert.Equal((0, true, 0, 0), (Front.I.TouchLockCount, Front.I.Quitable, UI.GetCount(), UI.GetCountReserved()));
        Assert.True(UserContainer.Basic.Gold >= 0);

        // A state that looks right is not enough: the battle must also bring in gold.
        var gold = UserContainer.Basic.Gold;
        run.Host.RunUntil(() => UserContainer.Basic.Gold > gold, limitSeconds: 120);
    }

    /// <summary>There is no cloud here, and he turns back from the account's chooser; both are rightly logged.</summary>
    private static bool IsComplaint(LogLine line) =>
        line.Level != LogLevel.Info && !line.Message.Contains("[AUTH]") && !line.Message.Contains("] Canceled");

    private static void Fidget(HeadlessHost host, Random random)
    {
        var point = Aim(random);
        switch (random.Next(20))
        {
            case 0: host.PressBack(); break;
            case 1: host.Run(random.NextSingle() * 3); break;
            // When the guard fails, a 2 falls on to the next case and becomes a press.
            case 2 when random.Next(4) == 0: Localizing.Choose(Localization.Locales[random.Next(2)]); break;
            case < 6:
                host.Press(point);
                // A third of the holds last no time at all, the others less than two seconds.
                host.Run(random.NextSingle() * random.Next(3));
                if (random.Next(4) == 0)
                    host.PressBack();
                // Either no drag or six small moves, each between -0.4 and 0.6 in height, so they
                // drift upwards on average.
                for (int frames = random.Next(2) * 6; frames > 0; frames--)
                    host.Move(point += new Vector2(0, random.NextSingle() - 0.4f));
                host.Release();
                break;
            default: host.Tap(point); break;
        }

        // Between 0 and 22 frames, and 0 in 7 of 18 draws, so moves often follow each other within
        // one frame.
        host.Step(random.Next(3) * random.Next(12));
    }

    /// <summary>Mostly a control that a finger can reach, else any place.</summary>
    private static Vector2 Aim(Random random)
    {
        var reachable = Scenes.Root.GetAllBelow<Control>()
            .FindAll(control => control.IsActive && Pointer.Hit(control.Node.WorldRect.Center) == control);
        return reachable.Count > 0 && random.Next(8) > 0
            ? reachable[random.Next(reachable.Count)].Node.WorldRect.Center
            : Camera.View.At(new Vector2(random.NextSingle(), random.NextSingle()));
    }

    /// <summary>What a few minutes of play would not bring by themselves.</summary>
    private static void Surprise(HeadlessHost host, Random random)
    {
        // Where a guard fails no case matches, and the surprise is left out.
        switch (random.Next(6))
        {
            case 0: UserContainer.I.SetGold((UserContainer.Basic.Gold + 1000) * 100); break;
            case 1 when GameProcess.I.IsMainStage: UI.Game!.UIGameMainStage.ShowBonusBox(); break;
            case 2 when !ContentObserver.I.IsTutorialRunning:
                GameProcess.I.StartDungeon(DungeonInfo.Of(GameScene.Record(eBattleContent.GoldCave).DisplayData, 1));
                break;
            case 3: Screen.Size = new Vector2(random.Next(400, 2000), random.Next(600, 2000)); break;
            case 4:
                host.Stage.SetFocus(false);
                host.Now += TimeSpan.FromHours(random.Next(30));
                host.Stage.SetFocus(true);
                break;
            case 5: UserContainer.Shop.ActiveItemEffect(eItemEffect.RemoveAds, 1); break;
        }
    }

    /// <summary>
    /// Does one step only; the loop in `CalmDown` calls again while the camera is still asleep.
    /// </summary>
    private static void Wake(HeadlessHost host)
    {
        if (host.IsShown("Slider/Handle"))
            host.Drag("Slider/Handle", new Vector2(700, 0));
        else
            host.Tap("BlackButton");
    }

    /// <summary>He gets into the game and out of every popup by the means that a player has.</summary>
    private static void CalmDown(GameRun run)
    {
        if (GameProcess.Existing is null && !GameRun.SceneNames.Contains("Loading"))
            run.PassTitle();
        run.WaitForScene("Game");
        // Running out of tries does not fail here; the caller's checks on the open popups do that.
        for (int tries = 0; tries < 100; tries++)
        {
            run.Host.Run(1);
            new LessonFollower(run.Host).Finish();
            if (UI.GetCount() == 0)
                return;

            if (GameCamera.IsAsleep)
                Wake(run.Host);
            else if (Array.Find(WaysOut, IsReachable) is { } way)
                run.Host.Tap(way);
            else
                run.Host.PressBack();
        }

        // A button counts only if a hit at its centre finds the button itself, not something lying
        // over it.
        bool IsReachable(string path) =>
            run.Host.IsShown(path) && Pointer.Hit(run.Host.Find(path).WorldRect.Center)?.Node == run.Host.Find(path);
    }
}
