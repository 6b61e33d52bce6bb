namespace Quorvan.Engine;

/// <summary>The raw stuff of the synthesiser.</summary>
public static class Waves
{
    private const int NoiseSize = 1 << 16, TableSize = 4096;

    private static readonly float[] WhiteNoise = MakeNoise(smoothing: 1, level: 1), SoftNoise = MakeNoise(smoothing: 0.22f, level: 2.4f);

    public static float White(int index) => WhiteNoise[index & (NoiseSize - 1)];

    /// <summary>Noise without its hiss.</summary>
    public static float Breath(int index) => SoftNoise[index & (NoiseSize - 1)];

    /// <summary>One period of the wave that has these levels of harmonics.</summary>
    public static float[] Table(float[] harmonics)
    {
        float[] table = new float[TableSize];
        for (int i = 0; i < TableSize; i++)
        {
            for (int harmonic = 0; harmonic < harmonics.Length; harmonic++)
                table[i] += harmonics[harmonic] * MathF.Sin(MathF.Tau * (harmonic + 1) * i / TableSize);
        }

        return table;
    }

    /// <param name="phase">Counts periods.</param>
    public static float At(float[] table, double phase) => table[(long)(phase * TableSize) & (TableSize - 1)];

    /// <summary>The ratio of pitches that lie so many hundredths of a semitone apart.</summary>
    public static double Cents(double cents) => Math.Pow(2, cents / 1200);

    /// <summary>From 0 to 1 without a corner, and 1 from there on.</summary>
    public static double Rise(double share) => share < 1 ? share * share * (3 - 2 * share) : 1;

    private static float[] MakeNoise(float smoothing, float level)
    {
        var random = new Random(7);
        float[] noise = new float[NoiseSize];
        float smoothed = 0;
        for (int i = 0; i < NoiseSize; i++)
            noise[i] = level * (smoothed += smoothing * (2 * random.NextSingle() - 1 - smoothed));
        return noise;
    }
}

/// <summary>White noise through a resonant band that can be moved while it sounds.</summary>
public sealed class NoiseBand(double q, int start)
{
    /// <summary>Above this the filter would ring by itself.</summary>
    private const double HighestHertz = 7000;

    private int index = start;
    private double turn, low, band;

    public void Tune(double hertz) => turn = 2 * Math.Sin(Math.PI * Math.Min(hertz, HighestHertz) / Sound.SampleRate);

    public double Next()
    {
        low += turn * band;
        return band += turn * (Waves.White(index++) - low - band / q);
    }
}
