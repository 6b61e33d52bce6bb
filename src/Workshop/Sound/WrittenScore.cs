/*
 * Turns a piece, as read from JSON, into a Score of timed notes and seated desks. The public
 * WriteOut goes through Order, lets Section resolve each name into chords and parts, and lays the
 * sections end to end on a running count of beats. The private WriteOut places the marks of one
 * part on those beats, and Seconds turns beats into time, swing included. Mistakes are thrown with
 * a quote from the file, by which SoundMaker finds the line.
 */
namespace Quorvan.Workshop;

/// <summary>A piece as its composer writes it; content/sound/README.md explains the notation.</summary>
public sealed class WrittenScore
{
    private const float Louder = 1.22f, Softer = 0.72f, Mezzoforte = 0.8f, OnTheOne = 1.06f, OffTheBeat = 0.9f;

    public required string Title { get; init; }
    public string? Use { get; init; }
    public string? Key { get; init; }
    public required double Bpm { get; init; }
    public required int Meter { get; init; }
    public float Db { get; init; }

    /// <summary>Where the off-beat lies: 0.5 is straight, 0.66 a triplet.</summary>
    public double Swing { get; init; } = 0.5;

    public required OrderedDictionary<string, WrittenTrack> Tracks { get; init; }
    public required string[] Order { get; init; }
    /// <summary>
    /// The values are objects so that "dyn" can be a number beside the texts; ToString in Section
    /// makes them all text.
    /// </summary>
    public required Dictionary<string, Dictionary<string, object>> Sections { get; init; }

    public Score WriteOut(Orchestra orchestra)
    {
        List<Note> notes = [];
        double beat = 0;
        foreach (var section in Order.Select(Section))
        {
            string[][] chords = Bars(section.GetValueOrDefault("chords") ?? throw new SoundMistake("sections", "a section has no chords"));
            float dynamics = float.Parse(section.GetValueOrDefault("dyn", "1"));
            // An empty part is skipped, so a section can silence a track that it takes over
            // through "like".
            foreach (var (track, part) in section.Where(entry => entry.Key is not ("chords" or "dyn" or "like") && entry.Value != ""))
                notes.AddRange(WriteOut(track, part, chords, beat).Select(note => note with { Loudness = note.Loudness * dynamics }));
            beat += Meter * chords.Length;
        }

        // Checking this late is enough: the times are floating-point, so a tempo of zero gives
        // infinity or NaN on the way here, not an exception.
        if (notes.Count == 0 || Bpm <= 0 || Meter <= 0)
            throw new SoundMistake("bpm", "a piece needs a tempo, a meter and notes");
        // The desks keep the order of Tracks, because a note refers to its desk by the track's
        // index there.
        return new Score(Seconds(beat), [.. Tracks.Values.Select(track => track.Seat(orchestra, Db))],
            [.. notes.OrderBy(note => note.Start)]);
    }

    /// <summary>
    /// "| a b | c |" gives [a, b] and [c]. No bar is ever empty, which the divisions by a bar's
    /// length in WriteOut rely on.
    /// </summary>
    private static string[][] Bars(string text)
    {
        string[][] bars = [.. text.Trim().Trim('|').Split('|').Select(Notation.Marks)];
        return bars.Any(bar => bar.Length == 0) ? throw new SoundMistake(text, "a bar is empty; a rest is written '.'") : bars;
    }

    /// <summary>With the parts that it takes over from the section that it is like, which must stand before it.</summary>
    private Dictionary<string, string> Section(string name)
    {
        var own = Sections.GetValueOrDefault(name) ?? throw new SoundMistake($"\"{name}\"", $"there is no section '{name}'");
        string? like = own.GetValueOrDefault("like")?.ToString();
        // Since "like" can only point backwards, the recursion below ends and no section can be
        // like itself.
        if (like is not null && !Sections.Keys.TakeWhile(other => other != name).Contains(like))
            throw new SoundMistake($"\"{name}\":", $"there is no section '{like}' before '{name}'");

        // Section builds a new dictionary at each call, so the section's own parts can overwrite
        // the inherited ones without changing the other section.
        var parts = like is null ? [] : Section(like);
        foreach (var (track, part) in own)
            parts[track] = part.ToString()!;
        return parts;
    }

    private IEnumerable<Note> WriteOut(string trackName, string part, string[][] chords, double firstBeat)
    {
        if (!Tracks.TryGetValue(trackName, out var track, out int trackIndex))
            throw new SoundMistake($"\"{trackName}\"", $"there is no track '{trackName}'");

        string[][] bars = Bars(part);
        // A shorter part is repeated: two bars under eight bars of chords are played four times,
        // while three are refused.
        if (chords.Length % bars.Length != 0)
            throw new SoundMistake(part, $"{bars.Length} bars of '{trackName}' do not fit into {chords.Length}");

        List<(string Text, double Beat, string Chord)> marks = [];
        foreach (var (bar, harmony) in chords.Index())
        {
            string[] row = bars[bar % bars.Length];
            // The marks share the bar evenly, and so do the chords: with four marks over two
            // chords, places 0 and 1 get the first chord, 2 and 3 the second.
            marks.AddRange(row.Select((text, place) =>
                (text, firstBeat + Meter * (bar + (double)place / row.Length), harmony[place * harmony.Length / row.Length])));
        }

        foreach (var (index, (text, beat, chord)) in marks.Index().Where(mark => mark.Item.Text is not ("-" or ".")))
        {
            // A note lasts until the next mark that is not "-", even across bars, or else to the
            // end of the section. In "c4 - . e4" over four beats, c4 takes two.
            int next = marks.FindIndex(index + 1, mark => mark.Text != "-");
            float start = Seconds(beat), end = Seconds(next < 0 ? firstBeat + Meter * chords.Length : marks[next].Beat);
            foreach (var (place, name) in text.TrimEnd('!', '?').Split('+').Index())
            {
                int key = Notation.Key(name, chord, track.Floor);
                yield return new Note(start + track.Strum * place, (end - start) * track.Gate, trackIndex, key, Loudness(text, beat));
            }
        }
    }

    private float Loudness(string mark, double beat)
    {
        // The tolerance absorbs rounding in beats such as thirds. "c4!" on the first beat gets 0.8
        // * 1.06 * 1.22, about 1.03; a plain note on beat 1.5 gets 0.8 * 0.9 = 0.72.
        float accent = beat % Meter < 0.01 ? OnTheOne : Math.Abs(beat - Math.Round(beat)) > 0.01 ? OffTheBeat : 1;
        return Mezzoforte * accent * MathF.Pow(Louder, mark.Count('!')) * MathF.Pow(Softer, mark.Count('?'));
    }

    private float Seconds(double beat)
    {
        // Whole beats stay in place and only what lies between them shifts. At 120 bpm and a swing
        // of 0.66, beat 1.5 has a half of 1, becomes 1.66 and falls at 0.83 seconds instead of
        // 0.75.
        double whole = Math.Floor(beat), half = 2 * (beat - whole);
        return (float)((whole + (half < 1 ? half * Swing : double.Lerp(Swing, 1, half - 1))) * 60 / Bpm);
    }
}
