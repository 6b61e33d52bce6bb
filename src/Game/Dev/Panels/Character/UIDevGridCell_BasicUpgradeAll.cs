namespace Quorvan;

/// <summary>The row of all basic upgrades. It shows their level if they share one, else 0.</summary>
public sealed class UIDevGridCell_BasicUpgradeAll : DevUpgradeRow
{
    public List<UIDevGridCell_BasicUpgrade> Rows { get; } = [];

    protected override string KindName => "모든 기본 업그레이드";

    /// <summary>The single rows too.</summary>
    public override void Refresh()
    {
        Rows.ForEach(row => row.Refresh());
        Level.SetText(Rows.Select(row => LevelOf(row.Kind)).Distinct().ToList() is [var shared] ? shared : 0);
    }

    protected override void Edit(Func<int, int> change)
    {
        foreach (var row in Rows)
            UserContainer.I.BasicUpgrade.SetLevel(row.Kind, change(LevelOf(row.Kind)));
        Refresh();
    }
}
