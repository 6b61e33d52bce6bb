namespace Quorvan.Tests;

public sealed class DungeonRecordTests : IDisposable
{
    private readonly TestPlayer player = new();

    private static UserDungeonPart Cave => UserContainer.Dungeon.Dungeons[eBattleContent.GoldCave];
    private static UserExpeditionData Expedition => UserContainer.UserExpedition;

    public void Dispose() => player.Dispose();

    [Theory]
    [InlineData(2, 5, 1, 1, 5, true)]
    [InlineData(2, 5, 2, 0, 5, false)]
    [InlineData(1, 5, 3, 0, 3, false)]
    [InlineData(1, 1, 2, 0, 0, true)]
    [InlineData(0, 0, 1, 0, 0, false)]
    public void Free_keys_go_first_and_a_single_key_earns_a_lucky_roll(
        int free, int bought, int used, int freeLeft, int boughtLeft, bool rolls)
    {
        Cave.FreeKeyCount = free;
        UserContainer.I.Set(eCurrency.DungeonKey_GoldCave, bought);

        Cave.UseKey(used);

        Assert.Equal((freeLeft, freeLeft + boughtLeft, rolls), (Cave.FreeKeyCount, Cave.UsableKeyCount, Cave.NeedCalcLuckyDrop));
    }

    [Fact]
    public void Only_the_highest_difficulty_opens_the_next_and_the_third_clear_opens_the_sweep()
    {
        Array.ForEach([1, 2, 1], Cave.OpenNextDifficulty);
        Assert.Equal((3, 1, true), (Cave.Difficulty, Cave.LastDifficulty, ContentObserver.I.IsLock(eContentUnlock.DungeonGoldSweep)));

        Cave.OpenNextDifficulty(3);
        Assert.Equal((4, 4, false), (Cave.Difficulty, Cave.LastDifficulty, ContentObserver.I.IsLock(eContentUnlock.DungeonGoldSweep)));
    }

    [Fact]
    public void The_day_begins_lucky_and_luck_never_comes_twice_running_nor_stays_away_for_long()
    {
        Cave.SetDifficulty(3);
        UserContainer.I.ResetDaily(false);
        UserContainer.I.Add(eCurrency.DungeonKey_GoldCave, 300);

        string runs = string.Concat(Enumerable.Range(0, 300).Select(_ =>
        {
            bool isLucky = Cave.IsLuckyDrop;
            Cave.UseKey(1);
            Cave.OnLeaveLuckyEvent();
            return isLucky ? '*' : '.';
        }));

        Assert.StartsWith("*", runs);
        Assert.DoesNotMatch(@"\*\.?\*|\.{12}", runs);
    }

    [Theory]
    [InlineData(100, 0, 2, 40, 50, false, 0, 40, 0)]
    [InlineData(100, 3, 1, 40, 50, false, 3, 40, 50)]
    [InlineData(100, 3, 2, 101, 50, false, 3, 0, 50)]
    [InlineData(100, 3, 2, 40, 50, true, 0, 101, 0)]
    [InlineData(-60, 3, 2, 40, 50, false, 3, null, 60)]
    [InlineData(60, 3, 2, 40, 40, true, 0, 101, 0)]
    public void Luck_needs_a_key_and_the_second_difficulty_skips_a_run_and_grows_with_every_miss(
        int percent, int keys, int difficulty, int lastRoll, int pity, bool isLucky, int keysAfter, int? rollAfter, int pityAfter)
    {
        using var player = new TestPlayer(() => new TestTables().Change<DungeonDisplayData>(new { LuckyDropPercent = percent }).Use());
        var cave = UserContainer.Dungeon.Dungeons[eBattleContent.GoldCave];
        cave.LastDifficulty = difficulty;

        Assert.Equal(isLucky, LuckyDropManager.CalcLuckyDrop(cave, ref keys, ref lastRoll, ref pity));
        Assert.Equal((keysAfter, rollAfter ?? lastRoll, pityAfter), (keys, lastRoll, pity));
    }

    [Fact]
    public void An_expedition_keeps_its_maps_through_term_and_pause_and_then_starts_over()
    {
        Assert.Equal(5, Expedition.MapPresetList.Distinct().Count(preset => preset > 0));
        Expedition.PlayerCurrentArea = 2;
        Expedition.ExpeditionRewardList[0] = true;
        UserContainer.I.SetHighestStage(150);
        while (Expedition.Enterable)
            Expedition.ConsumeKey();

        player.Restart(TimeSpan.FromDays(DataTable.Info.ExpeditionResetDuration + DataTable.Info.ExpeditionTermDuration - 1));
        Assert.Equal((2, 0, true), (Expedition.PlayerCurrentArea, Expedition.StandardStage, Expedition.Enterable));

        player.Restart(TimeSpan.FromDays(1));
        Assert.Equal((0, 150), (Expedition.PlayerCurrentArea, Expedition.StandardStage));
        Assert.Equal(new bool[5], Expedition.ExpeditionRewardList);
    }
}
