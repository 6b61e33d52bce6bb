namespace Quorvan;

/// <summary>
/// An exact quotient, for the formulas of stages, upgrades, gold and damage: <c>(damage * Fraction.Of(0.3)).Whole</c> is
/// three tenths of the damage. It is never reduced, which would cost more than those short formulas could save.
/// </summary>
public readonly struct Fraction : IEquatable<Fraction>, IComparable<Fraction>
{
    private const int MantissaBits = 52;
    private const double LargestExactWhole = 1L << (MantissaBits + 1);

    public Fraction(BigValue numerator, BigValue denominator) => (Numerator, Denominator) = denominator.Sign switch
    {
        0 => throw new DivideByZeroException(),
        > 0 => (numerator, denominator),
        _ => (-numerator, -denominator),
    };

    public BigValue Numerator { get; }

    /// <summary>Always above 0.</summary>
    public BigValue Denominator { get => field.IsZero ? 1 : field; }

    /// <summary>Cut off toward zero.</summary>
    public BigValue Whole => Numerator / Denominator;

    public static implicit operator Fraction(long whole) => new(whole, 1);

    public static implicit operator Fraction(BigInteger whole) => new(whole, 1);

    public static implicit operator Fraction(BigValue whole) => new(whole, 1);

    public static Fraction operator +(Fraction a, Fraction b) =>
        new(a.Numerator * b.Denominator + b.Numerator * a.Denominator, a.Denominator * b.Denominator);

    public static Fraction operator -(Fraction value) => new(-value.Numerator, value.Denominator);

    public static Fraction operator -(Fraction a, Fraction b) => a + -b;

    public static Fraction operator *(Fraction a, Fraction b) => new(a.Numerator * b.Numerator, a.Denominator * b.Denominator);

    public static Fraction operator /(Fraction a, Fraction b) => new(a.Numerator * b.Denominator, a.Denominator * b.Numerator);

    public static bool operator ==(Fraction a, Fraction b) => a.Equals(b);

    public static bool operator !=(Fraction a, Fraction b) => !a.Equals(b);

    /// <summary>The simplest fraction that converts back to the same float: 1.1f is 11/10, as the designer meant it.</summary>
    public static Fraction Of(float value) => Simplest(value, isSingle: true);

    /// <summary>As for a float. Beware of widening one first: (double)1.1f is not 11/10.</summary>
    public static Fraction Of(double value) => Simplest(value, isSingle: false);

    /// <summary>Keeps whole numbers away from the float overload, which would round the large ones.</summary>
    public static Fraction Of(long whole) => whole;

    public Fraction Pow(int power)
    {
        var (above, below) = power < 0 ? (Denominator, Numerator) : (Numerator, Denominator);
        return new Fraction(BigInteger.Pow(above.Value, Math.Abs(power)), BigInteger.Pow(below.Value, Math.Abs(power)));
    }

    public int CompareTo(Fraction other) => (Numerator * other.Denominator).CompareTo(other.Numerator * Denominator);

    public bool Equals(Fraction other) => CompareTo(other) == 0;

    public override bool Equals(object? obj) => obj is Fraction other && Equals(other);

    public override int GetHashCode() => Whole.GetHashCode();

    public override string ToString() => $"{Numerator}/{Denominator}";

    /// <summary>The value is exactly mantissa × 2^exponent.</summary>
    internal static (long Mantissa, int Exponent) Split(double value)
    {
        if (!double.IsFinite(value))
            throw new OverflowException($"{value} is no number to compute with.");

        int exponent = value == 0 ? -MantissaBits : Math.ILogB(value) - MantissaBits;
        return ((long)Math.ScaleB(value, -exponent), exponent);
    }

    /// <summary>Tries the convergents of the continued fraction in order; if none fits, the binary value itself is the answer.</summary>
    private static Fraction Simplest(double value, bool isSingle)
    {
        double size = Math.Abs(value), rest = size, above = 1, below = 0, lastAbove = 0, lastBelow = 1;
        while (true)
        {
            double term = Math.Floor(rest);
            (above, lastAbove) = (term * above + lastAbove, above);
            (below, lastBelow) = (term * below + lastBelow, below);
            if (!(above < LargestExactWhole && below < LargestExactWhole))
                break;
            if ((isSingle ? (float)(above / below) : above / below) == size)
                return new Fraction(Math.Sign(value) * (long)above, (long)below);

            rest = 1 / (rest - term);
        }

        var (mantissa, exponent) = Split(value);
        return mantissa * Of(2).Pow(exponent);
    }
}
