using System.Globalization;

namespace Quorvan;

/// <summary>
/// Letter-unit text, the look of every number on screen: 999, 1A, 1.23A, 12.3A, 123A, 1B ... 1Z, 1AA.
/// Decimals are cut off, never rounded, so a price never looks affordable when it is not.
/// </summary>
public static class BigIntegerExtenstion
{
    public const int ALPHABET_COUNT = 26;

    private const int Group = 1000;

    private static readonly Lazy<BigInteger[]> UnitValues = new(() => [.. Enumerable.Range(0, 342).Select(u => BigInteger.Pow(Group, u))]);

    public static string ToText(this int value) => ToText((long)value);

    public static string ToText(this long value) => value < Group ? value.ToString(CultureInfo.InvariantCulture) : Shorten(value, 0);

    public static string ToText(this double value) => value < Group ? value.ToString("G15") : ToText((long)value);

    public static string ToText(this BigInteger value)
    {
        if (value < Group)
            return value.ToString(CultureInfo.InvariantCulture);

        // The estimate only has to leave between four and eighteen digits; those are then counted exactly.
        int skipped = Math.Max(0, (int)(value.GetBitLength() / Math.Log2(Group)) - 3);
        var unit = skipped < UnitValues.Value.Length ? UnitValues.Value[skipped] : BigInteger.Pow(Group, skipped);
        return Shorten((long)(value / unit), skipped);
    }

    /// <summary>The letters of a unit: 1 is "A" (thousands), 26 "Z", 27 "AA".</summary>
    public static string ToDigitString(this int unit) =>
        unit <= 0 ? "" : ToDigitString((unit - 1) / ALPHABET_COUNT) + (char)('A' + (unit - 1) % ALPHABET_COUNT);

    /// <summary>The unit that letters stand for; 0 for none.</summary>
    public static int ToDigitNumber(this string? letters) =>
        (letters ?? "").Aggregate(0, (unit, letter) => unit * ALPHABET_COUNT + letter - 'A' + 1);

    private static string Shorten(long digits, int skippedUnits)
    {
        int unit = skippedUnits + 1;
        for (; digits >= Group * Group; unit++)
            digits /= Group;

        long step = digits < 10 * Group ? 10 : digits < 100 * Group ? 100 : Group;
        return string.Create(CultureInfo.InvariantCulture, $"{(decimal)(digits - digits % step) / Group:0.##}{unit.ToDigitString()}");
    }
}
