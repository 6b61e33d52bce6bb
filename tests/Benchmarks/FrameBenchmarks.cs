/*
 * Measures an empty frame and one crowded with sprites and texts, built from a scene written as
 * text.
 */
namespace Quorvan.Tests;

public static class FrameBenchmarks
{
    [Benchmark]
    public static Action An_empty_frame(HeadlessHost host) => BlankSurface.FrameOf(host);

    [Benchmark]
    public static Action A_frame_of_300_moving_sprites_and_60_texts(HeadlessHost host)
    {
        // Ten sprites a row and thirty rows: sprite 25 stands at x 0, y -7.8.
        var sprites = Enumerable.Range(0, 300)
            .Select(i => $"    S{i} at={i % 10 - 5},{i / 10 * 0.6 - 9} depth={i * 7 % 11} | SpriteView Sprite=sparkle SortingOrder={i % 3}");
        var texts = Enumerable.Range(0, 60)
            .Select(i => $"    Text{i} box={i % 3 * 360},{i / 3 * 96},360,96 | Text Content=\"Lv. {i * 37} 공격력\" Outline=4");
        var field = host.Show(string.Join('\n', ["Scene", "  Field", .. sprites, "  Canvas fill | Canvas", .. texts])).Find("Field")!;

        var frame = BlankSurface.FrameOf(host);
        return () =>
        {
            // Moving the parent shifts all the sprites at once, by 0 to 0.09, while the texts stay
            // put under the canvas.
            field.LocalPosition = new Vector2(Clock.Frame % 10 * 0.01f, 0);
            frame();
        };
    }
}
