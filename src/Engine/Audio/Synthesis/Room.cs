/*
 * Adds reverberation to a mono signal, one sample per call, and returns only the echoes, not the
 * sound itself. The state lies in ring buffers, so each stream needs its own Room and must pass
 * through it in order. The first echo comes after the shortest delay line, 907 samples or about 20
 * milliseconds.
 */
namespace Quorvan.Engine;

/// <summary>Reverberation: three all-passes blur the sound, then eight delay lines feed each other, duller with every round.</summary>
public sealed class Room(float t60, float damping)
{
    private const float Blurring = 0.62f;

    private readonly Line[] blurs = [new(131, t60), new(367, t60), new(613, t60)];
    private readonly Line[] lines = [.. new[] { 907, 1051, 1201, 1381, 1559, 1747, 1949, 2161 }.Select(length => new Line(length, t60))];

    /// <summary>Takes a sample in and gives what the room adds on the left and right.</summary>
    public Vector2 Next(float sample)
    {
        foreach (var blur in blurs)
        {
            float delayed = blur.Oldest, entering = sample + Blurring * delayed;
            blur.Push(entering);
            sample = delayed - Blurring * entering;
        }

        Vector2 heard = default;
        float shared = 0;
        for (int i = 0; i < lines.Length; i += 2)
        {
            var pair = new Vector2(lines[i].Oldest, lines[i + 1].Oldest);
            heard += i % 4 == 0 ? pair : -pair;
            shared += (pair.X + pair.Y) / 4;
        }

        // Taking a quarter of the sum from each of eight lines mixes them without changing their
        // total energy, so only Gain and damping make the sound die. The sum must be complete
        // before any line is pushed.
        foreach (var line in lines)
        {
            line.Dulled += (1 - damping) * ((line.Oldest - shared) * line.Gain - line.Dulled);
            line.Push(line.Dulled + sample);
        }

        return heard;
    }

    private sealed class Line(int length, float t60)
    {
        private readonly float[] samples = new float[length];
        private int at;

        public float Gain { get; } = MathF.Pow(10, -3 * length / (t60 * Sound.SampleRate));
        public float Dulled { get; set; }
        public float Oldest => samples[at];

        public void Push(float sample)
        {
            samples[at] = sample;
            at = at + 1 < samples.Length ? at + 1 : 0;
        }
    }
}
