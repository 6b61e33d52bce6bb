using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>Puts pictures together for the <see cref="Painter"/>, and decides which textures they need.</summary>
internal sealed partial class WindowSurface : ISurface, IDisposable
{
    /// <summary>An edge that rises by fewer pixels has no steps.</summary>
    private const float LeastSlant = 0.5f;

    private readonly Painter painter;
    private readonly GlRenderer renderer;
    private readonly PageTextures textures;
    private readonly Glyphs glyphs;
    private readonly Stack<Rect> outerClips = new();

    /// <summary>Texts wait until a picture would cover one: a list of labelled cells takes two batches, not two a cell.</summary>
    private readonly List<Rect> waitingTexts = [];

    private readonly DrawList drawList = new();
    private readonly Action show;
    private Rect view, clip, strip;

    /// <summary>Set while pictures are only looked for.</summary>
    private bool isLooking;

    private bool misses;

    /// <summary>Take points of the world to the window, as in <see cref="Vertex.Place"/>.</summary>
    private Vector2 scale, offset;

    public WindowSurface(Painter painter, GlRenderer renderer, HeadStart headStart)
    {
        this.painter = painter;
        this.renderer = renderer;
        painter.Order(renderer.Open);
        textures = new PageTextures(painter);
        textures.SendAhead(headStart);
        glyphs = new Glyphs(painter);
        show = () =>
        {
            renderer.Show(drawList);
            textures.SendSome();
        };
    }

    /// <summary>What the graphics card holds for pages and letters.</summary>
    public long LoadedBytes => textures.Budget.LoadedBytes + glyphs.TextureBytes;

    /// <summary>The part of it that the last picture has drawn from.</summary>
    public long DrawnBytes => textures.Budget.DrawnBytes + glyphs.TextureBytes;

    /// <summary>Makes one picture of the size of the <see cref="Screen"/>, and leaves the drawing to the painter.</summary>
    /// <param name="mustBeWhole">Waits for every page, however small.</param>
    /// <returns>Whether it has waited for a new scene, which it does under a cover.</returns>
    public bool Show(Action<ISurface> draw, bool mustBeWhole = false)
    {
        bool isNewScene = Compose(draw, mustBeWhole);
        painter.Order(show);
        return isNewScene;
    }

    /// <summary>Asks for the pages that a battle will show, between two pictures.</summary>
    public void PrepareBattle()
    {
        foreach (var page in Launch.BattlePages)
            textures.Of(page);
    }

    /// <summary>Draws for a file instead of the window, and gives four bytes a pixel, row by row from the lower edge.</summary>
    public byte[] Capture(Action<ISurface> draw)
    {
        byte[] pixels = [];
        Compose(draw, mustBeWhole: true);
        painter.Order(() => pixels = renderer.Capture(drawList));
        painter.Finish();
        return pixels;
    }

    public void Dispose() => painter.Order(renderer.Close);

    public void SetView(Rect view)
    {
        this.view = view;
        outerClips.Clear();
        Clip(view);

        var screen = Rect.Around(view.Center, view.Size * Screen.Size / strip.Size);
        scale = new Vector2(2) / screen.Size;
        offset = -screen.Center * scale;
    }

    public bool HasPicturesOf(Action draw)
    {
        // Of curtains behind a curtain the outermost decides.
        if (isLooking)
            return true;

        isLooking = true;
        misses = false;
        draw();
        isLooking = false;
        return !misses;
    }

    public void EndWorld() => textures.IsInWorld = false;

    public void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint)
    {
        var box = Rect.Around(a.Position, b.Position, c.Position, d.Position);

        // The page is asked for first, so that what waits beyond the edge is ready when it comes in.
        if (paint.Tint.A <= 0 || textures.Of(page) is not { } texture)
        {
            misses |= textures.IsArriving(page);
            return;
        }

        if (isLooking || !box.Overlaps(clip))
            return;
        if (CoversWaitingText(box))
            Flush();

        var look = new Vector2(paint.Grey, paint.White);
        uint tint = TintOf(paint);
        float glow = paint.Glow.A > 0 ? Vertex.Pack(paint.Glow, paint.Glow.A * paint.Tint.A, 0) : 0;

        var quad = drawList.AddPicture(texture, PageTextures.TilingOf(page, Rect.Around(a.Uv, b.Uv, c.Uv, d.Uv)));
        quad[0] = new Vertex(a.Position * scale + offset, look, a.Uv, glow, tint);
        quad[1] = new Vertex(b.Position * scale + offset, look, b.Uv, glow, tint);
        quad[2] = new Vertex(c.Position * scale + offset, look, c.Uv, glow, tint);
        quad[3] = new Vertex(d.Position * scale + offset, look, d.Uv, glow, tint);
    }

    public void SoftenEdge(TexturePage page, in Corner a, in Corner b, Vector2 whole, Vector2 outward, in Paint paint)
    {
        var pixels = scale * Screen.Size / 2;
        var way = Vector2.Abs(whole * pixels);
        if (isLooking || Math.Min(way.X, way.Y) < LeastSlant || paint.Tint.A <= 0 || textures.Of(page) is not { } texture)
            return;

        var look = new Vector2(paint.Grey, paint.White);
        uint tint = TintOf(paint);
        var pixel = Vector2.Normalize(outward * pixels) / pixels;
        var quad = drawList.AddPicture(texture, PageTextures.TilingOf(page, Rect.Around(a.Uv, b.Uv, a.Uv, b.Uv)));
        quad[0] = new Vertex(a.Position * scale + offset, look, a.Uv, 0, tint);
        quad[1] = new Vertex(b.Position * scale + offset, look, b.Uv, 0, tint);
        quad[2] = new Vertex((b.Position + pixel) * scale + offset, look, b.Uv, 0, 0);
        quad[3] = new Vertex((a.Position + pixel) * scale + offset, look, a.Uv, 0, 0);
    }

    public void PushClip(Rect box)
    {
        outerClips.Push(clip);
        Clip(clip.Intersection(box));
    }

    public void PopClip() => Clip(outerClips.Pop());

    private static uint TintOf(in Paint paint) => Vertex.Pack(paint.Tint, paint.Tint.A, paint.IsAdditive ? 0 : paint.Tint.A);

    private bool Compose(Action<ISurface> draw, bool mustBeWhole)
    {
        ComposeOnce(draw);
        bool isNewScene = textures.TakeNewScene();
        if (!isNewScene && !mustBeWhole)
            return false;

        textures.WaitForAll();
        ComposeOnce(draw);
        return isNewScene;
    }

    private void ComposeOnce(Action<ISurface> draw)
    {
        // The painter may still be at the last one.
        painter.Finish();
        drawList.Begin(new Size((int)Screen.Width, (int)Screen.Height));
        textures.BeginPicture();

        strip = Screen.Strip;
        SetView(Camera.View);
        draw(this);
        Flush();
        textures.EndPicture(glyphs.TextureBytes);
    }

    private bool CoversWaitingText(Rect box)
    {
        foreach (var text in waitingTexts)
        {
            if (text.Overlaps(box))
                return true;
        }

        return false;
    }

    private void Flush()
    {
        drawList.Flush();
        waitingTexts.Clear();
    }

    private void Clip(Rect box)
    {
        Flush();
        clip = box;
        var min = Vector2.Round(strip.At((box.Min - view.Min) / view.Size));
        var max = Vector2.Round(strip.At((box.Max - view.Min) / view.Size));
        drawList.Clip = new Rectangle((int)min.X, (int)min.Y, (int)(max.X - min.X), (int)(max.Y - min.Y));
    }
}
