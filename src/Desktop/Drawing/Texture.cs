using System.Drawing;

namespace Quorvan.Desktop;

/// <summary>Where the coordinates of a texture start again instead of ending at its edge.</summary>
internal enum Tiling { None, Sideways, Everywhere }

/// <summary>Pixels on the graphics card. They arrive piece by piece; all methods belong to the <see cref="Painter"/>'s thread.</summary>
/// <param name="levels">How many copies it has, each half as large as the one before.</param>
internal sealed unsafe class Texture(int width, int height, int levels = 1, bool hasColor = true)
{
    /// <summary>Keeps a copy in use down to just under half its size: that is still smooth, and sharper than the next.</summary>
    private const float LevelBias = -0.65f;

    private uint name;
    private Tiling? tiling;

    public void Send(int level, Rectangle piece, ReadOnlySpan<byte> pixels)
    {
        Bind();
        fixed (byte* first = pixels)
        {
            Gl.TexSubImage(Gl.Texture2D, level, piece.X, piece.Y, piece.Width, piece.Height,
                hasColor ? Gl.Rgba : Gl.Luminance, Gl.Bytes, first);
        }
    }

    public void Use(Tiling wanted)
    {
        Bind();
        if (wanted == tiling)
            return;

        tiling = wanted;
        Gl.TexParameter(Gl.Texture2D, Gl.WrapAcross, wanted == Tiling.None ? Gl.ClampToEdge : Gl.Repeat);
        Gl.TexParameter(Gl.Texture2D, Gl.WrapDown, wanted == Tiling.Everywhere ? Gl.Repeat : Gl.ClampToEdge);
    }

    public void Delete()
    {
        fixed (uint* old = &name)
            Gl.DeleteTextures(1, old);
    }

    private void Bind()
    {
        if (name == 0)
            Create();
        else
            Gl.BindTexture(Gl.Texture2D, name);
    }

    private void Create()
    {
        fixed (uint* place = &name)
            Gl.GenTextures(1, place);

        Gl.BindTexture(Gl.Texture2D, name);
        Gl.TexParameter(Gl.Texture2D, Gl.MinFilter, levels > 1 ? Gl.LinearOfNearestLevel : Gl.Linear);
        Gl.TexParameter(Gl.Texture2D, Gl.MagFilter, Gl.Linear);
        Gl.TexParameter(Gl.Texture2D, Gl.MaxLevel, levels - 1);
        Gl.TexParameterFloat(Gl.Texture2D, Gl.LevelBias, LevelBias);
        for (int level = 0; level < levels; level++)
        {
            Gl.TexImage(Gl.Texture2D, level, hasColor ? Gl.Rgba8 : Gl.Luminance8, Math.Max(width >> level, 1), Math.Max(height >> level, 1), 0,
                hasColor ? Gl.Rgba : Gl.Luminance, Gl.Bytes, null);
        }
    }
}
