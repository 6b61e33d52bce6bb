namespace Quorvan;

/// <summary>
/// A status bought with gold. The Attack row also prices the others and the stages' gold; Attack and Health scale the monsters.
/// </summary>
public sealed class BasicUpgradeData : TableRow
{
    [Unique] public readonly eStatus Kind;
    [Positive] public readonly int MaxLevel;
    [Positive] public readonly float Value_Basic;     // at level 1
    [Positive] public readonly float Value_Increase;  // for each further level
    public readonly float Value_Amplify;              // growth of that increase every NeedGold_Divide levels (attack, health, recovery)
    public readonly int Value_Divide;                 // unused
    public readonly float Value_Correct;              // factor on the increase (attack, health, recovery)
    public readonly float NeedGold_Basic;             // price of level 1, and part of every later one
    public readonly float NeedGold_Increase;          // factor on the growing part of the price
    [Positive] public readonly int NeedGold_Divide;   // levels until that part doubles
    [Positive] public readonly int NeedGold_Step;     // levels until its level factor rises by one
    [Positive] public readonly float NeedGold_Correct;
    [Positive] public readonly int AttackLevelMultiplier;  // the other statuses: level l costs what Attack level l x this - 1 does
    public readonly eStatus UnlockKind;               // the upgrade that must reach UnlockLevel first
    public readonly int UnlockLevel;
    [Unique] public readonly int Order;
    public readonly int LockOrder;                    // added to Order while locked
    [SpriteKey] public readonly string Icon = "";
}
