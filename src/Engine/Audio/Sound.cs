using System.Runtime.InteropServices;
using System.Text.Json;

namespace Quorvan.Engine;

/// <summary>How often an effect is heard, which decides how loud it may be. To a big one the music gives way.</summary>
public enum EffectClass { Often, Button, Small, Big }

/// <summary>
/// A piece of music, which is played live from its score, or an effect in one or more takes. In a layout it is written by its
/// name, and the build fails on one that does not exist.
/// </summary>
public sealed class Sound : IAsset<Sound>
{
    public const int SampleRate = 44100;
    public const string Label = "Sound";

    private readonly List<ReadOnlyMemory<byte>> parts = [];

    private Sound(string name, byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        Name = name;
        Length = reader.ReadSingle();
        Class = reader.ReadInt32() is >= 0 and var effectClass ? (EffectClass)effectClass : null;
        while (reader.BaseStream.Position < bytes.Length)
        {
            int size = reader.ReadInt32();
            parts.Add(bytes.AsMemory((int)reader.BaseStream.Position, size));
            reader.BaseStream.Position += size;
        }
    }

    public static string Kind => "sound";

    public static IEnumerable<string> Names => AssetLibrary.Current.Keys(Kind);

    public string Name { get; }

    /// <summary>Seconds of one round, or of the longest take.</summary>
    public float Length { get; }

    /// <summary>Null for music.</summary>
    public EffectClass? Class { get; }

    public bool IsMusic => Class is null;

    /// <summary>An effect that is heard often has several takes, a little different each.</summary>
    public int TakeCount => parts.Count;

    public static Sound? Find(string name) => AssetLibrary.Current.Find<Sound>(name);

    public static Sound Parse(string name) => Find(name) ?? throw new FormatException($"there is no sound '{name}'");

    public static Sound Read(string key, byte[] bytes) => new(key, bytes);

    public static byte[] Write(Score score) =>
        Write(score.Seconds, null, [JsonSerializer.SerializeToUtf8Bytes(score, ScoreJson.Default.Score)]);

    public static byte[] Write(EffectClass effectClass, IReadOnlyList<short[]> takes) => Write(
        (float)takes.Max(take => take.Length) / SampleRate,
        effectClass,
        takes.Select(take => MemoryMarshal.AsBytes(take.AsSpan()).ToArray()));

    public ReadOnlySpan<short> Take(int index) => MemoryMarshal.Cast<byte, short>(parts[index].Span);

    /// <summary>Takes milliseconds, so it is left to the thread that plays.</summary>
    public Score ReadScore() => JsonSerializer.Deserialize(parts[0].Span, ScoreJson.Default.Score)!;

    public override string ToString() => Name;

    private static byte[] Write(float length, EffectClass? effectClass, IEnumerable<byte[]> parts)
    {
        var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(length);
        writer.Write((int?)effectClass ?? -1);
        foreach (byte[] part in parts)
        {
            writer.Write(part.Length);
            writer.Write(part);
        }

        return bytes.ToArray();
    }
}
