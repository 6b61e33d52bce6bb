using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>
/// Converts between the window's units, in which the library places windows and the mouse from the upper left corner, and the pixels
/// of the <see cref="Screen"/>. A sharp display shows a unit with several pixels.
/// </summary>
public readonly record struct WindowScale(Size Window, Size Pixels)
{
    private Vector2 PixelsPerUnit => new((float)Pixels.Width / Window.Width, (float)Pixels.Height / Window.Height);

    /// <summary>The middle of the unit that the mouse is on.</summary>
    public Vector2 ToScreen(int x, int y)
    {
        var fromTop = new Vector2(x + 0.5f, y + 0.5f) * PixelsPerUnit;
        return new Vector2(fromTop.X, Pixels.Height - fromTop.Y);
    }

    public Rectangle ToWindow(Rect box)
    {
        var corner = new Vector2(box.Min.X, Pixels.Height - box.Max.Y) / PixelsPerUnit;
        var size = box.Size / PixelsPerUnit;
        return new Rectangle((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
    }
}
