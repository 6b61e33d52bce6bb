namespace Quorvan.Engine;

/// <summary>The ink of one letter, row by row from the top.</summary>
/// <param name="Left">From the pen to its left edge, in pixels.</param>
/// <param name="Top">From the baseline down to its upper edge: negative for nearly every letter.</param>
public readonly record struct LetterImage(byte[] Ink, int Left, int Top, int Width, int Height)
{
    /// <summary>From 0 to 1; all around the letter there is none.</summary>
    public float this[int x, int y] => (uint)x < Width && (uint)y < Height ? Ink[y * Width + x] / 255f : 0;
}
