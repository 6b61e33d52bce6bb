using System.Drawing;
using static Quorvan.Desktop.Gl;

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
            Gl.TexSubImage(GL_TEXTURE_2D, level, piece.X, piece.Y, piece.Width, piece.Height,
                hasColor ? GL_RGBA : GL_LUMINANCE, GL_UNSIGNED_BYTE, first);
        }
    }

    public void Use(Tiling wanted)
    {
        Bind();
        if (wanted == tiling)
            return;

        tiling = wanted;
        Gl.TexParameter(GL_TEXTURE_2D, GL_TEXTURE_WRAP_S, wanted == Tiling.None ? GL_CLAMP_TO_EDGE : GL_REPEAT);
        Gl.TexParameter(GL_TEXTURE_2D, GL_TEXTURE_WRAP_T, wanted == Tiling.Everywhere ? GL_REPEAT : GL_CLAMP_TO_EDGE);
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
            Gl.BindTexture(GL_TEXTURE_2D, name);
    }

    private void Create()
    {
        fixed (uint* place = &name)
            Gl.GenTextures(1, place);

        Gl.BindTexture(GL_TEXTURE_2D, name);
        Gl.TexParameter(GL_TEXTURE_2D, GL_TEXTURE_MIN_FILTER, levels > 1 ? GL_LINEAR_MIPMAP_NEAREST : GL_LINEAR);
        Gl.TexParameter(GL_TEXTURE_2D, GL_TEXTURE_MAG_FILTER, GL_LINEAR);
        Gl.TexParameter(GL_TEXTURE_2D, GL_TEXTURE_MAX_LEVEL, levels - 1);
        Gl.TexParameterFloat(GL_TEXTURE_2D, GL_TEXTURE_LOD_BIAS, LevelBias);
        for (int level = 0; level < levels; level++)
        {
            Gl.TexImage(GL_TEXTURE_2D, level, hasColor ? GL_RGBA8 : GL_LUMINANCE8,
                Math.Max(width >> level, 1), Math.Max(height >> level, 1), 0, hasColor ? GL_RGBA : GL_LUMINANCE, GL_UNSIGNED_BYTE, null);
        }
    }
}
