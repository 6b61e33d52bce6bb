/*
 * Shows one row for each unlock rule in the data table and flips rules between locked and unlocked
 * through ContentObserver. Start copies the rows from a template and skips rules of kind None. A
 * click on a row flips that rule alone, and the row for all brings each rule to one common state.
 * Both paths end in Refresh, which reads the rows' states again from the user's record.
 */
namespace Quorvan;

/// <summary>Locks and unlocks contents, one rule at a time or all together.</summary>
public sealed class UIDevGlobal : UIDevPopupBase
{
    [Bind] private readonly Button ResetFirstPlayButton = null!;
    [Bind] private readonly UIDevGridCell_ContentUnlockAll UIDevGridCell_ContentUnlockAll = null!;
    [Bind] private readonly UIDevGridCell_ContentUnlock UIDevGridCell_ContentUnlock = null!;

    private readonly List<UIDevGridCell_ContentUnlock> UIDevGridCell_ContentUnlocks = [];

    /// <summary>False when the panel opens, whatever the record says.</summary>
    private bool IsAllContentsUnlock;

    protected override void Start()
    {
        Wire(ResetFirstPlayButton, () => UserContainer.UserFirstPlayData.DEBUG_Clear(), () => User.Save(true));
        UIDevGridCell_ContentUnlockAll.UnlockButton.Clicked += OnClickAll;
        UIDevGridCell_ContentUnlockAll.Refresh(IsAllContentsUnlock);
        foreach (var rule in DataTable.I.GetContentUnlockDataList().Where(rule => rule.Kind != eContentUnlock.None))
        {
            var row = CopyOf(UIDevGridCell_ContentUnlock);
            row.Init(rule);
            row.UnlockButton.Clicked += () => OnClickRow(row);
            UIDevGridCell_ContentUnlocks.Add(row);
        }
    }

    private static void Set(ContentUnlockData rule, bool isUnlocked)
    {
        if (isUnlocked)
            ContentObserver.I.Unlock(rule, withDirection: false);
        else
            ContentObserver.I.Lock(rule);
    }

    private static string Verb(bool unlocks) => unlocks ? "해금" : "잠금";

    private void OnClickRow(UIDevGridCell_ContentUnlock row)
    {
        var rule = row.Data;
        // Taken before Set, since afterwards row.IsUnlocked would already give the new state and
        // the message would name the wrong action.
        bool unlocks = !row.IsUnlocked;
        Set(rule, unlocks);
        Notify($"{rule.Kind}{(rule.KindValue == 0 ? "" : $":{rule.KindValue}")} 컨텐츠 {Verb(unlocks)}");
        User.Save(true);
        // Keeps the common flag in step with the rows: locking a single rule turns it off, so the
        // next click on the row for all unlocks what is missing.
        IsAllContentsUnlock = UIDevGridCell_ContentUnlocks.TrueForAll(other => other.IsUnlocked);
        Refresh();
    }

    private void OnClickAll()
    {
        IsAllContentsUnlock = !IsAllContentsUnlock;
        // The filter runs lazily, just before each row's turn, so a rule that an earlier one has
        // already taken along is skipped.
        foreach (var row in UIDevGridCell_ContentUnlocks.Where(row => row.IsUnlocked != IsAllContentsUnlock))
            Set(row.Data, IsAllContentsUnlock);
        Notify($"모든 컨텐츠 {Verb(IsAllContentsUnlock)}");
        Refresh();
    }

    /// <summary>All rows, since one rule may take others along.</summary>
    private void Refresh()
    {
        UIDevGridCell_ContentUnlockAll.Refresh(IsAllContentsUnlock);
        UIDevGridCell_ContentUnlocks.ForEach(row => row.Refresh());
    }
}
