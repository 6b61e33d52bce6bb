namespace Quorvan;

/// <summary>Percent and time texts. The number in a name is the most decimals that the text shows.</summary>
public static class StringExtension
{
    private const int FirstLetterUnit = 1000;

    public static string ToPercent0Text(this int value) => value.ToText() + "%";

    public static string ToPercent0Text(this long value) => value.ToText() + "%";

    /// <summary>Below 1000 it keeps whatever decimals the value has.</summary>
    public static string ToPercent0Text(this double value) => value.ToText() + "%";

    public static string ToPercent1Text(this float value) => $"{value:0.#}%";

    public static string ToPercent2Text(this float value) => $"{value:0.##}%";

    public static string ToPercent2Text(this double value) => value < FirstLetterUnit ? $"{value:0.##}%" : value.ToPercent0Text();

    /// <summary>Always six decimals, for the lists of summon rates.</summary>
    public static string ToPercent6Text(this float value) => $"{value:0.000000}%";

    /// <summary>Minutes and seconds left until then, "05:03"; hours and days are not shown.</summary>
    public static string ToStringWithColon(this DateTime end) => (end - Clock.Now).ToString(@"mm\:ss");
}
