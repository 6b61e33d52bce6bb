namespace Quorvan;

/// <summary>
/// The hero's lines that are bought with gold. Attack, health and recovery are big numbers on a curve that the monsters follow too;
/// the others are percentages that rise evenly.
/// </summary>
public sealed class BasicUpgrade
{
    private readonly Dictionary<eStatus, BasicUpgradeInfo> Infos = [];

    public BasicUpgrade()
    {
        foreach (var row in DataTable.I.GetBasicUpgradeDataList())
        {
            Statuses.Add(row.Kind);
            Infos[row.Kind] = new BasicUpgradeInfo(row);
        }
    }

    /// <summary>In the order of the table.</summary>
    public List<eStatus> Statuses { get; } = [];

    public static bool IsBig(eStatus kind) => kind is eStatus.Attack or eStatus.Health or eStatus.HealthRecovery;

    /// <summary>Counted in whole points and not in percent.</summary>
    public static bool IsInt(eStatus kind) => kind == eStatus.AccuracyHit;

    /// <summary>The exact value of a big line. The hero gets its whole part; the monsters' formulas use all of it.</summary>
    public static Fraction Calc(eStatus kind, int level)
    {
        var row = DataTable.I.GetBasicUpgradeData(kind)!;
        var amplified = 1 + Fraction.Of(row.Value_Amplify) * level.Div(row.NeedGold_Divide);
        return Fraction.Of(row.Value_Basic) + (level - 1) * Fraction.Of(row.Value_Increase) * amplified * Fraction.Of(row.Value_Correct);
    }

    public bool Exists(eStatus kind) => Infos.ContainsKey(kind);

    public BasicUpgradeInfo GetInfo(eStatus kind) => Infos[kind];

    public BigValue GetBig(eStatus kind) => Infos[kind].BigValue;

    /// <summary>In percent; 0 for a status without such a line.</summary>
    public float GetFloat(eStatus kind) => Infos.TryGetValue(kind, out var line) ? line.FloatValue : 0;

    public int GetInt(eStatus kind) => (int)GetFloat(kind);

    public string GetValueText(eStatus kind) => Infos[kind].ValueText;

    /// <summary>Takes every line's level from the record, leaving the hero's numbers to the caller.</summary>
    public void Calc()
    {
        foreach (var kind in Statuses)
            Calc(kind, UserContainer.Basic.BasicUpgradeLevels[kind], false);
    }

    public void Calc(eStatus kind, int level, bool withRecalc)
    {
        Infos[kind].SetLevel(level);
        if (!withRecalc)
            return;

        GuideQuestObserver.I.Observe(kind);
        UserContainer.I.Recalc(eRecalc.NoToast, kind);
    }

    /// <summary>The caller pays, and keeps within the last level.</summary>
    public void AddLevel(eStatus kind, int levels) => SetLevel(kind, Infos[kind].Level + levels);

    public void SetLevel(eStatus kind, int level)
    {
        Calc(kind, Math.Max(level, 1), true);
        UI.Existing?.Refresh(kind);
    }
}
