/*
 * Tries the tools that developers use outside the game: the gallery of pages and layouts, and the
 * log view. Each test works on the drawn output of a `HeadlessHost`, by looking for quads and
 * texts rather than at inner state.
 */
namespace Quorvan.Tests;

public sealed class DevToolTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void Every_page_of_the_gallery_shows_something_and_leads_back_to_the_list()
    {
        Gallery.Open("");
        var pages = Gallery.FindPages();
        // Pages are found in the list by name below, so two of the same name would open the same
        // one twice.
        Assert.Distinct(pages.Select(page => page.Name));

        foreach (var page in pages)
        {
            host.Find("List/Content").Find(page.Name)!.Get<Button>()!.Click();
            host.Run(0.2f);
            var drawn = host.Draw();
            Assert.True(drawn.Quads.Exists(quad => quad.Clip is not null) || drawn.Texts.Exists(text => text.Clip is not null), page.Name);

            host.Tap("Bar/BackButton");
            Assert.True(host.IsShown("Gallery/List"), page.Name);
        }
    }

    [Theory]
    [InlineData("Cell size=200 | Image Sprite=white", 2)]
    [InlineData("Screen fill | Canvas\n  Cell size=200 | Image Sprite=white", 2)]
    [InlineData("Stone hidden | SpriteView Sprite=circle", 1.28f)]
    public void A_layout_shown_alone_has_its_own_size_whatever_it_measures_in(string layout, float width)
    {
        // Registers the layout under its first word with "Lone" in front, such as `LoneCell`, the
        // name that `Gallery.Open` is given next.
        Assets.AddLayouts(layout.Insert(0, "Lone"));

        Assert.True(Gallery.Open("Lone" + layout.Split(' ')[0]));
        Assert.Equal(width, host.Draw().Quads[^1].Bounds.Width, 0.001f);
    }

    [Fact]
    public void The_log_view_stays_out_of_sight_until_an_error_comes()
    {
        Launch.Prepare();
        Assets.Instantiate("Reporter", Scenes.Lasting);
        Log.Info("The lantern is lit.");
        host.Step(2);
        Assert.Empty(host.Draw().Quads);

        Log.Error("The lantern went out.");
        host.TakeErrors();
        host.Step();
        host.Tap("Reporter/Badge");

        Assert.Equal("Error: The lantern went out.", host.Read("Reporter/Lines"));
        // The earlier message was logged while the view was hidden and must still be listed.
        Assert.True(host.Draw().Shows("The lantern is lit."));

        Input.FeedKey(Key.Log);
        Assert.Empty(host.Draw().Quads);
    }
}
