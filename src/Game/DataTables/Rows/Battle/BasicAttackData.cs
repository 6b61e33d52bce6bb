namespace Quorvan;

/// <summary>The look of a basic attack. A weapon's has the TID of its <see cref="GearData"/>.</summary>
public sealed class BasicAttackData : TableRow
{
    [LayoutKey] public readonly string AssetName = "";
    [LayoutKey, Optional] public readonly string PrefabName = "";  // the projectile
}
