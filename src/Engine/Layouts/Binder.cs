using System.Runtime.InteropServices;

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

/// <summary>
/// Fills a field with a node or component before the created hook. Unless the field is nullable, the build fails without one.
/// </summary>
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
    /// <returns>What it could not find.</returns>
    public static string[] Bind(Component component, Link[] links, bool isAlone = false)
    {
        string[] problems = [];
        foreach (var link in links)
        {
            if (Follow(component, link) is { } deadEnd)
                problems = [.. problems, $"{Lack(component, link.Member)} at '{deadEnd}'"];
        }

        foreach (var member in AuthoredClass.Of(component.GetType()).Bound)
        {
            if (!IsLinked(member, links) && !TryBind(component, member) && !member.IsOptional && !(isAlone && LooksOutside(member)))
                problems = [.. problems, Lack(component, member)];
        }

        return problems;
    }

    private static string Lack(Component component, AuthoredMember member) =>
        $"{component.GetType().Name}.{member.Name} finds no {Wanted(member).Name}";

    /// <summary>Sets the member, or tells the first path that leads nowhere.</summary>
    private static string? Follow(Component component, Link link)
    {
        var (member, paths) = link;
        var targets = Array.ConvertAll(paths, path => AtPath(component.Node, path, Wanted(member)));
        if (Array.IndexOf(targets, null) is >= 0 and var missing)
            return paths[missing];

        member.Set(component, member.Type.IsArray ? ToArray(member, targets) : targets[0]);
        return null;
    }

    private static bool IsLinked(AuthoredMember member, Link[] links)
    {
        foreach (var link in links)
        {
            if (link.Member == member)
                return true;
        }

        return false;
    }

    private static bool LooksOutside(AuthoredMember member) => member.Binding!.From is From.Above or From.Scene;

    private static bool TryBind(Component component, AuthoredMember member)
    {
        var node = component.Node;
        var type = Wanted(member);
        var name = member.Binding!.Name ?? member.Name;
        object? found = (member.Binding.From, member.Type.IsArray) switch
        {
            (From.Self, _) => On(node, type),
            (From.Above, _) => Above(node.Parent, type),
            (From.Scene, _) => AtPath(node.Scene, name, type),
            (From.Below, false) => Below(component, type) is [var first, ..] ? first : null,
            (From.Below, true) => ToArray(member, Below(component, type)),
            (_, false) => AtPath(node, name, type),
            (_, true) => Numbered(node, name, type) is { Length: > 0 } numbered ? ToArray(member, numbered) : null,
        };
        member.Set(component, found);
        return found is not null;
    }

    private static Type Wanted(AuthoredMember member) => member.Type.GetElementType() ?? member.Type;

    private static object? On(Node? node, Type type)
    {
        if (node is null || type == typeof(Node))
            return node;

        foreach (var component in node.ComponentSpan)
        {
            if (type.IsInstanceOfType(component))
                return component;
        }

        return null;
    }

    private static object? Above(Node? node, Type type) => node is null ? null : On(node, type) ?? Above(node.Parent, type);

    /// <summary>Good until the next call.</summary>
    private static ReadOnlySpan<object?> Below(Component asker, Type type)
    {
        var found = Stage.Service<Matches>();
        found.Clear();
        Gather(asker.Node);
        return CollectionsMarshal.AsSpan(found);

        void Gather(Node node)
        {
            foreach (var component in node.ComponentSpan)
            {
                if (component != asker && type.IsInstanceOfType(component))
                    found.Add(component);
            }

            foreach (var child in node.ChildSpan)
                Gather(child);
        }
    }

    private static object?[] Numbered(Node node, string name, Type type) =>
        [.. Enumerable.Range(1, int.MaxValue - 1).Select(number => AtPath(node, name + number, type))
            .TakeWhile(found => found is not null)];

    private static object? AtPath(Node node, string path, Type type)
    {
        int slash = path.IndexOf('/');
        var (step, rest) = slash < 0 ? (path, "") : (path[..slash], path[(slash + 1)..]);
        if (step is "." or "..")
            return node.Find(step) is not { } start ? null : rest == "" ? On(start, type) : AtPath(start, rest, type);

        var first = node.FindBelow(step, (rest, type), static (first, wish) => On(first.Find(wish.rest), wish.type) is not null);
        return On(first?.Find(rest), type);
    }

    private static Array ToArray(AuthoredMember member, ReadOnlySpan<object?> entries)
    {
        var array = Array.CreateInstanceFromArrayType(member.Type, entries.Length);
        for (int i = 0; i < entries.Length; i++)
            array.SetValue(entries[i], i);
        return array;
    }

    private sealed class Matches : List<object?>;
}
