/*
 * Checks the arithmetic that places a window and converts between its points and the screen's
 * pixels, with plain numbers and no real window.
 */
using System.Drawing;

namespace Quorvan.Tests;

public sealed class WindowPlaceTests
{
    /// <summary>A laptop's display with a task bar at its lower edge.</summary>
    private static readonly Rectangle Low = new(0, 0, 1366, 728);

    /// <summary>
    /// Too high a window shrinks in proportion to 680, which is 48 less than the area: 540 * 680 /
    /// 960 gives 382. Halving 2732 x 400 would leave a height of 200, yet 320 is expected.
    /// </summary>
    [Theory]
    [InlineData(400, 600, 400, 600)]
    [InlineData(540, 960, 382, 680)]
    [InlineData(1080, 1920, 382, 680)]
    [InlineData(2732, 400, 1366, 320)]
    public void A_window_from_a_large_display_opens_whole_on_a_low_one(int width, int height, int fittingWidth, int fittingHeight) =>
        Assert.Equal(new Size(fittingWidth, fittingHeight), WindowPlace.SizeWithin(Low, new Size(width, height)));

    /// <summary>
    /// The furthest corner is the area less the window: 1366 - 400 = 966 and 728 - 600 = 128.
    /// </summary>
    [Theory]
    [InlineData(100, 20, 100, 20)]
    [InlineData(-50, -30, 0, 0)]
    [InlineData(1200, 700, 966, 128)]
    public void A_framed_window_lies_where_it_was_or_is_moved_into_reach(int x, int y, int reachableX, int reachableY) =>
        Assert.Equal(new Point(reachableX, reachableY), WindowPlace.CornerWithin(Low, new Rectangle(x, y, 400, 600)));

    /// <summary>The same spot on three displays: of plain, double and one and a half times the pixels.</summary>
    [Theory]
    [InlineData(540, 960, 20.5, 929.5)]
    [InlineData(1080, 1920, 41, 1859)]
    [InlineData(810, 1440, 30.75, 1394.25)]
    public void The_mouse_and_the_picture_agree_on_displays_of_any_density(int width, int height, float x, float y)
    {
        var scale = new WindowScale(new Size(540, 960), new Size(width, height));
        float density = width / 540f;

        // A mouse point means its pixel's middle, and the screen counts upwards: 20.5 and 960 -
        // 30.5 = 929.5, times the density.
        Assert.Equal(new Vector2(x, y), scale.ToScreen(20, 30));
        var box = new Rect(new Vector2(20, 890) * density, new Vector2(30, 930) * density);
        Assert.Equal(new Rectangle(20, 30, 10, 40), scale.ToWindow(box));
    }
}
