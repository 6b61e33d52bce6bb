using static Quorvan.eRouteState;
using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

public class ExpeditionTests
{
    private const int StoryLesson = 90001;
    private const string Enter = "UIExpeditionInfo/EnterButton", Ok = "UIDungeonReward/OkButton";

    private static UserExpeditionData Journey => UserContainer.UserExpedition;
    private static (int Area, int Stage) Place => (Journey.PlayerCurrentArea, Journey.PlayerCurrentStage);

    [Theory]
    [InlineData(1, 5, Passed)]
    [InlineData(2, 2, Passed)]
    [InlineData(2, 3, Current)]
    [InlineData(2, 4, Locked)]
    [InlineData(3, 0, Locked)]
    public void A_stage_lies_behind_at_or_before_the_player(int area, int stage, eRouteState state)
    {
        using var player = new TestPlayer();
        Journey.PlayerCurrentArea = 2;
        Journey.PlayerCurrentStage = 3;

        Assert.Equal(state, ExpeditionRoute.StateOf(area, stage));
    }

    [Fact]
    public void The_whole_journey_is_travelled_by_taps_to_its_last_chest()
    {
        using var game = OpenMap();
        Journey.FreeKeyCount = 30;
        Journey.StandardStage = 1;
        for (int area = 1; area <= UserExpeditionData.MAX_AREA; area++)
        {
            game.Tap($"Area{area}/BoxButton");
            for (int stage = 0; stage < ExpeditionRoute.StagesPerArea; stage++)
            {
                Assert.Equal(((area - 1, stage), 0), (Place, Clock.Scale));
                Win(game);
                game.Tap(Ok);
            }

            Assert.False(UI.Exists<UIExpeditionInfo>());
        }

        game.Tap("Chest5/RewardButton");
        Assert.Equal((0, 5), (Journey.FreeKeyCount, UserContainer.I.RewardItems.Count + UserContainer.I.RewardCurrencies.Count));
        game.Await("UIItemReward/OkButton");
        game.Tap("UIItemReward/OkButton");
        game.Tap("Chest5/RewardButton");
        game.Tap("UIExpedition/CloseButton");
        game.AssertBackOnTheRoad();
        Assert.All(Journey.ExpeditionRewardList, Assert.True);
    }

    [Fact]
    public void Chests_hold_pudding_for_every_stage_reached_and_the_last_has_prizes_of_its_own()
    {
        using var game = OpenMap(area: UserExpeditionData.MAX_AREA);
        new TestTables()
            .Change<ExpeditionZoneRewardData>(new { RewardTID = eCurrency.BluePudding.GetID(), Amount = 4 }, row => !row.LastReward)
            .Change<ExpeditionZoneRewardData>(new { RewardTID = eCurrency.Dia.GetID(), Amount = 300 }, row => row.LastReward)
            .Use();

        game.Tap("Chest5/RewardButton");

        int pudding = 4 * Progress.HighestStage;
        Assert.Equal([pudding, pudding, pudding, pudding, 300], UserContainer.I.RewardItems.Select(reward => reward.Amount));
    }

    [Fact]
    public void A_stage_that_was_paid_cannot_be_won_again_after_a_crash_before_its_OK()
    {
        using var game = OpenMap();
        Journey.StandardStage = 1;
        game.Tap("Area1/BoxButton");
        Win(game);
        game.Player.Kill();

        Assert.Equal(((0, 1), 2), (Place, Journey.FreeKeyCount));
    }

    [Theory]
    [InlineData(1, 0, 0)]
    [InlineData(0, 1, 0)]
    [InlineData(0, 0, 1)]
    public void An_entry_comes_back_once_after_a_crash_in_its_battle(int free, int tickets, int videos)
    {
        using var game = OpenMap();
        var player = new TestVideos(game.Host);
        Journey.FreeKeyCount = free;
        Progress.Currencies[eCurrency.FarawayExpeditionsTicket] = tickets;
        Journey.AdsTicket = videos;
        game.Tap("Area1/BoxButton");
        game.Tap(Enter);
        if (videos > 0)
            player.Finish();
        game.Host.RunUntil(() => Battle is { IsMainStage: false, IsWaveActive: true });
        Assert.False(Journey.Enterable);

        for (int crash = 0; crash < 2; crash++)
        {
            UserContainer.I.Save(isCloud: false);
            game.Player.Kill();
            Assert.Equal(
                (free, tickets, videos),
                (Journey.FreeKeyCount, Progress.Currencies[eCurrency.FarawayExpeditionsTicket], Journey.AdsTicket));
        }
    }

    [Fact]
    public void A_lost_stage_costs_its_entry_also_after_a_crash()
    {
        using var game = OpenMap();
        game.Tap("Area1/BoxButton");
        game.Tap(Enter);
        game.AwaitFight();
        Kill(Hero);
        game.Await(Enter);
        game.Player.Kill();

        Assert.Equal(((0, 0), 2), (Place, Journey.FreeKeyCount));
    }

    [Fact]
    public void A_video_buys_the_entry_when_no_ticket_is_left_and_fleeing_leads_back_to_the_same_stamp()
    {
        using var game = OpenMap();
        var videos = new TestVideos(game.Host);
        Journey.FreeKeyCount = 0;
        Journey.AdsTicket = 1;
        game.Tap("Area1/BoxButton");
        game.Tap(Enter);
        videos.CloseEarly();
        Assert.Equal((true, "1 / 2"), (game.Host.IsShown("AdsIcon"), game.Host.Read("TicketText")));

        game.Tap(Enter);
        videos.Finish();
        game.Host.RunUntil(() => Battle is { IsMainStage: false, IsWaveActive: true });
        game.Tap("RunawayButton");
        game.Tap(Enter);
        Assert.Equal(((0, 0), "0 / 3", 0), (Place, game.Host.Read("TicketText"), Clock.Scale));

        game.Tap("UIExpeditionInfo/CloseButton");
        game.Tap("UIExpedition/CloseButton");
        game.AssertBackOnTheRoad();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_back_key_closes_postcard_and_map_after_a_battle_and_does_nothing_in_it(bool isWon)
    {
        using var game = OpenMap();
        Journey.StandardStage = 1;
        game.Tap("Area1/BoxButton");
        game.Tap(Enter);
        game.AwaitFight();
        game.Host.PressBack();
        if (isWon)
            game.Await(Ok, meanwhile: () => Battle.LivedMonsters.ToList().ForEach(Kill));
        game.Tap(isWon ? Ok : "RunawayButton");
        game.Await(Enter);
        foreach (string screen in (string[])["UIExpeditionInfo", "UIExpedition"])
        {
            Assert.True(game.Host.IsShown(screen));
            game.Host.PressBack();
            game.Host.Run(SettleSeconds);
            Assert.False(game.Host.IsShown(screen));
        }

        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void A_lesson_that_waits_for_the_map_to_close_lets_its_battles_be_fought()
    {
        using var game = OpenMap();
        Journey.StandardStage = 1;
        ContentObserver.I.PlayTutorial(StoryLesson);
        game.Host.Step(2);
        game.Tap("Area1/BoxButton");
        for (int stage = 0; stage < 2; stage++)
        {
            Win(game);
            game.Tap(Ok);
        }

        game.Tap("UIExpeditionInfo/CloseButton");
        game.Tap("UIExpedition/CloseButton");
        game.Host.RunUntil(() => ContentObserver.I.UITutorialLine is not null);
        game.FollowLesson();

        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void A_later_area_stays_shut_and_a_passed_one_can_only_be_looked_at()
    {
        using var game = OpenMap(area: 1);
        game.Tap("Area3/BoxButton");
        Assert.False(UI.Exists<UIExpeditionInfo>());

        game.Tap("Area1/CompleteButton");
        game.Tap("Stamp6/Button");
        Assert.Equal((true, false), (game.Host.IsShown("ClearedText"), game.Host.IsShown(Enter)));
    }

    [Fact]
    public void The_end_of_the_term_closes_the_map_and_its_postcard()
    {
        using var game = OpenMap();
        game.Tap("Area1/BoxButton");
        game.Host.Now = Journey.NextResetTime;
        game.Await("UIPopup/OkButton");
        game.Tap("UIPopup/OkButton");

        game.AssertBackOnTheRoad();
    }

    private static GameScene OpenMap(int area = 0)
    {
        var game = Idling(() =>
        {
            Journey.EventReset();
            Journey.PlayerCurrentArea = area;
            Progress.Currencies[eCurrency.FarawayExpeditionsTicket] = 0;
        });
        BulletinBoardManager.I.OpenExpedition();
        game.Await("UIExpedition");
        return game;
    }

    private static void Win(GameScene game)
    {
        game.Tap(Enter);
        game.Await(Ok, meanwhile: () => Battle.LivedMonsters.ToList().ForEach(Kill));
    }
}
