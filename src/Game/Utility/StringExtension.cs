namespace Quorvan;

/// <summary>Percent, time, name and status texts. The number in a name is the most decimals that the text shows.</summary>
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

    /// <summary>Seconds as "05:03"; whole hours are not shown.</summary>
    public static string ToMMSS(this long seconds) => $"{seconds / 60 % 60:D2}:{seconds % 60:D2}";

    public static string ToTenths(this float value) => $"{value:0.#}";

    /// <summary>"gold cave" becomes "Gold cave".</summary>
    public static string ToCamelCase(this string text) => text == "" ? "" : char.ToUpperInvariant(text[0]) + text[1..];

    /// <summary>"Gold Cave" becomes "gold_cave".</summary>
    public static string ToSnakeCase(this string text) => text.ToLowerInvariant().Replace(' ', '_');

    /// <summary>"gold_cave" becomes "Gold_Cave".</summary>
    public static string ToSnakeCamelCase(this string text) => string.Join('_', text.Split('_').Select(ToCamelCase));

    public static bool ContainNumbers(this string text) => text.Any(char.IsDigit);

    /// <summary>Fills the variable "status" with the status's name.</summary>
    public static Text Set(this Text text, eStatus status) => text.Set("status", new TextEntry(Localizing.GetKey(status)));

    /// <summary>Fills "status", "sign" and "value" of a line such as "Attack +12%".</summary>
    public static Text Set(this Text text, eStatus status, long value) =>
        text.Set(status).Set("sign", status.ToSign()).Set("value", value.ToPercent0Text());
}
