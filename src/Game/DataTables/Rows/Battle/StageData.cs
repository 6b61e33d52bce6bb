namespace Quorvan;

/// <summary>Monster strength and gold from one stage on, until the next row. Strength follows the hero's own upgrade curves.</summary>
public sealed class StageData : TableRow
{
    [Ascending] public readonly int MinStage;
    [Positive] public readonly int NormalMonsterCount;     // of one wave
    [Positive] public readonly long Monster_HP_Correct;    // health = (stage / Divide + 1) x Correct x CorrectIncrease x Attack upgrade
    [Positive] public readonly int Monster_HP_Divide;
    [Positive] public readonly float Monster_HP_CorrectIncrease;
    public readonly int Monster_HP_CorrectDigit;           // unused
    [Positive] public readonly float Boss_HP_Multiplier;
    [Positive] public readonly float Monster_ATK_Correct;  // attack: the same with the Health upgrade
    [Positive] public readonly int Monster_ATK_Divide;
    [Positive] public readonly float Monster_ATK_CorrectIncrease;
    public readonly int Monster_ATK_CorrectDigit;          // unused
    [Positive] public readonly float Boss_ATK_Multiplier;
    public readonly int AccuracyHit;                       // unused
    public readonly int Evasion;                           // unused
    [Positive] public readonly double DropGold_Correct;    // the stage's gold over the price of its share of Attack upgrades
}
