namespace Quorvan;

/// <summary>A fighter on the player's side: the hero, the drone, and each buddy under the TID of its <see cref="BuddyData"/>.</summary>
public sealed class CharacterData : TableRow
{
    [TextKey] public readonly string NameKey = "";
    [LayoutKey] public readonly string PrefabName = "";
    public readonly eCharacterKind Kind;
    [Positive] public readonly float AttackSpeed;
    [Ref<BasicAttackData>] public readonly int BasicAttackTID;  // the hero's while he holds no weapon

    /// <summary>What a buddy wears in the layout "Character_Buddy_X": the skeleton "buddy_X".</summary>
    public string BuddySkeletonName => PrefabName.Replace("Character_Buddy_", "buddy_");
}
