namespace Quorvan.Engine;

/// <summary>Where something smaller lies in a box.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

/// <summary>The directions in which a node takes the size of what it holds.</summary>
[Flags]
public enum Fit { None = 0, Width = 1, Height = 2, Both = Width | Height }

internal static class Alignment
{
    /// <summary>How much of the spare room lies to the left and above.</summary>
    public static Vector2 Share(this Align align) => new Vector2((int)align % 3, (int)align / 3) / 2;

    public static void Apply(this Fit fit, Node node, Vector2 content)
    {
        if (fit != Fit.None)
            node.Size = new Vector2(fit.HasFlag(Fit.Width) ? content.X : node.Size.X, fit.HasFlag(Fit.Height) ? content.Y : node.Size.Y);
    }
}
