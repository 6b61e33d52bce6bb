/*
 * Points the lesson's finger at a target and holds the lesson until the player has done what is
 * asked. CoGuide picks a coroutine by the step's name, and CoPointUntil is the common core: load
 * the finger, poll a condition, take the finger away. One finger is held at a time, in
 * shownFinger, so a new one replaces the last. Conditions read the finger itself, the player's
 * data, or flags that the mini-game's callbacks set. Touch locks taken by hand lie on the runner's
 * stack and must be given back in pairs.
 */
using static Quorvan.UIGuideFinger;

namespace Quorvan;

// The steps of a lesson that show the finger and wait until the player has done what it asks.
public sealed partial class ContentObserver
{
    /// <summary>
    /// The order decides: hiding the finger beats the table, and a black background in the table
    /// beats isMinigame. A mini-game finger with that background therefore gets BlackFocus and not
    /// NoTouchLock.
    /// </summary>
    public static eFlag CalcFingerFlag(int tid, bool isNotUseFinger = false, bool isMinigame = false)
    {
        if (isNotUseFinger)
            return eFlag.BlackFocus | eFlag.NotUseFinger;
        if (DataTable.I.GetGuideFingerData(tid) is { IsShowBlackBackground: true })
            return eFlag.BlackFocus;
        return isMinigame ? eFlag.NoTouchLock : eFlag.None;
    }

    private static void ScrollToTarget(GuideFingerData finger)
    {
        // Of 10 children, index 0 gives 1, index 5 gives 0.5 and index 9 gives 0.1. Without the
        // cast the division would be done in integers and give 0 for each child.
        if (UI.Get(finger.TargetParentName, finger.TargetPath) is { } target && target.GetAbove<ScrollView>() is { } list)
            list.NormalizedPosition = 1 - (float)target.SiblingIndex / list.Content.Children.Count;
    }

    /// <summary>
    /// Gold that has dropped to the cost or below ends the step as well, or a player who runs out
    /// before the level is reached would be held here.
    /// </summary>
    private static bool IsLongPressLearned() =>
        UserContainer.I.BasicUpgrade.GetInfo(eStatus.Health) is var health
        && (health.Level >= DataTable.Info.LongPress_TutorialLevel || UserContainer.Basic.Gold <= health.Cost);

    /// <summary>
    /// The old finger goes only when the new one has loaded, so there is no gap between them. The
    /// finger's row must exist.
    /// </summary>
    private IEnumerator<Wait> CoShowTutorialFinger(int tid, eFlag flags) => CoCreate<UIGuideFinger>(finger =>
    {
        HideTutorialFinger();
        shownFinger = finger;
        finger.Init(DataTable.I.GetGuideFingerData(tid)!, flags);
    });

    private void HideTutorialFinger()
    {
        UITutorialFinger?.ReleaseLongPress();
        UITutorialFinger?.Remove();
        shownFinger = null;
    }

    private bool IsFingerPressed() => UITutorialFinger is { IsTargetPressed: true };

    private IEnumerator<Wait> CoGuide(string name, int finger)
    {
        // Choosing a guide does not start it: these iterators run only once they are waited for
        // below. The guards of the fairy steps are checked once, here.
        var guide = name switch
        {
            "_" => CoPointUntil(finger, IsFingerPressed),
            "minigame_wait_put" or "minigame_wait_lope_active" or "minigame_cannon" => CoMinigameGuideFinger(name, finger),

            // The screen is not blocked, so the charger gets each tap by itself; handed on as well, it would count twice.
            "DroneAmmo" => CoPointUntil(finger, () => DroneManager.I.IsSufficientTutorial, eFlag.NoTouchLock | eFlag.NoTouchTarget),
            "time_box" => CoGuideTimeBox(finger),
            "equip_check_weapon" => CoGuideEquip<UIGearDetail>(finger, () => UserContainer.Gear.Slots[eGear.Weapon] > 0),
            "equip_check_body" => CoGuideEquip<UIGearDetail>(finger, () => UserContainer.Gear.Slots[eGear.Body] > 0),
            "equip_check_skill" => CoGuideEquipSkill(finger),
            "fairy_summon" when FairyFarm.I.Controller!.PossibleSummonTutorial() => CoGuideFairy(finger, IsFingerPressed),
            "fairy_merge" when FairyFarm.I.Controller!.PossibleMergeTutorial() => CoGuideFairy(finger, HasFairyCome),
            "Expeditions" => CoGuideExpeditions(finger),
            "tutorial_fairy_blessing" => CoGuideBlessing(finger),
            "long_press_button" => CoGuideLongPress(finger),
            "dungeon" => CoGuideInList(finger),
            _ => null,
        };
        // Null also comes from a fairy step whose guard failed. The lesson then moves on instead
        // of waiting for a summon or merge that is not possible.
        if (guide is not null)
            yield return Wait.For(guide);
    }

    /// <summary>
    /// A condition that is already met does not skip the finger, which is loaded first and then
    /// removed.
    /// </summary>
    private IEnumerator<Wait> CoPointUntil(int finger, Func<bool> isDone, eFlag? flags = null)
    {
        yield return Wait.For(CoShowTutorialFinger(finger, flags ?? CalcFingerFlag(finger)));
        yield return Wait.Until(isDone);
        HideTutorialFinger();
    }

    private IEnumerator<Wait> CoMinigameGuideFinger(string name, int finger)
    {
        FindMinigameTargets();
        // The flags are cleared when a lesson starts outside the game scene, and then only ever
        // set by the callbacks, apart from the reset below.
        Func<bool> isDone = name switch
        {
            "minigame_wait_put" => () => IsMinigamePut,
            "minigame_wait_lope_active" => () => IsMinigamePut && IsMinigameActiveRope,
            _ => () => IsUseSlimeCannon,
        };
        yield return Wait.For(CoPointUntil(finger, FollowPlayer, CalcFingerFlag(finger, isMinigame: true)));
        // Uses up this put, so that a later rope step waits for a new one and is not half done
        // from the start.
        if (name == "minigame_wait_put")
            IsMinigamePut = false;

        // He is free to take an end off again, or to hang it on another pin than the one shown.
        bool FollowPlayer()
        {
            // Runs at each check of the wait, so the targets follow what the player does until the
            // step is done.
            FindMinigameTargets();
            return isDone();
        }
    }

    private IEnumerator<Wait> CoGuideTimeBox(int finger)
    {
        yield return Wait.For(UI.BasicUpgrade!.CoFocusTimeBox());
        yield return Wait.For(CoShowTutorialFinger(finger, CalcFingerFlag(finger)));
        // Gives back the lock from CoWaitForTimeBox, and only now that the finger is up. Loading
        // the finger took and returned one of its own, so the stack went 1, 2, 1 and is now empty.
        ReleaseTouchLock();
        yield return Wait.Until(IsFingerPressed);
        HideTutorialFinger();
    }

    private IEnumerator<Wait> CoGuideEquip<T>(int finger, Func<bool> isEquipped) where T : UIBase
    {
        yield return Wait.Until(() => UI.Get<T>() is { IsOpened: true });
        // The slot may be filled already, for instance when the lesson is played again. Then the
        // window is closed for the player and no finger appears.
        if (isEquipped())
            UI.Get<T>()!.Hide();
        else
            yield return Wait.For(CoPointUntil(finger, IsFingerPressed));
    }

    private IEnumerator<Wait> CoGuideEquipSkill(int finger)
    {
        yield return Wait.For(CoGuideEquip<UISkillDetail>(finger, () => UserContainer.Skill.Slots[0] > 0));
        SwitchAutoSkillOff();
    }

    private static bool HasFairyCome() => FairyFarm.I.TutorialStep != FairyFarm.eTutorialStep.None;

    /// <summary>A summon or a merge, and then the popup if it has brought a new kind of fairy.</summary>
    private IEnumerator<Wait> CoGuideFairy(int finger, Func<bool> isDone)
    {
        // Must be reset before the finger shows, or the result of an earlier summon would pass for
        // this one.
        FairyFarm.I.TutorialStep = FairyFarm.eTutorialStep.None;
        yield return Wait.For(CoPointUntil(finger, isDone));
        // After a summon the tap comes before the fairy, so touches stay blocked in between. A
        // merge has already waited for the fairy, and passes.
        yield return Wait.For(CoLocked(Wait.Until(HasFairyCome)));
        if (FairyFarm.I.TutorialStep == FairyFarm.eTutorialStep.Popup)
            yield return Wait.For(CoWaitForPopup(nameof(UINewFairy)));
    }

    /// <summary>The lock lasts until the board is ready: one that was closed before would never become so.</summary>
    private IEnumerator<Wait> CoGuideExpeditions(int finger)
    {
        TakeTouchLock();
        yield return Wait.For(CoPointUntil(finger, IsFingerPressed));
        yield return Wait.Until(() => UI.Exists<UIBulletinBoard>());

        var board = UI.Get<UIBulletinBoard>()!;
        board.Show(eBulletinType.FarawayExpeditions);
        yield return Wait.Until(() => board.IsReady);
        ReleaseTouchLock();
    }

    private IEnumerator<Wait> CoGuideBlessing(int finger)
    {
        yield return Wait.For(CoPointUntil(finger, IsFingerPressed));
        // The popup is not waited for, so the next step starts while it may still be open.
        UI.ShowPopup<UIFairyBlessing>(popup => popup.Show());
        UserContainer.Fairy.IsEndSoonFairyBlessingNotification = true;
    }

    private IEnumerator<Wait> CoGuideLongPress(int finger)
    {
        // Touches are blocked only while the upgrade is brought into focus; the press itself needs
        // them free.
        yield return Wait.For(CoLocked(Wait.For(UI.BasicUpgrade!.CoFocus(eStatus.Health))));
        yield return Wait.For(CoPointUntil(finger, IsLongPressLearned));
    }

    private IEnumerator<Wait> CoGuideInList(int finger)
    {
        // Scrolls first, so that the finger is placed on the target's new position.
        ScrollToTarget(DataTable.I.GetGuideFingerData(finger)!);
        yield return Wait.For(CoPointUntil(finger, IsFingerPressed));
    }
}
