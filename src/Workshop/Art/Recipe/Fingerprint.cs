/*
 * Chains values into a 64-bit hash, where each With returns a new value and leaves the old one as
 * it was. Order matters, so callers must add the same things in the same sequence to get equal
 * results.
 */
namespace Quorvan.Workshop;

/// <summary>A hash of everything that decides a picture's pixels, the same in every run.</summary>
public readonly record struct Fingerprint(ulong Bits)
{
    public static Fingerprint Of(string text) => default(Fingerprint).With(text);

    public Fingerprint With(Fingerprint other) => Stir(other.Bits);

    public Fingerprint With(string text)
    {
        // The length goes in first, so that "ab" followed by "c" differs from "a" followed by
        // "bc".
        var result = Stir((ulong)text.Length);
        foreach (char letter in text)
            result = result.Stir(letter);
        return result;
    }

    public Fingerprint With(params ReadOnlySpan<double> numbers)
    {
        var result = Stir((ulong)numbers.Length);
        foreach (double number in numbers)
            result = result.Stir(BitConverter.DoubleToUInt64Bits(number));
        return result;
    }

    public override string ToString() => Bits.ToString("x16");

    private Fingerprint Stir(ulong value)
    {
        // Rotating the old bits before the XOR makes the result depend on order.
        ulong bits = (BitOperations.RotateLeft(Bits, 23) ^ value) + 0x9E3779B97F4A7C15;
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
        return new Fingerprint(bits ^ bits >> 31);
    }
}
