/*
 * Checks the research lab, from the rules that choose a research and price its shortening to the
 * screen, the videos and the alarm cards. The rule tests write levels with SetLevels and call
 * LabRules directly. The others open the lab in a running game, start a research and skip the
 * clock instead of waiting. Progress, Battle and Clock are shared with the game, so a level, price
 * or end time can be read from the data while the screen is used.
 */
using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

// The tree begins with 101 (3 levels); 201 and 202 require it; 301 requires 201, 302 both, 303 requires 202 (5 levels each).
public class LabTests
{
    private const string Done = "UILabolatoryReserachComplete/OkButton";

    private static UserLabData Lab => UserContainer.Lab;
    private static int Diamonds => Progress.Currencies[eCurrency.Dia];

    /// <summary>
    /// A research that is open but not begun goes before one already begun: with 201 at level 1 and
    /// 202 finished, 303 is chosen. Where 202 has been begun and 201 has not, it is 201.
    /// </summary>
    [Theory]
    [InlineData("", 101)]
    [InlineData("101:1", 101)]
    [InlineData("101:3", 201)]
    [InlineData("101:3 202:1", 201)]
    [InlineData("101:3 201:1 202:5", 303)]
    public void The_lab_opens_on_the_research_that_comes_next(string levels, int selected)
    {
        using var player = new TestPlayer();
        SetLevels(levels);

        Assert.Equal(selected, LabRules.SelectDefaultResearch().TID);
    }

    /// <summary>
    /// Short of its last level, a research stays selected. After 301, the choice is 302 although it
    /// requires 202, which has only 1 of its 5 levels.
    /// </summary>
    [Theory]
    [InlineData("101:2", 101, 101)]
    [InlineData("101:3", 101, 201)]
    [InlineData("101:3 201:5", 201, 202)]
    [InlineData("101:3 201:5 202:1 301:5", 301, 302)]
    [InlineData("101:3 201:1 202:5 303:5", 303, 301)]
    public void After_a_last_level_a_neighbour_is_selected_even_if_locked_and_then_the_next_step(string levels, int completed, int next)
    {
        using var player = new TestPlayer();
        SetLevels(levels);

        Assert.Equal(next, LabRules.SelectNextResearch(DataTable.I.GetLabData(completed)!).TID);
    }

    /// <summary>
    /// The price is the minutes left, rounded up, and at least 5: 300 seconds cost 5, half a second
    /// more costs 6, and 2000 seconds are 33.3 minutes and cost 34. A video cuts half the minutes,
    /// rounded down, and at least 10: 16 for 2000 seconds, 10 for 425.
    /// </summary>
    [Theory]
    [InlineData(0, 5, 10)]
    [InlineData(300, 5, 10)]
    [InlineData(300.5, 6, 10)]
    [InlineData(425, 8, 10)]
    [InlineData(2000, 34, 16)]
    public void Hurrying_costs_a_diamond_for_each_minute_begun_and_a_video_takes_off_half(double secondsLeft, int cost, int minutes)
    {
        using var player = new TestPlayer();

        Assert.Equal((cost, minutes), (LabRules.GetSkipCost(secondsLeft), LabRules.MinutesCutByVideo((int)secondsLeft)));
    }

    [Fact]
    public void Every_link_of_the_tree_runs_from_its_research_to_the_rim_of_the_one_it_requires()
    {
        using var game = OpenLab();
        var cells = game.Host.Find("UILab/Content").GetAllBelow<UIGridCellLab>().FindAll(cell => cell.IsActive);
        var links = game.Host.Find("NodeRoot").Children;

        // A 0 in the list of requirements stands for none and has no link.
        Assert.Equal(DataTable.I.GetLabDataList().Sum(row => row.RequireTIDList.Count(tid => tid != 0)), links.Count);
        Assert.All(links, link =>
        {
            // The link runs from its own origin down its length, so this local point, turned into
            // world space, is its far end.
            var end = link.LocalToWorld(new Vector2(0, -link.Size.Y));
            var nearest = cells.MinBy(cell => Vector2.Distance(cell.Node.Position, end))!;
            Assert.InRange(Vector2.Distance(nearest.Node.Position, end), 0, 0.96f);
            // The link's name carries the number of the research that requires: Node_302 must end
            // at 201 or 202.
            Assert.Contains(nearest.Data.TID, DataTable.I.GetLabData(int.Parse(link.Name["Node_".Length..]))!.RequireTIDList);
        });
    }

    [Fact]
    public void A_research_is_paid_ticks_and_ends_by_itself_while_the_lab_is_open()
    {
        using var game = OpenLab(() => Progress.Currencies[eCurrency.FairyJewel] = 21);
        game.Tap("ResearchButton");
        game.Host.Run(2);
        // Just under four minutes are left; the last digit is open because frames pass during the
        // taps.
        Assert.StartsWith("00:03:5", game.Host.Read("LeftTimeText"));
        game.Tap("Research_201/RootButton");
        Assert.True(game.Host.IsShown("AnotherResearching"));

        game.Player.Skip(TimeSpan.FromMinutes(4));
        game.Await(Done);
        game.Tap(Done);
        Assert.Equal("1/3", game.Host.Read("Research_101/LevelText"));
        Assert.Equal($"+{DataTable.I.GetLabData(101)!.Value}%", game.Host.Read("CurrentValueText"));

        Progress.Currencies[eCurrency.FairyJewel] = 1;
        game.Tap("ResearchButton");
        Assert.Equal(0, Lab.Progressing);
    }

    [Theory]
    [InlineData(false, 5)]
    [InlineData(true, 0)]
    public void Diamonds_are_taken_only_if_the_research_still_runs_when_the_price_is_confirmed(bool endsMeanwhile, int price)
    {
        using var game = OpenLab();
        game.Tap("ResearchButton");
        game.Tap("QuickFinishButton");
        // The confirmation stays open while the research ends behind it. OK must then take
        // nothing, and the level must still be counted only once. In the other case less than five
        // minutes remain, so the lowest price of 5 applies.
        if (endsMeanwhile)
            game.Player.Skip(TimeSpan.FromMinutes(5));
        game.Host.Run(1.5f);

        int before = Diamonds;
        game.Tap("UIPopupUseCurrency/OkButton");
        Assert.Equal((price, 1), (before - Diamonds, Lab.Complete[101]));
    }

    [Fact]
    public void Each_level_has_one_video_which_halves_a_long_wait_and_ends_a_short_one()
    {
        // These levels open 301, which the lab then selects because it has not been begun.
        using var game = OpenLab(() => SetLevels("101:3 201:5 202:1"));
        var videos = new TestVideos(game.Host);
        game.Tap("ResearchButton");
        game.Tap("HalfCutButton");
        videos.Finish();
        // The video leaves about ten minutes of the wait; the margin of ten seconds allows for the
        // frames that have passed.
        Assert.InRange((Lab.ProgressEndTime - Clock.Now).TotalSeconds, 590, 600);
        Assert.Equal((false, false), (game.Host.IsShown("HalfCutButton"), game.Host.IsShown("QuickFinishADButton")));

        game.Player.Skip(TimeSpan.FromMinutes(10));
        game.Await(Done);
        game.Tap(Done);
        UI.Get<UILab>()!.Select(DataTable.I.GetLabData(202)!);
        game.Tap("ResearchButton");
        game.Tap("QuickFinishADButton");
        videos.Finish();
        Assert.Equal((1, 2), (Lab.Complete[301], Lab.Complete[202]));
    }

    [Fact]
    public void A_double_click_on_research_starts_no_video()
    {
        using var game = OpenLab();
        var videos = new TestVideos(game.Host);
        // The second tap falls on the same spot six frames later, when the research already runs
        // and other buttons may have taken that place.
        var leftHalf = game.Host.Find("ResearchButton").WorldRect.At(new Vector2(0.25f, 0.5f));

        game.Host.Tap(leftHalf);
        game.Host.Step(6);
        game.Host.Tap(leftHalf);
        Assert.Equal((101, false), (Lab.Progressing, videos.IsPlaying));
    }

    [Fact]
    public void A_research_that_ended_while_the_game_was_closed_sends_one_card_which_leads_to_it()
    {
        using var game = OpenLab();
        game.Tap("ResearchButton");
        // Longer than the four minutes the research takes, so it ends while the game is closed.
        game.Player.Kill(away: TimeSpan.FromMinutes(5));
        GameEntryScheduler.I.IsPaused = true;
        game.Open();
        game.Await("Card1/BGButton");
        // A second alarm of the same kind must not add a second card.
        UI.Game!.UIGameMainStage.AddContentAlarm(eToastContentType.Lab);
        Assert.Equal(("Lv. 1", false), (game.Host.Read("Card1/LevelText"), game.Host.IsShown("Card2/BGButton")));

        game.Tap("Card1/BGButton");
        game.Await(Done);
        Assert.Equal((1, false), (Lab.Complete[101], game.Host.IsShown("Card1/BGButton")));
    }

    [Fact]
    public void A_research_that_ends_during_the_endless_waves_sends_its_card_with_the_next_group()
    {
        using var game = Idling();
        Lab.StartResearch(101);
        game.Player.Skip(Lab.ProgressEndTime - Clock.Now + TimeSpan.FromSeconds(1));
        // The count is compared afterwards to show that the card came without a new battle being
        // started.
        int battles = Battle.BattleCount;

        game.Await("Card1/BGButton");
        Assert.Equal((battles, true), (Battle.BattleCount, Battle.IsInfinityWave));
    }

    [Fact]
    public void A_card_goes_when_its_research_is_finished_without_it()
    {
        using var game = OpenLab();
        game.Tap("ResearchButton");
        UI.Game!.UIGameMainStage.AddContentAlarm(eToastContentType.Lab);
        Assert.True(game.Host.IsShown("Card1/BGButton"));

        // Finished directly in the data, not through the card, which must still notice and go.
        Lab.OnCompleteResearch();
        Assert.False(game.Host.IsShown("Card1/BGButton"));
    }

    [Fact]
    public void A_card_takes_no_tap_while_it_slides_and_the_next_moves_up_when_it_is_closed()
    {
        using var game = Idling();
        UI.Game!.UIGameMainStage.AddContentAlarm(eToastContentType.Lab);
        UI.Game.UIGameMainStage.AddContentAlarm(eToastContentType.BattleAcademy);
        // Clicks the component itself while the card still slides. If this counted, the first card
        // would go and the later tap would close the second, leaving no Battle Academy card to
        // read.
        game.Host.Find("Card1/CloseButton").Get<Button>()!.Click();
        game.Host.Run(1);
        game.Tap("Card1/CloseButton");

        Assert.Equal(("Battle Academy", false), (game.Host.Read("Card1/TitleText"), game.Host.IsShown("Card2/BGButton")));
    }

    /// <summary>
    /// Each entry is a research and its level: "101:3 202:1" sets 101 to 3 and 202 to 1 and leaves
    /// the others alone.
    /// </summary>
    private static void SetLevels(string levels)
    {
        foreach (string[] pair in levels.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(entry => entry.Split(':')))
            Lab.Complete[int.Parse(pair[0])] = int.Parse(pair[1]);
    }

    /// <summary>
    /// What prepare sets must be in place before the lab opens, because opening it selects a
    /// research from the levels.
    /// </summary>
    private static GameScene OpenLab(Action? prepare = null)
    {
        var game = Idling(prepare);
        game.OpenTab(UIGameTab.eTab.Agit);
        game.Tap("Lab/RootButton");
        return game;
    }
}
