namespace Quorvan.Engine;

/// <summary>Where a bound field looks for its node or component.</summary>
public enum From
{
    /// <summary>The node of the field's name at any depth below. An array takes "Name1", "Name2" and so on.</summary>
    Name,

    Self,

    /// <summary>The nearest ancestor that has such a component.</summary>
    Above,

    /// <summary>The first such component on or below the node, whatever its name. An array takes them all.</summary>
    Below,

    /// <summary>The node of the field's name anywhere in the same scene.</summary>
    Scene,
}

/// <summary>Fills a field with a node or component before the created hook. Unless the field is nullable, the build fails without one.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class BindAttribute(From from = From.Name, string? name = null) : Attribute
{
    /// <param name="name">Another name than the field's, or a path whose first step may lie at any depth.</param>
    public BindAttribute(string name) : this(From.Name, name)
    {
    }

    public From From => from;
    public string? Name => name;
}

/// <summary>A member that the layout points at nodes itself: "Target=@Icon" or "Dots=[@A @B]".</summary>
internal sealed record Link(AuthoredMember Member, string[] Paths);

internal static class Binder
{
    /// <param name="isAlone">The layout is being checked outside any scene, so what lies above it is unknown.</param>
    public static void Bind(Component component, Link[] links, Action<string> complain, bool isAlone = false)
    {
        foreach (var (member, paths) in links)
        {
            var targets = Array.ConvertAll(paths, path => AtPath(component.Node, path, Wanted(member)));
            if (Array.IndexOf(targets, null) is >= 0 and var missing)
                complain($"{component.GetType().Name}.{member.Name} finds no {Wanted(member).Name} at '{paths[missing]}'");
            else
                member.Set(component, member.Type.IsArray ? ToArray(member, targets) : targets[0]);
        }

        foreach (var member in AuthoredClass.Of(component.GetType()).Bound)
        {
            if (!IsLinked(member, links) && !TryBind(component, member) && !member.IsOptional && !(isAlone && LooksOutside(member)))
                complain($"{component.GetType().Name}.{member.Name} finds no {Wanted(member).Name}");
        }
    }

    private static bool IsLinked(AuthoredMember member, Link[] links) => links.Length > 0 && links.Any(link => link.Member == member);

    private static bool LooksOutside(AuthoredMember member) => member.Binding!.From is From.Above or From.Scene;

    private static bool TryBind(Component component, AuthoredMember member)
    {
        var (node, type, name) = (component.Node, Wanted(member), member.Binding!.Name ?? member.Name);
        object? found = (member.Binding.From, member.Type.IsArray) switch
        {
            (From.Self, _) => On(node, type),
            (From.Above, _) => Above(node.Parent, type),
            (From.Scene, _) => AtPath(node.Scene, name, type),
            (From.Below, false) => Below(component, type).FirstOrDefault(),
            (From.Below, true) => ToArray(member, [.. Below(component, type)]),
            (_, false) => AtPath(node, name, type),
            (_, true) => Numbered(node, name, type) is { Length: > 0 } numbered ? ToArray(member, numbered) : null,
        };
        member.Set(component, found);
        return found is not null;
    }

    private static Type Wanted(AuthoredMember member) => member.Type.GetElementType() ?? member.Type;

    private static object? On(Node? node, Type type) => type == typeof(Node) ? node : node?.Components.FirstOrDefault(type.IsInstanceOfType);

    private static object? Above(Node? node, Type type) => node is null ? null : On(node, type) ?? Above(node.Parent, type);

    private static IEnumerable<Component> Below(Component component, Type type) =>
        component.Node.GetAllBelow<Component>().Where(other => other != component && type.IsInstanceOfType(other));

    private static object?[] Numbered(Node node, string name, Type type) =>
        [.. Enumerable.Range(1, int.MaxValue - 1).Select(number => AtPath(node, name + number, type)).TakeWhile(found => found is not null)];

    private static object? AtPath(Node node, string path, Type type)
    {
        string[] steps = path.Split('/', 2);
        string rest = steps.Length > 1 ? steps[1] : "";
        if (steps[0] is "." or "..")
            return node.Find(steps[0]) is not { } start ? null : rest == "" ? On(start, type) : AtPath(start, rest, type);

        return On(node.FindBelow(steps[0], first => On(first.Find(rest), type) is not null)?.Find(rest), type);
    }

    private static Array ToArray(AuthoredMember member, object?[] entries)
    {
        var array = Array.CreateInstanceFromArrayType(member.Type, entries.Length);
        entries.CopyTo(array, 0);
        return array;
    }
}
