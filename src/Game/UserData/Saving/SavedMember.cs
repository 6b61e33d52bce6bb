/*
 * Finds by reflection which members of a type are saved, and pairs each with delegates that read
 * and write it. Of returns the list from a cache shared by all callers, so the array must not be
 * changed.
 */
using System.Collections.Concurrent;
using System.Reflection;
using System.Text.Json;

namespace Quorvan;

/// <summary>A public field or a <see cref="SavedAttribute"/> property, as <see cref="RecordText"/> sees it.</summary>
internal sealed record SavedMember(string Name, Type Type, Func<object, object?> Get, Action<object, object?>? Set)
{
    private static readonly ConcurrentDictionary<Type, SavedMember[]> ByType = [];

    public JsonEncodedText JsonName { get; } = JsonEncodedText.Encode(Name);

    /// <summary>
    /// Threads that ask at once may both run Find, but a single array is kept.
    /// </summary>
    public static SavedMember[] Of(Type type) => ByType.GetOrAdd(type, Find);

    private static SavedMember[] Find(Type type)
    {
        List<SavedMember> members = [];
        foreach (var field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            members.Add(new(field.Name, field.FieldType, field.GetValue, field.SetValue));

        foreach (var property in type.GetProperties(BindingFlags.Public | BindingFlags.Instance))
        {
            // Set stays null without a setter; a private setter still counts as writable.
            if (property.IsDefined(typeof(SavedAttribute), inherit: false))
                members.Add(new(property.Name, property.PropertyType, property.GetValue, property.CanWrite ? property.SetValue : null));
        }

        return [.. members];
    }
}
