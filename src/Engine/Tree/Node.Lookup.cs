namespace Quorvan.Engine;

// Components and look-ups. All of them see hidden nodes too.
public sealed partial class Node
{
    private Component[] components = [];

    public IReadOnlyList<Component> Components => components;

    /// <summary>What the node was built from, if it came from a layout.</summary>
    internal Template? Template { get; set; }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Attaches a component, binds its fields and runs its created and enabled hooks.</summary>
    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        foreach (string problem in Binder.Bind(component, []))
            Log.Error(problem, this);
        Stage.Service<FrameHooks>().Add(component);
        component.RaiseCreated();
        component.UpdateActivity();
        return component;
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted)
                return wanted;
        }

        return null;
    }

    /// <summary>On this node or below it, the first in tree order.</summary>
    public T? GetBelow<T>() where T : class
    {
        var found = Get<T>();
        for (int i = 0; found is null && i < children.Count; i++)
            found = children[i].GetBelow<T>();
        return found;
    }

    /// <summary>On this node or its nearest ancestor.</summary>
    public T? GetAbove<T>() where T : class => Get<T>() ?? Parent?.GetAbove<T>();

    /// <summary>On this node and below it, in tree order.</summary>
    public List<T> GetAllBelow<T>() where T : class
    {
        List<T> found = [];
        Collect(found);
        return found;
    }

    /// <summary>This node and all below it, in tree order.</summary>
    public IEnumerable<Node> Branch() => children.SelectMany(child => child.Branch()).Prepend(this);

    /// <summary>A node by its exact path from here, such as "Items/Content"; ".." goes up.</summary>
    public Node? Find(ReadOnlySpan<char> path)
    {
        var node = this;
        foreach (var step in path.Split('/'))
            node = path[step] switch { "" or "." => node, ".." => node?.Parent, var name => node?.Child(name) };
        return node;
    }

    /// <summary>A node at any depth below, by its name in any case; a node's own children come before their descendants.</summary>
    public Node? FindBelow(string name, Func<Node, bool>? fits = null) =>
        FindBelow(name, fits, static (node, fits) => fits?.Invoke(node) ?? true);

    /// <summary>A fresh copy with the authored values, whose created and enabled hooks have run when this returns.</summary>
    public Node Clone(Node parent) =>
        (Template ?? throw new InvalidOperationException($"{Path} does not come from a layout.")).Create(parent);

    /// <param name="wish">Handed to <paramref name="fits"/>, which then needs no closure.</param>
    internal Node? FindBelow<T>(string name, T wish, Func<Node, T, bool> fits)
    {
        foreach (var child in children)
        {
            if (child.Name.Equals(name, StringComparison.OrdinalIgnoreCase) && fits(child, wish))
                return child;
        }

        Node? found = null;
        for (int i = 0; found is null && i < children.Count; i++)
            found = children[i].FindBelow(name, wish, fits);
        return found;
    }

    internal void Attach(Component component)
    {
        component.Node = this;
        components = [.. components, component];
        Layout ??= component as ILayout;
        InvalidateLayout();
    }

    private Node? Child(ReadOnlySpan<char> name)
    {
        foreach (var child in children)
        {
            if (name.SequenceEqual(child.Name))
                return child;
        }

        return null;
    }

    private void Collect<T>(List<T> found) where T : class
    {
        foreach (var component in components)
        {
            if (component is T wanted)
                found.Add(wanted);
        }

        foreach (var child in children)
            child.Collect(found);
    }
}
