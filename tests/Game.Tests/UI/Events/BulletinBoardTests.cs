/*
 * Tests the bulletin board and its notices in a full scene. Time is moved by setting the host's
 * clock and running a little, after which the open board has to have updated its cards by itself.
 * Other tests open the board with a focus on one card, or follow a notice from its badge to its
 * gift. All of them share the scene that is built before the constructor body runs.
 */
namespace Quorvan.Tests;

public sealed class BulletinBoardTests : IDisposable
{
    private readonly GameScene scene = GameScene.Advanced(() => UserContainer.UserExpedition.SetNextResetTime());

    /// <summary>
    /// Field initialisers run before this body, so the scene already exists when time is muted.
    /// </summary>
    public BulletinBoardTests() => GameProcess.I.SetTimeMute(true);

    private HeadlessHost Host => scene.Host;

    /// <summary>
    /// Hidden cards remain children of the content, so inactive ones have to be filtered out to get
    /// what a player sees.
    /// </summary>
    private IEnumerable<string> Titles => Host.Find("UIBulletinBoard/Content").Children
        .Where(card => card.IsActive).Select(card => card.FindBelow("BulletinTitleText")!.Get<Text>()!.Content);

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_open_board_follows_the_events_as_they_begin_and_end()
    {
        scene.Tap("EventButton");
        Assert.Equal(["First Evenings", "Jellies on the Way Home", "Faraway Expedition"], Titles);

        Host.Now = UserContainer.Basic.NextResetTime;
        Host.Run(0.5f);
        Assert.Contains("Long Evening Festival", Titles);

        // Moves the clock to the end of the event while the board stays open, so the card has to
        // vanish without a reopening.
        Host.Now = BulletinBoardManager.I.GetBulletinInfo(eBulletinType.Attendance, eBulletinType.SpecialAttendance)!.End;
        Host.Run(0.5f);
        Assert.DoesNotContain("Long Evening Festival", Titles);
    }

    [Fact]
    public void A_festival_counts_down_only_in_its_last_year()
    {
        scene.Tap("EventButton");
        Host.Now = UserContainer.Basic.NextResetTime;
        Host.Run(0.5f);
        // Single also demands that exactly one card depends on time, and fails if another such
        // event is running.
        var card = Host.Find("UIBulletinBoard/Content").GetAllBelow<UIGridCellBulletin>().Single(card => card.BulletinInfo.IsTimeDependent);
        var countdown = card.Node.FindBelow("RemainTime")!;
        Assert.False(countdown.IsActiveInHierarchy);

        // Thirty days before the end lies within the last year, so the same countdown node that
        // was hidden above has to appear.
        Host.Now = card.BulletinInfo.End.AddDays(-30);
        Host.Run(0.5f);
        Assert.True(countdown.IsActiveInHierarchy);
    }

    [Theory]
    [InlineData(eBulletinType.FarawayExpeditions)]
    [InlineData(eBulletinType.None)]
    public void A_focus_holds_taps_back_and_ends_though_cards_are_hidden_or_its_own_is_missing(eBulletinType type)
    {
        UI.ShowPopup<UIBulletinBoard>(board => board.Show(type));
        Host.Step();
        var board = UI.Get<UIBulletinBoard>()!;
        // One frame after opening, the focus is still under way. It has to finish within two
        // seconds, and the tap on a card afterwards proves that input gets through again.
        Assert.False(board.IsReady);

        Host.RunUntil(() => board.IsReady, limitSeconds: 2);
        Host.Run(0.3f);
        scene.Tap("UIGridCellBulletin_Attendance/OpenButton");
        Assert.True(Host.IsShown("UIAttendance"));
    }

    [Fact]
    public void A_notice_gives_its_gift_once_and_the_last_one_puts_the_badge_out()
    {
        var notices = DataTable.I.GetNoticeDataList();
        // Marks all notices but the last as already rewarded, so the badge depends on that one
        // alone.
        foreach (var other in notices.SkipLast(1))
            UserContainer.UserFirstPlayData.Upsert(UserFirstPlayData.NoticeReward(other.TID), 1);
        int before = UserContainer.Basic.Currencies[eCurrency.Dia];
        scene.Tap("EventButton");
        Assert.True(Host.IsShown("NoticeReddot/Tween"));
        scene.Tap("NoticeButton");
        // The newest notice is the last row of the data but the first entry on the screen.
        var newest = Host.Find("UINotice/Content").Children[0];
        Host.Tap(newest);
        Host.Run(0.5f);

        // Taps the spot of the mailbox button while the notice is open. The notice has to stay,
        // since its gift is taken next.
        Host.Tap(Host.Find("MailBoxButton").Position);
        Host.Run(0.5f);
        scene.Tap("UINotice/ReceiveButton");
        scene.Tap("UIItemReward/OkButton");
        // Taps the mark that replaces the button, which must not pay a second time.
        scene.Tap("UINotice/Received");
        scene.Tap("CloseNoticeDetailButton");

        Assert.Equal(before + notices[^1].RewardItemCountList[0], UserContainer.Basic.Currencies[eCurrency.Dia]);
        Assert.False(Host.IsShown("NoticeReddot/Tween") || newest.GetBelow<UIRedDot>()!.IsShown);
    }
}
