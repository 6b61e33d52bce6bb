namespace Quorvan.Engine;

[Flags]
public enum Layer { Default = 1, UI = 2, SleepUI = 4 }

/// <summary>A named place in the scene tree that carries components. This file holds its family and its life.</summary>
public sealed partial class Node
{
    /// <summary>Shared by all leaves, which most nodes are. Only <see cref="AddChild"/> adds a child, and never to this list.</summary>
    private static readonly List<Node> NoChildren = [];

    private List<Node> children = NoChildren;

    /// <summary>A plain helper node; anything with looks comes from a layout.</summary>
    public Node(string name, Node parent)
    {
        Name = name;
        Parent = parent;
        Layer = parent.Layer;
        IsGone = parent.IsGone;
        IsActiveInHierarchy = parent.IsActiveInHierarchy;
        parent.AddChild(this);
        parent.InvalidateLayout();
    }

    private Node()
    {
        Name = "";
        IsActiveInHierarchy = true;
    }

    public string Name { get; set; }
    public Layer Layer { get; set; } = Layer.Default;

    /// <summary>Null only above the scenes. A released node still knows where it was.</summary>
    public Node? Parent { get; private set; }

    public IReadOnlyList<Node> Children => children;

    /// <summary>The node's own switch; see <see cref="IsActiveInHierarchy"/> for whether it shows.</summary>
    public bool IsActive { get; private set; } = true;

    public bool IsActiveInHierarchy { get; private set; }

    public string Path => Parent?.Parent is null ? Name : $"{Parent.Path}/{Name}";

    /// <summary>The scene that this node ends with.</summary>
    public Node Scene => Parent?.Parent is null ? this : Parent.Scene;

    /// <summary>Later siblings are drawn in front.</summary>
    public int SiblingIndex
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null || !Parent.children.Remove(this))
                return;

            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.InvalidateLayout();
        }
    }

    internal bool IsGone { get; private set; }

    public void BringToFront() => SiblingIndex = int.MaxValue;

    public void SetActive(bool isActive)
    {
        if (IsActive == isActive || IsGone)
            return;

        IsActive = isActive;
        Parent?.InvalidateLayout();
        RefreshActivity();
    }

    /// <summary>Moves the node to the end of another parent's children.</summary>
    public void SetParent(Node parent, bool keepWorldPlace = true)
    {
        if (IsGone || parent == Parent)
            return;
        if (parent.IsWithin(this))
            throw new ArgumentException($"{Path} cannot become its own descendant.");

        var position = Position;
        var rotation = Rotation;
        var scale = WorldScale;
        var size = Size;
        LeaveParent();
        Parent = parent;
        parent.AddChild(this);
        InvalidatePlace();
        InvalidateSize();
        if (keepWorldPlace)
            KeepWorldPlace(position, rotation, scale, size);

        if (parent.IsGone)
            Release();
        else
            RefreshActivity();
    }

    /// <summary>True for the node itself too.</summary>
    public bool IsWithin(Node ancestor) => this == ancestor || (Parent?.IsWithin(ancestor) ?? false);

    /// <summary>
    /// The usual end. Gone at once: hidden, out of all look-ups, its routines over. The destroyed hooks follow at the end of the frame.
    /// </summary>
    public void Release()
    {
        if (End())
            Stage.Service<FrameHooks>().FinishSoon(this);
    }

    /// <summary>For a node that others still count on in this frame: it acts and is listed until the frame ends.</summary>
    public void Destroy() => Stage.Service<FrameHooks>().DestroySoon(this);

    /// <summary>For a whole scene: also the destroyed hooks have run when this returns, before another scene begins.</summary>
    public void DestroyNow()
    {
        if (End())
            RaiseDestroyed();
    }

    public void ReleaseChildren()
    {
        while (children.Count > 0 && !IsGone)
            children[^1].Release();
    }

    public override string ToString() => Path;

    internal static Node CreateRoot() => new();

    /// <summary>Lets a freshly built branch come to life: all created hooks, then all enabled hooks.</summary>
    internal void Awaken() => NotifyComponents(
        static (node, all) => node.Collect(all),
        static component => Stage.Service<FrameHooks>().Add(component),
        static component => component.RaiseCreated(),
        static component => component.UpdateActivity());

    /// <summary>Marks the branch as gone without running any hook.</summary>
    internal void MarkAsGone()
    {
        IsGone = true;
        children.ForEach(static child => child.MarkAsGone());
    }

    internal void RaiseDestroyed() =>
        NotifyComponents(static (node, all) => node.Collect(all), static component => component.RaiseDestroyed());

    private void AddChild(Node child)
    {
        if (children == NoChildren)
            children = [];
        children.Add(child);
    }

    private bool End()
    {
        if (IsGone)
            return false;

        MarkAsGone();
        LeaveParent();
        RefreshActivity();
        return true;
    }

    private void LeaveParent()
    {
        Parent?.children.Remove(this);
        Parent?.InvalidateLayout();
    }

    /// <summary>All flags change before the first hook runs, because a hook may show, hide or release anything.</summary>
    private void RefreshActivity() =>
        NotifyComponents(static (node, changed) => node.CollectActivityChanges(changed), static component => component.UpdateActivity());

    /// <summary>Gives each message to all the components gathered. They wait at the end of one shared list, since calls nest.</summary>
    private void NotifyComponents(Action<Node, List<Component>> gather, params ReadOnlySpan<Action<Component>> messages)
    {
        var listeners = Stage.Service<Listeners>();
        int first = listeners.Count;
        gather(this, listeners);
        int end = listeners.Count;
        foreach (var message in messages)
        {
            for (int i = first; i < end; i++)
                message(listeners[i]);
        }

        listeners.RemoveRange(first, end - first);
    }

    private void CollectActivityChanges(List<Component> changed)
    {
        bool shows = IsActive && !IsGone && (Parent?.IsActiveInHierarchy ?? true);
        if (shows == IsActiveInHierarchy)
            return;

        IsActiveInHierarchy = shows;
        changed.AddRange(components);
        if (!shows)
            Array.ForEach(components, static component => component.StopRoutines());
        foreach (var child in children)
            child.CollectActivityChanges(changed);
    }

    private sealed class Listeners : List<Component>;
}
