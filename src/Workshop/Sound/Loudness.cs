namespace Quorvan.Workshop;

/// <summary>How loud something seems to the ear, in the decibels of ITU-R BS.1770.</summary>
public static class Loudness
{
    private const int Step = Sound.SampleRate / 20;

    // The standard's two filters at our sample rate: a shelf for the head, then a high-pass.
    private static readonly (double B0, double B1, double B2, double A1, double A2)[] Filters =
    [
        (1.5308412300503478, -2.6509799951547297, 1.1690790799215872, -1.6636551132560204, 0.7125954280732254),
        (1, -2, 1, -1.9891696736297961, 0.9891990357870394),
    ];

    public static float Gain(double decibels) => (float)Math.Pow(10, decibels / 20);

    /// <summary>Of the loudest fifth of a second.</summary>
    public static double Loudest(float[] samples)
    {
        double[] powers = [.. Powers(samples), 0, 0, 0];
        return Decibels(Enumerable.Range(0, powers.Length - 3).Max(first => powers[first..(first + 4)].Average()));
    }

    /// <summary>Of both sides together over the whole time.</summary>
    public static double Mean(Vector2[] frames) =>
        Decibels(Enumerable.Range(0, 2).Sum(side => Powers(Array.ConvertAll(frames, frame => frame[side])).Average()));

    private static double Decibels(double power) => -0.691 + 10 * Math.Log10(Math.Max(power, 1e-12));

    private static double[] Powers(float[] samples)
    {
        double[] powers = new double[samples.Length / Step + 1];
        var memory = new (double First, double Second)[Filters.Length];
        for (int i = 0; i < samples.Length; i++)
        {
            double sample = samples[i];
            for (int stage = 0; stage < Filters.Length; stage++)
            {
                var (b0, b1, b2, a1, a2) = Filters[stage];
                double filtered = b0 * sample + memory[stage].First;
                memory[stage] = (b1 * sample - a1 * filtered + memory[stage].Second, b2 * sample - a2 * filtered);
                sample = filtered;
            }

            powers[i / Step] += sample * sample / Step;
        }

        return powers;
    }
}
