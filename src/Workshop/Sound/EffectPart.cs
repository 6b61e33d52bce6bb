namespace Quorvan.Workshop;

/// <summary>One layer of an effect: a run of notes on an instrument, a gliding tone, or a gliding band of noise.</summary>
public sealed class EffectPart
{
    private const int ControlSamples = 32;
    private const float GlideLevel = 0.3f;

    public float At { get; init; }
    public float Db { get; init; }

    public string? Ins { get; init; }

    /// <summary>For each take, or the same for all.</summary>
    public OneOrMore Notes { get; init; } = new(["x"]);

    public float Step { get; init; } = 0.08f;
    public float Len { get; init; } = 0.2f;
    public float Vel { get; init; } = 0.8f;

    /// <summary>The harmonics of a tone.</summary>
    public float[]? Wave { get; init; }

    /// <summary>How narrow the band of noise is.</summary>
    public float? Noise { get; init; }

    /// <summary>Seconds and hertz of the points that it glides along.</summary>
    public float[][] F { get; init; } = [];

    /// <summary>Seconds of rise, stay and fall.</summary>
    public float[] Env { get; init; } = [];

    /// <summary>Hertz and cents of its vibrato.</summary>
    public float[] Vib { get; init; } = [0, 0];

    public bool IsComplete => Ins is not null || ((Wave is not null || Noise > 0)
        && Env is [> 0, >= 0, > 0] && Vib.Length == 2 && F.Length > 0 && F.All(point => point is [_, > 0]));

    /// <summary>Its sounds, each with the second at which it begins.</summary>
    /// <param name="semitones">By how much this take shifts what glides.</param>
    public IEnumerable<(float At, float[] Samples)> Render(Orchestra orchestra, int take, float semitones, int seed) => Ins is null
        ? [(At, Glide(semitones, seed))]
        : Notation.Marks(Notes.Texts[take % Notes.Texts.Length]).SelectMany((chord, place) => chord == "." ? []
            : chord.Split('+').Select(note => (At + place * Step, Ring(orchestra.Get(Ins).Play(Notation.Key(note), Len, Vel)))));

    private static float[] Ring(Voice voice)
    {
        float[] samples = new float[voice.Length];
        voice.Render(samples);
        return samples;
    }

    private float[] Glide(float semitones, int seed)
    {
        float[] samples = new float[(int)(Env.Sum() * Sound.SampleRate)];
        float[]? wave = Wave is null ? null : Waves.Table(Wave);
        var noise = new NoiseBand(Noise ?? 1, seed);
        double hertz = 0, phase = 0, gain = 0, gainStep = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            if (i % ControlSamples == 0)
            {
                double time = (double)i / Sound.SampleRate;
                hertz = PitchAt(time) * Waves.Cents(100 * semitones + Vib[1] * Math.Sin(Math.Tau * Vib[0] * time));
                gainStep = (LevelAt(time + (double)ControlSamples / Sound.SampleRate) - gain) / ControlSamples;
                noise.Tune(hertz);
            }

            phase += hertz / Sound.SampleRate;
            samples[i] = GlideLevel * (float)((gain += gainStep) * (wave is null ? noise.Next() : Waves.At(wave, phase)));
        }

        return samples;
    }

    /// <summary>Straight lines on a musical scale.</summary>
    private double PitchAt(double time)
    {
        int next = Array.FindIndex(F, point => point[0] > time);
        if (next <= 0)
            return F[next == 0 ? 0 : ^1][1];

        var from = F[next - 1];
        var to = F[next];
        return from[1] * Math.Pow(to[1] / from[1], (time - from[0]) / (to[0] - from[0]));
    }

    private double LevelAt(double time) => Waves.Rise(time / Env[0]) * Loudness.Gain(-60 * Math.Max(0, time - Env[0] - Env[1]) / Env[2]);
}
