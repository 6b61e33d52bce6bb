namespace Quorvan.Tests;

public sealed class UnlockTests
{
    private static ContentObserver Contents => ContentObserver.I;

    [Fact]
    public void Stage_by_stage_the_contents_open_and_each_lesson_leaves_its_gift_once()
    {
        using var player = new TestPlayer();
        Assert.True(Contents.IsLock(eContentUnlock.Gear) && Contents.IsLock(eContentUnlock.Shop));

        for (int stage = 1; stage <= 16; stage++)
        {
            UserContainer.I.AddStage(1);
            Contents.Observe(eContentUnlockCondition.StageClear);
            Contents.Observe(eContentUnlockCondition.StageClear);
        }

        player.Kill();
        eContentUnlock[] open =
            [eContentUnlock.Gear, eContentUnlock.Shop, eContentUnlock.Skill, eContentUnlock.Buddy, eContentUnlock.Dungeon];
        Assert.DoesNotContain(open, Contents.IsLock);
        Assert.True(Contents.IsLock(eContentUnlock.Fairy));
        Assert.Equal(
            [eBattleContent.GoldCave], DataTable.I.GetDungeonDisplayDataList().Where(row => !row.IsDungeonLock()).Select(row => row.Type));
        Assert.Equal([0, 0, 0, -1, -1, -1], UserContainer.Skill.Preset.Presets[4]);
        Assert.Equal(200, UserContainer.Basic.Gold);
        Assert.Equal((3, 2, 1), (Copies(UserContainer.Gear.Parts), Copies(UserContainer.Skill.Parts), Copies(UserContainer.Buddy.Parts)));

        static int Copies(IEnumerable<UserItemPart> items) => items.Sum(item => item.Card);
    }

    [Fact]
    public void What_was_passed_over_is_caught_up_at_the_next_entry_even_behind_a_content_that_is_switched_off()
    {
        using var player = new TestPlayer();
        UserContainer.I.SetStage(170);
        Contents.Observe(eContentUnlockCondition.StageClear);
        Assert.True(Contents.IsLock(eContentUnlock.Gear));

        Enter(player);

        Assert.False(Contents.IsLock(eContentUnlock.Gear));
        Assert.Equal([0, 0, -1, -1, -1], UserContainer.Treasure.Slots.Values);
    }

    [Fact]
    public void A_boss_opens_its_content_by_falling_and_not_by_a_restart()
    {
        using var player = new TestPlayer(() => new TestTables()
            .Change<ContentUnlockData>(
                new { ConditionType = eContentUnlockCondition.BossKill, ConditionValue = 1 }, row => row.Kind == eContentUnlock.Fairy)
            .Use());

        Enter(player);
        Assert.True(Contents.IsLock(eContentUnlock.Fairy));

        Contents.Observe(eContentUnlockCondition.BossKill);
        Assert.False(Contents.IsLock(eContentUnlock.Fairy));
    }

    [Fact]
    public void The_highest_stage_never_falls_and_earns_its_costume()
    {
        using var player = new TestPlayer();
        var prize = DataTable.I.GetCostumeDataList(eCostumeGain.HighestStage)[0];
        UserContainer.I.SetStage(prize.GainValue);
        Assert.False(UserContainer.Costume.Costumes[prize.TID].IsOwned);

        UserContainer.I.AddStage(1);
        UserContainer.I.AddStage(-9999);

        Assert.Equal((1, prize.GainValue), (UserContainer.Basic.Stage, UserContainer.Basic.HighestStage));
        Assert.True(UserContainer.Costume.Costumes[prize.TID].IsOwned);
    }

    private static void Enter(TestPlayer player)
    {
        player.Restart();
        var entry = player.StartClock().Run(GameEntryScheduler.I.StartScheduler());
        player.Host.RunUntil(() => !entry.IsRunning);
    }
}
