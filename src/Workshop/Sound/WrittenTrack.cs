namespace Quorvan.Workshop;

/// <summary>Who plays a part and where they sit.</summary>
public sealed class WrittenTrack
{
    /// <summary>An instrument for each round; "" rests.</summary>
    public required OneOrMore Ins { get; init; }

    public float Db { get; init; }

    /// <summary>From -1, left, to 1.</summary>
    public float Pan { get; init; }

    public float Room { get; init; } = 0.2f;
    public string? Floor { get; init; }

    /// <summary>Seconds between the notes of a chord.</summary>
    public float Strum { get; init; }

    /// <summary>The share of a note's length that sounds.</summary>
    public float Gate { get; init; } = 0.96f;

    public Desk Seat(Orchestra orchestra, float pieceDb)
    {
        float gain = Loudness.Gain(Db + pieceDb);
        var (right, left) = MathF.SinCos((Pan + 1) * MathF.PI / 4);
        return new Desk([.. Ins.Texts.Select(name => name == "" ? null : orchestra.Get(name))], gain * left, gain * right, gain * Room);
    }
}
