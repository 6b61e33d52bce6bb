/*
 * Carries out the single steps of a lesson. CoPlayTutorial waits for CoPlayStep once per step,
 * which hands back a coroutine that lasts as long as the step, or CoActAtOnce for those done in
 * one go. Steps share the battle's pause, the touch locks and the line and finger on show, so one
 * may rely on what an earlier one left behind. Rows opened by Unlock steps are only collected here
 * and recorded when the lesson ends, while gifts are noted at once, in PaidTutorialSteps.
 */
namespace Quorvan;

// What each step of a lesson does. A function or a name that is not known does nothing.
public sealed partial class ContentObserver
{
    private const int ExpeditionUnlockTID = 70001;

    /// <summary>True the first time only: a lesson that was cut short is played again, but its gifts are not given again.</summary>
    private static bool TakeGift(TutorialData step)
    {
        var paid = UserContainer.Basic.PaidTutorialSteps;
        if (paid.Contains(step.TID))
            return false;

        // Kept per step, so two gifts in one lesson are paid separately. EndTutorial removes the
        // lesson's entries once it is complete.
        paid.Add(step.TID);
        return true;
    }

    private static void RunCustom(TutorialData step)
    {
        switch (step.StringParam)
        {
            case "fairy_move_start":
                FairyFarm.I.MovableFairy = true;
                GuideQuestObserver.I.Observe(eQuest.ContentUnlock);
                break;
            case "fairy_move_stop": FairyFarm.I.MovableFairy = false; break;
            case "fairy_show_equip_guide": FairyFarm.I.VisibleDragGuide = true; break;
            case "fairy_hide_equip_guide": FairyFarm.I.VisibleDragGuide = false; break;
            case "gear_free": UI.UIShop?.ShowTutorialButton(eCategory.Gear); break;
            case "skill_free":
                UI.UIShop?.ShowTutorialButton(eCategory.Skill);
                SwitchAutoSkillOff();
                break;
            // Written to the record at once and not collected like an Unlock step, so it stays
            // even if the lesson is stopped later.
            case "expedition_unlock": States[ExpeditionUnlockTID] = true; break;
            case "minigame_show_exit_button": Minigame.ShowExitButton(true); break;
            // TakeGift runs inside the callback, so the gift is noted when the popup is set up and
            // not when the step begins.
            case "tutorial_fairy_blessing": UI.ShowPopup<UINewBlessing>(popup => popup.Present(withGift: TakeGift(step))); break;
            // The guard itself notes the gift. On a replay it is false, no case matches, and no
            // gold is added.
            case "long_press_button" when TakeGift(step): UserContainer.I.AddGold(step.IntParam); break;
            case "show_trial_chamber": UI.Dungeon?.ShowTrialChamber(true); break;
        }
    }

    /// <summary>The lesson on skills ends with a tap on the switch, which must turn it on and not off.</summary>
    private static void SwitchAutoSkillOff()
    {
        UserContainer.Skill.IsAutoSkill = false;
        UI.GameSkill?.SetOnOff();
    }

    private static void GiveBuddy(int tid, string textKey)
    {
        UI.EnqueuePopup<UINewBuddy>(popup => popup.Show(tid, textKey));
        // Ownership guards this gift, not TakeGift: a replay shows the popup again but gives
        // nothing. With no empty place in the preset the buddy is owned but not equipped.
        if (UserContainer.Buddy.Buddies[tid] is { IsOwned: false } buddy)
        {
            buddy.Give(1);
            UserContainer.I.RecalcItems(eCategory.Buddy);
            if (UserContainer.Buddy.Preset.FindEmptyIndex() is >= 0 and var slot)
                Battle.EquipBuddy(slot, tid);
        }

        GuideQuestObserver.I.Observe(eQuest.ContentUnlock);
    }

    private static void DropTimeBox(TutorialData step)
    {
        var box = DataTable.I.GetTimeBoxData(step.IntParam)!;
        // The battle has to run while the box drops; CoWaitForTimeBox pauses it again.
        PauseBattle(false);
        // A replay adds no second box, but the drop below is still shown.
        if (TakeGift(step))
            TimeBoxManager.I.AddTimeBox(box);
        TimeBoxManager.I.InstantiateTimeBoxMainStage(box);
    }

    /// <summary>
    /// FocusOn ends as soon as its focus has loaded and leaves it standing, until FocusOff, the
    /// next finger or the end of the lesson removes it.
    /// </summary>
    private IEnumerator<Wait> CoPlayStep(ContentUnlockData row, TutorialData step, List<int> unlocked) => step.Function switch
    {
        eTutorialFunction.Line => CoShowLine(step.StringParam),
        eTutorialFunction.Wait => CoLocked(Wait.RealSeconds(step.FloatParam)),
        eTutorialFunction.WaitForPopup => CoWaitForPopup(step.StringParam),
        eTutorialFunction.FocusOn => CoShowTutorialFinger(step.IntParam, CalcFingerFlag(step.IntParam, isNotUseFinger: true)),
        eTutorialFunction.GuideFinger => CoGuide(step.StringParam, step.IntParam),
        eTutorialFunction.WaitCanUseSkill => CoLocked(Wait.For(CoFightUntilUsable(step.IntParam))),
        eTutorialFunction.WaitForTimeBox => CoWaitForTimeBox(),
        _ => CoActAtOnce(row, step, unlocked),
    };

    private IEnumerator<Wait> CoActAtOnce(ContentUnlockData row, TutorialData step, List<int> unlocked)
    {
        switch (step.Function)
        {
            case eTutorialFunction.Custom: RunCustom(step); break;
            case eTutorialFunction.FocusOff: HideTutorialFinger(); break;
            // Only 0 pauses. A value of 0.5 lets the battle run just as 1 does.
            case eTutorialFunction.TimeScale: PauseBattle(step.FloatParam == 0); break;
            case eTutorialFunction.Buddy: GiveBuddy(step.IntParam, step.StringParam); break;
            case eTutorialFunction.CharacterTab: ShowCharacterPage(Enum.Parse<UICharacter.eTab>(step.StringParam)); break;
            // 0 stands for the lesson's own row. It is not collected, since EndTutorial records
            // that row anyway.
            case eTutorialFunction.Unlock when step.IntParam == 0: UnlockObjects(row); break;
            case eTutorialFunction.Unlock:
                // The cover comes off now, but the state waits for EndTutorial, so a lesson cut
                // short leaves the row unrecorded.
                unlocked.Add(step.IntParam);
                UnlockObjects(DataTable.I.GetContentUnlockData(step.IntParam)!);
                break;
            case eTutorialFunction.UnlockSkillSlot: UnlockSkillSlot(row.KindValue, withDirection: true); break;
            case eTutorialFunction.ShopTab: UI.UIShop?.SelectTab(Enum.Parse<UIShop.eTab>(step.StringParam)); break;
            case eTutorialFunction.FairyTab: UI.GameTab?.SelectTab(UIGameTab.eTab.Fairy); break;
            case eTutorialFunction.DropTimeBox: DropTimeBox(step); break;
            case eTutorialFunction.ChangeTimeBox: TimeBoxManager.I.SetTimeBoxUnlockTime(0, Clock.Now.AddSeconds(step.IntParam)); break;
        }

        // Makes the method an iterator, as it has no other yield; the switch above runs when the
        // step is waited for.
        yield break;
    }

    private static IEnumerator<Wait> CoFightUntilUsable(int slot)
    {
        var hero = Battle.MainHero!;
        PauseBattle(false);
        hero.ResetSkill();
        // An empty slot counts as usable, or the lesson would wait for a skill that is not there.
        // The battle must run meanwhile, and is paused again after.
        yield return Wait.Until(() => hero.EquippedSkills[slot]?.Usable(isManual: true) ?? true);
        PauseBattle(true);
    }

    private IEnumerator<Wait> CoShowLine(string key)
    {
        // Consecutive lines share one view, which is loaded for the first of them only.
        if (UITutorialLine is null)
            yield return Wait.For(CoCreate<UITutorialLine>(line => shownLine = line));

        SoundManager.I.PlaySFX("sfx_ui_speech_bubble");
        UITutorialLine?.Show(key);
        // A view that no longer exists ends the wait too, not only one that has gone inactive.
        yield return Wait.Until(() => UITutorialLine is not { IsActive: true });
    }

    /// <summary>Loads the line or the finger. One that arrives after its lesson was stopped is given back.</summary>
    private IEnumerator<Wait> CoCreate<T>(Action<T> onLoaded) where T : Component
    {
        // Taken before loading starts, to tell on arrival whether the same lesson still runs.
        // CoPlayTutorial lets a frame pass before its first step, so the routine is already set
        // here.
        var lesson = TutorialRoutine;
        return CoLocked(Wait.For(UI.Create<T>(IsInGameScene ? UI.I.TutorialRoot : MinigamePopupRoot!, view =>
        {
            if (TutorialRoutine == lesson)
                onLoaded(view);
            else
                view.Node.Release();
        })));
    }

    private IEnumerator<Wait> CoWaitForPopup(string className)
    {
        // Touches are blocked only until the popup appears; after that the player must be able to
        // close it.
        yield return Wait.For(CoLocked(Wait.Until(() => UI.Exists(className))));
        yield return Wait.Until(() => !UI.Exists(className));
    }

    /// <summary>Leaves a touch lock taken; the finger "time_box" gives it back.</summary>
    private IEnumerator<Wait> CoWaitForTimeBox()
    {
        yield return Wait.Until(() => !Battle.IsTimeBoxSpawning && Battle.IsMainStage);
        TakeTouchLock();
        var shelf = TimeBoxManager.I.UITimeBox!;
        shelf.SetActive(true);
        // The shelf must really be active before the lesson goes on, since the finger comes next.
        yield return Wait.Until(() => shelf.Node.IsActive);
        PauseBattle(true);
        CloseScreens();
    }

    private void ShowCharacterPage(UICharacter.eTab page)
    {
        var screen = UI.I.UICharacter!;
        // Tells EndTutorial and PutOffTutorial to release the scroll lock taken below; without it
        // the page would stay fixed after the lesson.
        IsUseCharacterTab = true;
        screen.SetScollPosition(page, 1);
        screen.SetScrollLock(true);
        screen.SelectTab(page, withTab: true);
    }
}
