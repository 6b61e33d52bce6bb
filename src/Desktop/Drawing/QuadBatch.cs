using System.Runtime.InteropServices;
using Microsoft.Xna.Framework.Graphics;

namespace Quorvan.Desktop;

/// <summary>Collects quads and hands them to the graphics card together for as long as they share a texture.</summary>
/// <param name="below">A batch whose waiting quads must be drawn before these.</param>
internal sealed class QuadBatch(GraphicsDevice device, Effect effect, QuadBatch? below = null)
{
    private const int MostQuads = 2048;

    private static readonly short[] Indices =
        [.. Enumerable.Range(0, MostQuads * 6).Select(i => (short)(i / 6 * 4 + ((ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])[i % 6]))];

    private readonly Vertex[] vertices = new Vertex[MostQuads * 4];
    private Texture2D? texture;
    private SamplerState? sampler;
    private int quads;

    public void Project(in Microsoft.Xna.Framework.Matrix matrix) => effect.Parameters["MatrixTransform"].SetValue(matrix);

    /// <summary>Room for the four corners of one more quad.</summary>
    public Span<Vertex> Add(Texture2D texture, SamplerState sampler)
    {
        if (texture != this.texture || sampler != this.sampler || quads == MostQuads)
        {
            Flush();
            this.texture = texture;
            this.sampler = sampler;
        }

        return vertices.AsSpan(quads++ * 4, 4);
    }

    public void Flush()
    {
        below?.Flush();
        if (quads == 0)
            return;

        effect.CurrentTechnique.Passes[0].Apply();
        device.Textures[0] = texture;
        device.SamplerStates[0] = sampler;
        device.DrawUserIndexedPrimitives(PrimitiveType.TriangleList, vertices, 0, quads * 4, Indices, 0, quads * 2, Vertex.Declaration);
        quads = 0;
    }
}

/// <param name="Look">For a picture how grey and how white it is; for a letter the level of its edge and how steep that is.</param>
/// <param name="Glow">Three bytes of colour as one whole number, because the patched effect has no input to spare.</param>
/// <param name="Tint">Premultiplied; without alpha it adds light.</param>
[StructLayout(LayoutKind.Sequential)]
internal readonly record struct Vertex(Vector2 Position, Vector2 Look, Vector2 Uv, float Glow, uint Tint)
{
    public static readonly VertexDeclaration Declaration = new(
        new VertexElement(0, VertexElementFormat.Vector4, VertexElementUsage.Position, 0),
        new VertexElement(16, VertexElementFormat.Vector3, VertexElementUsage.TextureCoordinate, 0),
        new VertexElement(28, VertexElementFormat.Color, VertexElementUsage.Color, 0));

    /// <summary>The colour's light at a strength, and an alpha, as four bytes.</summary>
    public static uint Pack(Color color, float strength, float alpha)
    {
        var channels = new Vector4(new Vector3(color.R, color.G, color.B) * strength, alpha);
        var bytes = Vector4.Clamp(channels, Vector4.Zero, Vector4.One) * 255 + new Vector4(0.5f);
        return (uint)bytes.X | (uint)bytes.Y << 8 | (uint)bytes.Z << 16 | (uint)bytes.W << 24;
    }
}
