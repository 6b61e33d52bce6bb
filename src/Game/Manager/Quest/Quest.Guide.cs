/*
 * Leads the player to the place where the current quest is done, as a coroutine that its caller
 * has to step. Each kind picks a tab first, then waits for any scrolling to its target, and then
 * may show the guide finger or open a popup. Kinds without a case end at once and leave the screen
 * as it is. Video quests take a path of their own, which looks for a place with an offer.
 */
namespace Quorvan;

// The way to where a quest is done.
public sealed partial class Quest
{
    public IEnumerator<Wait> CoShowGuide()
    {
        switch (Kind)
        {
            case eQuest.BasicUpgrade:
                SelectTab(UIGameTab.eTab.None);
                // The finger waits until the focus has finished, so it is not shown while the
                // panel is still moving.
                yield return Wait.For(UI.BasicUpgrade!.CoFocus(SubKind_BasicUpgrade));
                ShowFinger();
                break;
            case eQuest.HighestStage or eQuest.StageClear:
                SelectTab(UIGameTab.eTab.None);
                // Outside the infinity wave only the tab changes and no finger is shown.
                if (GameProcess.I.IsInfinityWave)
                    ShowFinger();
                break;
            case eQuest.MonsterKill:
                SelectTab(UIGameTab.eTab.None);
                break;
            case eQuest.Gacha:
                SelectTab(UIGameTab.eTab.Shop);
                yield return Wait.For(UI.UIShop!.CoFocusToGacha(SubKind_Category));
                // isSub is true when the diamonds do not cover the large draw: at a cost of 100, a
                // player with 99 gets true and one with 100 gets false.
                ShowFinger(isSub: !UserContainer.I.Check(eCurrency.Dia, DataTable.Info.GachaLargeCost));
                break;
            case eQuest.HighestFairy or eQuest.FairySummon or eQuest.FairyMerge or eQuest.FairyUpgrade:
                SelectTab(UIGameTab.eTab.Fairy);
                ShowFinger();
                break;
            case eQuest.Ads:
                yield return Wait.For(CoShowVideo());
                break;
            case eQuest.DungeonClear or eQuest.HighestDungeon:
                SelectTab(UIGameTab.eTab.Dungeon);
                // At difficulty 0 the player is only brought to the tab.
                if (UserContainer.Dungeon.Dungeons[SubKind_Dungeon].Difficulty != 0)
                    ShowFinger();
                break;
            case eQuest.Minigame or eQuest.MinigamePlay:
                SelectTab(UIGameTab.eTab.None);
                ShowFinger();
                break;
            case eQuest.BattleAcademy:
                SelectTab(UIGameTab.eTab.Agit);
                UI.ShowPopup<UIBattleAcademy>(academy => academy.Show());
                break;
            case eQuest.CostumeLevelUp:
                SelectTab(UIGameTab.eTab.Character);
                // Has to come before the check below, which asks whether this page has become
                // active.
                UI.I.UICharacter!.SelectTab(UICharacter.eTab.Costume, true);

                // The page may still be locked, and the lesson of the first visit has the player open the panel himself.
                if (ContentObserver.I.IsTutorialRunning || UI.Costume is not { IsActive: true })
                    break;

                UI.Costume.Select(UI.Costume.GetCurrentCostumeCell(UserContainer.Costume.CurrentCostume), ignoreReselection: true);
                ShowFinger();
                break;
            case eQuest.ResearchLevel:
                SelectTab(UIGameTab.eTab.Agit);
                UI.ShowPopup<UILab>(lab => lab.Show());
                break;
            case eQuest.TimeBox:
                SelectTab(UIGameTab.eTab.None);
                yield return Wait.For(UI.BasicUpgrade!.CoFocusTimeBox());
                ShowFinger();
                break;
        }
    }

    /// <summary>Leads to the first place that has a video on offer.</summary>
    private static IEnumerator<Wait> CoShowVideo()
    {
        // The order is the priority: an inactive meditation buff, then a shop video, then one in
        // the daily quests. If none is on offer, nothing happens.
        if (UserContainer.Meditation.Buffs.Exists(buff => !buff.IsActive))
        {
            SelectTab(UIGameTab.eTab.None);
            ShowFinger();
        }
        else if (UserContainer.Shop.IsAdAvailable)
        {
            SelectTab(UIGameTab.eTab.Shop);
            yield return Wait.For(UI.UIShop!.CoFocusToGacha(eCategory.Gear));
        }
        else if (UserContainer.Quest.IsAdAvailable)
        {
            UI.ShowPopup<UIDailyQuest>();
        }
    }

    private static void SelectTab(UIGameTab.eTab tab) => UI.GameTab!.SelectTab(tab);

    private static void ShowFinger(bool isSub = false) => GuideQuestObserver.I.ShowGuideFinger(removableSelf: true, isSub: isSub);
}
