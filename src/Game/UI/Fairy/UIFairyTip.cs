namespace Quorvan;

/// <summary>Tells where the pudding for an upgrade is to be had, and leads there.</summary>
public sealed class UIFairyTip : UIBase
{
    [Bind] private readonly Node Layout = null!;

    public void Show()
    {
        Front.I.LoadLocked<UIGridCellShortCut>(nameof(UIGridCellShortCut), Layout, row =>
        {
            row.Init(this, eShortCut.DungeonPuddingRush, "assets_help_0002", "image_bottomtab_dungeon");
            row.OnShortCut = () => UI.Get<UIFairyUpgrade>()?.Hide();
            Show(withTween: false);
        });
    }
}
