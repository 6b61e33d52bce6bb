using System.Text.Json;
using Quorvan.Glorbrin;

namespace Quorvan.Tests;

/// <summary>Plays a stage by its known solution, with drags and taps alone.</summary>
public static class MinigameSolution
{
    /// <summary>How long before a step's first shot the player buys and hangs its ropes.</summary>
    private const float Preparation = 0.55f;

    public static Dictionary<int, Step[]> All { get; } = JsonSerializer.Deserialize<Dictionary<int, Step[]>>(
        typeof(MinigameSolution).Assembly.GetManifestResourceStream("solutions.json")!, JsonSerializerOptions.Web)!;

    /// <summary>Starts the current stage anew, because the saws run from its start, and plays until it has ended.</summary>
    public static void Play(HeadlessHost host)
    {
        var game = Process.I;
        game.Retry();
        double start = Clock.Time;
        foreach (var step in All[game.CurrentStage])
        {
            WaitUntil(step.At[0] - Preparation);
            foreach (string item in step.Buy ?? [])
                host.Tap(game.GetItem(Enum.Parse<ItemType>(item))!.Node);
            Hang(host, game, step.Ropes);
            foreach (float second in step.At)
            {
                WaitUntil(second);
                host.Tap(game.SlimeCannons[step.Cannon].Node);
            }
        }

        host.RunUntil(() => game.GameState != GameState.Game || game.Slimes.Count == 0, limitSeconds: 15);

        void WaitUntil(float second) => host.RunUntil(() => Clock.Time - start >= second - Stage.FrameSeconds);
    }

    /// <summary>Ropes that hang right stay. Of the others the youngest go first: they lie on top where ropes appear.</summary>
    private static void Hang(HeadlessHost host, Process game, int[][] pairs)
    {
        var free = game.Ropes.OrderBy(rope => !rope.IsWorking).ToList();
        var open = pairs.Select(pair => (First: game.RopeHoles[pair[0]], Last: game.RopeHoles[pair[1]]))
            .Where(pins => free.RemoveAll(rope => rope.FirstHandle.RestPosition == pins.First.Node.Position && rope.IsWorking) == 0)
            .ToList();
        foreach (var (pins, rope) in open.Zip(Enumerable.Reverse(free)))
            MinigameScene.Hang(host, rope, pins.First, pins.Last);
    }

    /// <param name="Ropes">Pairs of pins, counted from 0 in the order of the file.</param>
    /// <param name="At">Seconds after the stage began at which the cannon is pressed.</param>
    public sealed record Step(string[]? Buy, int[][] Ropes, int Cannon, float[] At);
}
