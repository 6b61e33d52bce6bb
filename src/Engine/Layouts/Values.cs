/*
 * Tries a fixed list of forms against the target type, and the first that fits decides how the
 * text is read. Arrays and objects call back into Parse for each entry or member, so values can
 * nest. LayoutParser splits the words and AuthoredClass supplies classes and members, while no
 * state is kept here between calls.
 */
using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Text.RegularExpressions;

namespace Quorvan.Engine;

/// <summary>
/// Turns authored text into a value of a member's type. A type of one's own takes part by offering
/// <c>static Parse(string)</c> and throwing <see cref="FormatException"/>, which the build reports with file and line.
/// </summary>
public static class Values
{
    public static T Parse<T>(string text) => (T)Parse(typeof(T), text)!;

    public static object? Parse(Type type, string text)
    {
        // Tested before the type is looked at, so the string null has to be written in quotes.
        if (text == "null")
            return null;

        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
            return Unquote(text);
        if (type.IsEnum)
            return Enum.TryParse(type, text, ignoreCase: true, out object? named) ? named : throw NotA(type, text);
        if (type.IsPrimitive)
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        if (type == typeof(Vector2) || type == typeof(Edges) || type == typeof(Rect))
            return ParseMeasures(type, text);
        // An array type without brackets falls through to the search for a Parse method, finds
        // none and ends in NotA.
        if (type.IsArray && text is ['[', .., ']'])
            return ParseArray(type, text);
        if (text is ['{', .., '}'])
            return ParseObject(type, text);

        // Only a static method declared on the type itself is found, not one inherited from a base
        // class.
        var parse = type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) ?? throw NotA(type, text);
        // Without DoNotWrapExceptions a FormatException would arrive inside a
        // TargetInvocationException, and a catch for the former would miss it.
        return parse.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [Unquote(text)], null);
    }

    public static float[] Numbers(string text) => [.. text.Split(',').Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    /// <summary>The entries of "[a b c]".</summary>
    public static List<string> Entries(string text) => text is ['[', .., ']'] ? LayoutParser.Words(text[1..^1]) : [text];

    /// <summary>
    /// The pattern needs two characters, so a lone quote stays as it is. Escapes are undone only
    /// between quotes.
    /// </summary>
    private static string Unquote(string text) => text is ['"', .., '"'] ? Regex.Unescape(text[1..^1]) : text;

    /// <summary>
    /// The count of numbers picks the constructor: "4" gives a Vector2 of 4 and 4, or Edges of 4
    /// all round. Edges go left, top, right, bottom, but a Rect goes left, bottom, right, top.
    /// </summary>
    private static object ParseMeasures(Type type, string text) => (type.Name, Numbers(text)) switch
    {
        (nameof(Vector2), [var both]) => new Vector2(both),
        (nameof(Vector2), [var x, var y]) => new Vector2(x, y),
        (nameof(Edges), [var all]) => new Edges(all, all, all, all),
        (nameof(Edges), [var left, var top, var right, var bottom]) => new Edges(left, top, right, bottom),
        (nameof(Rect), [var left, var bottom, var right, var top]) => new Rect(new Vector2(left, bottom), new Vector2(right, top)),
        _ => throw NotA(type, text),
    };

    private static IList ParseArray(Type type, string text)
    {
        var entries = Entries(text);
        IList array = Array.CreateInstanceFromArrayType(type, entries.Count);
        for (int i = 0; i < entries.Count; i++)
            array[i] = Parse(type.GetElementType()!, entries[i]);
        return array;
    }

    /// <summary>"{A=1 B=2}"; for an abstract type the first word names the class.</summary>
    private static object ParseObject(Type type, string text)
    {
        var words = LayoutParser.Words(text[1..^1]);
        if (type.IsAbstract)
        {
            // The class name must leave the list before the rest is read as assignments.
            type = AuthoredClass.Find(words.FirstOrDefault() ?? "", type).Type;
            words.RemoveAt(0);
        }

        var authored = AuthoredClass.Of(type);
        var assignments = words.ConvertAll(word => Assignment.Parse(word, default));
        authored.RequireAll(assignments);

        // Held as object, a struct stays in its box, and each Set below is handed that same box.
        object value = authored.Create();
        foreach (var (name, entry, _) in assignments)
        {
            var member = authored.Member(name);
            member.Set(value, Parse(member.Type, entry));
        }

        return value;
    }

    private static FormatException NotA(Type type, string text) => new($"'{text}' is no {type.Name}");
}
