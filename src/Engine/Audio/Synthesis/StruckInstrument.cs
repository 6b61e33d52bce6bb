namespace Quorvan.Engine;

/// <summary>Bars, tines, strings and skins: a sum of dying sines.</summary>
public sealed class StruckInstrument : Instrument
{
    /// <summary>Each is a ratio to the note's pitch, a level and a T60.</summary>
    public required float[][] Partials { get; set; }

    /// <summary>The pitch at which the partials last as written; by <see cref="Fall"/>, lower notes ring longer.</summary>
    public float Ref { get; set; } = 440;

    public float Fall { get; set; } = 0.5f;

    /// <summary>How much duller a soft blow is.</summary>
    public float Bright { get; set; } = 1;

    /// <summary>The T60 with which it is damped at the note's end; without one it rings out.</summary>
    public float? Off { get; set; }

    /// <summary>Level and time of the noise of mallet or finger.</summary>
    public float[] Knock { get; set; } = [0, 0.001f];

    private protected override Voice Play(double hertz, double seconds, double loudness) => new Blow(this, hertz, seconds, loudness);

    private sealed class Blow : Voice
    {
        /// <summary>Radians per sample; higher partials do not matter.</summary>
        private const double HighestTurn = 2.2;

        private const double RingsOn = 1.1;

        private readonly List<Partial> partials = [];
        private readonly int rise, hold, knockEnd, noiseStart;
        private readonly double damping, knockDecay;
        private double gain, knock;

        public Blow(StruckInstrument instrument, double hertz, double seconds, double loudness)
        {
            double stretch = Math.Pow(instrument.Ref / hertz, instrument.Fall);
            foreach (var (index, partial) in instrument.Partials.Index())
            {
                double turn = Math.Tau * hertz * partial[0] / Sound.SampleRate;
                double level = partial[1] * Math.Pow(loudness, 1 + 0.35 * instrument.Bright * Math.Min(index, 4));
                if (turn <= HighestTurn)
                    partials.Add(new Partial(turn, level, partial[2] * stretch));
            }

            gain = instrument.Gain;
            rise = Samples(instrument.Attack);
            hold = Samples(seconds);
            knock = instrument.Knock[0] * loudness * loudness;
            knockEnd = Samples(instrument.Knock[1] * 6);
            knockDecay = 1 - 1.0 / (instrument.Knock[1] * Sound.SampleRate);
            noiseStart = (int)(hertz * 977);
            damping = instrument.Off is { } off ? Decay(off) : 1;

            double ringing = instrument.Partials.Max(partial => partial[2]) * stretch * RingsOn;
            Length = Samples(Math.Min(ringing, seconds + instrument.Off ?? ringing));
        }

        protected override void Fill(Span<float> samples)
        {
            foreach (var partial in partials)
                partial.AddTo(samples[..Math.Clamp(partial.End - Age, 0, samples.Length)]);

            for (int i = 0, age = Age; i < samples.Length; i++, age++)
            {
                if (age < knockEnd)
                    samples[i] += (float)(knock *= knockDecay) * Waves.Breath(noiseStart + age);
                samples[i] *= (float)(age < rise ? gain * age / rise : gain);
                if (age >= hold)
                    gain *= damping;
            }
        }

        /// <summary>A dying sine as a recursion: two products a sample.</summary>
        private sealed class Partial(double turn, double level, double t60)
        {
            private readonly double swing = 2 * Decay(t60) * Math.Cos(turn), loss = Math.Pow(Decay(t60), 2);
            private (double Last, double Before) state = (0, -level * Math.Sin(turn) / Decay(t60));

            public int End { get; } = Samples(t60 * RingsOn);

            public void AddTo(Span<float> samples)
            {
                var (last, before) = state;
                foreach (ref float sample in samples)
                {
                    (last, before) = (swing * last - loss * before, last);
                    sample += (float)last;
                }

                state = (last, before);
            }
        }
    }
}
