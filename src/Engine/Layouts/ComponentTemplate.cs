namespace Quorvan.Engine;

/// <summary>
/// A class with its authored values, parsed once. Instances share those values, so they must not change an authored array.
/// </summary>
internal sealed class ComponentTemplate
{
    private readonly Origin origin;
    private readonly List<(AuthoredMember Member, object? Value)> values = [];
    private AuthoredClass authored = null!;
    private Link[] links = [];

    public ComponentTemplate(LayoutLine line)
    {
        origin = line.Origin;
        Reading(origin, () =>
        {
            authored = AuthoredClass.Find(line.Name, typeof(Component), typeof(Settings));
            authored.RequireAll(line.Assignments);
        });

        var latest = line.Assignments.GroupBy(assignment => assignment.Name, StringComparer.OrdinalIgnoreCase).Select(same => same.Last());
        foreach (var assignment in latest)
            Reading(assignment.Origin, () => Add(authored.Member(assignment.Name), assignment.Value));
    }

    public Type Type => authored.Type;

    /// <summary>Gives a mistake in authored text the place where it stands.</summary>
    public static void Reading(Origin origin, Action read)
    {
        try
        {
            read();
        }
        catch (Exception mistake) when (mistake is FormatException or OverflowException or ArgumentException)
        {
            throw new LayoutException(origin, mistake.Message);
        }
    }

    public void PrepareSetters()
    {
        foreach (var member in values.Select(value => value.Member).Concat(authored.Bound))
            _ = member.Setter;
    }

    public object Create(Node? node = null)
    {
        object instance = authored.Create();
        node?.Attach((Component)instance);
        foreach (var (member, value) in values)
            member.Set(instance, value);
        return instance;
    }

    public void Bind(Component component, Action<LayoutException> complain, bool isAlone)
    {
        foreach (string problem in Binder.Bind(component, links, isAlone))
            complain(new LayoutException(origin, problem));
    }

    private void Add(AuthoredMember member, string text)
    {
        if (Values.Entries(text) is [['@', ..], ..] paths)
            links = [.. links, new Link(member, [.. paths.Select(path => path.TrimStart('@'))])];
        else
            values.Add((member, Values.Parse(member.Type, text)));
    }
}
