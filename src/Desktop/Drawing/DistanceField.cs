using System.Runtime.CompilerServices;

namespace Quorvan.Desktop;

/// <summary>
/// Turns a letter into a map of distances from its edge. One such map gives a sharp letter at any size,
/// and an outline of any width with round corners is just another level of it.
/// </summary>
internal static class DistanceField
{
    /// <summary>How many cells the map reaches beyond the letter: a byte of 0 lies that far outside, one of 255 that far inside.</summary>
    public const int Reach = 14;

    /// <summary>The letter must be drawn at twice the size of its map.</summary>
    public const int PixelsPerCell = 2;

    /// <summary>Wide enough to hold all cells within reach of a point, and a whole number of vectors on any processor.</summary>
    private const int Window = 32;

    /// <summary>The map's upper left corner lies <see cref="Reach"/> cells left of and above the letter's.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static (byte[] Cells, int Width, int Height) Of(LetterImage letter)
    {
        int width = (letter.Width + 1) / PixelsPerCell + 2 * Reach, height = (letter.Height + 1) / PixelsPerCell + 2 * Reach;
        int stride = width + Window;
        float[] squares = SquaredDistances(letter, stride, height);

        byte[] cells = new byte[width * height];
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                int left = (x - Reach) * PixelsPerCell, top = (y - Reach) * PixelsPerCell;
                float ink = (letter[left, top] + letter[left + 1, top] + letter[left, top + 1] + letter[left + 1, top + 1]) / 4 - 0.5f;

                // Right on the edge the share of ink is the better measure: the edge's points lie half a cell apart.
                float inside = Math.Abs(ink) < 0.4f ? ink : MathF.CopySign(MathF.Sqrt(squares[y * stride + x]), ink);
                cells[y * width + x] = (byte)MathF.Round(127.5f + 127.5f * inside / Reach);
            }
        }

        return (cells, width, height);
    }

    /// <summary>The edge runs where the ink between two neighbouring pixels crosses one half.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static float[] SquaredDistances(LetterImage letter, int stride, int height)
    {
        float[] squares = new float[stride * height];
        Array.Fill(squares, Reach * Reach);
        for (int y = -1; y < letter.Height; y++)
        {
            for (int x = -1; x < letter.Width; x++)
            {
                float here = letter[x, y] - 0.5f, right = letter[x + 1, y] - 0.5f, below = letter[x, y + 1] - 0.5f;
                if (here * right < 0)
                    Approach(squares, stride, new Vector2(x + here / (here - right), y));
                if (here * below < 0)
                    Approach(squares, stride, new Vector2(x, y + here / (here - below)));
            }
        }

        return squares;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static void Approach(float[] squares, int stride, Vector2 pixel)
    {
        var point = (pixel - new Vector2(0.5f)) / PixelsPerCell + new Vector2(Reach);
        int left = Math.Max((int)point.X - Reach, 0), bottom = Math.Min((int)point.Y + Reach + 1, squares.Length / stride);
        for (int x = left; x < left + Window; x += Vector<float>.Count)
        {
            var across = Vector<float>.Indices + new Vector<float>(x - point.X);
            for (int y = Math.Max((int)point.Y - Reach, 0); y < bottom; y++)
            {
                var square = across * across + new Vector<float>((y - point.Y) * (y - point.Y));
                Vector.MinNative(new Vector<float>(squares, y * stride + x), square).CopyTo(squares, y * stride + x);
            }
        }
    }
}
