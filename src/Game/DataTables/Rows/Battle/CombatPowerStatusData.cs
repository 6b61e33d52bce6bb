namespace Quorvan;

/// <summary>What a status weighs in the three sections of combat power.</summary>
public sealed class CombatPowerStatusData : TableRow
{
    [Unique] public readonly eStatus Status;
    public readonly float AttackSection;
    public readonly float HealthSection;
    public readonly float OtherSection;
}
