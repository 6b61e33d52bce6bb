namespace Quorvan.Tests;

public sealed class ShortCutTests
{
    [Theory]
    [InlineData(eShortCut.CloseAll, UIGameTab.eTab.None, null)]
    [InlineData(eShortCut.Gacha, UIGameTab.eTab.Shop, null)]
    [InlineData(eShortCut.Fairy, UIGameTab.eTab.Fairy, null)]
    [InlineData(eShortCut.Meditation, UIGameTab.eTab.Character, "UIMeditation")]
    [InlineData(eShortCut.BattleAcademy, UIGameTab.eTab.Character, "UIBattleAcademy")]
    [InlineData(eShortCut.Lab, UIGameTab.eTab.Character, "UILab")]
    [InlineData(eShortCut.DungeonPuddingRush, UIGameTab.eTab.Dungeon, "UIDungeonEnter")]
    [InlineData(eShortCut.DungeonPuddingRush, UIGameTab.eTab.Dungeon, null)]
    public void A_tip_closes_its_popup_and_leads_on_but_not_into_a_locked_dungeon(eShortCut kind, UIGameTab.eTab tab, string? popup)
    {
        using var scene = GameScene.Advanced();
        var host = scene.Host;
        int kitchen = DataTable.I.GetDungeonDisplayData(eBattleContent.PuddingRush)!.TID;
        UserContainer.Basic.ContentUnlockStates[DataTable.I.GetContentUnlockData(eContentUnlock.Dungeon, kitchen)!.TID] = popup is not null;
        UI.GameTab!.SelectTab(UIGameTab.eTab.Character);
        UIGameTab.eTab? tabAtCallback = null;
        UI.ShowPopup<UINotice>(holder =>
        {
            holder.Show(withTween: true);
            UI.Create<UIGridCellShortCut>(holder.GetRoot(), tip =>
            {
                tip.Init(holder, kind, "tip_hold", "icon_status_attack");
                tip.OnShortCut = () => tabAtCallback = UI.GameTab.CurrentTab;
            });
        });
        host.Run(0.5f);

        host.Tap("UIGridCellShortCut/ShortCutButton");
        host.Run(1);

        Assert.Equal(tab, tabAtCallback);
        Assert.Equal(popup is null ? [] : [popup], UI.I.PopupRoot.Children.Select(open => open.Name));
    }
}
