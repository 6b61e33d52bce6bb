namespace Quorvan.Engine;

/// <summary>
/// Places its children, each at the size it has, whenever one of them comes, goes or changes its size.
/// Hidden children take no room, nor do those that fill the group or are <see cref="IgnoresLayout"/>.
/// </summary>
public abstract class LayoutGroup : Component, ILayout
{
    private readonly List<Node> members = [];

    public Edges Padding { get; set => Change(ref field, value); }
    public Align Align { get; set => Change(ref field, value); } = Align.Center;
    public Fit Fit { get; set => Change(ref field, value); }

    /// <summary>Fitting never makes the node smaller than this.</summary>
    public Vector2 MinSize { get; set => Change(ref field, value); }

    /// <summary>What the children and the padding needed at the last layout.</summary>
    public Vector2 PreferredSize { get; private set; }

    void ILayout.LayOut()
    {
        members.Clear();
        foreach (var child in Node.ChildSpan)
        {
            if (child.IsActive && !Fills(child) && child.Get<IgnoresLayout>() is null)
                members.Add(child);
        }

        var content = Measure(members);
        PreferredSize = content + new Vector2(Padding.Left + Padding.Right, Padding.Top + Padding.Bottom);
        Fit.Apply(Node, Vector2.Max(PreferredSize, MinSize));
        Arrange(members, new Vector2(Padding.Left, Padding.Top) + (Node.Size - PreferredSize) * Align.Share(), content);
    }

    /// <summary>Puts a child's upper left corner that far from the group's. In a direction in which it stretches it stays.</summary>
    private protected static void Place(Node child, Vector2 corner)
    {
        var min = child.AnchorMin;
        var max = child.AnchorMax;
        var position = child.AnchoredPosition;
        if (min.X == max.X)
        {
            min.X = 0;
            max.X = 0;
            position.X = corner.X + child.Size.X * child.Pivot.X;
        }

        if (min.Y == max.Y)
        {
            min.Y = 1;
            max.Y = 1;
            position.Y = -corner.Y - child.Size.Y * (1 - child.Pivot.Y);
        }

        child.AnchorMin = min;
        child.AnchorMax = max;
        child.AnchoredPosition = position;
    }

    private protected abstract Vector2 Measure(List<Node> children);

    private protected abstract void Arrange(List<Node> children, Vector2 corner, Vector2 content);

    private protected void Change<T>(ref T part, T value)
    {
        part = value;
        Node?.InvalidateLayout();
    }

    private static bool Fills(Node child) => child.AnchorMin.X != child.AnchorMax.X && child.AnchorMin.Y != child.AnchorMax.Y;
}

/// <summary>Marks a child that keeps its own place in a layout group, such as a badge or a title plate.</summary>
public sealed class IgnoresLayout : Component;
