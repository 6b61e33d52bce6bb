/*
 * Plays a note by reading one wave table with a phase for each reed, adding breath noise and
 * shaping the sum with a gain. A Tone carries phases and gain from block to block, so its blocks
 * must be filled in order. Steer renews pitch and gain slope at intervals counted from the note's
 * start, so the block size does not change the sound.
 */
namespace Quorvan.Engine;

/// <summary>Flutes and reeds: a steady wave with vibrato and breath.</summary>
public sealed class BlownInstrument : Instrument
{
    private float[]? wave;

    public required float[] Harmonics { get; set; }

    /// <summary>How long it takes to fall silent after the note.</summary>
    public required float Off { get; set; }

    /// <summary>Hertz, cents, and the seconds before it sets in.</summary>
    public float[] Vibrato { get; set; } = [5, 0, 0.3f];

    public float Breath { get; set; }

    /// <summary>Cents from below with which a note begins.</summary>
    public float Scoop { get; set; }

    /// <summary>Cents of each reed; two beat against each other.</summary>
    public float[] Detune { get; set; } = [0];

    /// <summary>
    /// The table is built at the first note and shared by later ones, so a change to Harmonics
    /// after that is not heard. A note shorter than the attack is held until the attack is over.
    /// </summary>
    private protected override Voice Play(double hertz, double seconds, double loudness) =>
        new Tone(this, wave ??= Waves.Table(Harmonics), hertz, Math.Max(seconds, Attack), loudness);

    private sealed class Tone : Voice
    {
        private const int ControlSamples = 64;
        private const float LevelOfSeveralReeds = 0.6f;

        private readonly BlownInstrument instrument;
        private readonly float[] wave;
        private readonly double hertz, hold, loudness;
        private readonly (double Phase, double Step)[] reeds;
        private double gain, gainStep;

        public Tone(BlownInstrument instrument, float[] wave, double hertz, double hold, double loudness)
        {
            this.instrument = instrument;
            this.wave = wave;
            this.hertz = hertz;
            this.hold = hold;
            this.loudness = loudness;
            reeds = [.. instrument.Detune.Select((_, index) => (0.37 * index, 0.0))];
            Length = Samples(hold + instrument.Off);
        }

        protected override void Fill(Span<float> samples)
        {
            // Loudness is also part of the gain, so breath follows its square: at half loudness
            // the wave is halved and the breath quartered.
            float breath = instrument.Breath * (float)loudness;
            float level = instrument.Gain * (reeds.Length > 1 ? LevelOfSeveralReeds : 1);
            for (int i = 0, age = Age; i < samples.Length; i++, age++)
            {
                if (age % ControlSamples == 0)
                    Steer((double)age / Sound.SampleRate);

                float sum = breath * Waves.Breath((int)(hertz * 577) + age);
                foreach (ref var reed in reeds.AsSpan())
                    sum += Waves.At(wave, reed.Phase += reed.Step);
                samples[i] = sum * level * (float)(gain += gainStep);
            }
        }

        private void Steer(double time)
        {
            var speed = instrument.Vibrato[0];
            var depth = instrument.Vibrato[1];
            var delay = instrument.Vibrato[2];
            // Vibrato grows for half a second after its delay: with a delay of 0.3 it has half its
            // depth at 0.55 seconds.
            double sway = depth * Math.Clamp((time - delay) / 0.5, 0, 1) * Math.Sin(Math.Tau * speed * time);
            double cents = sway - instrument.Scoop * Math.Max(0, 1 - time / 0.07);
            for (int i = 0; i < reeds.Length; i++)
                reeds[i].Step = hertz * Waves.Cents(instrument.Detune[i] + cents) / Sound.SampleRate;

            // A long note gives way, and the release starts from wherever it has got to.
            double held = Math.Min(time, hold), release = Math.Max(0, 1 - (time - held) / instrument.Off);
            // The release is squared, so halfway through Off a quarter of the level is left.
            double shape = Waves.Rise(held / instrument.Attack) * (0.55 + 0.45 * Math.Exp(-held / 1.1)) * release * release;
            // Spread over the whole interval, since a jump in gain would click.
            gainStep = (shape * loudness * (1 + 0.012 * sway) - gain) / ControlSamples;
        }
    }
}
