/*
 * Covers what follows a defeat: which tips are drawn, when their popup appears and where it leads,
 * and also the return to an earlier stage and the daily reset timer. The drawing rules are tested
 * on `DefeatTips` alone with hand-picked rows, the rest in a running scene or on a small layout.
 * Draws depend on the draws before them, so their order within a test matters.
 */
using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

public class DefeatTipTests
{
    [Fact]
    public void A_tip_sits_out_one_defeat_and_all_come_back_when_none_is_left()
    {
        using var player = new TestPlayer();
        var four = new DefeatTips(Rows(2, 3, 5, 6), []);
        var first = Draw(four);
        var second = Draw(four);
        Assert.Equal((3, 1), (first.Length, second.Length));
        Assert.Equal([2, 3, 5, 6], first.Concat(second).Order());
        // A draw gives at most three, so four rows come as 3 and 1; then the first three return
        // without the one just shown.
        Assert.Equal(first.Order(), Draw(four));

        // Two rows fit into one draw, which leaves none over, so the next draw has to bring both
        // again.
        var two = new DefeatTips(Rows(2, 3), []);
        Assert.Equal(Draw(two), Draw(two));
    }

    /// <summary>
    /// The order of the tips is checked too: 17 leads at stage 28 and is gone once the buffs run.
    /// Tip 1 is still there at stage 100 but not at 101.
    /// </summary>
    [Theory]
    [InlineData(1, false, new[] { 1 })]
    [InlineData(28, false, new[] { 17, 1 })]
    [InlineData(28, true, new[] { 1 })]
    [InlineData(100, true, new[] { 1, 15 })]
    [InlineData(101, true, new[] { 15 })]
    public void Tips_come_and_go_with_the_stages_and_meditation_leads_while_a_fighting_buff_is_off(int stage, bool meditates, int[] tips)
    {
        using var player = new TestPlayer();
        Progress.HighestStage = stage;
        // The gold buff stays off even for the meditating player, which shows that it does not
        // count as a fighting one.
        foreach (var buff in UserContainer.Meditation.Buffs.Where(buff => meditates && buff.Data.Kind != eStatus.GoldRate))
            buff.EndTime = Clock.Now.AddMinutes(1);

        Assert.Equal(tips, Draw(new DefeatTips(Rows(1, 15, 17), [])));
    }

    [Fact]
    public void A_defeat_shows_its_whole_banner_and_then_the_tips_once()
    {
        using var game = new GameScene(stage: 30, wave: BossWave);
        game.AwaitBoss();
        Kill(Hero);
        game.Host.RunUntil(() => game.Host.IsShown("Defeat"));
        // Stops at whichever comes first, the banner's end or a tip, even one only reserved. The
        // next line then proves that the banner ended first.
        game.Host.RunUntil(() => !game.Host.IsShown("Defeat") || UI.Exists<UIDefeatTip>(incluedReserved: true));
        Assert.False(game.Host.IsShown("Defeat"));

        game.Host.RunUntil(() => UI.Exists<UIDefeatTip>());
        UI.Get<UIDefeatTip>()!.Hide();
        game.AwaitBattle();
        game.Host.Step(2);

        Assert.Equal((0, 0), (UI.GetCount(), Front.I.TouchLockCount));
    }

    [Fact]
    public void The_tips_cannot_be_tapped_away_at_first_and_then_lead_where_they_say()
    {
        using var game = Idling();
        Kill(Hero);
        game.Host.RunUntil(() => UI.Exists<UIDefeatTip>());
        // The tap falls 0.1 seconds before the banner's duration has passed, and the popup has to
        // outlast it.
        game.Host.Run(UI.Game!.Node.FindBelow("BattleResult")!.Get<Tweener>()!.Duration - 0.1f);
        game.Host.Tap(game.Host.Find("UIDefeatTip/CloseButton").Position);

        game.Await("UIDefeatTip");
        game.Host.Tap(game.Host.Find("UIDefeatTip/Layout").Children[0].FindBelow("ShortCutButton")!);
        game.Await("UIMeditation");
        game.Tap("UIMeditation/CloseButton");
        game.AssertBackOnTheRoad();
    }

    [Fact]
    public void The_way_back_pays_once_for_the_stages_given_up_and_is_not_offered_again()
    {
        using var game = Idling();
        int before = Progress.Currencies[eCurrency.Dia];
        game.Host.Find("Left").FindBelow("ReturnToStageButton")!.Get<Button>()!.Click();
        game.Await("UIReturnToStage");
        var ok = game.Host.Find("UIReturnToStage/OkButton").Get<Button>()!;
        // Two clicks with no frame between them must pay the 240 diamonds once.
        ok.Click();
        ok.Click();
        game.AwaitBattle();
        game.Host.Run(0.5f);

        game.AssertBackOnTheRoad();
        Assert.Equal((1, true, before + 240), (Progress.Stage, Progress.IsReturnedToStage, Progress.Currencies[eCurrency.Dia]));
    }

    [Fact]
    public void The_reset_timer_counts_down_and_starts_again_with_the_new_day()
    {
        using var player = new TestPlayer();
        player.StartClock();
        // Leaves 12 hours and a second of the day, which reads as 12h and half a bar.
        player.Host.Now = Progress.NextResetTime.AddHours(-12).AddSeconds(-1);
        var timer = player.Host.Show("""
            Timer fill | Canvas | UIRemainedTime isProgressVisible
              TimeText size=300,40 | Text Table=Global Key=time_short
              ProgressBar size=300,40
                RemainingTimeProgressImage fill | Image Sprite=white
            """);
        var bar = timer.FindBelow("RemainingTimeProgressImage")!.Get<Image>()!;
        Assert.Equal(("12h", 0.5), (player.Host.Read("TimeText"), Math.Round(bar.Fill, 2)));

        // This lands 6 hours past the reset, so 18 of the next 24 hours remain: 0.75.
        player.Skip(TimeSpan.FromHours(18));
        player.Host.Run(2);
        Assert.Equal(0.75, Math.Round(bar.Fill, 2));
    }

    private static DefeatTipData[] Rows(params int[] tids) => [.. tids.Select(tid => DataTable.I.GetDefeatTipData(tid)!)];

    private static int[] Draw(DefeatTips tips) => [.. tips.SetSelectableList().Select(tip => tip.TID)];
}
