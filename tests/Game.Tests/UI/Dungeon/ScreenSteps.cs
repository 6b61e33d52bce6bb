using static Quorvan.Tests.GameScene;

namespace Quorvan.Tests;

/// <summary>Steps of a player who waits until a screen has settled.</summary>
public static class ScreenSteps
{
    private const int FramesBetweenLooks = 30;

    /// <param name="meanwhile">Runs in every frame of the wait.</param>
    public static void Await(this GameScene game, string path, Action? meanwhile = null)
    {
        game.Host.RunUntil(() =>
        {
            meanwhile?.Invoke();

            // Looking for a node walks the whole scene.
            return Clock.Frame % FramesBetweenLooks == 0 && game.Host.IsShown(path);
        }, limitSeconds: 150);
        game.Host.RunUntil(() => Front.I.TouchLockCount == 0);
        game.Host.Run(SettleSeconds);
    }

    public static void OpenTab(this GameScene game, UIGameTab.eTab tab) => game.Tap($"UIGameTab/Tabs/{tab}");

    /// <summary>Stays in the repeating wave, where no boss changes the purse or covers the display.</summary>
    public static GameScene Idling(Action? prepare = null) => Advanced(() =>
    {
        Progress.Wave = GameDef.INFINITY_WAVE;
        prepare?.Invoke();
    });

    /// <summary>What must hold after any content is left: the main stage runs, time flows and nothing takes the taps.</summary>
    public static void AssertBackOnTheRoad(this GameScene game)
    {
        game.Host.RunUntil(() => Battle is { IsMainStage: true, IsWaveActive: true });
        Assert.Equal((1, 0, 0), (Clock.Scale, Front.I.TouchLockCount, UI.GetCount()));
    }
}
