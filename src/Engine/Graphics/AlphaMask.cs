using System.Collections;

namespace Quorvan.Engine;

/// <summary>Where a picture is solid, one bit a pixel from the top, so that hits can be tested without a window.</summary>
public sealed record AlphaMask(int Width, int Height, BitArray Bits)
{
    public bool IsSolidAt(Vector2 share) => share is { X: >= 0 and <= 1, Y: >= 0 and <= 1 }
        && Bits[Math.Min((int)((1 - share.Y) * Height), Height - 1) * Width + Math.Min((int)(share.X * Width), Width - 1)];
}
