/*
 * Checks the buildings of the kingdom tab: what a tap on a locked, open or unfinished one does,
 * and when the tab's red dot calls. Unlocking is simulated through ContentObserver or the player's
 * unlock states, without playing up to the needed stage.
 */
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

public class KingdomTests
{
    [Fact]
    public void A_locked_building_names_its_stage_and_comes_to_life_when_it_opens()
    {
        using var game = new GameScene(stage: 25, wave: GameDef.INFINITY_WAVE, level: 1000);
        UI.GameTab!.SelectTab(UIGameTab.eTab.Agit);
        game.Tap("Lab/RootButton");
        Assert.Equal(("Opens after stage 50", true), (game.Host.Read("UIToast"), game.Host.IsShown("Lab/LockIcon")));

        ContentObserver.I.UnlockObjects(DataTable.I.GetContentUnlockData(eContentUnlock.Agit, 2)!);
        Assert.Equal((true, false), (game.Host.IsShown("Lab/SkeletonGraphic"), game.Host.IsShown("Lab/Close")));
        game.Tap("Lab/TitleButton");
        Assert.True(UI.Exists<UILab>());
    }

    [Fact]
    public void The_tab_calls_for_a_research_only_once_the_lab_has_opened()
    {
        using var game = Idling();
        UserContainer.Basic.Currencies[eCurrency.FairyJewel] = 100_000;
        Assert.Equal(RedDot.eType.Normal, RedDot.I.GetStatus(RedDot.KEY_AGIT));

        // The jewels stay the same and only the lab's unlock state changes, so the call must
        // depend on both.
        UserContainer.Basic.ContentUnlockStates[DataTable.I.GetContentUnlockData(eContentUnlock.Agit, 2)!.TID] = false;
        Assert.Equal(RedDot.eType.None, RedDot.I.GetStatus(RedDot.KEY_AGIT));
    }

    [Fact]
    public void A_building_site_opens_nothing_and_a_tap_beside_a_roof_closes_the_tab()
    {
        using var game = Idling();
        game.OpenTab(UIGameTab.eTab.Agit);
        game.Tap("Clockmaker/RootButton");
        Assert.Equal((0, true), (UI.GetCount(), game.Host.IsShown("Clockmaker/Construction")));

        // Near a corner of the button's rectangle but beside the roof, so the tap must miss the
        // building and close the tab.
        game.Host.Tap(game.Host.Find("BattleAcademy/RootButton").WorldRect.At(new Vector2(0.1f, 0.9f)));
        Assert.Equal(UIGameTab.eTab.None, UI.GameTab!.CurrentTab);
    }
}
