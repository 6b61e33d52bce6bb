namespace Quorvan;

/// <summary>The postbox. The newest unread mail lies on top, and what has been read sinks to the bottom.</summary>
public sealed class UIMailBox : UIBase
{
    [Bind] private readonly Node NoMail = null!;
    [Bind] private readonly ScrollView ScrollView = null!;
    [Bind] private readonly Button DeleteReadButton = null!;
    [Bind] private readonly Button ReceiveAllButton = null!;

    /// <summary>From the bottom of the pile to its top.</summary>
    private List<UIGridCellMail> UIGridCellMails = [];

    private bool ExistsMailsWithItem => UIGridCellMails.Exists(row => row.Mail.HasGiftToReceive);

    public void Add(UserMailPart mail) => AddRows([mail]);

    /// <summary>Drops the rows of deleted mails, and shows and sorts the others by their state.</summary>
    public void Refresh()
    {
        UIGridCellMails.FindAll(row => row.Mail.IsDeleted).ForEach(row => row.Node.Release());
        UIGridCellMails = [.. UIGridCellMails.Where(row => !row.Mail.IsDeleted).OrderBy(row => !row.Mail.IsReceived)];
        foreach (var row in UIGridCellMails)
        {
            row.Refresh();
            row.Node.SiblingIndex = 0;
        }

        NoMail.SetActive(UIGridCellMails.Count == 0);
        DeleteReadButton.SetGrayscale(!UIGridCellMails.Exists(row => row.Mail.IsReceived));
        ReceiveAllButton.SetGrayscale(!ExistsMailsWithItem);
    }

    /// <summary>Claims the mails, saves, and shows what they held.</summary>
    public void Receive(IEnumerable<UserMailPart> mails)
    {
        UserContainer.I.ClearRewards();
        foreach (var mail in mails)
            mail.Receive();

        UserContainer.I.Save(true);
        UI.ShowPopup<UIItemReward>(popup => popup.Show(withEffect: false));
        Refresh();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        DeleteReadButton.Clicked += OnClickDeleteRead;
        ReceiveAllButton.Clicked += OnClickReceiveAll;
        AddRows(UserContainer.Mail.Mails);
    }

    private void AddRows(IEnumerable<UserMailPart> mails)
    {
        var rows = new Cells<UIGridCellMail>(ScrollView.Content).Add(mails, (row, mail) => row.Init(this, mail));
        rows.OnDone(() =>
        {
            UIGridCellMails.AddRange(rows.All);
            Refresh();
        });
    }

    private void OnClickReceiveAll()
    {
        if (ExistsMailsWithItem)
            Receive(UIGridCellMails.Select(row => row.Mail));
    }

    private void OnClickDeleteRead() => Popup.I.ShowOkCancel("popup_mail_delete_readed_mails", OnPopupOk);

    private void OnPopupOk()
    {
        UserContainer.Mail.DeleteReadedMails();
        if (this.IsAlive())
            Refresh();
    }
}
