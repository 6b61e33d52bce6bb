using System.Runtime.InteropServices;

namespace Quorvan.Engine;

// Tells the component that sizes this node or arranges its children when it has work to do.
public sealed partial class Node
{
    internal ILayout? Layout { get; private set; }

    internal bool IsLayoutStale { get; set; }

    /// <summary>For the walks of every frame, during which the tree does not change.</summary>
    internal ReadOnlySpan<Node> ChildSpan => CollectionsMarshal.AsSpan(children);

    internal ReadOnlySpan<Component> ComponentSpan => components;

    /// <summary>Lays out what has changed in this branch inside the call, instead of at the end of the frame.</summary>
    public void RebuildLayout() => Stage.Service<LayoutQueue>().Run(this);

    internal void InvalidateLayout()
    {
        if (Layout is null || IsLayoutStale)
            return;

        IsLayoutStale = true;
        Stage.Service<LayoutQueue>().Add(this);
    }

    private void InvalidateSize()
    {
        InvalidateLayout();
        Parent?.InvalidateLayout();
        foreach (var child in children)
        {
            if (child.AnchorMin != child.AnchorMax)
                child.InvalidateSize();
        }
    }
}
