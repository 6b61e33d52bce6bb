using static Quorvan.Tests.GameScene;
using static Quorvan.Tests.ScreenSteps;

namespace Quorvan.Tests;

public class MeditationTests
{
    private static UserMeditationData Mind => UserContainer.Meditation;

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Neither_hasty_taps_nor_a_clock_that_went_back_light_the_lantern_that_the_first_lesson_points_at(int frames)
    {
        const int FirstVisit = 82010;
        using var game = GameScene.Advanced();
        game.Tap("MeditationButton");
        var lantern = game.Host.Find("UIGridCellMeditationBuff1/ActiveButton").WorldRect.Center;
        UI.Get<UIMeditation>()!.Hide();
        game.Host.Run(0.5f);
        game.Player.Skip(TimeSpan.FromHours(-1));
        UserContainer.Basic.ContentUnlockStates[FirstVisit] = false;

        game.Host.Tap("MeditationButton");
        game.Host.Step(frames);
        for (int taps = 0; taps < 60 && ContentObserver.I.UITutorialFinger is null; taps++)
            game.Host.Tap(lantern);
        Assert.Equal(0, Mind.Buffs[0].Exp);

        game.FollowLesson();
        Assert.Equal(1, Mind.Buffs[0].Exp);
    }

    [Fact]
    public void Three_free_sittings_open_all_steps_and_one_tap_pays_them_and_the_bonus_once()
    {
        using var game = OpenLake();
        for (int lantern = 1; lantern <= 3; lantern++)
            game.Tap($"UIGridCellMeditationBuff{lantern}/ActiveButton");
        Assert.Equal(("3/3", "29:58"), (game.Host.Read("AdsCountText"), game.Host.Read("UIGridCellMeditationBuff1/RemainedTimeText")));

        int before = Progress.Currencies[eCurrency.Dia];
        var claim = game.Host.Find("UIGridCellMeditationRewardsComplete/ReceivableButton").Get<Button>()!;
        claim.Click();
        claim.Click();
        game.Player.Kill();
        Assert.Equal((before + 60, 3), (Progress.Currencies[eCurrency.Dia], Mind.ReceivedStep));
    }

    [Fact]
    public void A_later_sitting_takes_a_video_and_the_fifth_raises_the_level()
    {
        using var game = OpenLake(() => (Mind.Buffs[1].Exp, Mind.OpenedStep) = (4, 2));
        Assert.Equal("Every sitting brings diamonds", game.Host.Read("UIMeditation/Root/Caption"));
        var videos = new TestVideos(game.Host);
        game.Tap("UIGridCellMeditationBuff2/ActiveButton");
        Assert.False(Mind.Buffs[1].IsActive);
        videos.Finish();
        game.Host.Run(1);
        Assert.Equal("+12%", game.Host.Read("UIGridCellMeditationBuff2/ValueText"));
        Assert.Equal("0 / 5", game.Host.Read("UIGridCellMeditationBuff2/ExpText"));
        Assert.Contains("tomorrow", game.Host.Read("UIMeditation/Root/Caption"));

        game.Player.Skip(TimeSpan.FromMinutes(31));
        Assert.Equal("Sit", game.Host.Read("UIGridCellMeditationBuff2/ActiveButton"));
    }

    [Theory]
    [InlineData(2, "UIMeditation/CloseButton", 0, 25)]
    [InlineData(3, "UIMeditation/CloseButton", 3, 0)]
    [InlineData(3, "UIGridCellMeditationBuff1/ActiveButton", 0, 60)]
    public void A_day_that_changes_under_the_open_popup_resets_the_steps_when_it_closes_and_first_pays_what_that_would_take(
        int opened, string tapped, int openedAfter, int paid)
    {
        using var game = OpenLake(() => Mind.OpenedStep = opened);
        UserContainer.I.ResetDaily(withRefresh: true);
        Assert.Equal(opened, Mind.OpenedStep);
        int before = Progress.Currencies[eCurrency.Dia];

        game.Tap(tapped);
        Assert.Equal(before + paid, Progress.Currencies[eCurrency.Dia]);
        Assert.Equal((openedAfter, false, false), (Mind.OpenedStep, UI.Exists<UIMeditation>(), Mind.Buffs[0].IsActive));
    }

    [Fact]
    public void The_link_to_the_cushion_closes_every_popup_and_leaves_no_lock()
    {
        using var game = Idling(() => Mind.Buffs[1].Level = 5);
        game.OpenTab(UIGameTab.eTab.Dungeon);
        game.Tap("UIGridCellDungeon_GoldCave/EnterButton");
        game.Tap("UIDungeonEnter/ShortCutButton");
        game.Tap("UIMeditation/ShortCutButton");

        Assert.Equal(UIGameTab.eTab.Shop, UI.GameTab!.CurrentTab);
        game.AssertBackOnTheRoad();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Meditation_opens_when_its_popup_has_closed_and_its_button_lands_where_the_real_one_appears(bool withOk)
    {
        using var game = new GameScene();
        game.OpenTab(UIGameTab.eTab.Character);
        ContentObserver.I.Unlock(DataTable.I.GetContentUnlockData(eContentUnlock.Meditation, 0)!, withDirection: true);
        game.Await("UIOpenMeditation/OkButton");
        Assert.Equal((false, false), (Progress.IsUnlock(eContentUnlock.Meditation), game.Host.IsShown("MeditationButton")));

        var flying = game.Host.Find("ButtonRoot");
        if (withOk)
        {
            game.Host.Tap("UIOpenMeditation/OkButton");
            game.Host.Tap("UIOpenMeditation/OkButton");
            game.Host.RunUntil(() => game.Host.IsShown("MeditationButton"));
            Assert.Equal(0, Vector2.Distance(flying.Position, game.Host.Find("MeditationButton").Position), tolerance: 0.01f);
            Assert.Equal(UIGameTab.eTab.None, UI.GameTab!.CurrentTab);
        }
        else
        {
            UI.Get<UIOpenMeditation>()!.Hide();
        }

        game.Host.Run(0.5f);
        Assert.Equal((true, true), (Progress.IsUnlock(eContentUnlock.Meditation), game.Host.IsShown("MeditationButton")));
    }

    private static GameScene OpenLake(Action? prepare = null)
    {
        var game = Idling(prepare);
        game.Tap("MeditationButton");
        return game;
    }
}
