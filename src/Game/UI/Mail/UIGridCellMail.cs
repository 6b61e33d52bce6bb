/*
 * Shows one mail as a row in two passes. Init ties the cell to its mail and sets what stays fixed,
 * and Refresh repaints what depends on whether the mail has been received. UIMailBox calls Init as
 * it builds a row, and calls Refresh from its own Refresh, where it also reads Mail to sort and
 * drop rows. Init must come first, since the other members read Mail.
 */
namespace Quorvan;

/// <summary>One mail as an envelope, with the time until it expires; a tap opens it.</summary>
public sealed class UIGridCellMail : Component
{
    [Bind(From.Self)] private readonly Button RootButton = null!;
    [Bind] private readonly Node Received = null!;
    [Bind] private readonly Image BGImage = null!;
    [Bind] private readonly Image NoticeIconImage = null!;
    [Bind] private readonly Image MailIconImage = null!;
    [Bind] private readonly Text MailNameText = null!;
    [Bind] private readonly Text ExpireTimeText = null!;
    [Bind(nameof(ExpireTimeText))] private readonly TimeLeftText TimeLeft = null!;

    public required Color NoExpireTimeColor_Normal { get; init; }
    public required Color NoExpireTimeColor_Notice { get; init; }
    public required Color ReadedNoticeColor { get; init; }

    public UserMailPart Mail { get; private set; } = null!;

    private bool IsNotice => Mail.Type == eMailType.Notice;

    public void Init(UIMailBox parent, UserMailPart mail)
    {
        Mail = mail;
        // Each call adds one more handler, so a cell takes one Init: after a second, a tap would
        // open two popups.
        RootButton.Clicked += () => UI.ShowPopup<UIMailDetail>(popup => popup.Show(parent, mail));
        BGImage.Sprite = GameDef.GetSprite(IsNotice ? "panel_slice_status_fairy_popup" : "panel_slice_status_mail_popup");
        NoticeIconImage.SetActive(IsNotice);
        MailNameText.Set("0", mail.OptionalValue).Key = mail.Data?.NameKey;
        TimeLeft.End = mail.ExpireTime;
        if (mail.Expirable)
            return;

        // TimeLeft is bound to this same label, so a mail that cannot expire shows its fixed words
        // where the countdown would stand.
        ExpireTimeText.Key = "mailbox_no_expire_time";
        ExpireTimeText.Color = IsNotice ? NoExpireTimeColor_Notice : NoExpireTimeColor_Normal;
    }

    public void Refresh()
    {
        Received.SetActive(Mail.IsReceived);
        NoticeIconImage.Color = Mail.IsReceived ? ReadedNoticeColor : Color.White;
        MailIconImage.Sprite = GameDef.GetSprite((Mail.WithItem, Mail.IsReceived) switch
        {
            (true, false) => "image_mail_gift",
            (true, true) => "image_mail_gift_open",
            (false, false) => "image_mail_mail",
            (false, true) => "image_mail_mail_open",
        });
    }
}
