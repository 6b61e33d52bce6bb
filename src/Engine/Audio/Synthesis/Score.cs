using System.Text.Json.Serialization;

namespace Quorvan.Engine;

/// <summary>One round of a piece with every note written out, in the order of their starts.</summary>
public sealed record Score(float Seconds, Desk[] Desks, Note[] Notes);

/// <summary>Who plays one part of a score, and how loud on either side.</summary>
/// <param name="Players">They take turns, one each round; null rests for that round.</param>
/// <param name="Room">How much of it goes into the room.</param>
public sealed record Desk(Instrument?[] Players, float Left, float Right, float Room);

/// <param name="Start">Seconds, like the length.</param>
public readonly record struct Note(float Start, float Length, int Desk, int Key, float Loudness);

[JsonSerializable(typeof(Score))]
internal sealed partial class ScoreJson : JsonSerializerContext;
