namespace Quorvan;

/// <summary>A timed change to a fighter. One skill holds at most one of a kind on it.</summary>
public sealed class Buff(int id, eStatus kind)
{
    /// <summary>The TID of the skill that applied it.</summary>
    public int ID => id;

    public eStatus Kind => kind;

    /// <summary>A share for the kinds that tables give in percent.</summary>
    public float Value { get; internal set; }

    /// <summary>Only for a buff that ticks.</summary>
    public PeriodicTimer? Timer { get; internal set; }

    /// <summary>Seconds left, or <see cref="GameDef.INTINITY"/>.</summary>
    public float Duration { get; set; }

    public bool IsFloat => kind is not (eStatus.AccuracyHit or eStatus.Evasion);
}
