namespace Quorvan.Tests;

public sealed class MailBoxTests : IDisposable
{
    private const int Greeting = 1;

    private readonly GameScene scene = new();

    public MailBoxTests()
    {
        GameProcess.I.SetTimeMute(true);
        Post.Mails.Clear();
        Send(1, diamonds: 10);
        Send(2, diamonds: 20);
        Send(3, diamonds: 0);
        scene.Tap("MailBoxButton");
    }

    private static UserMailData Post => UserContainer.Mail;
    private static int Diamonds => UserContainer.Basic.Currencies[eCurrency.Dia];

    private HeadlessHost Host => scene.Host;
    private IEnumerable<int> Numbers => Host.Find("UIMailBox").GetAllBelow<UIGridCellMail>().Select(row => row.Mail.OptionalValue);

    public void Dispose() => scene.Dispose();

    [Fact]
    public void The_newest_unread_mail_lies_on_top_and_one_that_is_read_or_claimed_sinks()
    {
        Assert.Equal([3, 2, 1], Numbers);
        OpenTopMail();
        Assert.False(Host.IsShown("UIMailDetail/ReceiveButton"));
        scene.Tap("UIMailDetail/CloseButton");
        Assert.Equal([2, 1, 3], Numbers);

        OpenTopMail();
        scene.Tap("UIMailDetail/ReceiveButton");
        Send(4, diamonds: 0);
        Host.Step(2);
        Assert.Equal([4, 1, 2, 3], Numbers);
        Assert.Equal(20, Diamonds);
    }

    [Fact]
    public void A_notice_that_never_expires_says_so_and_outlasts_the_other_mails()
    {
        Post.Send(Greeting, [], withRefresh: false, seasonValue: 4);
        var notice = Post.Mails[^1];
        notice.Type = eMailType.Notice;
        notice.Expirable = false;
        UI.Get<UIMailBox>()!.Add(notice);

        Host.Now += TimeSpan.FromDays(8);
        Host.Run(2);

        var row = Host.Find("UIMailBox").GetAllBelow<UIGridCellMail>().Single(cell => cell.Mail == notice).Node;
        Assert.DoesNotContain(3, Numbers);
        Assert.True(row.FindBelow("NoticeIconImage")!.IsActive);
        Assert.Equal(Localizing.Get("mailbox_no_expire_time"), row.FindBelow("ExpireTimeText")!.Get<Text>()!.Content);
    }

    [Fact]
    public void Receive_all_pays_every_gift_once_with_one_save_and_tidying_up_asks_first()
    {
        int saves = UserContainer.I.SaveCount;
        scene.Tap("ReceiveAllButton");
        scene.Tap("UIItemReward/OkButton");
        scene.Tap("ReceiveAllButton");
        Assert.Equal((30, saves + 1, false), (Diamonds, UserContainer.I.SaveCount, Host.IsShown("UIItemReward")));
        Assert.Equal(RedDot.eType.None, RedDot.I.Get(RedDot.KEY_MAIL));

        scene.Tap("DeleteReadButton");
        scene.Tap("UIPopup/CancelButton");
        Assert.Equal(3, Numbers.Count());
        scene.Tap("DeleteReadButton");
        scene.Tap("UIPopup/OkButton");
        Assert.True(Host.IsShown("NoMail") && Post.Mails.Count == 0);
    }

    [Fact]
    public void A_mail_that_expires_leaves_the_list_and_closes_its_letter()
    {
        Post.Mails[^1].ExpireTime = Clock.Now.AddSeconds(2);
        OpenTopMail();
        Host.Run(3);

        Assert.False(Host.IsShown("UIMailDetail"));
        Assert.Equal([2, 1], Numbers);
    }

    private static void Send(int number, int diamonds) =>
        Post.Send(Greeting, diamonds == 0 ? [] : [(eCurrency.Dia.GetID(), diamonds)], withRefresh: true, number);

    private void OpenTopMail()
    {
        Host.Tap(Host.Find("UIMailBox/Content").Children[0]);
        Host.Run(0.5f);
    }
}
