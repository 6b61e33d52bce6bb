using Microsoft.Xna.Framework.Graphics;
using Matrix = Microsoft.Xna.Framework.Matrix;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Quorvan.Desktop;

/// <summary>Draws on the graphics card. This is the one place where the world's upward y becomes the window's downward one.</summary>
internal sealed partial class WindowSurface : ISurface
{
    private static readonly Microsoft.Xna.Framework.Color Bars = new(0x17, 0x0A, 0x20);

    private readonly GraphicsDevice device;
    private readonly QuadBatch pictures, letters;
    private readonly PageTextures textures;
    private readonly Glyphs glyphs;
    private readonly RasterizerState clipping = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly Stack<Rect> outerClips = new();

    /// <summary>Texts wait until a picture would cover one: a list of labelled cells takes two batches, not two a cell.</summary>
    private readonly List<Rect> waitingTexts = [];

    private Rect view, clip, strip;

    /// <summary>Set while pictures are only looked for.</summary>
    private bool isLooking;

    private bool misses;

    public WindowSurface(GraphicsDevice device, HeadStart headStart)
    {
        this.device = device;
        pictures = new QuadBatch(device, Shaders.ForPictures(device));
        letters = new QuadBatch(device, Shaders.ForLetters(device), below: pictures);
        textures = new PageTextures(device, headStart);
        glyphs = new Glyphs(device);
    }

    /// <summary>What the graphics card holds for pages and letters.</summary>
    public long LoadedBytes => textures.Budget.LoadedBytes + glyphs.TextureBytes;

    /// <summary>The part of it that the last picture has drawn from.</summary>
    public long DrawnBytes => textures.Budget.DrawnBytes + glyphs.TextureBytes;

    /// <summary>Draws one picture of the size of the <see cref="Screen"/>.</summary>
    /// <param name="mustBeWhole">Waits for every page, however small.</param>
    /// <returns>Whether it has waited.</returns>
    public bool Show(Action<ISurface> draw, bool mustBeWhole = false)
    {
        Render(draw);
        if (!mustBeWhole && !textures.IsNewScene)
            return false;

        textures.WaitForAll();
        Render(draw);
        return true;
    }

    /// <summary>Draws into a texture instead of the window, which may be covered or smaller than it was asked to be.</summary>
    public Texture2D Capture(Action<ISurface> draw)
    {
        var target = new RenderTarget2D(device, (int)Screen.Width, (int)Screen.Height);
        device.SetRenderTarget(target);
        Show(draw, mustBeWhole: true);
        device.SetRenderTarget(null);
        return target;
    }

    public void SetView(Rect view)
    {
        this.view = view;
        outerClips.Clear();
        Clip(view);

        var screen = Rect.Around(view.Center, view.Size * Screen.Size / strip.Size);
        var projection = Matrix.CreateOrthographicOffCenter(screen.Min.X, screen.Max.X, screen.Min.Y, screen.Max.Y, 0, 1);
        pictures.Project(projection);
        letters.Project(projection);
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
        uint tint = Vertex.Pack(paint.Tint, paint.Tint.A, paint.IsAdditive ? 0 : paint.Tint.A);
        float glow = paint.Glow.A > 0 ? Vertex.Pack(paint.Glow, paint.Glow.A * paint.Tint.A, 0) : 0;

        var quad = pictures.Add(texture, textures.SamplerFor(page, Rect.Around(a.Uv, b.Uv, c.Uv, d.Uv)));
        quad[0] = new Vertex(a.Position, look, a.Uv, glow, tint);
        quad[1] = new Vertex(b.Position, look, b.Uv, glow, tint);
        quad[2] = new Vertex(c.Position, look, c.Uv, glow, tint);
        quad[3] = new Vertex(d.Position, look, d.Uv, glow, tint);
    }

    public void PushClip(Rect box)
    {
        outerClips.Push(clip);
        Clip(clip.Intersection(box));
    }

    public void PopClip() => Clip(outerClips.Pop());

    private void Render(Action<ISurface> draw)
    {
        textures.BeginPicture();
        device.Viewport = new Viewport(0, 0, (int)Screen.Width, (int)Screen.Height);
        device.BlendState = BlendState.AlphaBlend;
        device.DepthStencilState = DepthStencilState.None;
        device.RasterizerState = clipping;
        device.ScissorRectangle = device.Viewport.Bounds;
        device.Clear(Bars);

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
        letters.Flush();
        waitingTexts.Clear();
    }

    private void Clip(Rect box)
    {
        Flush();
        clip = box;
        var min = Vector2.Round(strip.At((box.Min - view.Min) / view.Size));
        var max = Vector2.Round(strip.At((box.Max - view.Min) / view.Size));
        device.ScissorRectangle = new Rectangle((int)min.X, (int)(Screen.Height - max.Y), (int)(max.X - min.X), (int)(max.Y - min.Y));
    }
}
