using System.Globalization;

namespace Quorvan;

/// <summary>One line of <see cref="BasicUpgrade"/>: its level, its value and the price of the next level.</summary>
public sealed class BasicUpgradeInfo(BasicUpgradeData data)
{
    public BasicUpgradeData Data => data;
    public eStatus Kind => data.Kind;
    public int Level { get; private set; }
    public BigValue Cost { get; private set; }
    public bool IsMaxLevel => Level >= data.MaxLevel;

    /// <summary>Some lines open only when another has reached a level.</summary>
    public bool IsUnlock => data.UnlockKind == eStatus.None || Lines.GetInfo(data.UnlockKind).Level >= data.UnlockLevel;

    public string ValueText => BasicUpgrade.IsBig(Kind) ? BigValue.ToText() : SmallText(FloatValue);

    /// <summary>What the next level adds. The short form of a large value would often not show the difference.</summary>
    public string StepText =>
        "+" + (BasicUpgrade.IsBig(Kind) ? (WholeAt(Level + 1) - BigValue).ToText() : SmallText(data.Value_Increase));

    internal BigValue BigValue { get; private set; }
    internal float FloatValue { get; private set; }

    private static BasicUpgrade Lines => UserContainer.I.BasicUpgrade;
    private static BasicUpgradeData AttackRow => DataTable.I.GetBasicUpgradeData(eStatus.Attack)!;

    /// <summary>
    /// Of the step from <paramref name="level"/> to the next. A percentage costs as much as a far higher level of attack.
    /// </summary>
    public static BigValue GetCost(BasicUpgradeData data, int level)
    {
        if (!BasicUpgrade.IsBig(data.Kind))
            return GetCost(AttackRow, data.AttackLevelMultiplier * level - 1) * data.NeedGold_Correct;

        long steps = (level - 1L) * (level + data.NeedGold_Step).Div(data.NeedGold_Step);
        var doublings = BigInteger.One << level.Div(data.NeedGold_Divide);
        var rise = steps * Fraction.Of(data.NeedGold_Increase) * Fraction.Of(data.NeedGold_Correct) * doublings;
        return (Fraction.Of(data.NeedGold_Basic) + rise).Whole;
    }

    /// <summary>Sums the attack prices as the player reads them, to three digits each, so that a stage pays round amounts.</summary>
    public static BigValue GetAttackCostSum(IEnumerable<int> levels)
    {
        float sum = 0;
        int? firstUnit = null;
        foreach (int level in levels.Order())
        {
            string text = GetCost(AttackRow, level).ToText(), letters = text.TrimStart("0123456789.-".ToCharArray());
            int unit = letters.ToDigitNumber();
            firstUnit ??= unit;
            float digits = float.Parse(text.AsSpan(..^letters.Length), CultureInfo.InvariantCulture);
            sum += digits * MathF.Pow(1000, Math.Max(unit - firstUnit.Value, 0));
        }

        return (Fraction.Of(sum) * BigInteger.Pow(1000, firstUnit ?? 0)).Whole;
    }

    /// <summary>After this line has risen: announces the lines that it has opened on the way, and answers whether there were any.</summary>
    public bool IsUnlockCondition(int beforeLevel)
    {
        var opened = DataTable.I.GetBasicUpgradeDataList()
            .FindAll(line => line.UnlockKind == Kind && beforeLevel < line.UnlockLevel && line.UnlockLevel <= Level);
        foreach (var line in opened)
        {
            UI.Existing?.Refresh(line.Kind);
            UI.EnqueuePopup<UINewBasicUpgrade>(popup => popup.Show(line.Kind));
        }

        return opened.Count > 0;
    }

    internal void SetLevel(int level)
    {
        UserContainer.Basic.BasicUpgradeLevels[Kind] = Level = level;
        Cost = GetCost(data, level);
        if (BasicUpgrade.IsBig(Kind))
            BigValue = WholeAt(level);
        else
            FloatValue = PercentAt(level);
    }

    private float PercentAt(int level) => data.Value_Basic + data.Value_Increase * (level - 1);

    private BigValue WholeAt(int level) => BasicUpgrade.Calc(Kind, level).Whole;

    private string SmallText(float value)
    {
        if (BasicUpgrade.IsInt(Kind))
            return $"{(int)value}";
        return Kind == eStatus.CriticalRate ? value.ToPercent2Text() : value.ToPercent1Text();
    }
}
