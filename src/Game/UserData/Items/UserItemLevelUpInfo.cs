/*
 * Runs the level-up of each listed item and sorts the outcomes into lists, with one popup queued
 * for each list that is not empty. The public LevelUp sets Category first, because the private one
 * looks items up by it. The popups receive this same object and read the results from it.
 */
namespace Quorvan;

/// <summary>Levels a list of items and keeps what came of it, for the popups that follow.</summary>
public sealed class UserItemLevelUpInfo
{
    public eCategory Category { get; private set; }

    /// <summary>Those that rose, but not to their last level.</summary>
    public List<(int TID, int Before, int After)> LevelUpItems { get; } = [];

    public List<int> MaxLevelItems { get; } = [];
    public List<(int NextTID, int TID, int Copies)> FusedItems { get; } = [];

    public int GetLevel(eCategory category, int tid) =>
        category == eCategory.Treasure ? UserContainer.Treasure.GetLevel(tid) : UserContainer.I.GetItemPart(category, tid)?.Level ?? 0;

    public void LevelUp(eCategory category, List<int> tids)
    {
        Category = category;
        tids.ForEach(LevelUp);
        if (LevelUpItems.Count > 0)
            UI.EnqueuePopup<UIItemLevelUp>(popup => popup.Show(this));
        if (MaxLevelItems.Count > 0)
            UI.EnqueuePopup<UIItemLevelMax>(popup => popup.Show(this));
        if (FusedItems.Count > 0)
            UI.EnqueuePopup<UIItemLevelFuse>(popup => popup.Show(this));
    }

    private void LevelUp(int tid)
    {
        var item = UserContainer.I.GetItemPart(Category, tid)!;
        // The old level is read first, since item.LevelUp changes the part in place.
        int before = item.Level, fused = item.LevelUp();
        if (item.Level != before && item.IsMaxLevel)
            MaxLevelItems.Add(tid);
        else if (item.Level != before)
            LevelUpItems.Add((tid, before, item.Level));

        // Independent of the branches above: one call can bring an item to its last level and fuse
        // copies too.
        if (fused > 0)
            FusedItems.Add((item.NextTID, tid, fused));
    }
}
