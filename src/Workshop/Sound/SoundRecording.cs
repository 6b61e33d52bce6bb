/*
 * Saves the sounds whose names start with a prefix as 16-bit WAV files and prints a line of
 * measurements for each. Run plays music through a mixer by way of Record, in stereo, and takes
 * the samples of effects directly, in mono. Both reach Save as floats, with left and right
 * alternating for music.
 */
using System.Runtime.InteropServices;

namespace Quorvan.Workshop;

/// <summary>Writes sounds as WAV files and prints how loud they are: every take of an effect, the first rounds of a piece.</summary>
public static class SoundRecording
{
    public const string Usage = "sounds NAME_START FOLDER";

    private const short PlainSamples = 1, BitsPerSample = 16;

    public static int Run(string prefix, string folder)
    {
        var sounds = Sound.Names.Where(name => name.StartsWith(prefix, StringComparison.Ordinal)).Select(Sound.Parse).ToList();
        if (sounds.Count == 0)
        {
            Console.Error.WriteLine($"No sound's name starts with '{prefix}'.");
            return 1;
        }

        Directory.CreateDirectory(folder);
        foreach (var sound in sounds)
        {
            var takes = sound.IsMusic
                ? Record(sound).Select(round => MemoryMarshal.Cast<Vector2, float>(round).ToArray())
                : Enumerable.Range(0, sound.TakeCount).Select(take => Array.ConvertAll(sound.Take(take).ToArray(), s => s / 32768f));
            // The first file has the plain name and the second ends in "~2". Rounds are rendered
            // lazily, so each is saved before the next is played.
            foreach (var (index, samples) in takes.Index())
                Save(Path.Combine(folder, sound.Name + (index == 0 ? ".wav" : $"~{index + 1}.wav")), samples, sound.IsMusic ? 2 : 1);
        }

        return 0;
    }

    /// <summary>What the speakers get while a piece plays, round by round until every player has had a turn.</summary>
    private static IEnumerable<Vector2[]> Record(Sound music)
    {
        // As this is an iterator, the host lives until the caller has gone through the last round.
        using var host = new HeadlessHost();
        var mixer = Stage.Provide(new Mixer());
        new Node(music.Name, Scenes.Root).Add(new AudioSource { Clip = music, Loop = true, AutoPlay = true });
        // Desks with one and three players make three rounds. The mixer is never restarted, so
        // each round goes on from the state that the last one left.
        for (int left = music.ReadScore().Desks.Max(desk => desk.Players.Length); left > 0; left--)
        {
            var frames = new Vector2[(int)((double)music.Length * Sound.SampleRate)];
            mixer.Render(frames);
            yield return frames;
        }
    }

    private static void Save(string path, float[] samples, int channels)
    {
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        // The size of all that follows this field: 4 bytes for "WAVE", 24 for the format chunk, 8
        // for the head of the data and 2 for each sample.
        file.Write(36 + 2 * samples.Length);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write(MemoryMarshal.AsBytes<short>([PlainSamples, (short)channels]));
        file.Write(MemoryMarshal.AsBytes([Sound.SampleRate, 2 * channels * Sound.SampleRate]));
        file.Write(MemoryMarshal.AsBytes<short>([(short)(2 * channels), BitsPerSample]));
        file.Write("data"u8);
        file.Write(2 * samples.Length);
        file.Write(MemoryMarshal.AsBytes(Array.ConvertAll(samples, sample => (short)(sample * short.MaxValue)).AsSpan()));

        // Effects are measured by their loudest moment, as Effect does when it levels them, so the
        // figure can be held against the goal of their class.
        double loudness = channels == 1 ? Loudness.Loudest(samples) : Loudness.Mean(MemoryMarshal.Cast<float, Vector2>(samples).ToArray());
        Console.WriteLine($"{Path.GetFileName(path),-42}{(float)samples.Length / channels / Sound.SampleRate,6:0.00} s"
            + $"  loudness {loudness:0.0}  peak {20 * Math.Log10(samples.Max(Math.Abs)):0.0}");
    }
}
