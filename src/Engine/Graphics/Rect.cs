namespace Quorvan.Engine;

/// <summary>An upright box; y counts upward, so <see cref="Min"/> is the lower left corner.</summary>
public readonly record struct Rect(Vector2 Min, Vector2 Max)
{
    public Vector2 Size => Max - Min;
    public Vector2 Center => (Min + Max) / 2;
    public float Width => Max.X - Min.X;
    public float Height => Max.Y - Min.Y;

    public static Rect Around(Vector2 center, Vector2 size) => new(center - size / 2, center + size / 2);

    public static Rect Around(Vector2 a, Vector2 b, Vector2 c, Vector2 d) =>
        new(Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d)));

    /// <summary>The point at a share of width and height: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 At(Vector2 share) => Min + Size * share;

    public bool Contains(Vector2 point) => point.X >= Min.X && point.X <= Max.X && point.Y >= Min.Y && point.Y <= Max.Y;

    public bool Overlaps(Rect other) => Min.X <= other.Max.X && Max.X >= other.Min.X && Min.Y <= other.Max.Y && Max.Y >= other.Min.Y;

    public Rect Union(Rect other) => new(Vector2.Min(Min, other.Min), Vector2.Max(Max, other.Max));

    /// <summary>Empty where the two do not meet.</summary>
    public Rect Intersection(Rect other) => new(Vector2.Clamp(other.Min, Min, Max), Vector2.Clamp(other.Max, Min, Max));

    public Rect Grown(Edges by) => new(Min - new Vector2(by.Left, by.Bottom), Max + new Vector2(by.Right, by.Top));

    /// <summary>The smallest upright box around this one after it was moved, turned or mirrored.</summary>
    public Rect Transformed(in Matrix3x2 matrix)
    {
        var size = new Vector2(
            Math.Abs(matrix.M11) * Width + Math.Abs(matrix.M21) * Height,
            Math.Abs(matrix.M12) * Width + Math.Abs(matrix.M22) * Height);
        return Around(Vector2.Transform(Center, matrix), size);
    }
}

/// <summary>Distances from the four edges of a box, written "left,top,right,bottom".</summary>
public readonly record struct Edges(float Left, float Top, float Right, float Bottom);
