namespace Quorvan;

/// <summary>Presents, one after another, the fairies that a longer pedigree has brought within reach.</summary>
public sealed class UINewFairyPedigree : UIBase
{
    /// <summary>More than so many are made smaller.</summary>
    private const float FairiesInTheLight = 2;

    [Bind] private readonly Node Content = null!;
    [Bind] private readonly Button OkButton = null!;

    /// <param name="minLevel">The highest level before; it is not shown.</param>
    public void Show(int minLevel, int maxLevel)
    {
        Show(withTween: true);
        SoundManager.I.PlayPopup();
        VibrateManager.I.ViberateIOS();
        Run(CoShow(DataTable.I.GetFairyDataList().FindAll(row => row.TID > minLevel && row.TID <= maxLevel)));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        OkButton.Clicked += Hide;
    }

    private IEnumerator<Wait> CoShow(List<FairyData> fairies)
    {
        Content.Scale = new Vector2(Math.Min(1, FairiesInTheLight / fairies.Count));
        var cells = new Cells<UIGridCellFairyPedigree>(Content).Add(fairies, (cell, row) => cell.Init(row));
        yield return Wait.For(cells);
        foreach (var cell in cells.All)
        {
            SoundManager.I.PlaySFX("sfx_ui_meditation_upgrade");
            yield return Wait.For(cell.CoShow());
        }

        OkButton.SetActive(true);
    }
}
