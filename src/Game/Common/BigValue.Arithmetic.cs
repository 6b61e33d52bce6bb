/*
 * Calculates in one of two ways: if both operands fit 64 bits, in Int128, which holds the sum,
 * difference or product of any two longs, and otherwise in BigInteger. Of brings an Int128 result
 * back to a long where it fits; the implicit conversion does so for BigInteger results. Bitwise
 * operators and shifts go through BigInteger at every size.
 */
namespace Quorvan;

// Sums and products are exact; quotients are cut off toward zero.
public readonly partial struct BigValue
{
    private const int FactorSteps = 10000;

    public static BigValue operator +(BigValue a, BigValue b) =>
        a.IsSmall && b.IsSmall ? Of((Int128)a.small + b.small) : a.Value + b.Value;

    public static BigValue operator -(BigValue a, BigValue b) =>
        a.IsSmall && b.IsSmall ? Of((Int128)a.small - b.small) : a.Value - b.Value;

    public static BigValue operator +(BigValue value) => value;

    /// <summary>
    /// Goes through the widened subtraction, so the negative of long.MinValue is 2^63 and does not
    /// wrap.
    /// </summary>
    public static BigValue operator -(BigValue value) => 0 - value;

    public static BigValue operator *(BigValue a, BigValue b) =>
        a.IsSmall && b.IsSmall ? Of(Math.BigMul(a.small, b.small)) : a.Value * b.Value;

    /// <summary>
    /// Int128 also covers long.MinValue / -1, whose quotient no long can hold. A zero divisor
    /// throws in either branch.
    /// </summary>
    public static BigValue operator /(BigValue a, BigValue b) =>
        a.IsSmall && b.IsSmall ? Of((Int128)a.small / b.small) : a.Value / b.Value;

    /// <summary>
    /// The remainder takes the sign of a: -7 % 3 is -1.
    /// </summary>
    public static BigValue operator %(BigValue a, BigValue b) =>
        a.IsSmall && b.IsSmall ? Of((Int128)a.small % b.small) : a.Value % b.Value;

    // Without these the compiler would hand whole factors to the float operator, which is not exact.
    public static BigValue operator *(BigValue value, int factor) => value * new BigValue(factor);

    public static BigValue operator *(BigValue value, long factor) => value * new BigValue(factor);

    public static BigValue operator *(BigValue value, BigInteger factor) => value * new BigValue(factor);

    public static BigValue operator *(int factor, BigValue value) => value * factor;

    public static BigValue operator *(long factor, BigValue value) => value * factor;

    public static BigValue operator *(BigInteger factor, BigValue value) => value * factor;

    /// <summary>Only four decimals of the factor count, and none above 214,748.</summary>
    public static BigValue operator *(BigValue value, float factor) =>
        value.MultiplyDivide((int)MathF.Floor(factor * FactorSteps), FactorSteps);

    public static BigValue operator *(float factor, BigValue value) => value * factor;

    /// <summary>By the factor's binary value, rounded down, so 10 × 0.3 is 2. For 3, multiply by a <see cref="Fraction"/>.</summary>
    public static BigValue operator *(BigValue value, double factor)
    {
        var (mantissa, exponent) = Fraction.Split(factor);
        if (exponent >= 0)
            return (value.Value * mantissa) << exponent;

        // Int128 uses only the low 7 bits of a shift count, so 128 would shift by nothing; 127
        // already leaves just 0 or -1. Shifting rounds toward negative infinity: -10 × 0.3 is -3.
        return value.IsSmall ? Of(Math.BigMul(value.small, mantissa) >> Math.Min(-exponent, 127)) : (value.large * mantissa) >> -exponent;
    }

    public static BigValue operator *(double factor, BigValue value) => value * factor;

    // As in two's complement without an end.
    public static BigValue operator ~(BigValue value) => -1 - value;

    public static BigValue operator &(BigValue a, BigValue b) => a.Value & b.Value;

    public static BigValue operator |(BigValue a, BigValue b) => a.Value | b.Value;

    public static BigValue operator ^(BigValue a, BigValue b) => a.Value ^ b.Value;

    public static BigValue operator <<(BigValue value, int bits) => value.Value << bits;

    public static BigValue operator >>(BigValue value, int bits) => value.Value >> bits;

    /// <summary>
    /// The cast keeps the low 64 bits, so the two are equal only if nothing was lost.
    /// </summary>
    private static BigValue Of(Int128 value) => value == (long)value ? new BigValue((long)value) : new BigValue((BigInteger)value);

    /// <summary>
    /// Multiplies before dividing to keep the fraction: 7 × 5000 / 10000 is 3, while 5000 / 10000
    /// on its own would be 0.
    /// </summary>
    private BigValue MultiplyDivide(long factor, BigValue divisor) =>
        IsSmall && divisor.IsSmall ? Of(Math.BigMul(small, factor) / divisor.small) : Value * factor / divisor.Value;
}
