namespace Quorvan;

/// <summary>Small questions to the engine's types.</summary>
public static class OtherExtension
{
    /// <summary>"RRGGBBAA", without "#".</summary>
    public static string ToHEX(this Color color) => color.ToString()[1..];

    /// <summary>The inner box may touch the left and lower edge, but not the right or upper one.</summary>
    public static bool Contains(this Rect outer, Rect inner) =>
        Vector2.GreaterThanOrEqualAll(inner.Min, outer.Min) && Vector2.LessThanAll(inner.Max, outer.Max);
}
