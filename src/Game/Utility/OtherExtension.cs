using System.Reflection;

namespace Quorvan;

/// <summary>Small questions to colours, boxes and enumerations.</summary>
public static class OtherExtension
{
    /// <summary>"RRGGBBAA", without "#".</summary>
    public static string ToHEX(this Color color) => color.ToString()[1..];

    /// <summary>The value declared after this one; after the last, and after one that is not declared, the first.</summary>
    public static T EnumNext<T>(this T value) where T : struct, Enum
    {
        var fields = typeof(T).GetFields(BindingFlags.Public | BindingFlags.Static).OrderBy(field => field.MetadataToken);
        T[] declared = [.. fields.Select(field => (T)field.GetValue(null)!)];
        return declared[(Array.IndexOf(declared, value) + 1) % declared.Length];
    }

    /// <summary>The inner box may touch the left and lower edge, but not the right or upper one.</summary>
    public static bool Contains(this Rect outer, Rect inner) =>
        Vector2.GreaterThanOrEqualAll(inner.Min, outer.Min) && Vector2.LessThanAll(inner.Max, outer.Max);

    /// <summary>A hidden child of a row or column has no place there; this is the one that it would get.</summary>
    public static Vector2 PositionWhenShown(this Node node)
    {
        bool wasShown = node.IsActive;
        node.SetActive(true);
        node.Parent?.RebuildLayout();
        var position = node.Position;
        node.SetActive(wasShown);
        return position;
    }
}
