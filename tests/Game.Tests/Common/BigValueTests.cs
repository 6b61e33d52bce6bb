/*
 * Pins down the arithmetic and the texts of the game's huge numbers. BigInteger serves as the
 * yardstick for BigValue, whose results must not change where a value outgrows 64 bits. The other
 * tests fix how factors of different types round, how a Fraction is made from a float, and what
 * happens when a value is narrowed to a smaller type.
 */
namespace Quorvan.Tests;

public sealed class BigValueTests
{
    /// <summary>
    /// Three digits are kept, the rest is cut and trailing zeros go: 12050 is 12.0A and reads 12A.
    /// A letter stands for three more zeros, so Z is 78 zeros and AA 81; after the 26 + 676 names
    /// of one or two letters, AAA is 3 * 703 = 2109. Negative numbers are written out in full.
    /// </summary>
    [Theory]
    [InlineData("999", 0, "999")]
    [InlineData("1009", 0, "1A")]
    [InlineData("1050", 0, "1.05A")]
    [InlineData("1205", 0, "1.2A")]
    [InlineData("1999", 0, "1.99A")]
    [InlineData("12050", 0, "12A")]
    [InlineData("12399", 0, "12.3A")]
    [InlineData("1001000", 0, "1B")]
    [InlineData("-1", 6, "-1000000")]
    [InlineData("9223372036854775807", 0, "9.22F")]
    [InlineData("999999999999999999999999999", 0, "999H")]
    [InlineData("1", 27, "1I")]
    [InlineData("1", 78, "1Z")]
    [InlineData("1", 81, "1AA")]
    [InlineData("456", 2105, "45.6ZZ")]
    [InlineData("1", 2109, "1AAA")]
    public void Numbers_are_cut_short_and_never_rounded(string digits, int zeros, string text)
    {
        var number = BigInteger.Parse(digits) * BigInteger.Pow(10, zeros);
        Assert.Equal(text, number.ToText());
        Assert.Equal(text, new BigValue(number).ToText());
    }

    /// <summary>
    /// The sum 0.1 + 0.2 is slightly above 0.3 in binary. The text of 1e30 is that of the largest
    /// long, so a float beyond that range is held at its edge.
    /// </summary>
    [Fact]
    public void Floats_show_no_binary_dust() =>
        Assert.Equal(["0.3", "999.9", "1A", "9.22F"], new[] { 0.1 + 0.2, 999.9, 1000.9, 1e30 }.Select(value => value.ToText()));

    /// <summary>
    /// Digits after the second decimal are dropped, not rounded: 999.999A is read as 999.99 * 1000
    /// = 999,990.
    /// </summary>
    [Theory]
    [InlineData("1.5B", 1_500_000)]
    [InlineData("1.05B", 1_050_000)]
    [InlineData("999.999A", 999_990)]
    [InlineData("750", 750)]
    public void Table_texts_are_read_to_two_decimals(string text, long number) => Assert.Equal(number, BigValue.FromText(text));

    [Fact]
    public void Arithmetic_stays_exact_across_the_edge_of_64_bits()
    {
        BigInteger max = long.MaxValue;
        // Chosen around the edge: 3,037,000,500 is the smallest whole number whose square exceeds
        // a long, and -max - 1 is the smallest long, whose negation and division by -1 no longer
        // fit.
        BigInteger[] numbers = [0, 1, -1, -7, 3_037_000_500, max, max + 1, -max - 1, -max - 2, max * max, -max * max];
        foreach (var (a, b) in numbers.SelectMany(a => numbers.Select(b => (a, b))))
        {
            BigValue x = a, y = b;
            Assert.Equal<BigValue>([a + b, a - b, a * b, -a], [x + y, x - y, x * y, -x]);
            Assert.Equal(Math.Sign(a.CompareTo(b)), Math.Sign(x.CompareTo(y)));
            if (!b.IsZero)
                Assert.Equal<BigValue>([a / b, a % b], [x / y, x % y]);
        }
    }

    [Fact]
    public void Each_kind_of_factor_follows_its_own_rule()
    {
        Assert.Equal(2_100_000, new BigValue(7) * 300_000);
        Assert.Equal(21_000_000_000, 3_000_000_000 * new BigValue(7));

        // A float factor cuts towards zero: -3.5 becomes -3, and 0.99999 becomes 0.
        Assert.Equal(12345, new BigValue(12345) * 1.00005f);
        Assert.Equal(0, new BigValue(3) * 0.33333f);
        Assert.Equal(-3, new BigValue(-7) * 0.5f);

        // A double is taken at its exact binary value and the product is rounded down. The double
        // 0.3 lies just under three tenths, so 10 * 0.3 gives 2, and -3.5 gives -4.
        Assert.Equal(2, new BigValue(10) * 0.3);
        Assert.Equal(-4, new BigValue(-7) * 0.5);
        Assert.Equal(0, new BigValue(long.MaxValue) * 1e-60);
        Assert.Equal(BigInteger.Pow(2, 70) * 3, new BigValue(3) * Math.Pow(2, 70));
        Assert.Equal(BigValue.FromText("1.5Z"), BigValue.FromText("1Z") * 1.5);

        // A Fraction holds 0.3 as 3/10, so the same product is 3; Whole cuts towards zero.
        Assert.Equal(3, (new BigValue(10) * Fraction.Of(0.3)).Whole);
        Assert.Equal(-3, (new BigValue(-7) * Fraction.Of(0.5)).Whole);
    }

    [Fact]
    public void A_float_enters_a_formula_as_the_designer_wrote_it()
    {
        Assert.Equal(new Fraction(11, 10), Fraction.Of(1.1f));
        Assert.Equal(new Fraction(-1, 3), Fraction.Of(-1.0 / 3));
        Assert.Equal(new Fraction(100, 121), Fraction.Of(1.1f).Pow(-2));
        Assert.Equal(default, Fraction.Of(0f));
        Assert.Equal(new BigInteger(1e30), Fraction.Of(1e30).Whole);
        // Widening 0.01f to double first keeps its error: the product is just under 1.5, and a
        // hundred times that is cut to 149.
        Assert.Equal(149, (100 * Fraction.Of(150 * (double)0.01f)).Whole);
        Assert.Throws<OverflowException>(() => Fraction.Of(double.NaN));
    }

    [Fact]
    public void Narrowing_rounds_to_the_nearest_float_and_refuses_what_does_not_fit()
    {
        Assert.Equal(1e81, (double)BigValue.FromText("1AA"));
        Assert.Equal(-1e30f, (float)-BigValue.FromText("1J"));
        // Too large for a float gives infinity, while 3C, three thousand million, does not fit an
        // int and throws.
        Assert.Equal(float.PositiveInfinity, (float)BigValue.FromText("1AA"));
        Assert.Throws<OverflowException>(() => (int)BigValue.FromText("3C"));
    }

    /// <summary>
    /// The quotient is cut to three decimals, so one short of the goal shows 0.999 and not 1. A
    /// goal of zero gives an empty bar, a value above the goal stops at 1, and a negative one is
    /// not raised to 0.
    /// </summary>
    [Theory]
    [InlineData(5, 0, 0)]
    [InlineData(11, 10, 1)]
    [InlineData(1, 3, 0.333f)]
    [InlineData(long.MaxValue - 1, long.MaxValue, 0.999f)]
    [InlineData(-5, 10, -0.5f)]
    public void A_bar_is_full_only_at_its_goal(long value, long max, float fill) =>
        Assert.Equal(fill, new BigValue(value).ToFillAmount(max));
}
