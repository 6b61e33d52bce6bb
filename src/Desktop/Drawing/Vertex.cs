using System.Runtime.InteropServices;
using static Quorvan.Desktop.Gl;

namespace Quorvan.Desktop;

/// <summary>One corner of a quad.</summary>
/// <param name="Place">From (-1, -1), the window's lower left corner, to (1, 1).</param>
/// <param name="Look">For a picture how grey and how white it is; for a letter the level of its edge and how steep that is.</param>
/// <param name="Glow">Three bytes of colour as one whole number.</param>
/// <param name="Tint">Premultiplied; without alpha it adds light.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct Vertex(Vector2 Place, Vector2 Look, Vector2 Uv, float Glow, uint Tint)
{
    public const int Bytes = 32;

    /// <summary>What the programs call the three parts that they read: place and look, uv and glow, tint.</summary>
    public static readonly string[] Inputs = ["place", "source", "tinting"];

    /// <summary>The colour's light at a strength, and an alpha, as four bytes.</summary>
    public static uint Pack(Color color, float strength, float alpha)
    {
        var channels = new Vector4(new Vector3(color.R, color.G, color.B) * strength, alpha);
        var bytes = Vector4.Clamp(channels, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }

    /// <summary>Tells the card how the vertices in the current buffer are laid out.</summary>
    public static unsafe void Describe()
    {
        Gl.VertexAttribPointer(0, 4, GL_FLOAT, 0, Bytes, 0);
        Gl.VertexAttribPointer(1, 3, GL_FLOAT, 0, Bytes, 16);
        Gl.VertexAttribPointer(2, 4, GL_UNSIGNED_BYTE, 1, Bytes, 28);
    }
}
