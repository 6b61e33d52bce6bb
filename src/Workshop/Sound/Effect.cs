namespace Quorvan.Workshop;

/// <summary>An entry of effects.json: parts that are added up and then brought to the loudness of their class.</summary>
public sealed class Effect
{
    private const float RoomSeconds = 0.5f, RoomLevel = 0.3f, Inaudible = 0.004f;
    private const int LastFade = 400;

    public required string Use { get; init; }
    public required EffectClass Class { get; init; }
    public required EffectPart[] Parts { get; init; }
    public float Db { get; init; }

    /// <summary>Semitones of each take.</summary>
    public float[] Vary { get; init; } = [0];

    /// <summary>Seconds after which it has faded out, so that a frequent one does not pile up.</summary>
    public float Cut { get; init; }

    public float Room { get; init; }

    /// <summary>Seconds of one round, for an effect that is played as a loop.</summary>
    public float Loop { get; init; }

    public bool IsComplete => Vary.Length > 0 && Parts.Length > 0 && Parts.All(part => part.IsComplete);

    /// <summary>The music lies at -24.</summary>
    private double Goal =>
        Db + Class switch { EffectClass.Often => -26, EffectClass.Button => -24, EffectClass.Small => -21.5, _ => -18.5 };

    private int TakeCount => Math.Max(Vary.Length, Parts.Max(part => part.Notes.Texts.Length));

    public short[][] RenderTakes(Orchestra orchestra) => [.. Enumerable.Range(0, TakeCount).Select(take => Render(orchestra, take))];

    private static int Samples(float seconds) => (int)((double)seconds * Sound.SampleRate);

    private static float Peak(float[] samples) => Math.Max(samples.Max(), -samples.Min());

    private short[] Render(Orchestra orchestra, int take)
    {
        float[] samples = AddParts(orchestra, take);
        if (Cut > 0)
            samples = FadeOut(samples);
        if (Room > 0)
            samples = Reverberate(samples);
        samples = Loop > 0 ? Wrap(samples) : Trim(samples);

        float highestPeak = Class == EffectClass.Often ? 0.3f : 0.55f;
        float gain = Math.Min(Loudness.Gain(Goal - Loudness.Loudest(samples)), highestPeak / Peak(samples));
        return Array.ConvertAll(samples, sample => (short)(sample * gain * short.MaxValue));
    }

    private float[] AddParts(Orchestra orchestra, int take)
    {
        float[] sum = new float[1];
        foreach (var (index, part) in Parts.Index())
        {
            float gain = Loudness.Gain(part.Db);
            foreach (var (at, samples) in part.Render(orchestra, take, Vary[take % Vary.Length], seed: 7919 * (index + 5 * take + 1)))
            {
                int start = Samples(at);
                Array.Resize(ref sum, Math.Max(sum.Length, start + samples.Length));
                for (int i = 0; i < samples.Length; i++)
                    sum[start + i] += gain * samples[i];
            }
        }

        return sum;
    }

    private float[] FadeOut(float[] samples) =>
        [.. samples.Take(Samples(Cut)).Select((sample, i) => sample * MathF.Pow(1 - (float)i / Samples(Cut), 2))];

    private float[] Reverberate(float[] samples)
    {
        var room = new Room(t60: 0.8f, damping: 0.4f);
        Array.Resize(ref samples, samples.Length + Samples(RoomSeconds));
        return Array.ConvertAll(samples, sample => sample + Room * RoomLevel * Vector2.Sum(room.Next(sample)));
    }

    /// <summary>What rings past the end rings on at the start.</summary>
    private float[] Wrap(float[] samples)
    {
        float[] round = new float[Samples(Loop)];
        for (int i = 0; i < samples.Length; i++)
            round[i % round.Length] += samples[i];
        return round;
    }

    /// <summary>Cuts off the silence and ends softly.</summary>
    private static float[] Trim(float[] samples)
    {
        float least = Peak(samples) * Inaudible;
        samples = samples[..(Array.FindLastIndex(samples, sample => Math.Abs(sample) >= least) + 1)];
        for (int i = 0; i < Math.Min(LastFade, samples.Length); i++)
            samples[^(i + 1)] *= (float)i / LastFade;
        return samples;
    }
}
