namespace Quorvan;

/// <summary>Sprites of the atlas "Main" by what they stand for. Null for a key that has no picture.</summary>
public sealed class SpriteMap<TKey>(IEnumerable<TKey> keys, Func<TKey, string?> nameOf) where TKey : notnull
{
    private readonly Dictionary<TKey, string?> names = keys.ToDictionary(key => key, nameOf);

    public Sprite? this[TKey key] => names.GetValueOrDefault(key) is { } name ? GameDef.GetSprite(name) : null;
}
