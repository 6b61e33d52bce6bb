/*
 * Sets up one stage of the mini-game and returns an action that advances it by a frame and throws
 * slime at regular intervals. The two benchmarks share Firing and differ in the frame they pass to
 * it, with drawing or without.
 */
using Quorvan.Glorbrin;

namespace Quorvan.Tests;

/// <summary>The fullest stage with three ropes hung and both cannons firing twice a second, far more than its solution needs.</summary>
public static class MinigameBenchmarks
{
    private const int FullestStage = 19, FramesBetweenShots = 30;

    [Benchmark]
    public static Action The_fullest_mini_game_stage(HeadlessHost host) => Firing(host, BlankSurface.FrameOf(host));

    [Benchmark]
    public static Action The_fullest_mini_game_stage_without_drawing(HeadlessHost host) => Firing(host, () => host.Step());

    private static Action Firing(HeadlessHost host, Action frame)
    {
        Launch.Prepare();
        UserContainer.I.Load();
        Scenes.Load(GlorbrinHandler.SceneName);
        host.Step(3);
        var game = Process.I;
        game.StartStage(FullestStage);
        game.CreateObject(nameof(Rope));
        host.Run(1);
        foreach (var (index, rope) in game.Ropes.Index())
        {
            // Rope 0 takes holes 0 and 1, rope 1 takes holes 2 and 3, so the stage needs two holes
            // for each rope.
            rope.FirstHandle.SetHole(game.RopeHoles[2 * index]);
            rope.LastHandle.SetHole(game.RopeHoles[2 * index + 1]);
        }

        // A house that nobody reaches keeps the stage from being won.
        var house = game.CreateObject<SlimeHouse>(nameof(SlimeHouse))!;
        // The stage's first house serves as the pattern, so there must be one; nothing but the
        // place is changed.
        var json = game.SlimeHouses[0].ToJson();
        json["Position"] = Glorbrin.Utility.ToJArray(new Vector3(0, 100, 0));
        house.FromJson(json);
        return () =>
        {
            if (Clock.Frame % FramesBetweenShots == 0)
            {
                var cannons = game.SlimeCannons;
                // Adds a shot before one is thrown, so that the cannons do not run out however
                // many runs are made.
                cannons.ForEach(static cannon => cannon.RemainCount++);
                cannons.ForEach(static cannon => cannon.ThrowSlime());
            }

            frame();
        };
    }
}
