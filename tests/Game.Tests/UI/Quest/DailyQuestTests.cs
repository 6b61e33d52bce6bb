namespace Quorvan.Tests;

public sealed class DailyQuestTests : IDisposable
{
    private readonly GameScene scene = GameScene.Advanced(() => DailyQuestObserver.I.Recreate());
    private readonly TestVideos videos;

    public DailyQuestTests()
    {
        videos = new TestVideos(Host);
        GameProcess.I.SetTimeMute(true);
    }

    private static int Diamonds => UserContainer.Basic.Currencies[eCurrency.Dia];
    private static List<Quest> Quests => DailyQuestObserver.I.Quests;
    private static Quest Draws => Quests.Single(quest => quest.IsKind(eQuest.GachaCount));
    private static int Reward => DataTable.I.GetDailyQuestData(Draws.UserData.TID)!.RewardValue;
    private static RedDot.eType Badge => RedDot.I.Get(RedDot.KEY_DAILY_QUEST);

    private HeadlessHost Host => scene.Host;
    private IReadOnlyList<Node> Rows => Host.Find("UIDailyQuest/Content").Children;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_quest_rises_when_complete_pays_by_tap_and_by_video_and_sinks_when_done()
    {
        int before = Diamonds;
        Open();
        GuideQuestObserver.I.Observe(eCategory.Buddy, Draws.Goal);
        Assert.Equal((CellOf(Draws), RedDot.eType.Normal), (Rows[0].Name, Badge));
        Assert.StartsWith("1/", Host.Read($"{CellOf(Quests[0])}/ProgressText"));

        Tap(Draws, "ReceiveButton");
        Assert.Equal((before + Reward, RedDot.eType.Ads), (Diamonds, Badge));

        Tap(Draws, "WatchAdsButton");
        videos.CloseEarly();
        Tap(Draws, "WatchAdsButton");
        videos.Finish();
        Tap(Draws, "Complete");
        Assert.Equal((before + 2 * Reward, RedDot.eType.None, CellOf(Draws)), (Diamonds, Badge, Rows[^1].Name));
    }

    [Fact]
    public void The_quest_for_all_others_is_done_with_one_claim()
    {
        Quests.ForEach(quest => quest.CountValue = quest.Goal);
        Open();

        Tap(Quests[0], "ReceiveButton");

        Assert.True(Host.IsShown($"{CellOf(Quests[0])}/Complete"));
    }

    [Fact]
    public void A_reset_during_a_video_pays_it_and_the_open_list_follows_the_new_set_which_closing_leaves_alone()
    {
        int before = Diamonds;
        GuideQuestObserver.I.Observe(eCategory.Gear, Draws.Goal);
        Open();
        Tap(Draws, "ReceiveButton");
        Tap(Draws, "WatchAdsButton");

        Host.Now = UserContainer.Basic.NextResetTime;
        Host.Step(3);
        videos.Finish();
        Assert.Equal((before + 2 * Reward, Quests.Count), (Diamonds, Rows.Count));
        Assert.Equal($"0/{Draws.Goal}", Host.Read($"{CellOf(Draws)}/ProgressText"));

        GuideQuestObserver.I.Observe(eCategory.Gear, Draws.Goal);
        Tap(Draws, "ReceiveButton");
        Host.Tap("UIDailyQuest/CloseButton");
        Host.Run(1);
        Assert.Equal((before + 3 * Reward, eQuestState.Received), (Diamonds, Draws.UserData.State));
    }

    [Fact]
    public void The_clock_runs_down_to_the_reset_and_starts_again_from_there()
    {
        var halfADay = TimeSpan.FromHours(12);
        (string, float) Clockface() =>
            (Host.Read("NewErrands/TimeText"), MathF.Round(Host.Find("RemainingTimeProgressImage").Get<Image>()!.Fill, 2));
        Open();

        scene.Player.Skip(UserContainer.Basic.NextResetTime - Clock.Now - halfADay);
        Assert.Equal(("New errands in 11h 59m", 0.5f), Clockface());
        scene.Player.Skip(halfADay);
        Assert.Equal(("New errands in 23h 59m", 1f), Clockface());
    }

    [Fact]
    public void A_double_click_on_the_last_reward_does_not_start_the_video_that_is_offered_in_its_place()
    {
        foreach (var quest in Quests)
            (quest.CountValue, quest.UserData.State) = (quest.Goal, quest == Draws ? eQuestState.None : eQuestState.ReceivedAds);
        Open();
        var button = Host.Find($"{CellOf(Draws)}/ReceiveButton").Position;

        Host.Tap(button);
        Host.Step(6);
        Host.Tap(button);
        Assert.Equal((eQuestState.Received, false), (Draws.UserData.State, videos.IsPlaying));

        Host.Tap(button);
        Assert.True(videos.IsPlaying);
    }

    private static string CellOf(Quest quest) => $"UIGridCellDailyQuest_{quest.UserData.TID}";

    private void Open()
    {
        Host.Tap("DailyQuestButton");
        Host.Run(0.5f);
    }

    private void Tap(Quest quest, string button)
    {
        Host.Find("UIDailyQuest/ScrollView").Get<ScrollView>()!.ScrollTo(Host.Find(CellOf(quest)), 0.1f);
        Host.Run(0.3f);
        Host.Tap($"{CellOf(quest)}/{button}");
        Host.Step(2);
    }
}
