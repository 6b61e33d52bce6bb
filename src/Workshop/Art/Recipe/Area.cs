using SkiaSharp;

namespace Quorvan.Workshop;

/// <summary>An upright box on the drawing board, where y counts downward: the upper left corner and the size.</summary>
public readonly record struct Area(double X, double Y, double Width, double Height)
{
    public double Right => X + Width;
    public double Bottom => Y + Height;
    public double MiddleX => X + Width / 2;
    public double MiddleY => Y + Height / 2;

    /// <summary>A box with the origin in its middle.</summary>
    public static Area Centred(double width, double height) => new(-width / 2, -height / 2, width, height);

    public static Area Centred(double size) => Centred(size, size);

    internal static Area Of(SKRect box) => new(box.Left, box.Top, box.Width, box.Height);
}
