/*
 * Rewrites the treasure maps in bulk, keeping level plus copies within MaxLevel. Methods that
 * change levels or copies end in Calc; those for quality do without it.
 */
namespace Quorvan;

// Cheats.
public sealed partial class UserTreasureData
{
    public void DEBUG_Reset()
    {
        TreasureLevel.Clear();
        TreasureOwn.Clear();
        TreasureQuality.Clear();
        Calc();
    }

    public void DEBUG_LevelAll(int count)
    {
        foreach (var treasure in DataTable.I.GetTreasureDataList())
        {
            int level = TreasureLevel[treasure.TID] = Math.Min(count, MaxLevel);
            // A higher level leaves less room for copies: with a last level of 10, level 8 cuts 5
            // copies to 2.
            if (TreasureOwn.TryGetValue(treasure.TID, out int copies))
                TreasureOwn[treasure.TID] = Math.Min(copies, MaxLevel - level);
            TreasureQuality.TryAdd(treasure.TID, 0);
        }

        Calc();
    }

    public void DEBUG_OwnAll(int count)
    {
        foreach (var treasure in DataTable.I.GetTreasureDataList())
            TreasureOwn[treasure.TID] = Math.Min(count, GetAvailableGainCount(treasure.TID));
        Calc();
    }

    public void DEBUG_GradeUpAll()
    {
        foreach (int tid in TreasureLevel.Keys)
            TreasureQuality[tid] = Math.Min(TreasureQuality.GetValueOrDefault(tid) + 1, DataTable.Info.TreasureMaxGrade);
    }

    /// <summary>
    /// The predicate itself lowers each quality by one; an entry at 0 becomes -1 and is removed.
    /// </summary>
    public void DEBUG_GradeDownAll() => TreasureQuality.RemoveKeys(tid => --TreasureQuality[tid] < 0);
}
