/*
 * Makes a stroke of band-filtered noise that rises in a straight line over Attack and then dies
 * away by T60. Key and note length change nothing; loudness sets the level and the place where the
 * noise starts.
 */
namespace Quorvan.Engine;

/// <summary>Brushes and shakers: white noise through one resonant band.</summary>
public sealed class NoiseInstrument : Instrument
{
    public required float Freq { get; set; }

    /// <summary>The higher, the narrower the band.</summary>
    public required float Q { get; set; }

    public required float T60 { get; set; }

    private protected override Voice Play(double hertz, double seconds, double loudness) => new Stroke(this, loudness);

    private sealed class Stroke : Voice
    {
        private readonly NoiseBand noise;
        private readonly int rise;
        private readonly double decay;
        private double gain;

        public Stroke(NoiseInstrument instrument, double loudness)
        {
            noise = new NoiseBand(instrument.Q, start: (int)(loudness * 9973));
            noise.Tune(instrument.Freq);
            gain = instrument.Gain * loudness;
            rise = Samples(instrument.Attack) + 1;
            decay = Decay(instrument.T60);
            // By then the stroke has fallen by about 60 dB, to a thousandth of its peak, so its
            // end does not click.
            Length = Samples(instrument.Attack + instrument.T60);
        }

        protected override void Fill(Span<float> samples)
        {
            // During the rise the gain keeps its peak value; afterwards it shrinks with each
            // sample.
            for (int i = 0, age = Age; i < samples.Length; i++, age++)
                samples[i] = (float)(noise.Next() * (age < rise ? gain * age / rise : gain *= decay));
        }
    }
}
