/*
 * Measures shots, a hit effect and tweens, each placed in the scene root and run one frame at a
 * time.
 */
namespace Quorvan.Tests;

public static class EffectBenchmarks
{
    [Benchmark]
    public static Action A_frame_of_30_shots_with_trails_drawn(HeadlessHost host)
    {
        Launch.Prepare();
        // Spreads the shots over a grid of six columns: x runs from -3 to 2, and shot 8 stands at
        // (-1, 1).
        foreach (var (i, shot) in AssetLibrary.Current.Labelled("Shot").Take(30).Index())
            Assets.FindTemplate(shot.Key)!.Create(Scenes.Root, new Vector2(i % 6 - 3, i / 6)).SetActive(true);
        return BlankSurface.FrameOf(host);
    }

    [Benchmark]
    public static Action A_hit_effect_made_and_given_back(HeadlessHost host) => () =>
    {
        Assets.FindTemplate("effect_hit")!.Create(Scenes.Root).Release();
        host.Step();
    };

    [Benchmark]
    public static Action A_frame_of_100_tweens(HeadlessHost host)
    {
        for (int i = 0; i < 100; i++)
            new Node("Arrow", Scenes.Root).TweenMove(Vector2.One, 0.4f).WithLoops(Tween.Endless, yoyo: true);
        return () => host.Step();
    }
}
