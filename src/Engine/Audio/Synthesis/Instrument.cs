using System.Text.Json.Serialization;

namespace Quorvan.Engine;

/// <summary>How a note is made. Times are seconds; a "T60" is the time in which a sound falls by 60 dB.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "kind")]
[JsonDerivedType(typeof(StruckInstrument), "struck")]
[JsonDerivedType(typeof(BlownInstrument), "blown")]
[JsonDerivedType(typeof(NoiseInstrument), "noise")]
public abstract class Instrument
{
    public required float Gain { get; set; }
    public required float Attack { get; set; }

    /// <summary>Hertz, for one that has only this tone.</summary>
    public float? Pitch { get; set; }

    /// <param name="key">60 is the middle C.</param>
    /// <param name="loudness">From 0 to 1.</param>
    public Voice Play(int key, float seconds, float loudness) => Play(Pitch ?? 440 * Math.Pow(2, (key - 69) / 12.0), seconds, loudness);

    private protected abstract Voice Play(double hertz, double seconds, double loudness);
}

/// <summary>One note while it sounds.</summary>
public abstract class Voice
{
    /// <summary>In samples.</summary>
    public int Length { get; protected init; }

    public bool HasEnded => Age >= Length;

    protected int Age { get; private set; }

    /// <summary>Writes the next samples into a silent buffer.</summary>
    public void Render(Span<float> samples)
    {
        samples = samples[..Math.Min(samples.Length, Length - Age)];
        Fill(samples);
        Age += samples.Length;
    }

    protected static int Samples(double seconds) => (int)(seconds * Sound.SampleRate);

    /// <summary>The factor per sample by which a sound falls 60 dB in that time.</summary>
    protected static double Decay(double t60) => Math.Pow(10, -3 / (t60 * Sound.SampleRate));

    protected abstract void Fill(Span<float> samples);
}
