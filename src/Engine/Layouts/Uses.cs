namespace Quorvan.Engine;

/// <summary>Resolves "use=": lays what is written over a copy of the layout that it names.</summary>
internal static class Uses
{
    /// <summary>Only a layout that uses itself nests deeper.</summary>
    private const int Deepest = 64;

    /// <summary>The line with every "use=" on it and below it resolved.</summary>
    public static LayoutLine Resolve(LayoutLine line, int depth = 0) => Used(line, depth) is { } used
        ? Change(used, line, depth)
        : line with { Children = line.Children.ConvertAll(child => Resolve(child, depth)) };

    private static LayoutLine? Used(LayoutLine line, int depth)
    {
        if (line.Assignments.Find(assignment => assignment.Name == "use") is not { } use)
            return null;
        if (depth >= Deepest)
            throw new LayoutException(use.Origin, $"'{use.Value}' uses itself");

        var used = Assets.FindTemplate(use.Value) ?? throw new LayoutException(use.Origin, $"there is no layout '{use.Value}'");
        return Resolve(used.Written, depth + 1);
    }

    /// <summary>Each child of the change alters the node of its name below the original, or is added if there is none.</summary>
    private static LayoutLine Change(LayoutLine original, LayoutLine change, int depth)
    {
        var changed = Overlay(original, change with { Children = [] });
        foreach (var child in change.Children)
        {
            bool isDirect = original.Children.Exists(other => other.Name == child.Name);
            string[][] paths = isDirect ? [[child.Name]] : [.. PathsTo(original, child.Name)];
            if (paths is [var path])
                changed = ChangeAt(changed, path, child, depth);
            else if (IsPlaced(child, changed))
                changed.Children.Add(Resolve(child, depth));
            else
                throw new LayoutException(child.Origin, paths is []
                    ? $"'{change.Name}' has no '{child.Name}' to change; a new node needs a place (box, mid, at, fill or pin)"
                    : $"'{change.Name}' has several '{child.Name}'; write the nodes above the one that is meant");
        }

        return changed;
    }

    private static LayoutLine ChangeAt(LayoutLine line, string[] path, LayoutLine change, int depth)
    {
        if (path is [])
            return Change(Used(change, depth) is { } used ? Overlay(line, used) : line, change, depth);

        var children = line.Children.ConvertAll(child => child.Name == path[0] ? ChangeAt(child, path[1..], change, depth) : child);
        return line with { Children = children };
    }

    private static IEnumerable<string[]> PathsTo(LayoutLine line, string name) => line.Children.SelectMany(child =>
        child.Name == name ? [[name]] : PathsTo(child, name).Select(string[] (rest) => [child.Name, .. rest]));

    /// <summary>A misspelt change has no place of its own. In a row, column or grid a size is place enough.</summary>
    private static bool IsPlaced(LayoutLine child, LayoutLine parent)
    {
        if (child.Assignments.Exists(word => word.Name is "box" or "mid" or "at" or "fill" or "pin" or "use"))
            return true;

        bool hasSize = child.Assignments.Exists(word => word.Name == "size")
            || child.Components.Exists(component => component.Assignments.Exists(word => word.Name == "Fit"));
        return parent.Components.Exists(group => group.Name == nameof(Grid) || (hasSize && group.Name is nameof(Row) or nameof(Column)));
    }

    private static LayoutLine Overlay(LayoutLine under, LayoutLine over) => over with
    {
        Assignments = [.. under.Assignments, .. over.Assignments.Where(assignment => assignment.Name != "use")],
        Components = Overlay(under.Components, over.Components),
        Children = Overlay(under.Children, over.Children),
    };

    private static List<LayoutLine> Overlay(List<LayoutLine> under, List<LayoutLine> over) =>
    [
        .. under.Select(line => over.Find(other => other.Name == line.Name) is { } change ? Overlay(line, change) : line),
        .. over.Where(line => !under.Exists(other => other.Name == line.Name)),
    ];
}
