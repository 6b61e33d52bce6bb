/*
 * Shows and edits the level of one upgrade kind. Init only names the row and joins it to the all
 * row; the level appears with the first Refresh, which the all row calls.
 */
namespace Quorvan;

/// <summary>The row of one basic upgrade.</summary>
public sealed class UIDevGridCell_BasicUpgrade : DevUpgradeRow
{
    [Bind] private readonly Text NameText = null!;
    [Bind] private readonly Text ValueText = null!;

    private UIDevGridCell_BasicUpgradeAll all = null!;

    public eStatus Kind { get; private set; }

    protected override string KindName => Localizing.Get(Localizing.GetKey(Kind, false));
    protected override string TypedName => $"{Kind}";

    public void Init(BasicUpgradeData line, UIDevGridCell_BasicUpgradeAll allRow)
    {
        Kind = line.Kind;
        Node.Name = $"{Kind}";
        NameText.Content = KindName;
        all = allRow;
        all.Rows.Add(this);
    }

    public override void Refresh()
    {
        Level.SetText(LevelOf(Kind));
        ValueText.Content = UserContainer.I.BasicUpgrade.GetValueText(Kind);
    }

    protected override void Edit(Func<int, int> change)
    {
        UserContainer.I.BasicUpgrade.SetLevel(Kind, change(LevelOf(Kind)));
        // Refreshes through the all row, since one edit can end or restore a shared level: 5, 5
        // and 6 show as 0 there. That call redraws this row too.
        all.Refresh();
    }
}
