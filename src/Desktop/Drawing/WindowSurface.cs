using Microsoft.Xna.Framework.Graphics;
using Matrix = Microsoft.Xna.Framework.Matrix;
using Rectangle = Microsoft.Xna.Framework.Rectangle;

namespace Quorvan.Desktop;

/// <summary>Draws on the graphics card. This is the one place where the world's upward y becomes the window's downward one.</summary>
internal sealed partial class WindowSurface(GraphicsDevice device, HeadStart headStart) : ISurface
{
    private static readonly Microsoft.Xna.Framework.Color Bars = new(0x17, 0x0A, 0x20);

    private readonly Effect pictures = Shaders.ForPictures(device), letters = Shaders.ForLetters(device);
    private readonly RasterizerState clipping = new() { CullMode = CullMode.None, ScissorTestEnable = true };
    private readonly QuadBatch batch = new(device);
    private readonly PageTextures textures = new(device, headStart);
    private readonly Stack<Rect> outerClips = new();
    private Rect view, clip, strip;

    /// <summary>Draws one picture of the size of the <see cref="Screen"/>.</summary>
    public void Show(Action<ISurface> draw)
    {
        device.Viewport = new Viewport(0, 0, (int)Screen.Width, (int)Screen.Height);
        (device.BlendState, device.DepthStencilState, device.RasterizerState) = (BlendState.AlphaBlend, DepthStencilState.None, clipping);
        device.ScissorRectangle = device.Viewport.Bounds;
        device.Clear(Bars);

        strip = Screen.Strip;
        SetView(Camera.View);
        draw(this);
        batch.Flush();
        textures.DropUnused();
    }

    /// <summary>Draws into a texture instead of the window, which may be covered or smaller than it was asked to be.</summary>
    public Texture2D Capture(Action<ISurface> draw)
    {
        var target = new RenderTarget2D(device, (int)Screen.Width, (int)Screen.Height);
        device.SetRenderTarget(target);
        Show(draw);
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
        pictures.Parameters["MatrixTransform"].SetValue(projection);
        letters.Parameters["MatrixTransform"].SetValue(projection);
    }

    public void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint)
    {
        if (paint.Tint.A <= 0 || !Rect.Around(a.Position, b.Position, c.Position, d.Position).Overlaps(clip))
            return;

        var look = new Vector2(paint.Grey, paint.White);
        uint tint = Vertex.Pack(paint.Tint, paint.Tint.A, paint.IsAdditive ? 0 : paint.Tint.A);
        float glow = paint.Glow.A > 0 ? Vertex.Pack(paint.Glow, paint.Glow.A * paint.Tint.A, 0) : 0;

        var quad = batch.Add(pictures, textures.Of(page), textures.SamplerFor(page));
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

    private void Clip(Rect box)
    {
        batch.Flush();
        clip = box;
        var min = Vector2.Round(strip.At((box.Min - view.Min) / view.Size));
        var max = Vector2.Round(strip.At((box.Max - view.Min) / view.Size));
        device.ScissorRectangle = new Rectangle((int)min.X, (int)(Screen.Height - max.Y), (int)(max.X - min.X), (int)(max.Y - min.Y));
    }
}
