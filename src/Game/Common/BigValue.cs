using System.Globalization;

namespace Quorvan;

/// <summary>
/// A whole number of any size: gold, attack, health, costs. While it fits 64 bits, computing with it allocates nothing.
/// </summary>
public readonly partial struct BigValue : IEquatable<BigValue>, IComparable<BigValue>, IFormattable
{
    private const int FillSteps = 1000;

    // At most one of the two is not zero, and a number that fits the small one is always kept there.
    private readonly long small;
    private readonly BigInteger large;

    public BigValue(long value) => small = value;

    public BigValue(BigInteger value)
    {
        if (value >= long.MinValue && value <= long.MaxValue)
            small = (long)value;
        else
            large = value;
    }

    public BigInteger Value => IsSmall ? small : large;
    public bool IsZero => small == 0 && IsSmall;
    public int Sign => IsSmall ? Math.Sign(small) : large.Sign;

    private bool IsSmall => large.IsZero;

    public static implicit operator BigValue(long value) => new(value);

    public static implicit operator BigValue(uint value) => new(value);

    public static implicit operator BigValue(ulong value) => new((BigInteger)value);

    public static implicit operator BigValue(BigInteger value) => new(value);

    /// <summary>Cuts off the decimals. Not implicit, or <c>gold / 1.5</c> would quietly divide by 1.</summary>
    public static explicit operator BigValue(double value) => new BigInteger(value);

    public static explicit operator BigValue(decimal value) => new BigInteger(value);

    public static explicit operator BigInteger(BigValue value) => value.Value;

    public static explicit operator long(BigValue value) => value.IsSmall ? value.small : (long)value.large;

    public static explicit operator int(BigValue value) => checked((int)(long)value);

    public static explicit operator short(BigValue value) => checked((short)(long)value);

    public static explicit operator sbyte(BigValue value) => checked((sbyte)(long)value);

    public static explicit operator ulong(BigValue value) => (ulong)value.Value;

    public static explicit operator uint(BigValue value) => checked((uint)(long)value);

    public static explicit operator ushort(BigValue value) => checked((ushort)(long)value);

    public static explicit operator byte(BigValue value) => checked((byte)(long)value);

    public static explicit operator decimal(BigValue value) => (decimal)value.Value;

    public static explicit operator double(BigValue value) => Math.ScaleB(value.LeadingBits(out int dropped), dropped);

    public static explicit operator float(BigValue value) => MathF.ScaleB(value.LeadingBits(out int dropped), dropped);

    public static bool operator ==(BigValue a, BigValue b) => a.Equals(b);

    public static bool operator !=(BigValue a, BigValue b) => !a.Equals(b);

    public static bool operator <(BigValue a, BigValue b) => a.CompareTo(b) < 0;

    public static bool operator <=(BigValue a, BigValue b) => a.CompareTo(b) <= 0;

    public static bool operator >(BigValue a, BigValue b) => a.CompareTo(b) > 0;

    public static bool operator >=(BigValue a, BigValue b) => a.CompareTo(b) >= 0;

    public static BigValue Min(BigValue a, BigValue b) => a < b ? a : b;

    public static BigValue Max(BigValue a, BigValue b) => a > b ? a : b;

    /// <summary>Reads letter-unit text such as "1.5B", of which two decimals count. Without letters it is a plain number.</summary>
    public static BigValue FromText(string text)
    {
        int letters = text.AsSpan().IndexOfAnyInRange('A', 'Z') is >= 0 and var first ? first : text.Length;
        var hundredths = new BigInteger(decimal.Parse(text.AsSpan(0, letters), NumberStyles.Float, CultureInfo.InvariantCulture) * 100);
        return BigInteger.Pow(1000, text[letters..].ToDigitNumber()) * hundredths / 100;
    }

    /// <summary>The letter-unit text: 999, 1.23A, 45.6B.</summary>
    public string ToText() => IsSmall ? small.ToText() : large.ToText();

    /// <summary>How full a bar is, in thousandths; it is never full before the maximum is reached.</summary>
    public float ToFillAmount(BigValue max)
    {
        if (IsZero || max.IsZero)
            return 0;

        return this >= max ? 1 : (float)MultiplyDivide(FillSteps, max) / FillSteps;
    }

    public int CompareTo(BigValue other) => (IsSmall, other.IsSmall) switch
    {
        (true, true) => small.CompareTo(other.small),
        (true, false) => -other.large.Sign,
        _ => large.CompareTo(other.large),
    };

    public bool Equals(BigValue other) => small == other.small && large == other.large;

    public override bool Equals(object? obj) => obj is BigValue other ? Equals(other) : obj is BigInteger plain && Equals(plain);

    public override int GetHashCode() => Value.GetHashCode();

    public override string ToString() => ToString(null, CultureInfo.InvariantCulture);

    public string ToString(string? format, IFormatProvider? formatProvider = null) => Value.ToString(format, formatProvider);

    /// <summary>The last bit remembers whether anything was dropped, so that a float made of the result is the nearest one.</summary>
    private long LeadingBits(out int dropped)
    {
        dropped = 0;
        if (IsSmall)
            return small;

        var size = BigInteger.Abs(large);
        dropped = (int)size.GetBitLength() - 62;
        return large.Sign * ((long)(size >> dropped) | (BigInteger.TrailingZeroCount(size) < dropped ? 1L : 0));
    }
}
