/*
 * Rewrites the level of one fairy upgrade from four buttons. Each click ends in SetLevel, which
 * changes the level through FairyFarm, redraws the row above and marks the upgrade screen, if
 * there is one, as upgraded. The upgrade is read from that row at each click, so the panel keeps
 * no copy of it.
 */
namespace Quorvan;

/// <summary>Sets the level of the farm's upgrade in whose row it sits.</summary>
public sealed class UIDevFairyUpgrade : UIDevPopupBase
{
    [Bind(From.Above)] private readonly UIGridCellFairyUpgrade GridCellUI = null!;
    [Bind] private readonly Button Subtract1Button = null!;
    [Bind] private readonly Button Set1Button = null!;
    [Bind] private readonly Button Add1Button = null!;
    [Bind] private readonly Button SetMaxButton = null!;

    private FairyUpgradeDisplayData DisplayData => GridCellUI.DisplayData;
    private int LastLevel => DataTable.I.GetFairyUpgradeLastLevel(DisplayData.Kind);

    public void SetLevel(int level)
    {
        FairyFarm.I.SetLevel(DisplayData, level);
        GridCellUI.Refresh();
        UI.Get<UIFairyUpgrade>()?.IsUpgraded = true;
    }

    /// <summary>
    /// SetLevel does not clamp, so this does: at level 1 a step of -1 gives 0 and is raised back to
    /// 1.
    /// </summary>
    public void AddLevel(int levels) => SetLevel(Math.Clamp(UserContainer.Fairy.UpgradeLevels[DisplayData.TID] + levels, 1, LastLevel));

    protected override void Start()
    {
        Subtract1Button.Clicked += () => AddLevel(-1);
        Set1Button.Clicked += () => SetLevel(1);
        Add1Button.Clicked += () => AddLevel(1);
        SetMaxButton.Clicked += () => SetLevel(LastLevel);
    }
}
