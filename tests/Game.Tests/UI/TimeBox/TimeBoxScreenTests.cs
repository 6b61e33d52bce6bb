namespace Quorvan.Tests;

public sealed class TimeBoxScreenTests : IDisposable
{
    private const string Slot = "UITimeBox/Slot1";

    private readonly GameScene scene = GameScene.Advanced();

    public TimeBoxScreenTests() => GameProcess.I.SetTimeMute(true);

    private static TimeBoxManager Boxes => TimeBoxManager.I;
    private static TimeBoxData Magic => DataTable.I.GetTimeBoxDataByGrade(eTimeBoxGrade.Magic)!;
    private static int Diamonds => UserContainer.Basic.Currencies[eCurrency.Dia];

    private HeadlessHost Host => scene.Host;

    public void Dispose() => scene.Dispose();

    [Fact]
    public void A_box_drops_flies_in_is_wound_up_from_the_drawer_counts_down_and_pays()
    {
        Boxes.SpawnTimeBoxMainStage(25);
        Host.Run(0.5f);
        var field = UI.Game!.UIHalfFade.Node.WorldRect;
        Assert.True(field.Contains(Host.Find("TimeBox/Box").Position));
        Host.RunUntil(() => field.Contains(Host.Find("UIItemBox").Position), limitSeconds: 3);
        Host.RunUntil(() => !GameProcess.I.IsTimeBoxSpawning, limitSeconds: 5);
        Assert.Equal(RedDot.eType.Normal, RedDot.I.Get(RedDot.KEY_TIME_BOX));

        scene.Tap(Slot);
        Assert.False(UI.BasicUpgrade!.CanScroll);
        scene.Tap($"UITimeBoxInventoryCell_{Magic.TID}");
        scene.Tap("ButtonUnlock");
        Assert.Equal("x0", Host.Read($"UITimeBoxInventoryCell_{Magic.TID}/UITimeBoxCountText"));
        scene.Tap("UITimeBoxInventoryCloseButton");
        Assert.True(UI.BasicUpgrade.CanScroll);
        Assert.Equal(("59m 58s", false), (Host.Read($"{Slot}/TimeText"), Host.IsShown("UITimeBoxQuickOpen")));

        scene.Player.Skip(TimeSpan.FromMinutes(31));
        Assert.True(Host.IsShown("UITimeBoxQuickOpen"));
        scene.Player.Skip(TimeSpan.FromMinutes(29));
        int before = Diamonds;
        scene.Tap(Slot);
        Assert.Equal(before + 20, Diamonds);
        Assert.True(Host.IsShown("UIItemReward/OpenedTimeBox") && Host.IsShown($"{Slot}/UITimeBoxSlotEmpty"));
    }

    [Fact]
    public void The_shelf_stays_first_after_a_sort_and_the_drawer_gives_way_to_a_focus()
    {
        UserContainer.I.BasicUpgrade.AddLevel(eStatus.Attack, 1);
        Assert.Equal(0, Host.Find("UITimeBox").SiblingIndex);

        scene.Tap("UITimeBoxInventoryOpenButton");
        UI.BasicUpgrade!.Focus(eStatus.TripleShotDamageRate);
        Host.Run(1);
        Assert.True(!Host.IsShown("UITimeBoxInventory") && UI.BasicUpgrade.VisibleItem(eStatus.TripleShotDamageRate));
    }

    [Fact]
    public void A_video_closed_early_can_be_tried_again_and_one_that_outlasts_the_popup_frees_the_touch()
    {
        var videos = new TestVideos(Host);
        OpenTimingBox();
        scene.Tap("ButtonQuickOpenAD");
        videos.CloseEarly();
        scene.Tap("ButtonQuickOpenAD");
        videos.Finish();
        Assert.Equal("00:29:57", Host.Read("UITimeBoxTimeText"));

        scene.Tap("ButtonQuickOpenAD");
        scene.Player.Skip(TimeSpan.FromHours(1));
        Host.Run(1);
        Assert.False(Host.IsShown("UIPopupTimeBox"));
        videos.Finish();
        Assert.Equal((0, 2), (Front.I.TouchLockCount, Boxes.GetTimeBoxAdCurrentViewCount(0)));
    }

    [Theory]
    [InlineData(10, 60)]
    [InlineData(61, 0)]
    public void Diamonds_cost_what_was_shown_unless_the_box_completes_while_the_question_is_open(int minutesOfThought, int price)
    {
        int before = Diamonds;
        OpenTimingBox();
        scene.Tap("ButtonQuickOpenDia");

        scene.Player.Skip(TimeSpan.FromMinutes(minutesOfThought));
        Host.Run(0.5f);
        scene.Tap("UIPopupUseCurrency/OkButton");

        Assert.Equal(before - price, Diamonds);
        Assert.True(Host.IsShown($"{Slot}/UITimeBoxCompleteText") && !Host.IsShown("UIPopupTimeBox"));
    }

    private void OpenTimingBox()
    {
        Boxes.AddTimeBox(Magic);
        Boxes.AddTimeBoxSlot(Magic);
        scene.Tap(Slot);
    }
}
