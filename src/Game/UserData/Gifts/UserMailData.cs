namespace Quorvan;

/// <summary>The mailbox, oldest first. All mails are written by the game itself.</summary>
public sealed class UserMailData : UserDataBase
{
    public List<UserMailPart> Mails = [];

    /// <summary>Those that have expired since the load with a gift inside. If the clock was wrong, they come back.</summary>
    private readonly List<UserMailPart> expired = [];

    public override void Init() => Mails.ForEach(mail => mail.Init());

    public bool CheckUnreadMail() => Mails.Exists(mail => !mail.IsReceived);

    /// <param name="items">Item TIDs with their amounts; equal items are summed.</param>
    /// <param name="seasonValue">The number in the mail's text.</param>
    public void Send(int prescribedMailTID, IEnumerable<(int ItemTID, int Count)> items, bool withRefresh, int seasonValue = 0)
    {
        HandleMailboxFull();
        var mail = new UserMailPart(prescribedMailTID, seasonValue);
        foreach (var (itemTID, count) in items)
            mail.Attach(DataTable.I.GetItemData(itemTID)!, count);
        if (mail.WithItem)
            FenwixLog.Log("send itemDict");
        Mails.Add(mail);
        if (!withRefresh)
            return;

        UI.Get<UIMailBox>()?.Add(mail);
        RedDot.I.Check(RedDot.KEY_MAIL);
    }

    public void SendLuckMail(bool withRefresh)
    {
        var basic = UserContainer.Basic;
        var info = DataTable.Info;
        if (basic.LuckyMailNumber < info.LuckyMailLimitCount)
            Send(info.LuckyMailTID, [(info.LuckyMailRewardItemTID, info.LuckyMailRewardCount)], withRefresh, ++basic.LuckyMailNumber);
    }

    public void SendFairyBlessing(bool withRefresh)
    {
        var info = DataTable.Info;
        Send(info.FairyBlessingDailyMailTID, [(info.FairyBlessingMailRewardItemTID, info.FairyBlessingMailRewardCount)], withRefresh);
    }

    /// <summary>Makes room for one mail, but never at the cost of an attachment: then the box grows instead.</summary>
    public void HandleMailboxFull()
    {
        if (Mails.Count >= GameDef.MAIL_BOX_SIZE
            && (Mails.Find(mail => mail.IsReceived) ?? Mails.Find(mail => !mail.WithItem)) is { } spare)
            DeleteMail(Mails.IndexOf(spare));
    }

    public void DeleteMail(int index)
    {
        Mails[index].IsDeleted = true;
        Mails.RemoveAt(index);
    }

    public void DeleteReadedMails() => Mails.RemoveAll(static mail => mail.IsDeleted = mail.IsReceived);

    /// <summary>Answers whether there were any.</summary>
    public bool DeleteExpiredMails()
    {
        if (Mails.TrueForAll(static mail => mail.Exists))
            return false;

        expired.AddRange(Mails.Where(static mail => mail is { Exists: false, HasGiftToReceive: true }));
        Mails.RemoveAll(static mail => mail.IsDeleted = !mail.Exists);
        return true;
    }

    /// <summary>After the clock has gone back.</summary>
    public void RestoreMails()
    {
        var restored = expired.FindAll(static mail => mail.Exists);
        if (restored.Count == 0)
            return;

        expired.RemoveAll(restored.Contains);
        restored.ForEach(static mail => mail.IsDeleted = false);
        Mails.InsertRange(0, restored);
        UI.Get<UIMailBox>()?.Refresh();
    }
}
