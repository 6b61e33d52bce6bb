using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Quorvan.Engine;

/// <summary>What layouts may know of a class: how to make one, and its members by name.</summary>
public sealed class AuthoredClass
{
    private const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, AuthoredClass> Known = new();
    private static readonly ConcurrentDictionary<Assembly, ILookup<string, Type>> Searched = new();

    private readonly Dictionary<string, AuthoredMember> members = new(StringComparer.OrdinalIgnoreCase);

    static AuthoredClass() => Register(typeof(AuthoredClass).Assembly);

    private AuthoredClass(Type type)
    {
        Type = type;
        List<AuthoredMember> all = [];
        for (var level = type; level is not null; level = level.BaseType)
        {
            all.AddRange(level.GetProperties(Own).Where(property => property.CanWrite).Select(property => new AuthoredMember(property)));
            all.AddRange(level.GetFields(Own).Where(field => !field.Name.StartsWith('<')).Select(field => new AuthoredMember(field)));
        }

        all.ForEach(member => members.TryAdd(member.Name, member));
        Bound = [.. all.Where(member => member.Binding is not null)];
    }

    internal Type Type { get; }
    internal AuthoredMember[] Bound { get; }

    /// <summary>Lets layouts name the classes of an assembly.</summary>
    public static void Register(Assembly assembly) =>
        Searched.GetOrAdd(assembly, static assembly =>
        {
            var namesakes = assembly.GetTypes().Where(type => !type.IsAbstract).GroupBy(type => type.Name);
            return namesakes.SelectMany(same => same, (same, type) => (Name: NameAmong(same, type), Type: type))
                .ToLookup(entry => entry.Name, entry => entry.Type);
        });

    internal static AuthoredClass Of(Type type) => Known.GetOrAdd(type, static type => new AuthoredClass(type));

    internal static AuthoredClass Find(string name, params Type[] kinds) =>
        Searched.Values.SelectMany(types => types[name]).Where(type => kinds.Any(type.IsAssignableTo)).ToList() switch
        {
            [var only] => Of(only),
            [] => throw new FormatException($"there is no {kinds[0].Name} class '{name}'"),
            _ => throw new FormatException($"several classes are called '{name}'"),
        };

    internal object Create() => Activator.CreateInstance(Type, nonPublic: true)!;

    internal AuthoredMember Member(string name) =>
        members.GetValueOrDefault(name) ?? throw new FormatException($"{Type.Name} has no member '{name}'");

    /// <summary>A member declared <c>required</c> has no usable default and must be authored.</summary>
    internal void RequireAll(List<Assignment> assignments)
    {
        var missing = members.Values.Where(member => member.IsRequired).Select(member => member.Name)
            .Except(assignments.Select(assignment => assignment.Name), StringComparer.OrdinalIgnoreCase).ToList();
        if (missing.Count > 0)
            throw new FormatException($"{Type.Name} needs a value for {string.Join(", ", missing)}");
    }

    /// <summary>A class whose namespace lies inside that of a namesake is written with its own: "Inner.Name".</summary>
    private static string NameAmong(IEnumerable<Type> namesakes, Type type) =>
        namesakes.Any(other => type.Namespace?.StartsWith(other.Namespace + '.', StringComparison.Ordinal) ?? false)
            ? $"{type.Namespace!.Split('.')[^1]}.{type.Name}"
            : type.Name;
}

internal sealed class AuthoredMember(MemberInfo info)
{
    private bool? isOptional;

    public string Name { get; } = info.Name.StartsWith("m_", StringComparison.Ordinal) ? info.Name[2..] : info.Name.TrimStart('_');
    public Type Type { get; } = info is FieldInfo asField ? asField.FieldType : ((PropertyInfo)info).PropertyType;
    public BindAttribute? Binding { get; } = info.GetCustomAttribute<BindAttribute>();
    public bool IsRequired { get; } = info.IsDefined(typeof(RequiredMemberAttribute));

    /// <summary>Remembered, because reflection needs kilobytes for the answer and every damage number asks.</summary>
    public bool IsOptional => isOptional ??= NullabilityState.Nullable == (info is FieldInfo asField
        ? new NullabilityInfoContext().Create(asField)
        : new NullabilityInfoContext().Create((PropertyInfo)info)).ReadState;

    public Action<object, object?> Setter => field ??= MakeSetter();

    public void Set(object target, object? value) => Setter(target, value);

    private static Action<object, object?> Typed<TOwner, TValue>(MethodInfo method)
    {
        var set = method.CreateDelegate<Action<TOwner, TValue?>>();
        return (target, value) => set((TOwner)target, value is null ? default : (TValue)value);
    }

    /// <summary>Reflection would compile code for each property at its second use, and copy nullable values at every use.</summary>
    private Action<object, object?> MakeSetter() => info switch
    {
        PropertyInfo { DeclaringType: { IsClass: true } owner } property => (Action<object, object?>)typeof(AuthoredMember)
            .GetMethod(nameof(Typed), BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(owner, Type)
            .Invoke(null, [property.SetMethod])!,
        PropertyInfo property => (target, value) => property.SetValue(target, value, BindingFlags.DoNotWrapExceptions, null, null, null),
        _ => ((FieldInfo)info).SetValue,
    };
}
