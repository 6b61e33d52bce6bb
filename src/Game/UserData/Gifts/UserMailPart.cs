namespace Quorvan;

/// <summary>One mail with its attachments.</summary>
public sealed class UserMailPart
{
    public ulong DBID;
    public DateTime ExpireTime;
    public bool Expirable;
    public eMailType Type;
    public bool IsReceived;
    public int PrescribedMailTID;

    /// <summary>By the item's ID, not its TID.</summary>
    public Dictionary<int, UserMailItemPart> ItemDict = [];

    /// <summary>The number in its text: which lucky mail of the day, or which season.</summary>
    public int OptionalValue;

    public UserMailPart()
    {
    }

    public UserMailPart(int tid, int optionalValue)
    {
        PrescribedMailTID = tid;
        OptionalValue = optionalValue;
        Init();
        if (Data is null)
            return;

        Expirable = Data.Expirable;
        Type = Data.MailType;
        if (!Expirable)
            return;

        ExpireTime = Data.ExpireDateTime switch
        {
            eDateTime.Second => Clock.Now.AddSeconds(Data.ExpireDateTimeValue),
            eDateTime.Day => Clock.Now.AddDays(Data.ExpireDateTimeValue),
            _ => Clock.Now,
        };
    }

    public PrescribedMailData? Data { get; private set; }
    public bool IsDeleted { get; set; }
    public bool Exists => !Expirable || ExpireTime >= Clock.Now;
    public bool WithItem => PrescribedMailTID > 0 && ItemDict.Count > 0;
    public bool IsClientMail => Data is not null;
    public bool HasGiftToReceive => WithItem && IsClientMail && !IsReceived;

    public void Init() => Data = PrescribedMailTID > 0 ? DataTable.I.GetPrescribedMailData(PrescribedMailTID) : null;

    public void Attach(ItemData item, int count)
    {
        ItemDict.TryAdd(item.ID, new UserMailItemPart { ItemData = item });
        ItemDict[item.ID].Count += count;
    }

    /// <summary>Grants the attachments and lists them as pending rewards. A mail whose row is gone keeps them, unreceived.</summary>
    public void Receive()
    {
        if (IsReceived || (WithItem && !IsClientMail))
            return;

        IsReceived = true;
        foreach (var attachment in ItemDict.Values)
            UserContainer.I.AddItem(attachment.ItemData, attachment.Count);
        RedDot.I.Check(RedDot.KEY_MAIL);
    }
}

/// <summary>An attachment. It is saved with a copy of its item row, and so outlives changes of the table.</summary>
public sealed class UserMailItemPart
{
    public ItemData ItemData = new();
    public int Count;
}
