namespace Quorvan.Engine;

/// <summary>
/// Plays a score round after round. Notes ring on into the next round, so there is no seam, and the players are a little
/// late and uneven as people are, so no round is like another.
/// </summary>
internal sealed class Band(Score score)
{
    private const float LatestSeconds = 0.008f, Unevenness = 0.07f, RoomLevel = 0.25f;

    private readonly List<(Voice Voice, Desk Desk, long Start)> sounding = [];
    private readonly Room room = new(t60: 1.3f, damping: 0.35f);
    private readonly Random random = new(1);
    private long now, roundStart;
    private int nextNote;

    /// <summary>Counts from 0.</summary>
    public int Round { get; private set; }

    /// <summary>Writes into a silent block.</summary>
    public void Render(Span<Vector2> block)
    {
        Span<float> samples = stackalloc float[block.Length], toRoom = stackalloc float[block.Length];
        StartNotesBefore(now + block.Length);
        foreach (var (voice, desk, start) in sounding)
        {
            samples.Clear();
            voice.Render(samples[(int)Math.Clamp(start - now, 0, block.Length)..]);
            var place = new Vector2(desk.Left, desk.Right);
            for (int i = 0; i < block.Length; i++)
            {
                block[i] += place * samples[i];
                toRoom[i] += desk.Room * samples[i];
            }
        }

        for (int i = 0; i < block.Length; i++)
            block[i] += RoomLevel * room.Next(toRoom[i]);

        sounding.RemoveAll(static note => note.Voice.HasEnded);
        now += block.Length;
    }

    private void StartNotesBefore(long end)
    {
        while (nextNote < score.Notes.Length && At(score.Notes[nextNote].Start) < end)
            Start(score.Notes[nextNote++]);

        if (At(score.Seconds) < end)
        {
            roundStart = At(score.Seconds);
            nextNote = 0;
            Round++;
            StartNotesBefore(end);
        }
    }

    private void Start(Note note)
    {
        var desk = score.Desks[note.Desk];
        if (desk.Players[Round % desk.Players.Length] is not { } player)
            return;

        float whim = random.NextSingle();
        float loudness = Math.Min(1, note.Loudness * (1 + Unevenness * (2 * whim - 1)));
        sounding.Add((player.Play(note.Key, note.Length, loudness), desk, At(note.Start + LatestSeconds * whim)));
    }

    private long At(float seconds) => roundStart + (long)((double)seconds * Sound.SampleRate);
}
