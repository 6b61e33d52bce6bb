/*
 * Checks how canvases lay out and draw: screen scaling, fading, clipping, curtains, image fills,
 * borders, and columns and grids. Each test shows a small layout text in its own HeadlessHost,
 * lets frames pass where needed, and then reads node rectangles or what was drawn. Layout sizes
 * are in units, a hundred to one world unit, so a picture of size 200 spans -1 to 1. The curtain
 * tests draw through SlowSurface instead, which answers as told whether pictures are there.
 */
namespace Quorvan.Tests;

public sealed class CanvasTests : IDisposable
{
    private readonly HeadlessHost host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void A_canvas_grows_with_a_tall_screen_and_pinned_nodes_follow()
    {
        host.Show("""
            Page fill | Canvas
              Bar box=0,0,1080,100 pin=top
            """);
        // The canvas keeps its width of 1080, so a screen of 540 by 1200 makes it 2400 high. Its
        // top edge lies 1200 units above the middle, which is 12 in world units.
        Screen.Size = new Vector2(540, 1200);
        host.Step();
        Assert.Equal(12, host.Find("Bar").WorldRect.Max.Y, 0.001f);
    }

    [Fact]
    public void Groups_fade_masks_clip_and_orders_lift()
    {
        host.Show("""
            Page fill | Canvas | Group Alpha=0.5
              Lifted | Canvas Order=1 | Text Content=front
              Window size=100 | Mask | Group Alpha=0.5
                Inside size=50 | Text Content=in
                Outside at=0,500 size=50 | Text Content=out
              Hidden hidden | Text Content=never
            """);

        // "in" passes through two groups, 0.5 * 0.5 = 0.25, and carries a clip from the mask.
        // "out" lies 500 units off, beyond the mask's box of 100, so it is not drawn at all.
        // "front" comes last although it is declared first, because its canvas has Order=1, and it
        // still fades with the page.
        var texts = host.Draw().Texts;
        Assert.Equal([("in", 0.25f, true), ("front", 0.5f, false)],
            texts.Select(text => (text.Text, text.Style.Color.A, text.Clip is not null)));
    }

    [Fact]
    public void A_curtain_hides_its_labels_at_every_showing_until_the_pictures_are_there()
    {
        var screen = host.Show("""
            Page fill | Canvas
              Screen fill | Curtain
                Plate size=100 | Image Sprite=white
                Label size=100 | Text Content=label
            """).Children[0];
        // The order matters: each call is a real draw and can open the curtain. Once a draw with
        // pictures has opened it, it stays open without them, until the screen is hidden and shown
        // again.
        Assert.False(ShowsLabel(hasPictures: false));
        Assert.True(ShowsLabel(hasPictures: true));
        Assert.True(ShowsLabel(hasPictures: false));

        screen.SetActive(false);
        screen.SetActive(true);
        Assert.False(ShowsLabel(hasPictures: false));
    }

    [Fact]
    public void A_curtain_waits_for_the_cells_that_a_screen_asks_for_but_not_for_a_list_without_end()
    {
        var screen = host.Show("Page fill | Canvas\n  Screen fill | Curtain | Text Content=title").Children[0];
        host.Step();
        // One request holds the curtain shut for one draw. With nine, a new request precedes every
        // draw, yet the third draw shows the title, so the wait is bounded.
        Assert.Equal([false, true], ShowAnew(requests: 1));
        Assert.Equal([false, false, true], ShowAnew(requests: 9));

        List<bool> ShowAnew(int requests)
        {
            screen.SetActive(false);
            screen.SetActive(true);
            List<bool> seen = [];
            // Draws once per frame until the label shows, with the step after the draw. A curtain
            // that stayed shut would keep this loop running for good.
            for (; seen is not [.., true]; host.Step())
            {
                if (requests-- > 0)
                    Assets.Instantiate("Page", screen);
                seen.Add(ShowsLabel(hasPictures: true));
            }

            return seen;
        }
    }

    /// <summary>
    /// The picture spans -1 to 1 on both axes. A quarter from the left ends at -1 + 0.25 * 2 =
    /// -0.5, a quarter from the top starts at 1 - 0.5 = 0.5, and a clockwise quarter is the upper
    /// right square. A fill of 7 covers no more than the whole.
    /// </summary>
    [Theory]
    [InlineData("Fill=0.25", -1, -1, -0.5f, 1)]
    [InlineData("Fill=0.25 FillFrom=Top", -1, 0.5f, 1, 1)]
    [InlineData("Fill=0.25 FillFrom=Clockwise", 0, 0, 1, 1)]
    [InlineData("Fill=0.5 FillFrom=CounterClockwise", -1, -1, 0, 1)]
    [InlineData("Fill=7 IsTiled PatternScale=7", -1, -1, 1, 1)]
    public void A_filled_image_covers_its_share(string values, float left, float bottom, float right, float top)
    {
        host.Show($"Page fill | Canvas\n  Picture size=200 | Image Sprite=white {values}");
        // An image may be drawn as several quads, so their bounds are joined first. Aggregate has
        // no seed here and throws if nothing was drawn.
        var covered = host.Draw().Quads.Select(quad => quad.Bounds).Aggregate((a, b) => a.Union(b));
        Assert.Equal(0, Vector2.Distance(covered.Min, new(left, bottom)) + Vector2.Distance(covered.Max, new(right, top)), 0.001f);
    }

    /// <summary>
    /// The border takes 2 units on each side. At width 400 a corner keeps them, 0.02 in world
    /// units. At width 2 the left and right borders would need 4, so corners shrink by half to
    /// 0.01, in height too, though there is room.
    /// </summary>
    [Theory]
    [InlineData(400, 0.02f)]
    [InlineData(2, 0.01f)]
    public void Corners_keep_their_size_or_shrink_evenly(float width, float corner)
    {
        var picture = host.Show($"Page fill | Canvas\n  Picture size={width},100").Children[0];
        picture.Add(new Image { Sprite = Sprites.White with { Border = new Edges(2, 2, 2, 2) } });
        Assert.Equal(0, Vector2.Distance(new Vector2(corner), host.Draw().Quads[0].Bounds.Size), 0.0001f);
    }

    [Fact]
    public void A_changed_text_resizes_the_groups_around_it_inside_a_rebuild()
    {
        var panel = host.Show("""
            Panel size=300,0 | Column Fit=Height Spacing=10 Padding=20
              Ground fill
              Words size=300,0 pin=wide | Text Content=one Size=40 LineHeight=1 Wraps Fit=Height
              Gone size=50 hidden
              Buttons | Row Fit=Both Spacing=8
                Yes size=100,60
                No size=100,30
            """);
        panel.RebuildLayout();
        // Padding, one line of text, spacing, the taller button and padding make 150. The filling
        // ground and the hidden node add nothing.
        Assert.Equal(20 + 40 + 10 + 60 + 20, panel.Size.Y);
        // The row is 100 + 8 + 100 = 208 wide, so the centre of "No" is at 104 - 50 = 54. The
        // panel's bottom is at -75; padding 20 and half of the row's 60 lead to -25.
        Assert.Equal(new Vector2(54, -25), panel.Find("Buttons/No")!.RectIn(panel).Center);

        // The longer text wraps into two lines of 40, and without "Yes" the row is only 30 high.
        // The height becomes 160 and "No" moves to the middle, at -80 + 20 + 15 = -45.
        panel.GetBelow<Text>()!.Content = "one two three four five";
        panel.Find("Buttons/Yes")!.Release();
        panel.RebuildLayout();
        Assert.Equal(20 + 80 + 10 + 30 + 20, panel.Size.Y);
        Assert.Equal(new Vector2(0, -45), panel.Find("Buttons/No")!.RectIn(panel).Center);

        // At width 900 the text fits on one line again. This time an ordinary frame does the
        // layout, without a call to RebuildLayout.
        panel.Size = panel.Size with { X = 900 };
        host.Step();
        Assert.Equal(20 + 40 + 10 + 30 + 20, panel.Size.Y);
    }

    [Theory]
    [InlineData("", -110)]
    [InlineData("CentersLastRow", 0)]
    public void A_grid_breaks_into_rows(string values, float lastX)
    {
        var grid = host.Show($"Cells | Grid Columns=3 Spacing=10 Fit=Both {values}");
        for (int i = 0; i < 4; i++)
            _ = new Node("Cell", grid) { Size = new Vector2(100) };
        host.Step();
        // Three columns make 3 * 100 + 2 * 10 = 320, two rows 2 * 100 + 10 = 210. The fourth cell
        // is alone in the second row, at -160 + 50 = -110 when it stays left and at 0 when that
        // row is centred.
        Assert.Equal(new Vector2(320, 210), grid.Size);
        Assert.Equal(new Vector2(lastX, -55), grid.Children[3].LocalPosition);
    }

    private static bool ShowsLabel(bool hasPictures)
    {
        // A new surface for each call, so HasText tells of this draw only.
        var surface = new SlowSurface(hasPictures);
        Renderer.Draw(surface);
        return surface.HasText;
    }

    private sealed class SlowSurface(bool hasPictures) : ISurface
    {
        public bool HasText { get; private set; }

        /// <summary>
        /// Gives the fixed answer without running the draw it is handed, so no text from that draw
        /// can set HasText.
        /// </summary>
        public bool HasPicturesOf(Action draw) => hasPictures;

        public void DrawText(ReadOnlySpan<char> text, in TextStyle style, in Matrix3x2 place) => HasText = true;

        public void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint) { }

        public void PushClip(Rect box) { }

        public void PopClip() { }
    }
}
