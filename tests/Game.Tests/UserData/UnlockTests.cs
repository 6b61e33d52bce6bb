/*
 * Checks when ContentObserver opens and locks contents, and how the lessons that go with them are
 * played. A condition is reported through Observe, and FollowLesson then plays the lesson it has
 * started. Contents passed over without a report are caught up when the game is next entered,
 * which the tests bring about with Restart and Open. The results are read from the lock states,
 * the slots and the cards that lessons leave as gifts.
 */
namespace Quorvan.Tests;

public sealed class UnlockTests
{
    private static ContentObserver Contents => ContentObserver.I;

    [Fact]
    public void Stage_by_stage_the_contents_open_and_each_lesson_leaves_its_gift_once()
    {
        using var game = new GameScene();
        Assert.True(Contents.IsLock(eContentUnlock.Gear) && Contents.IsLock(eContentUnlock.Shop));

        for (int stage = 1; stage <= 16; stage++)
        {
            UserContainer.I.AddStage(1);
            Report(game, eContentUnlockCondition.StageClear);
            // The same stage is reported twice on purpose: a lesson that gave its gift again would
            // raise the card counts of 3, 2 and 1 checked below.
            Report(game, eContentUnlockCondition.StageClear);
        }

        // The checks run on what the next start loads, so unlocks and gifts must have been saved.
        game.Player.Kill();
        eContentUnlock[] open =
            [eContentUnlock.Gear, eContentUnlock.Shop, eContentUnlock.Skill, eContentUnlock.Buddy, eContentUnlock.Dungeon];
        Assert.DoesNotContain(open, Contents.IsLock);
        Assert.True(Contents.IsLock(eContentUnlock.Fairy));
        Assert.Equal(
            [eBattleContent.GoldCave], DataTable.I.GetDungeonDisplayDataList().Where(row => !row.IsDungeonLock()).Select(row => row.Type));
        // In a slot 0 means open and empty, and -1 locked. The last of the five presets is
        // examined to show that opening a slot reaches the presets not in use.
        Assert.Equal([0, 0, 0, -1, -1, -1], UserContainer.Skill.Preset.Presets[4]);
        Assert.True(UserContainer.I.BasicUpgrade.GetInfo(eStatus.Health).Level >= DataTable.Info.LongPress_TutorialLevel);
        Assert.Equal((3, 2, 1), (Copies(UserContainer.Gear.Parts), Copies(UserContainer.Skill.Parts), Copies(UserContainer.Buddy.Parts)));

        static int Copies(IEnumerable<UserItemPart> items) => items.Sum(item => item.Card);
    }

    [Fact]
    public void What_was_passed_over_is_caught_up_at_the_next_entry_even_behind_a_content_that_is_switched_off()
    {
        using var game = new GameScene(stage: 170);
        // Reaching stage 170 directly reports no condition, so even the earliest contents are
        // still locked.
        Assert.True(Contents.IsLock(eContentUnlock.Gear));

        game.Player.Restart();

        // Asked for before the remote values are in, the expeditions stay switched off.
        Assert.False(BulletinBoardManager.Content.ExpeditionEnabled);
        game.Open();
        // The lessons come one after another, so each pass plays on and closes open windows until
        // the treasure slot is reached. The expeditions must not hold up what comes after them.
        game.Host.RunUntil(() =>
        {
            game.FollowLesson();
            UI.I.CloseUIs();
            return UserContainer.Basic.IsUnlock(eContentUnlock.TreasureSlot, 1);
        }, limitSeconds: 300);

        Assert.False(Contents.IsLock(eContentUnlock.Gear));
        Assert.True(Contents.IsLock(eContentUnlock.FarawayExpeditions));
        Assert.Equal([0, 0, -1, -1, -1], UserContainer.Treasure.Slots.Values);
    }

    [Fact]
    public void A_content_that_has_no_lesson_to_play_opens_without_closing_what_the_player_is_looking_at()
    {
        const int FirstTreasureSlot = 11701;
        using var game = GameScene.Advanced();
        game.Tap("MailBoxButton");
        UI.GameTab!.SelectTab(UIGameTab.eTab.Shop);
        // The slot is locked by hand, so the Unlock below has something to open in an otherwise
        // advanced game.
        UserContainer.Treasure.Slots[1] = UserPresetGroup.Locked;

        Contents.Unlock(DataTable.I.GetContentUnlockData(FirstTreasureSlot)!, withDirection: true);
        game.Host.Run(1);

        // The shop tab and the mailbox are still open, and a clock scale of 1 shows that the game
        // was not left paused.
        Assert.Equal((UIGameTab.eTab.Shop, true, 1), (UI.GameTab.CurrentTab, UI.Exists<UIMailBox>(), Clock.Scale));
        Assert.Equal((UserPresetGroup.Empty, false), (UserContainer.Treasure.Slots[1], Contents.IsTutorialRunning));
    }

    [Fact]
    public void A_boss_opens_its_content_by_falling_and_not_by_a_restart()
    {
        // The row for fairies is changed to open at boss kill 1, so the report below is the only
        // event that may open it.
        using var game = new GameScene(prepare: () => new TestTables()
            .Change<ContentUnlockData>(
                new { ConditionType = eContentUnlockCondition.BossKill, ConditionValue = 1 }, row => row.Kind == eContentUnlock.Fairy)
            .Use());

        game.Host.Run(1);
        Assert.True(Contents.IsLock(eContentUnlock.Fairy) && !Contents.IsTutorialRunning);

        Report(game, eContentUnlockCondition.BossKill);
        Assert.False(Contents.IsLock(eContentUnlock.Fairy));
    }

    [Fact]
    public void The_highest_stage_never_falls_and_earns_its_costume()
    {
        using var player = new TestPlayer();
        var prize = DataTable.I.GetCostumeDataList(eCostumeGain.HighestStage)[0];
        UserContainer.I.SetStage(prize.GainValue);
        Assert.False(UserContainer.Costume.Costumes[prize.TID].IsOwned);

        // Standing on the prize's stage does not earn it; moving past it does. For a prize at 100
        // the stage becomes 101 and the highest stage 100. The fall by 9999 then stops at stage 1
        // and leaves the highest stage as it was.
        UserContainer.I.AddStage(1);
        UserContainer.I.AddStage(-9999);

        Assert.Equal((1, prize.GainValue), (UserContainer.Basic.Stage, UserContainer.Basic.HighestStage));
        Assert.True(UserContainer.Costume.Costumes[prize.TID].IsOwned);
    }

    [Fact]
    public void A_missed_row_waits_for_a_running_lesson_and_one_that_has_opened_meanwhile_is_not_played_again()
    {
        var reported = new TestAnalytics();
        using var game = new GameScene(stage: 3, prepare: reported.Listen);

        // At the next start the road asks for the lesson of stage 2 at once, and the catching up for those of stages 1 and 2.
        game.Player.Restart();
        // Steps reported before the restart are dropped, so the list holds only what is played
        // from here on.
        reported.Cleared.Clear();
        game.Open();
        game.PlayUntil(() => !Contents.IsLock(eContentUnlock.LongPress));
        game.Host.Run(1);

        Assert.False(Contents.IsLock(eContentUnlock.Gear) || Contents.IsTutorialRunning);
        // Keeping the steps that end in 01 leaves the first step of each lesson. The lesson
        // already running comes first and the missed one follows; a second 401 would mean that the
        // lesson of stage 2 was played again.
        Assert.Equal([401, 301], reported.Cleared.Where(step => step % 100 == 1));
    }

    [Fact]
    public void The_missed_lesson_on_gear_brings_its_gift_later_although_the_one_on_skills_has_opened_its_tab()
    {
        using var game = new GameScene(stage: 6);
        game.PlayUntil(() => !Contents.IsLock(eContentUnlock.Skill));
        // The tab is open, yet no gear card has been given. Whether the gear lesson itself is done
        // shows in IsUnlock with value 1, for which the test waits after the restart.
        Assert.False(Contents.IsLock(eContentUnlock.Gear));
        Assert.Equal(0, UserContainer.Gear.Parts.Sum(gear => gear.Card));

        game.Player.Restart();
        game.Open();
        game.PlayUntil(() => UserContainer.Basic.IsUnlock(eContentUnlock.Gear, 1));

        Assert.Equal(3, UserContainer.Gear.Parts.Sum(gear => gear.Card));
    }

    [Fact]
    public void Locking_again_closes_a_tab_with_the_last_content_that_has_opened_it()
    {
        using var game = GameScene.Advanced();
        // Shop and Agit are each opened by several contents. After these three locks Buddy still
        // holds the shop open and the second Agit row the Agit; only when those are locked too do
        // both tabs close.
        Lock(eContentUnlock.Gear, 0);
        Lock(eContentUnlock.Skill, 0);
        Lock(eContentUnlock.Agit, 1);
        Assert.Equal(UserPresetGroup.Locked, UserContainer.Skill.Slots[0]);
        Assert.False(Contents.IsLock(eContentUnlock.Shop) || Contents.IsLock(eContentUnlock.Agit));

        Lock(eContentUnlock.Buddy, 0);
        Lock(eContentUnlock.Agit, 2);
        Assert.All([eContentUnlock.Shop, eContentUnlock.Agit], tab => Assert.True(Contents.IsLock(tab) && Contents.IsLockObject(tab)));

        static void Lock(eContentUnlock kind, int value) => Contents.Lock(DataTable.I.GetContentUnlockData(kind, value)!);
    }

    private static void Report(GameScene game, eContentUnlockCondition condition)
    {
        // Observe only reports the condition. Following the lesson at once lets it play out before
        // the next report.
        Contents.Observe(condition);
        game.FollowLesson();
    }
}
