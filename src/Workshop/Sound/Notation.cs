using System.Text.RegularExpressions;

namespace Quorvan.Workshop;

/// <summary>Names of notes ("bb4") and chords ("Gm7/F"). A key counts semitones; 60 is the middle C.</summary>
public static partial class Notation
{
    private const int Beat = 60;

    private static readonly Dictionary<string, int[]> Chords = new()
    {
        [""] = [0, 4, 7], ["m"] = [0, 3, 7], ["dim"] = [0, 3, 6], ["aug"] = [0, 4, 8], ["sus2"] = [0, 2, 7], ["sus4"] = [0, 5, 7],
        ["6"] = [0, 4, 7, 9], ["m6"] = [0, 3, 7, 9], ["7"] = [0, 4, 7, 10], ["m7"] = [0, 3, 7, 10], ["maj7"] = [0, 4, 7, 11],
        ["dim7"] = [0, 3, 6, 9], ["m7b5"] = [0, 3, 6, 10], ["7sus4"] = [0, 5, 7, 10], ["7b9"] = [0, 1, 4, 10],
        ["add9"] = [0, 2, 4, 7], ["9"] = [0, 2, 4, 10], ["m9"] = [0, 2, 3, 10], ["maj9"] = [0, 2, 4, 11],
    };

    /// <summary>"x" is a beat on something that has no pitch.</summary>
    public static int Key(string note) =>
        note == "x" ? Beat
        : NotePattern().Match(note) is { Success: true, Groups: var parts } ? Step(parts[1].Value) + 12 * (int.Parse(parts[2].Value) + 1)
        : throw new SoundMistake(note, $"'{note}' is no note");

    /// <summary>Also reads "R", the chord's bass, "F", its fifth, and "1", "2"..., its tones, all counted upward from the floor.</summary>
    public static int Key(string note, string chord, string? floor)
    {
        if (note is not ("R" or "F" or [>= '1' and <= '9']))
            return Key(note);
        if (ChordPattern().Match(chord) is not { Success: true, Groups: var parts }
            || !Chords.TryGetValue(parts[2].Value, out int[]? tones))
            throw new SoundMistake(chord, $"'{chord}' is no chord");

        int lowest = Key(floor ?? throw new SoundMistake(note, $"'{note}' needs a track with a floor"));
        int root = Step(parts[1].Value);
        if (note == "R")
            return Above(parts[3].Success ? Step(parts[3].Value) : root);
        if (note == "F")
            return Above(root + tones.FirstOrDefault(tone => tone is >= 6 and <= 8, 7));

        var (octave, place) = Math.DivRem(note[0] - '1', tones.Length);
        return tones.Select(tone => Above(root + tone)).Order().ElementAt(place) + 12 * octave;

        int Above(int step) => lowest + ((step - lowest) % 12 + 12) % 12;
    }

    public static string[] Marks(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries);

    private static int Step(string name) =>
        "c.d.ef.g.a.b".IndexOf(char.ToLowerInvariant(name[0])) + name[1..] switch { "#" => 1, "b" => -1, _ => 0 };

    [GeneratedRegex(@"^([a-g][#b]?)(\d)$")]
    private static partial Regex NotePattern();

    [GeneratedRegex("^([A-G][#b]?)([^/]*)(?:/([A-G][#b]?))?$")]
    private static partial Regex ChordPattern();
}

/// <summary>Something wrong in a file of content/sound; it is reported at the first line that holds the quoted text.</summary>
public sealed class SoundMistake(string quote, string message) : Exception(message)
{
    public string Quote => quote;
}
