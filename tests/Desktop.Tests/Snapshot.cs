using StbImageSharp;

namespace Quorvan.Tests;

/// <summary>What a window showed: four bytes a pixel, red first, row by row from the top.</summary>
public sealed class Snapshot(byte[] pixels, int width, int height)
{
    public (int Width, int Height) Size => (width, height);

    /// <summary>One colour all over, as before the first frame.</summary>
    public bool IsPlain
    {
        get
        {
            for (int i = 4; i < width * height * 4; i += 4)
            {
                if (pixels[i] != pixels[0] || pixels[i + 1] != pixels[1] || pixels[i + 2] != pixels[2])
                    return false;
            }

            return true;
        }
    }

    public static Snapshot Read(string file)
    {
        var image = ImageResult.FromMemory(File.ReadAllBytes(file), ColorComponents.RedGreenBlueAlpha);
        return new Snapshot(image.Data, image.Width, image.Height);
    }

    /// <summary>Red, green and blue from 0 to 1 at a point of the designs. The picture is taken to be 9:16 or wider.</summary>
    public Vector3 At(Vector2 point)
    {
        var pixel = (point - Screen.DesignSize / 2) * height / Screen.DesignSize.Y + new Vector2(width, height) / 2;
        return ColorOf((int)pixel.Y * width + (int)pixel.X);
    }

    /// <summary>The part that shows a box of the designs. The picture is taken to be 9:16.</summary>
    public Snapshot Within(Rect box)
    {
        var corner = box.Min * height / Screen.DesignSize.Y;
        var size = box.Size * height / Screen.DesignSize.Y;
        var rows = Enumerable.Range((int)corner.Y, (int)size.Y)
            .Select(y => pixels.AsSpan((y * width + (int)corner.X) * 4, (int)size.X * 4).ToArray());
        return new Snapshot([.. rows.SelectMany(row => row)], (int)size.X, (int)size.Y);
    }

    /// <summary>The share of pixels in which two pictures of one size differ visibly.</summary>
    public double Differs(Snapshot other) =>
        Enumerable.Range(0, width * height).Average(pixel => Vector3.Distance(ColorOf(pixel), other.ColorOf(pixel)) > 0.05f ? 1 : 0);

    private Vector3 ColorOf(int pixel) => new Vector3(pixels[pixel * 4], pixels[pixel * 4 + 1], pixels[pixel * 4 + 2]) / 255;
}
