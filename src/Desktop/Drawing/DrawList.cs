using System.Drawing;
using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>
/// What one frame shows, in the order of drawing. The main thread fills it, then the <see cref="Painter"/> has it until it is drawn.
/// Quads are handed to the card together for as long as they share a texture.
/// </summary>
internal sealed class DrawList
{
    private readonly List<Batch> batches = [];

    public Size Size { get; private set; }

    /// <summary>In pixels from the lower left corner. Whoever changes it has flushed before.</summary>
    public Rectangle Clip { get; set; }

    public ReadOnlySpan<Batch> Batches => CollectionsMarshal.AsSpan(batches);
    public Quads Pictures { get; } = new();
    public Quads Letters { get; } = new();

    public void Begin(Size size)
    {
        Size = size;
        batches.Clear();
        Pictures.Clear();
        Letters.Clear();
    }

    /// <summary>Room for the four corners of one more quad, which lies below all letters since the last flush.</summary>
    public Span<Vertex> AddPicture(Texture texture, Tiling tiling)
    {
        if (!Pictures.Fits(texture, tiling))
            Close(Pictures);
        return Pictures.Add(texture, tiling);
    }

    public Span<Vertex> AddLetter(Texture sheet)
    {
        if (!Letters.Fits(sheet, Tiling.None))
            Flush();
        return Letters.Add(sheet, Tiling.None);
    }

    /// <summary>What comes next lies above everything so far.</summary>
    public void Flush()
    {
        Close(Pictures);
        Close(Letters);
    }

    private void Close(Quads quads)
    {
        if (quads.TakeBatch(Clip) is { } batch)
            batches.Add(batch);
    }
}

/// <summary>Some quads that follow each other and share a texture.</summary>
internal readonly record struct Batch(Quads Quads, int First, int Count, Texture Texture, Tiling Tiling, Rectangle Clip);

/// <summary>The quads of a picture that one program draws.</summary>
internal sealed class Quads
{
    private Vertex[] vertices = new Vertex[1 << 12];
    private Texture? texture;
    private Tiling tiling;
    private int count, batched;

    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, count * 4);

    public void Clear()
    {
        count = 0;
        batched = 0;
    }

    public bool Fits(Texture texture, Tiling tiling) => texture == this.texture && tiling == this.tiling;

    public Span<Vertex> Add(Texture texture, Tiling tiling)
    {
        this.texture = texture;
        this.tiling = tiling;
        if (count * 4 == vertices.Length)
            Array.Resize(ref vertices, vertices.Length * 2);
        return vertices.AsSpan(count++ * 4, 4);
    }

    /// <summary>Null if there is nothing new.</summary>
    public Batch? TakeBatch(Rectangle clip)
    {
        if (count == batched)
            return null;

        var batch = new Batch(this, batched, count - batched, texture!, tiling, clip);
        batched = count;
        return batch;
    }
}
