/*
 * Opens the costume gallery, taps a figure and compares what the shown views play on track 0 with
 * the figure's animation names, in order and number.
 */
namespace Quorvan.Tests;

public sealed class FigureGalleryTests
{
    [Fact]
    public void A_tap_on_a_figure_shows_each_of_its_animations_in_a_cell_of_its_own()
    {
        using var host = new HeadlessHost();
        Gallery.Open("Costumes");
        host.Run(1);
        host.Tap("GalleryFigure");
        host.Run(0.1f);

        var views = Scenes.Root.GetAllBelow<SkeletonView>();
        Assert.Equal(views[0].Data!.AnimationNames, views.Select(view => view.Playing(0)));
    }
}
