/*
 * Checks cameras, input, drawing order and hit boxes in world units. Each test sets the static
 * Screen, Camera or Input, or shows a small scene, and lets the host step or draw where a frame is
 * needed. HeadlessHost is made anew for each test and disposed after it.
 */
namespace Quorvan.Tests;

public sealed class ViewTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    /// <summary>
    /// The size is half the visible height. The width stays 10.8 and the size does not go below
    /// 9.6: on 1536 by 2048 the picture takes 1152 pixels of width, leaving 192 on each side, which
    /// is 0.125 of the screen.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 9.6f, 0f)]
    [InlineData(1080, 2400, 12f, 0f)]
    [InlineData(1536, 2048, 9.6f, 0.125f)]
    public void A_tall_screen_shows_more_and_a_wide_one_gets_bars(int width, int height, float size, float bar)
    {
        Screen.Size = new Vector2(width, height);

        Assert.Equal(size, Camera.Size, 0.001f);
        Assert.Equal(new Rect(new Vector2(bar, 0), new Vector2(1 - bar, 1)), Camera.Viewport);
        Assert.Equal(-5.4f, Camera.ScreenToWorld(new Vector2(bar * width, 0)).X, 0.001f);
        // Pixels count upwards, so the top of the view lies at the full height.
        Assert.Equal(height, Camera.WorldToScreen(new Vector2(0, size)).Y, 0.1f);
    }

    [Fact]
    public void A_shake_moves_only_the_game_cameras_picture_and_dies_down()
    {
        Camera.Game.Shake(gain: 2, seconds: 0.5f);
        host.Step();
        Assert.NotEqual(Camera.View, Camera.Game.ShakenView);
        Assert.Equal(Camera.View, Camera.UI.ShakenView);
        // Pointer positions are converted with the unshaken view, so a shake does not shift what
        // is touched.
        Assert.Equal(Vector2.Zero, Camera.ScreenToWorld(Screen.Size / 2));

        host.Run(0.5f);
        Assert.Equal(Camera.View, Camera.Game.ShakenView);
    }

    [Fact]
    public void A_camera_with_a_size_of_its_own_zooms_alone()
    {
        Camera.Game.OwnSize = 4.8f;
        // 2 × 4.8 high on a 9:16 screen is 5.4 wide.
        Assert.Equal(5.4f, Camera.Game.ShakenView.Width, 0.001f);
        Assert.Equal(Camera.View, Camera.UI.ShakenView);
    }

    [Fact]
    public void Two_taps_within_one_frame_are_both_seen_where_they_were_made()
    {
        foreach (int x in (int[])[10, 20])
        {
            Input.FeedMove(new Vector2(x));
            Input.FeedButton(true);
            Input.FeedButton(false);
        }

        Input.FeedMove(new Vector2(30));
        // Select is lazy: the host steps while the assertion reads the sequence, so reading it
        // twice would step further. Each press or release takes a frame of its own and keeps the
        // position it was made at; the last move appears once they are used up.
        var seen = Enumerable.Range(0, 5).Select(_ =>
        {
            host.Step();
            return (Input.IsPressed, Input.IsReleased, Input.Pixel.X);
        });

        Assert.Equal([(true, false, 10), (false, true, 10), (true, false, 20), (false, true, 20), (false, false, 30)], seen);
    }

    [Fact]
    public void Pictures_are_drawn_by_order_then_depth_then_tree_and_only_what_can_be_seen()
    {
        var scene = host.Show("""
            Field
              Front | SpriteView SortingOrder=1
              First | SpriteView
              Second | SpriteView
              Far depth=2
                Deep depth=-1 | SpriteView
              Hidden hidden | SpriteView
              Outside at=7,0 | SpriteView
              Asleep layer=SleepUI | SpriteView
            """);
        var unit = Rect.Around(default, new Vector2(100));
        foreach (var view in scene.GetAllBelow<SpriteView>())
            view.Sprite = new Sprite(view.Name, "Test", new TexturePage(view.Name, 1, 1), unit, unit, default);

        // Depths add up along the tree: Deep has 2 - 1 = 1, lies farther away than the others at 0
        // and is drawn first. Outside spans 6.5 to 7.5, beyond the view's edge at 5.4.
        Assert.Equal(["Deep", "First", "Second", "Front"], host.Draw().Quads.Select(quad => quad.Page.Key));
    }

    [Fact]
    public void A_hidden_box_follows_the_scale_of_its_mirrored_fighter()
    {
        var fighter = host.Show("""
            Fighter at=3,0 scale=-2,2
              Reach hidden | Box Offset=1,0.5 Size=1
            """);

        // The offset is scaled and mirrored with the fighter: the middle is at 3 - 2 = 1 and 0.5 ×
        // 2 = 1, and the size doubles to 2. The corners must stay in order despite the negative
        // scale.
        Assert.Equal(new Rect(new Vector2(0, 0), new Vector2(2, 2)), fighter.GetBelow<Box>()!.Bounds);
    }
}
