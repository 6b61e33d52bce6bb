/*
 * Shows one mail and settles it. A mail without items is received within Show, while one with
 * items waits for the button, which hands it to UIMailBox.Receive. The box given to Show is kept
 * so that its rows are refreshed on either path. Update closes the popup once the mail no longer
 * exists, and does nothing before Show has set one.
 */
namespace Quorvan;

/// <summary>A letter half out of its envelope. One without a gift counts as read once it is opened.</summary>
public sealed class UIMailDetail : UIBase
{
    private const float ItemMargin = 24;

    [Bind] private readonly Node NoticeIcon = null!;
    [Bind] private readonly Node ItemBG = null!;
    [Bind] private readonly Node ItemReceived = null!;
    [Bind] private readonly Node ItemRoot = null!;
    [Bind] private readonly Text MailNameText = null!;
    [Bind] private readonly Text MailMessageText = null!;
    [Bind] private readonly Button ReceiveButton = null!;

    private UIMailBox box = null!;
    private UserMailPart? Mail;

    public void Show(UIMailBox mailBox, UserMailPart mail)
    {
        box = mailBox;
        Mail = mail;
        Show(withTween: true);
        MailNameText.Set("0", mail.OptionalValue).Key = mail.Data?.NameKey;
        MailMessageText.Set("0", mail.OptionalValue).Key = mail.Data?.MessageKey;
        NoticeIcon.SetActive(mail.Type == eMailType.Notice);
        ItemBG.SetActive(mail.WithItem);
        ItemReceived.SetActive(mail.IsReceived);
        ReceiveButton.SetActive(mail.HasGiftToReceive);
        if (mail.WithItem)
        {
            new Cells<UIGridCellReward>(ItemRoot).Add(mail.ItemDict.Values, (cell, item) => cell.SetReward(item)).OnDone(FitItems);
            return;
        }

        mail.Receive();
        mailBox.Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        ReceiveButton.Clicked += OnClickReceive;
    }

    protected override void Update()
    {
        if (Mail is { Exists: false })
            Hide();
    }

    /// <summary>A season's leftovers may be many: they shrink to fit.</summary>
    private void FitItems()
    {
        // The cells have just been added, so the layout is rebuilt before its size is read below.
        ItemRoot.RebuildLayout();
        // With a background of 424 by 124 and items laid out at 800 by 100, the room is 0.5 and 1,
        // so the scale is 0.5. The cap of 1 keeps a few items from being enlarged.
        var room = (ItemBG.Size - new Vector2(ItemMargin)) / ItemRoot.Size;
        ItemRoot.Scale = new Vector2(Math.Min(1, Math.Min(room.X, room.Y)));
    }

    private void OnClickReceive()
    {
        // A further tap while the popup closes must not claim again.
        if (IsClosing)
            return;

        box.Receive([Mail!]);
        Hide();
    }
}
