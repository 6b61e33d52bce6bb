namespace Quorvan;

/// <summary>A line in the description of a lasting effect.</summary>
public sealed class ShopItemEffectData : TableRow
{
    public readonly eItemEffect Group;
    [TextKey] public readonly string NameKey = "";
    [SpriteKey("Shop")] public readonly string IconName = "";
}
