namespace Quorvan.Engine;

/// <summary>Nothing below this node shows or takes hits outside its box.</summary>
public sealed class Mask : Component
{
    /// <summary>How far beyond the box things still show: room for glows and badges.</summary>
    public Edges Margin { get; set; }

    internal Rect WorldBox => Node.Rect.Grown(Margin).Transformed(Node.ToWorld);
}
