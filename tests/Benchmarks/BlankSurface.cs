namespace Quorvan.Tests;

/// <summary>Takes a picture and does nothing with it, so that only the game's own share of drawing is measured.</summary>
public sealed class BlankSurface : ISurface
{
    /// <summary>One whole frame, drawing included.</summary>
    public static Action FrameOf(HeadlessHost host)
    {
        var surface = new BlankSurface();
        Action draw = () => Renderer.Draw(surface);
        return () => host.Stage.Step(Stage.FrameSeconds, draw);
    }

    public void DrawQuad(TexturePage page, in Corner a, in Corner b, in Corner c, in Corner d, in Paint paint) { }

    public void DrawText(ReadOnlySpan<char> text, in TextStyle style, in Matrix3x2 place) { }

    public void PushClip(Rect box) { }

    public void PopClip() { }
}
