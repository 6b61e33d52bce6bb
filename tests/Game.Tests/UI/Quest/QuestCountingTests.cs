namespace Quorvan.Tests;

public sealed class QuestCountingTests : IDisposable
{
    private readonly TestPlayer player = new();

    public QuestCountingTests() => GuideQuestObserver.I.Init();

    private static Quest Guide => GuideQuestObserver.I.Quest!;
    private static UserContainer User => UserContainer.I;

    public void Dispose() => player.Dispose();

    [Fact]
    public void Draws_count_by_category_for_the_guide_and_all_together_for_the_day()
    {
        SetGuide(eQuest.Gacha, "Skill", goal: 15);
        Guide.CountValue = 3;
        var draws = Daily(eQuest.GachaCount);
        var kills = Daily(eQuest.MonsterKill);
        var all = Daily(eQuest.DailyQuestCompleteAll);
        kills.CountValue = kills.Goal - 1;

        GuideQuestObserver.I.Observe(eCategory.Gear, 10);
        GuideQuestObserver.I.Observe(eCategory.Skill, 10);
        GuideQuestObserver.I.Observe(eQuest.MonsterKill);

        Assert.Equal((13, 20, kills.Goal, 2), (Guide.Current, draws.Current, kills.Current, all.Current));
    }

    [Fact]
    public void A_sweep_counts_its_keys_for_its_own_dungeon_only()
    {
        SetGuide(eQuest.DungeonClear, "DiaWanted", goal: 5);

        GuideQuestObserver.I.Observe(eBattleContent.GoldCave, 2);
        GuideQuestObserver.I.Observe(eBattleContent.DiaWanted, 3);

        Assert.Equal((3, 2), (Guide.Current, Daily(eQuest.DungeonClear).Current));
    }

    [Fact]
    public void A_stage_quest_reads_the_record_and_an_academy_quest_is_given_to_who_has_finished_it()
    {
        SetGuide(eQuest.HighestStage, "", goal: 5);
        User.SetHighestStage(7);
        Assert.Equal((7, 0, true), (Guide.Current, Guide.CountValue, Guide.IsComplete));

        SetGuide(eQuest.BattleAcademy, "", goal: 5);
        var academy = UserContainer.BattleAcademy;
        academy.Step = DataTable.I.BattleAcademyLastStep;
        Assert.False(Guide.IsComplete);
        DataTable.I.GetLastOrderedBattleAcademies(academy.Step, out academy.CommonOrder, out academy.UncommonOrder);
        Assert.True(Guide.IsComplete);
    }

    [Theory]
    [InlineData(1, 101, 9)]
    [InlineData(24, 201, 0)]
    public void The_daily_set_outlasts_a_restart_until_the_reset_which_picks_one_for_the_new_stage(int hoursAway, int firstTID, int kills)
    {
        Daily(eQuest.MonsterKill).CountValue = 9;
        User.SetHighestStage(41);

        player.Restart(TimeSpan.FromHours(hoursAway));
        DailyQuestObserver.I.Init();

        Assert.Equal((firstTID, kills), (DailyQuestObserver.I.Quests[0].UserData.TID, Daily(eQuest.MonsterKill).Current));
    }

    [Fact]
    public void The_developers_panel_fulfils_every_quest_that_it_calls_complete()
    {
        foreach (var row in DataTable.I.GetGuideQuestDataList().DistinctBy(row => row.PartTID))
        {
            Guide.Set(row.PartTID, row.Value);
            Guide.CountValue = 0;
            GuideQuestObserver.I.SetCompleteForDev();
            Assert.True(Guide.IsComplete, $"{Guide.Kind}: {Guide.Current}/{Guide.Goal}");
        }
    }

    private static Quest Daily(eQuest kind) => DailyQuestObserver.I.Quests.Single(quest => quest.IsKind(kind));

    private static void SetGuide(eQuest kind, string subKind, int goal) =>
        Guide.Set(DataTable.I.GetQuestPartDataList().First(part => part.Kind == kind && part.SubKind.Contains(subKind)).TID, goal);
}
