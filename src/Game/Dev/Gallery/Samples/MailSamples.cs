/*
 * Lists samples of the mailbox and of single letters. SendMails fills the box before the scene
 * loads, and Open then shows the box with one letter over it. The two letter samples pick from the
 * ends of the list, so they depend on the order in which SendMails sends.
 */
namespace Quorvan;

/// <summary>The postbox, full and empty, and opened letters.</summary>
public sealed class MailSamples : IScreenSamples
{
    private static UserMailData Post => UserContainer.Mail;

    public IEnumerable<ScreenSample> Samples() =>
    [
        ScreenSample.Popup<UIMailBox>(popup => popup.Show(withTween: true)) with { Prepare = SendMails },
        ScreenSample.Popup<UIMailBox>(popup => popup.Show(withTween: true), "empty") with { Prepare = () => Post.Mails.Clear() },
        new("UIMailDetail", () => Open(Post.Mails[^1])) { Prepare = SendMails },
        new("UIMailDetail-received", () => Open(Post.Mails[0])) { Prepare = SendMails },
    ];

    private static void SendMails()
    {
        eCurrency[] leftovers = [eCurrency.Dia, eCurrency.Dice, eCurrency.BluePudding, eCurrency.FairyDew, eCurrency.GachaGear];
        int season = DataTable.I.GetPrescribedMailDataList().First(mail => mail.MailType == eMailType.VantorPass).TID;
        // Mail that the player already has would shift the positions that the letter samples use.
        Post.Mails.Clear();
        Post.Send(season, leftovers.Select(currency => (currency.GetID(), 30)), withRefresh: false, seasonValue: 1);
        Post.SendFairyBlessing(withRefresh: false);
        // Marks just the mails sent so far. The three sent below stay unreceived, so with new mail
        // added at the end, Mails[0] is a received letter and Mails[^1] an open one.
        Post.Mails.ForEach(mail => mail.IsReceived = true);
        Post.SendLuckMail(withRefresh: false);
        Post.SendLuckMail(withRefresh: false);
        Post.SendFairyBlessing(withRefresh: false);
    }

    /// <summary>
    /// The letter is shown from inside the box's own callback because it takes the box as its
    /// parent. The box skips its tween, so only the letter moves.
    /// </summary>
    private static void Open(UserMailPart mail) => UI.ShowPopup<UIMailBox>(box =>
    {
        box.Show(withTween: false);
        UI.ShowPopup<UIMailDetail>(letter => letter.Show(box, mail));
    });
}
