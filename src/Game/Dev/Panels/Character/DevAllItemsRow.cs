namespace Quorvan;

/// <summary>The first row of a tab of items: it edits every one that is owned, and gives or takes them all.</summary>
public abstract class DevAllItemsRow : DevLevelRow
{
    public List<DevItemRow> Rows { get; } = [];

    /// <summary>As of the last giving or taking; false when the panel opens, so the first press always gives.</summary>
    public bool IsAllOwned { get; set; }

    /// <summary>What the toasts call its items.</summary>
    public abstract string Noun { get; }

    protected override string Subject => $"모든 {Noun}";
    protected override bool NotifiesLevels => false;
    protected override IEnumerable<DevItemRow> Targets => Rows.Where(row => row.IsOwned);

    /// <summary>Brings the hero's numbers in step with this tab's items.</summary>
    public abstract void Recalc();

    /// <summary>The single rows too.</summary>
    public override void Refresh(bool withRecalc)
    {
        if (withRecalc)
            Recalc();
        Rows.ForEach(row => row.Refresh(false));
        NameText.Color = IsAllOwned ? UIDev.COLOR_OWNED : UIDev.COLOR_NONE;
    }

    protected override void ProvideOrWithdraw()
    {
        IsAllOwned = !IsAllOwned;
        foreach (var row in Rows.Where(row => row.IsOwned != IsAllOwned))
        {
            if (IsAllOwned)
                row.Give();
            else
                row.Withdraw();
        }

        Notify(IsAllOwned ? "추가" : "제거");
        Refresh(true);
    }
}
