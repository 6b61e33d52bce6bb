using System.Text;

namespace Quorvan.Engine;

/// <summary>A layout, or a branch of one, ready to be built any number of times. Every instance is fresh.</summary>
public sealed class Template : IAsset<Template>
{
    private readonly Vector2 parentSize;
    private readonly bool isResolved;
    private Plan? plan;

    internal Template(LayoutLine written) : this(written, Placement.DesignSize, isResolved: false)
    {
    }

    private Template(LayoutLine written, Vector2 parentSize, bool isResolved)
    {
        Written = written;
        this.parentSize = parentSize;
        this.isResolved = isResolved;
    }

    public static string Kind => "layout";

    public Origin Origin => Written.Origin;

    /// <summary>Of its top node, as authored.</summary>
    public Vector2 Size => Planned.Placement.Size;

    /// <summary>The values, if this is a settings asset rather than something to instantiate.</summary>
    public Settings? Settings => field ??=
        Planned.Components is [var only] && only.Type.IsAssignableTo(typeof(Settings)) ? (Settings)only.Create() : null;

    /// <summary>Whether it measures in the units of a canvas without bringing one; on the battlefield nodes have no size.</summary>
    public bool NeedsCanvas => !Planned.Components.Any(component => component.Type == typeof(Canvas))
        && (Planned.Placement.Size != default || Planned.Children.Any(child => child.NeedsCanvas));

    internal LayoutLine Written { get; }

    private Plan Planned => plan ?? Interlocked.CompareExchange(ref plan, MakePlan(), null) ?? plan;

    /// <summary>A shipped layout is its source text below a line that tells where it was written.</summary>
    public static Template Read(string key, byte[] bytes)
    {
        string[] parts = Encoding.UTF8.GetString(bytes).Split('\n', 3);
        return new Template(LayoutParser.Parse(parts[2], parts[0], int.Parse(parts[1]))[0]);
    }

    /// <summary>Cuts a layout file into the assets to ship, one for each node that is not indented.</summary>
    public static IEnumerable<(string Key, string Label, Origin Origin, byte[] Bytes)> Split(string text, string file)
    {
        string[] lines = text.Split('\n');
        var roots = LayoutParser.Parse(text, file);
        return roots.Select((root, i) =>
        {
            string[] own = lines[(root.Origin.Line - 1)..(i + 1 < roots.Count ? roots[i + 1].Origin.Line - 1 : lines.Length)];
            string label = root.Assignments.Find(assignment => assignment.Name == "label")?.Value ?? "";
            return (root.Name, label, root.Origin, Encoding.UTF8.GetBytes($"{file}\n{root.Origin.Line}\n{string.Join('\n', own)}"));
        });
    }

    /// <summary>Does on any thread what makes the first instance slow: parsing the values and looking up the members they go to.</summary>
    public void PlanAhead()
    {
        Array.ForEach(Planned.Components, static component => component.PrepareSetters());
        Array.ForEach(Planned.Children, static child => child.PlanAhead());
    }

    /// <summary>Builds an instance inside the call. Screens and fighters are requested through <see cref="Assets"/> instead.</summary>
    public Node Create(Node parent, Vector2? at = null)
    {
        var node = Build(parent, static problem => Log.Error(problem.Message), isAlone: false);
        if (at is { } position)
            node.Position = position;
        node.Awaken();
        return node;
    }

    public T Create<T>(Node parent, Vector2? at = null) where T : Component =>
        Is(typeof(T)) ? Create(parent, at).Get<T>()! : throw new LayoutException(Origin, $"{Written.Name} is no {typeof(T).Name}");

    /// <summary>Whether its top node carries a component of this class.</summary>
    public bool Is(Type type)
    {
        foreach (var component in Planned.Components)
        {
            if (component.Type.IsAssignableTo(type))
                return true;
        }

        return false;
    }

    /// <summary>Builds an instance without bringing it to life and tells what is wrong with it.</summary>
    public List<LayoutException> Check()
    {
        List<LayoutException> problems = [];
        try
        {
            if (Settings is { } settings)
                return [.. Faults(settings, Origin)];

            var node = Build(Node.CreateRoot(), problems.Add, isAlone: true);
            foreach (var part in node.Branch())
                problems.AddRange(part.Components.SelectMany(component => Faults(component, part.Template!.Origin)));
        }
        catch (LayoutException problem)
        {
            problems.Add(problem);
        }

        return problems;
    }

    private static IEnumerable<LayoutException> Faults(object made, Origin origin) =>
        made is IChecked authored ? authored.Faults().Select(fault => new LayoutException(origin, fault)) : [];

    private Plan MakePlan()
    {
        var line = isResolved ? Written : Uses.Resolve(Written);
        var placement = new Placement(parentSize);
        foreach (var (name, value, origin) in line.Assignments)
            ComponentTemplate.Reading(origin, () => placement.Read(name, value));

        Template[] children = [.. line.Children.Select(child => new Template(child, placement.Size, isResolved: true))];
        foreach (var child in children)
            _ = child.Planned;
        return new Plan(placement, [.. line.Components.Select(component => new ComponentTemplate(component))], children);
    }

    private Node Build(Node parent, Action<LayoutException> complain, bool isAlone)
    {
        var node = BuildBranch(parent);
        BindBranch(node, complain, isAlone);
        return node;
    }

    private Node BuildBranch(Node parent)
    {
        var (placement, components, children) = Planned;
        var node = new Node(Written.Name, parent) { Template = this };
        placement.ApplyTo(node);
        foreach (var template in components)
            template.Create(node);
        foreach (var child in children)
            child.BuildBranch(node);
        return node;
    }

    /// <summary>No hook has run yet, so components and children still stand in the order of the plan.</summary>
    private void BindBranch(Node node, Action<LayoutException> complain, bool isAlone)
    {
        var (_, components, children) = Planned;
        for (int i = 0; i < components.Length; i++)
            components[i].Bind(node.ComponentSpan[i], complain, isAlone);
        for (int i = 0; i < children.Length; i++)
            children[i].BindBranch(node.ChildSpan[i], complain, isAlone);
    }

    private sealed record Plan(Placement Placement, ComponentTemplate[] Components, Template[] Children);
}

/// <summary>A component or settings that can tell the build what is wrong with authored values. No hook has run when it is asked.</summary>
public interface IChecked
{
    IEnumerable<string> Faults();
}
