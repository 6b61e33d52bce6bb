namespace Quorvan.Engine;

public enum ImageLook { Normal, Grey, Dark }

/// <summary>The edge from which a filled image grows; the round ones start at the top.</summary>
public enum FillFrom { Left, Right, Bottom, Top, Clockwise, CounterClockwise }

/// <summary>A sprite stretched over its node's box. One with borders keeps its corners; without a sprite nothing shows.</summary>
public sealed partial class Image : Graphic, IFilled
{
    public Sprite? Sprite { get; set; }

    public ImageLook Look { get; set; }

    /// <summary>The share of its colour that a grey or dark picture loses.</summary>
    public float Greyness { get; set; } = 1;

    /// <summary>1 turns the picture into a white shape.</summary>
    public float Whiteness { get; set; }

    public bool IsAdditive { get; set; }

    /// <summary>As large as fits into the box without distortion.</summary>
    public bool KeepAspect { get; set; }

    /// <summary>Repeats the sprite at its own size instead of stretching it.</summary>
    public bool IsTiled { get; set; }

    /// <summary>Moves the tiles up and to the right by a share of one tile, from 0 to below 1.</summary>
    public Vector2 TileOffset { get; set; }

    /// <summary>Enlarges borders and tiles.</summary>
    public float PatternScale { get; set; } = 1;

    /// <summary>The share that shows. A sprite with borders shrinks, so that a bar keeps its round end; any other is cut.</summary>
    public float Fill { get; set => field = value > 0 ? Math.Min(value, 1) : 0; } = 1;

    public FillFrom FillFrom { get; set; }

    /// <summary>The control on this node takes hits only where the picture is not transparent.</summary>
    public bool HitsByAlpha { get; set; }

    private Rect Box => KeepAspect && Sprite is { Size: var size }
        ? Rect.Around(Node.Rect.Center, size * Math.Min(Node.Size.X / size.X, Node.Size.Y / size.Y))
        : Node.Rect;

    public void SetNativeSize() => Node.Size = Sprite?.Size ?? Node.Size;

    internal bool Covers(Vector2 point) => Sprite is not null && Box.Contains(point) && Sprite.IsSolidAt((point - Box.Min) / Box.Size);
}
