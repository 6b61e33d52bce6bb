namespace Quorvan;

// The covers on the screens. They only mirror the record, and belong to the game scene.
public sealed partial class ContentObserver
{
    private readonly Dictionary<int, List<ContentLock>> ContentLocks = [];

    public void AddObject(ContentUnlockData row, ContentLock cover)
    {
        ContentLocks.TryAdd(row.TID, []);
        ContentLocks[row.TID].Add(cover);
    }

    /// <summary>A cover of this content still shows, whatever the record says.</summary>
    public bool IsLockObject(eContentUnlock kind) =>
        DataTable.I.GetContentUnlockData(kind, 0) is { } row && CoversOf(row).Exists(cover => cover.IsLock);

    public void UnlockObjects(ContentUnlockData row) => CoversOf(row).ForEach(cover => cover.Unlock());

    public void LockObjects(ContentUnlockData row) => CoversOf(row).ForEach(cover => cover.Lock());

    /// <summary>When the game scene is left.</summary>
    public void Clear() => ContentLocks.Clear();

    private List<ContentLock> CoversOf(ContentUnlockData row) =>
        ContentLocks.GetValueOrDefault(row.TID)?.FindAll(cover => cover.IsAlive()) ?? [];
}
