namespace Quorvan;

/// <summary>How a locked content looks: with a padlock, not there at all, or under a cover.</summary>
public enum eContentLock { None, Lock, Hide, Cover }

/// <summary>
/// Stands on a button, tab or panel whose content opens later, and mirrors the record. A tap on the lock says what opens it.
/// </summary>
public class ContentLock : Component
{
    public eContentLock Type { get; init; }
    public eContentUnlock Kind { get; init; }

    /// <summary>The row's KindValue; 0 is the content as a whole.</summary>
    public int Value { get; set; }

    /// <summary>Unless the layout names one: the child "Lock" for a padlock, else the node itself.</summary>
    public Node? LockObject { get; set; }

    /// <summary>Names the stage that opens it. Unless the layout names one: a cover's first text.</summary>
    public Text? LockText { get; set; }

    /// <summary>A tap on it tells what opens it. Unless the layout names one: the node's own button.</summary>
    public Button? RootButton { get; set; }

    public ContentUnlockData? Data { get; private set; }

    /// <summary>Only a padlock counts.</summary>
    public bool IsLock => Type == eContentLock.Lock && IsShown;

    private bool IsShown => LockObject.IfAlive()?.IsActive ?? false;

    public void SetValue(int value) => Value = value;

    public void SetData()
    {
        Data = DataTable.I.GetContentUnlockData(Kind, Value)!;
        ContentObserver.I.AddObject(Data, this);

        if (Data.Kind == eContentUnlock.None || Type == eContentLock.None)
            LockObject.IfAlive()?.SetActive(false);
        else
            Show(isLocked: !UserContainer.Basic.IsUnlock(Data) || (Type == eContentLock.Lock && !Data.IsActive));

        if (Data.ConditionType is eContentUnlockCondition.StageClear or eContentUnlockCondition.StageClearDisplay)
            LockText.IfAlive()?.Set("stage", Data.ConditionValue);
    }

    public virtual void Unlock() => Show(isLocked: false);

    public virtual void Lock() => Show(isLocked: true);

    protected override void OnCreated()
    {
        if (Type != eContentLock.None && !LockObject.IsAlive())
            LockObject = Type == eContentLock.Lock ? Node.Find("Lock") : Node;
        if (Type == eContentLock.Cover)
            LockText = LockText.IfAlive() ?? Node.GetBelow<Text>();

        RootButton = Type == eContentLock.Hide ? null : RootButton.IfAlive() ?? Node.Get<Button>();
        RootButton.IfAlive()?.Clicked += OnClick;
    }

    protected override void Start() => SetData();

    private void Show(bool isLocked) => LockObject.IfAlive()?.SetActive(isLocked != (Type == eContentLock.Hide));

    private void OnClick()
    {
        if (Data is not null && IsShown)
            Toast.I.Show(Data.GetLockToastMessage());
    }
}
