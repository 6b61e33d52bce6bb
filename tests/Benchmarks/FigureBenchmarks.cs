/*
 * Measures twenty skeleton figures, once only stepped and once also drawn, both on the field that
 * Muster sets up.
 */
namespace Quorvan.Tests;

public static class FigureBenchmarks
{
    [Benchmark]
    public static Action A_frame_of_20_fighting_figures_without_a_window(HeadlessHost host)
    {
        Muster();
        return () => host.Step();
    }

    [Benchmark]
    public static Action A_frame_of_20_fighting_figures_posed_and_drawn(HeadlessHost host)
    {
        Muster();
        return BlankSurface.FrameOf(host);
    }

    /// <summary>Each walks, attacks without a pause and flinches at its own blows: three tracks, always blending somewhere.</summary>
    private static void Muster()
    {
        string[] cast = ["hero_lamplighter", "buddy_Ember", "buddy_Professor", "monster_Wickmoth", "boss_KingSnuff"];
        for (int i = 0; i < 20; i++)
        {
            // Five columns and four rows, two units apart: figure 7 stands at (0, -2).
            var node = new Node("Figure", Scenes.Root) { Position = new Vector2(i % 5 * 2 - 4, i / 5 * 2 - 4) };
            var view = node.Add(new SkeletonView { Data = SkeletonData.Parse(cast[i % cast.Length] + SkeletonData.KeyEnding) });
            view.Play(0, "move", loop: true);
            // Speeds from 1 to 1.95 let the figures drift apart, so that their attacks do not stay
            // in step.
            view.Play(1, "range_attack", loop: true, speed: 1 + i / 20f);
            view.Fired += _ =>
            {
                view.Play(3, "damage");
                view.QueueEmpty(3);
            };
        }
    }
}
