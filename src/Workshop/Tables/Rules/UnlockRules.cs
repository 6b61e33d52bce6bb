/*
 * Checks that the unlock rows cover the places the game opens, that their conditions can be met,
 * and that the lessons tied to them can be played through. The grid of unlocks is tested as a
 * whole, then each condition, then lessons as groups of steps, and at last single steps and
 * fingers. A lesson is the TutorialData rows that share a ContentUnlockTID, in table order, so
 * moving a row can break it. Unlock, from the base class, returns the first row of a kind and
 * value, which makes the order of unlock rows matter too.
 */
using static Quorvan.eContentUnlockCondition;

namespace Quorvan.Workshop;

/// <summary>What opens when, the lessons that come with it, and their fingers. A mistake here leaves a player stuck.</summary>
public sealed class UnlockRules(TableSet tables) : TableRules(tables)
{
    /// <summary>
    /// The buildings are numbered from 1; value 0 of the same kind is the place itself.
    /// </summary>
    private const int Buildings = 5;

    /// <summary>
    /// Each of these conditions must be used by at least one unlock row, whatever its kind.
    /// </summary>
    private static readonly eContentUnlockCondition[] Reported =
    [
        StageClear, GuideQuestComplete, GameStart, DiscoverFairy, DungeonDiaStage, DungeonGoldStage, DungeonPuddingStage, BossKill,
        DungeonDiceStage, MinigameEnter, MinigameExit,
    ];

    /// <summary>
    /// What a Custom step may hold in StringParam, compared letter for letter. CheckLessons also
    /// looks for "fairy_move_start" by name, so a change there must be made in both places.
    /// </summary>
    private static readonly string[] Actions =
    [
        "fairy_move_start", "fairy_move_stop", "fairy_show_equip_guide", "fairy_hide_equip_guide", "gear_free", "skill_free",
        "expedition_unlock", "minigame_show_exit_button", "tutorial_fairy_blessing", "long_press_button", "show_trial_chamber",
    ];

    /// <summary>
    /// What a GuideFinger step may hold in StringParam, with "_" for no wait. "time_box" is also
    /// the text that CheckLesson wants right after a WaitForTimeBox step.
    /// </summary>
    private static readonly string[] Waits =
    [
        "_", "minigame_wait_put", "minigame_wait_lope_active", "minigame_cannon", "DroneAmmo", "time_box", "equip_check_weapon",
        "equip_check_body", "equip_check_skill", "fairy_summon", "fairy_merge", "Expeditions", "tutorial_fairy_blessing",
        "long_press_button", "dungeon",
    ];

    protected override void Check()
    {
        CheckGrid();
        Rows<ContentUnlockData>().ForEach(CheckCondition);
        CheckLessons();
        Rows<TutorialData>().ForEach(CheckStep);
        Rows<GuideFingerData>().ForEach(CheckFinger);
        Covers(Rows<StoryLineData>(), row => row.StoryTID, Rows<StoryData>().Select(story => story.TID));

        var stages = Rows<GlorbrinStageData>();
        // Neighbours may share a value: 0, 0, 10 passes, while 0, 20, 10 is reported at the third
        // row.
        NeverFalls(stages, row => row.UnlockCondition);
        Expect(stages[0], stages[0].UnlockCondition == 0, "a new player starts here");
        // A last TID of 40 is reported, 39 or 41 is not.
        Expect(stages[^1], stages[^1].TID % 10 != 0, "the lobby would end in ten empty cells");
    }

    private void CheckGrid()
    {
        var rows = Rows<ContentUnlockData>();
        // Rows for a first visit repeat the kind and value of the row that opens the place, so
        // they are kept out here, or Distinct would take them for duplicates.
        var doors = rows.FindAll(row => row.Kind != eContentUnlock.None && row.ConditionType != FirstEntry);
        var dungeons = Rows<DungeonDisplayData>().ConvertAll(dungeon => (eContentUnlock.Dungeon, dungeon.TID));
        Distinct(doors, row => (row.Kind, row.KindValue));
        // Further doors are allowed, as Covers reports only missing ones. Every kind needs value
        // 0, and some need more: Agit needs 0 to 5, and SkillSlot 0 up to SKILL_SLOT - 1. Slot 0
        // is asked for twice, but Except drops repeats, so a gap is reported once.
        Covers(doors, row => (row.Kind, row.KindValue), [
            .. Members<eContentUnlock>().Select(kind => (kind, 0)),
            .. dungeons,
            .. Enumerable.Range(1, Buildings).Select(building => (eContentUnlock.Agit, building)),
            .. Enumerable.Range(0, GameDef.SKILL_SLOT).Select(slot => (eContentUnlock.SkillSlot, slot)),
            .. Enumerable.Range(0, Info.TreasureMaxSlot).Select(slot => (eContentUnlock.TreasureSlot, slot)),
            (eContentUnlock.FarawayExpeditions, -1)]);
        // Unlike the doors, first visits must match this list exactly: a surplus row is reported
        // as well as a missing one.
        Exactly(rows.Where(row => row.ConditionType == FirstEntry), row => (row.Kind, row.KindValue), [
            (eContentUnlock.Costume, 0), (eContentUnlock.Meditation, 0), .. dungeons]);
        Covers(rows, row => row.ConditionType, Reported);
        // These two are tied to their TID, so a row of the right kind under another number still
        // counts as missing.
        Covers(rows, row => (row.TID, row.Kind, row.KindValue), [
            (30001, eContentUnlock.VantorPass, 0), (70001, eContentUnlock.FarawayExpeditions, 0)]);
    }

    private void CheckCondition(ContentUnlockData row)
    {
        switch (row.ConditionType)
        {
            // Say row 102 is the first visit to what row 101 opens, and so holds 101. If 102 stood
            // first in the table, Unlock would return 102 itself and the test would fail. Holding
            // its own number fails by the second half of the condition.
            case FirstEntry:
                Expect(row, row.ConditionValue == Unlock(row.Kind, row.KindValue)?.TID && row.ConditionValue != row.TID,
                    "must name the row that opens the place, which stands first");
                break;
            case GuideQuestComplete or GuideQuestDisplay:
                Expect(row, Find<GuideQuestData>(row.ConditionValue) is not null, "there is no such guide quest");
                break;
            case DiscoverFairy:
                Expect(row, Find<FairyData>(row.ConditionValue) is not null, "there is no such fairy");
                break;
            case OnlyExpedition:
                Expect(row, row.ConditionValue != 0, "would be met at every start");
                break;
        }
    }

    private void CheckLessons()
    {
        Covers(Rows<TutorialSupplyData>(), row => row.Category, [eCategory.Gear, eCategory.Skill]);
        foreach (var row in Rows<TutorialSupplyData>())
            Expect(row, GradeOf(row.Category, row.ItemTID) is not null, "there is no such item");

        // Groups keep the table's order of steps, even where rows of other lessons stand between
        // them.
        var lessons = Rows<TutorialData>().ToLookup(row => Get<ContentUnlockData>(row.ContentUnlockTID));
        // Unlocks that are inactive or have no condition share no starting moment, so they may
        // repeat. The enum's None is written in full because the bare name means the inherited
        // string constant.
        var started = lessons.Select(lesson => lesson.Key).Where(row => row.IsActive && row.ConditionType != eContentUnlockCondition.None);

        // Of two lessons at one moment the second would be lost.
        Distinct(started, row => (row.ConditionType, row.ConditionValue));
        foreach (var lesson in lessons)
            CheckLesson(lesson.Key, [.. lesson]);

        foreach (var part in Rows<QuestPartData>(row => row.Kind == eQuest.ContentUnlock))
        {
            // SubKind is text, so the TID is turned into text to compare. If no lesson belongs to
            // the unlock, the list is empty and the quest part is reported.
            var steps = Rows<TutorialData>(row => $"{row.ContentUnlockTID}" == part.SubKind);
            bool completes = steps.Any(row => row.Function == eTutorialFunction.Buddy || row.StringParam == "fairy_move_start");
            Expect(part, completes, "no step in the lesson of this unlock completes the quest", nameof(part.SubKind));
        }
    }

    private void CheckLesson(ContentUnlockData unlock, List<TutorialData> steps)
    {
        if (unlock.ConditionType != FirstEntry && unlock.Kind
            is eContentUnlock.Gear or eContentUnlock.Skill or eContentUnlock.Fairy or eContentUnlock.Dungeon or eContentUnlock.Agit)
        {
            // Gear lies under the Shop's unlock, the other kinds under value 0 of their own. A
            // lesson for dungeon 3 must therefore open both that row and the one for value 0.
            // Without such a row the unlock stands in for its tab, and CheckGrid reports the gap.
            var tab = Unlock(unlock.Kind == eContentUnlock.Gear ? eContentUnlock.Shop : unlock.Kind) ?? unlock;
            // An IntParam of 0 means the unlock that the lesson belongs to.
            var opened = steps.Where(row => row.Function == eTutorialFunction.Unlock)
                .Select(row => row.IntParam == 0 ? unlock.TID : row.IntParam);
            Expect(unlock, opened.Contains(unlock.TID) && opened.Contains(tab.TID), "its lesson must take the locks off it and its tab");
        }
        if (unlock.Kind is eContentUnlock.Skill or eContentUnlock.SkillSlot)
            Expect(unlock, steps.Any(row => row.Function == eTutorialFunction.UnlockSkillSlot), "its lesson must open the skill slot");

        foreach (var (i, row) in steps.Index())
        {
            // Null after the last step, so a step that needs a follower fails there.
            string? next = steps.ElementAtOrDefault(i + 1)?.StringParam;
            Expect(row, row.Function != eTutorialFunction.UnlockSkillSlot || next == "UINewSkillSlot",
                "must be followed by UINewSkillSlot");
            Expect(row, row.Function != eTutorialFunction.WaitForTimeBox || next == "time_box", "must be followed by the finger time_box");
        }
    }

    private void CheckStep(TutorialData row)
    {
        Expect(row, row.Function is not (eTutorialFunction.None or eTutorialFunction.Story), "does nothing");
        // Functions without a case pass with their parameters untested; a new one with parameters
        // needs its own case here.
        switch (row.Function)
        {
            case eTutorialFunction.Custom:
                Expect(row, Actions.Contains(row.StringParam), "there is no such action");
                break;
            case eTutorialFunction.GuideFinger:
                Expect(row, Waits.Contains(row.StringParam), "there is no such wait");
                Expect(row, Find<GuideFingerData>(row.IntParam) is not null, "there is no such finger");
                break;
            case eTutorialFunction.FocusOn:
                Expect(row, Find<GuideFingerData>(row.IntParam) is not null, "there is no such finger");
                break;
            case eTutorialFunction.WaitForPopup:
                // The popup is found by class name in the namespace and assembly of UIBase, so
                // renaming a popup class breaks the rows that name it. UIBase itself does not
                // pass, as it is no subclass of itself.
                var popup = typeof(UIBase).Assembly.GetType($"{typeof(UIBase).Namespace}.{row.StringParam}");
                Expect(row, popup?.IsSubclassOf(typeof(UIBase)) == true, "there is no such popup", nameof(row.StringParam));
                break;
            case eTutorialFunction.CharacterTab:
                Expect(row, Enum.TryParse<UICharacter.eTab>(row.StringParam, out _), "there is no such page");
                break;
            case eTutorialFunction.ShopTab:
                Expect(row, Enum.TryParse<UIShop.eTab>(row.StringParam, out _), "there is no such page");
                break;
            case eTutorialFunction.Unlock:
                Expect(row, row.IntParam == 0 || Find<ContentUnlockData>(row.IntParam) is not null, "there is no such unlock");
                break;
            case eTutorialFunction.Buddy:
                Expect(row, Find<BuddyData>(row.IntParam) is not null, "there is no such buddy");
                break;
        }
    }

    private void CheckFinger(GuideFingerData row)
    {
        // Fingers of the two minigames are exempt: their parent names are not looked up among the
        // anchors.
        if (row.Type is not (eGuideFinger.MinigameRope or eGuideFinger.MinigameCannon))
            Expect(row, new[] { row.ParentName, row.TargetParentName }.All(UI.AnchorNames.Contains), "there is no such anchor");
        Expect(row, row.SubFingerTID != row.TID, "follows itself");
        Expect(row, row.Type != eGuideFinger.FairyMerge || row.SubFingerTID != 0, "a merge needs a finger for when there is no pair");
        // The size matters only when the background is shown; then a width or height of 0 fails.
        Expect(row, !row.IsShowBlackBackground || row.MaskWidth * row.MaskHeight > 0, "the dark would have no hole");
    }
}
