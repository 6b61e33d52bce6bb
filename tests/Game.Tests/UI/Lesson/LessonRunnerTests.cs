/*
 * Runs the lesson runner on short step lists and checks what the player would notice: the speed of
 * the clock, touch locks, popups, the finger and the saved record. Begin writes the steps into the
 * tables before the game starts and connects the analytics double, so the cleared steps can be
 * read back by number. A test then starts the lesson with PlayTutorial or Unlock, runs the host
 * for a set time or until a condition holds, and often lets FollowLesson do the rest. A clock
 * scale of 0 means a halted battle, 1 a running one.
 */
using static Quorvan.eTutorialFunction;
using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.LessonScene;

namespace Quorvan.Tests;

/// <summary>The runner, on lessons that are made up for the case.</summary>
public sealed class LessonRunnerTests
{
    /// <summary>
    /// TIDs of content unlock rows. The made-up steps are attached to one of them, and that row's
    /// state tells whether the lesson has been recorded.
    /// </summary>
    private const int Story = 90001, GoldCave = 10802, DungeonTab = 10800, FirstBox = 60100;

    /// <summary>
    /// Shows the tutorial line and waits for a tap, which holds a lesson at a known point while a
    /// test looks around.
    /// </summary>
    private static readonly (eTutorialFunction, int, string) Speech = (eTutorialFunction.Line, 0, "story_star_1");

    /// <summary>
    /// The test framework creates the class anew for each case, so no cleared steps carry over from
    /// another.
    /// </summary>
    private readonly TestAnalytics reported = new();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_step_takes_a_cover_off_at_once_while_the_record_waits_for_the_end(bool uncoversTab)
    {
        // An Unlock step with 0 takes off the cover of the lesson's own row, one with a TID that
        // of the named row. The speech between them keeps the lesson open for the check in the
        // middle.
        using var game = Begin(GoldCave, [(Unlock, 0, "_"), Speech, (Unlock, uncoversTab ? DungeonTab : 0, "_")]);
        Lessons.PlayTutorial(GoldCave);
        game.Host.Run(1);
        var cover = UI.Dungeon!.Node.GetAllBelow<ContentLock>().Find(cover => cover.Data?.TID == GoldCave)!;
        // The cover is already gone while the saved state still says closed, so a lesson broken
        // off here would remain due.
        Assert.False(cover.IsLock || Progress.ContentUnlockStates[GoldCave]);

        game.FollowLesson();

        Assert.True(Progress.ContentUnlockStates[GoldCave] && !Lessons.IsLock(eContentUnlock.Dungeon));
        // The dungeon content counts as open in both cases, but the cover on its tab goes only if
        // a step has named it.
        Assert.Equal(!uncoversTab, Lessons.IsLockObject(eContentUnlock.Dungeon));
    }

    [Fact]
    public void The_battle_runs_while_the_first_box_flies_and_the_lock_lasts_until_the_finger_shows()
    {
        using var game = Begin(
            FirstBox, [(DropTimeBox, 401, "_"), (WaitForTimeBox, 0, "_"), (GuideFinger, 24, "time_box"), (ChangeTimeBox, 3, "_")]);
        Lessons.Unlock(DataTable.I.GetContentUnlockData(FirstBox)!, withDirection: true);
        game.Host.Run(0.5f);
        // The clock runs although touches are locked: the flying box must not halt the battle.
        Assert.Equal((1, 0), (Clock.Scale, Front.I.TouchLockCount));

        // Tapped under the lock, so it must open nothing; the popup count of 0 below proves it.
        game.Host.Tap("SettingsButton");
        game.Host.RunUntil(() => reported.Cleared.Count == 2);
        // Once the wait for the box is cleared the clock stands still, but the lock is kept until
        // the finger appears, leaving no gap in which a tap could get through.
        Assert.Equal((0, 1, 0), (Clock.Scale, Front.I.TouchLockCount, UI.GetCount()));

        game.Host.RunUntil(() => Lessons.UITutorialFinger is not null);
        game.FollowLesson();

        Assert.Equal([1, 2, 3, 4], reported.Cleared);
        // The box lies in the inventory and no slot is filled, yet step 4, which changes a box in
        // a slot, is reported as cleared.
        Assert.Equal((1, 0), (UserContainer.TimeBox.TimeBoxInventory.Values.Sum(), UserContainer.TimeBox.TimeBoxSlots.Count));
        game.AssertBackOnTheRoad();
    }

    [Theory]
    [InlineData(GuideFinger, 3, "_")]
    [InlineData(WaitForPopup, 0, "UIMailBox")]
    public void A_lesson_that_waits_for_what_never_comes_frees_the_game_and_stays_due(eTutorialFunction step, int number, string name)
    {
        using var game = Begin(Story, [(step, number, name), Speech]);
        Lessons.PlayTutorial(Story);
        game.Host.Run(2);

        // Takes the target away from finger 3 after the lesson has begun. The other case needs no
        // help, since nothing here opens the mail box.
        game.Host.Find("UIGameTab/Character").SetActive(false);
        game.FollowLesson();

        // Exactly one error may be logged, and taking it out of the host's list marks it as
        // expected.
        Assert.Contains("leads nowhere", Assert.Single(game.Host.TakeErrors()).Message);
        // The speech after the dead step must not be shown either: the lesson is given up as a
        // whole and not merely moved on by one step.
        Assert.False(Progress.ContentUnlockStates.GetValueOrDefault(Story) || game.Host.IsShown("UITutorialLine"));
        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void While_a_lesson_runs_nothing_else_starts_resumes_or_goes_back()
    {
        // Neither the action nor the wait has a known name. Both steps must still be cleared, as
        // the report of 1, 2, 3 at the end shows.
        using var game = Begin(Story, [Speech, (Custom, 0, "no_such_action"), (GuideFinger, 3, "no_such_wait")]);
        Lessons.PlayTutorial(Story);
        game.Host.Run(1);

        // Four attempts to disturb the speech: another lesson, a resumed clock, the back button
        // and the defeat tip. None may change the clock or open a popup.
        Lessons.PlayTutorial(GoldCave);
        Battle.SetTimeMute(false);
        game.Host.PressBack();
        Battle.ShowDefeatTip();
        game.Host.Run(1);
        Assert.Equal((0, 0, false), (Clock.Scale, UI.GetCount(), game.Host.IsShown("UIPopup")));

        game.FollowLesson();
        Assert.Equal([1, 2, 3], reported.Cleared);
        // The refused lesson is not recorded, so it can still be played later.
        Assert.False(Progress.ContentUnlockStates[GoldCave]);
    }

    [Fact]
    public void A_lesson_takes_an_open_pass_away_with_its_currencies()
    {
        using var game = Begin(Story, [Speech]);
        // The pass is opened before the lesson starts, and brings its own currency cells into the
        // shared currency bar.
        UI.I.ShowPass(nameof(UINormalPass));
        game.Host.Run(1);
        Lessons.PlayTutorial(Story);
        game.Host.Run(1);

        var shown = UI.I.UICurrency!.UIGridCellCurrencies.Where(cell => cell.Value.IsActive).Select(cell => cell.Key);
        Assert.False(game.Host.IsShown(nameof(UINormalPass)));
        // Closing the pass is not enough: the bar has to return to showing diamonds alone.
        Assert.Equal([eCurrency.Dia], shown);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(60)]
    public void A_lesson_lets_a_dungeon_be_fought_that_is_entered_from_the_last_popup(int framesUntilItCloses)
    {
        using var game = Begin(Story, [Speech]);
        // The open settings popup keeps the lesson waiting, so the dungeon is started before the
        // first line has been shown.
        game.Tap("SettingsButton");
        Lessons.PlayTutorial(Story);
        game.Host.Run(1);

        Battle.StartDungeon(DungeonInfo.Of(Record(eBattleContent.GoldCave).DisplayData, 1));
        // With 0 the popup closes in the same frame in which the dungeon is started, with 60 only
        // sixty frames later. The lesson must give way to the fight in both cases.
        game.Host.Step(framesUntilItCloses);
        UI.I.CloseUIs();
        game.Host.RunUntil(() => Battle is { IsMainStage: false, IsWaveActive: true } && Clock.Scale == 1);
        Assert.Null(Lessons.UITutorialLine);

        Battle.Runaway();
        // The result screen has to be confirmed before the main stage returns, so each check tries
        // that first and then looks for the line that was held back.
        game.Host.RunUntil(() =>
        {
            ConfirmResult();
            return Lessons.UITutorialLine is not null;
        });
        Assert.Equal((true, 0, 0), (Battle.IsMainStage, Clock.Scale, UI.GetCount()));
    }

    [Fact]
    public void A_lesson_that_waits_for_a_popup_does_not_hold_up_the_battle_of_a_game_that_is_put_to_sleep_from_it()
    {
        using var game = Begin(Story, [Speech]);
        game.Tap("SettingsButton");
        Lessons.PlayTutorial(Story);
        game.Host.Run(1);
        // The waiting lesson has halted the clock, without which the check after falling asleep
        // would prove nothing.
        Assert.Equal(0, Clock.Scale);

        game.Tap("SleepModeButton");

        Assert.Equal((true, 1), (GameCamera.IsAsleep, Clock.Scale));
    }

    [Fact]
    public void A_lesson_that_is_stopped_in_a_wait_gives_its_touch_lock_back()
    {
        // Nothing here opens this popup, so the step keeps waiting and holds its touch lock.
        using var game = Begin(Story, [(WaitForPopup, 0, nameof(UINewBuddy))]);
        Lessons.PlayTutorial(Story);
        game.Host.Run(1);
        Assert.Equal(1, Front.I.TouchLockCount);

        Lessons.ChangeScene("Game");
        // The scene being left is called Game as well. Without these frames the wait below could
        // be met before the change has begun.
        game.Host.Step(2);
        game.Host.RunUntil(() => GameRun.SceneNames is ["Game"]);

        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void A_tap_on_the_drone_charger_under_the_finger_counts_once()
    {
        using var game = Begin(Story, [(GuideFinger, 26, "DroneAmmo")]);
        Lessons.PlayTutorial(Story);
        game.Host.Run(1);

        int taps = 0;
        // Ends when the finger has no point to press any more; the limit of 100 keeps a finger
        // that never leaves from hanging the test.
        for (; Lessons.UITutorialFinger?.PressPoint is { } charger && taps < 100; taps++)
        {
            game.Host.Tap(charger);
            game.Host.Step(2);
        }

        // If one tap counted twice, the finger would be gone after about half as many taps.
        Assert.Equal(DroneManager.Content.TutoClickCount, taps);
    }

    [Theory]
    [InlineData("equip_check_weapon", eGear.Weapon, false)]
    [InlineData("equip_check_weapon", eGear.Weapon, true)]
    [InlineData("equip_check_body", eGear.Body, false)]
    [InlineData("equip_check_body", eGear.Body, true)]
    public void The_finger_asks_for_a_piece_of_gear_only_if_none_is_worn_there(string wait, eGear slot, bool isWorn)
    {
        using var game = Begin(Story, [(GuideFinger, 1, wait)], PointingAtEquip<UIGearDetail>());
        UserContainer.I.GachaTutorial(eCategory.Gear);
        var piece = UserContainer.Gear.Parts.First(gear => gear.IsOwned && gear.Data.Type == slot).Data;
        // A TID of 0 leaves the slot empty, so the finger has something to ask for.
        Battle.EquipGear(slot, isWorn ? piece.TID : 0);
        Lessons.PlayTutorial(Story, firstEntry: true);
        CharacterSamples.Open(UICharacter.eTab.Gear);
        game.Host.Run(0.5f);
        UI.ShowPopup<UIGearDetail>(popup => popup.Show(piece, isDescPopup: false));
        game.Host.Run(0.6f);
        // The finger appears only for the empty slot. With a piece worn, the step is passed over.
        Assert.Equal(!isWorn, Lessons.UITutorialFinger is not null);

        game.FollowLesson();
        // Holds on both ways: the player has put the piece on by following the finger, or has worn
        // it from the start.
        Assert.Equal(piece.TID, UserContainer.Gear.Slots[slot]);
    }

    [Fact]
    public void A_focus_stays_over_a_line_until_it_is_taken_off_and_the_steps_between_steer_time_and_shop()
    {
        // TimeScale takes its number from FloatParam, which Begin fills from the same 1. The
        // second speech keeps the lesson running while the later steps are checked.
        using var game = Begin(Story, [(FocusOn, 3, "_"), (ShopTab, 0, "Event"), Speech, (FocusOff, 0, "_"), (TimeScale, 1, "_"), Speech]);
        UI.UIShop!.UnlockTab(UIShop.eTab.Event);
        Lessons.PlayTutorial(Story);
        game.Host.Run(1.5f);
        Assert.True(game.Host.IsShown("TutorialRoot/Focus"));
        // The focus is shown through the finger's object but offers no point to press, so a
        // follower has to tap the line instead.
        Assert.Equal((null, 0), (Lessons.UITutorialFinger!.PressPoint, Clock.Scale));
        Assert.True(UI.UIShop.Node.FindBelow("EventView")!.IsActive);

        game.Host.Tap(Lessons.UITutorialLine!.Node);
        game.Host.Run(0.5f);

        // One tap on the line carries the lesson through FocusOff and TimeScale to the last
        // speech: no finger, a running clock and a lesson that has not ended.
        Assert.Equal((null, 1, true), (Lessons.UITutorialFinger, Clock.Scale, Lessons.IsTutorialRunning));
    }

    [Fact]
    public void The_battle_runs_under_the_touch_lock_until_the_skill_can_be_cast()
    {
        // The skill is equipped before the lesson starts, as the step waits for the one in the
        // first slot.
        using var game = Begin(Story, [(WaitCanUseSkill, 0, "_"), Speech]);
        UserContainer.I.GachaTutorial(eCategory.Skill);
        UserContainer.Skill.UnlockSlot(0);
        Battle.EquipSkill(0, 1005);
        Lessons.PlayTutorial(Story);
        game.Host.Step(3);
        Assert.Equal((1, 1), (Clock.Scale, Front.I.TouchLockCount));

        game.Host.RunUntil(() => Lessons.UITutorialLine is not null);
        // Two more frames let the halt of the clock and the release of the lock settle. The skill
        // must still be usable then.
        game.Host.Step(2);

        Assert.Equal((0, 0, true), (Clock.Scale, Front.I.TouchLockCount, Hero.EquippedSkills[0]!.Usable(isManual: true)));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1002)]
    public void The_finger_asks_for_a_skill_only_if_the_first_slot_is_empty_and_casting_is_left_to_the_player(int worn)
    {
        using var game = Begin(Story, [(GuideFinger, 1, "equip_check_skill")], PointingAtEquip<UISkillDetail>());
        UserContainer.I.GachaTutorial(eCategory.Skill);
        UserContainer.Skill.UnlockSlot(0);
        // Switched on beforehand, so that the final false can only come from the lesson, whether
        // or not the finger was needed.
        UserContainer.Skill.IsAutoSkill = true;
        Battle.EquipSkill(0, worn);
        Lessons.PlayTutorial(Story, firstEntry: true);
        UI.ShowPopup<UISkillDetail>(popup => popup.Show(DataTable.I.GetSkillData(1005)!, isSlot: false, isDescPopup: false));
        game.Host.Run(0.6f);

        game.FollowLesson();

        // An empty slot (0) ends with 1005, the skill of the open popup; a slot with 1002 keeps
        // it, as the finger does not ask for a replacement.
        Assert.Equal((worn == 0 ? 1005 : worn, false), (UserContainer.Skill.Slots[0], UserContainer.Skill.IsAutoSkill));
    }

    [Fact]
    public void The_hint_to_equip_a_fairy_glides_from_her_to_its_target()
    {
        using var game = Begin(Story, [(FairyTab, 0, "_"), (GuideFinger, 41, "_")],
            new TestTables().Change<GuideFingerData>(new { Type = eGuideFinger.FairyEquip }, row => row.TID == 41));
        Lessons.Unlock(DataTable.I.GetContentUnlockData(eContentUnlock.Fairy, 0)!, withDirection: false);
        FairyFarm.I.SummonForDev(1);
        game.Host.Run(3);
        // Closes whatever the unlock and the summoning have brought up, since an open popup would
        // hold the lesson back.
        UI.I.CloseUIs();
        Lessons.PlayTutorial(Story);
        game.Host.Run(1);

        // The way of the drag is given in world coordinates, from the centre of the fairy to the
        // centre of the button.
        Assert.Equal(
            (FarmScene.Fairy(1).Node.WorldRect.Center, game.Host.Find("SummonLongPressButton").WorldRect.Center),
            Lessons.UITutorialFinger!.DragWay);
    }

    [Fact]
    public void The_finger_of_the_blessing_leads_to_its_offer_and_spares_the_reminder_of_that_day()
    {
        using var game = Begin(Story, [(GuideFinger, 1, "tutorial_fairy_blessing")]);
        Lessons.PlayTutorial(Story);

        game.FollowLesson();

        // The offer opens only after the lesson has ended, so it gets up to two seconds to appear.
        game.Host.RunUntil(() => game.Host.IsShown(nameof(UIFairyBlessing)), limitSeconds: 2);
        Assert.True(UserContainer.Fairy.IsEndSoonFairyBlessingNotification);
    }

    [Fact]
    public void A_lesson_shortens_the_wait_of_the_box_in_the_first_slot()
    {
        using var game = Begin(Story, [(ChangeTimeBox, 3, "_")]);
        var box = DataTable.I.GetTimeBoxDataList()[0];
        TimeBoxManager.I.AddTimeBox(box);
        // The box goes into the inventory first and from there into slot 0, the one whose wait the
        // step shortens.
        TimeBoxManager.I.AddTimeBoxSlot(box);
        Lessons.PlayTutorial(Story);

        // The step sets the wait to 3 seconds: after 2.5 the box is still closed, after 3.5 it is
        // ready.
        game.Host.Run(2.5f);
        Assert.False(TimeBoxManager.I.IsCompleteTimeBoxUnlock(0));
        game.Host.Run(1);
        Assert.True(TimeBoxManager.I.IsCompleteTimeBoxUnlock(0));
    }

    /// <summary>Finger 1 points at the button that equips the item of that popup.</summary>
    private static TestTables PointingAtEquip<T>() => new TestTables().Change<GuideFingerData>(
        new { TargetParentName = typeof(T).Name, TargetPath = "Root/Buttons/EquipButton" }, row => row.TID == 1);

    /// <summary>A new player whose only lesson has these steps, numbered from 1.</summary>
    private GameScene Begin(int row, (eTutorialFunction Function, int IntParam, string StringParam)[] steps, TestTables? tables = null) =>
        new(level: 100, prepare: () =>
        {
            // The double registers itself on the present stage, so this happens during the
            // preparation of the game and not before it.
            reported.Listen();
            // Numbering from 1 lets a test compare the report with a plain 1, 2, 3. The number is
            // written to both IntParam and FloatParam, so a step finds it in whichever it reads.
            var rows = steps.Select((step, i) =>
                new
                {
                    TID = i + 1,
                    ContentUnlockTID = row,
                    step.Function,
                    step.IntParam,
                    FloatParam = (float)step.IntParam,
                    step.StringParam,
                });
            (tables ?? new TestTables()).Rows<TutorialData>([.. rows]).Use();
        });
}
