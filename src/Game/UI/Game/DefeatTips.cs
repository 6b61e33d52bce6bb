namespace Quorvan;

/// <summary>Chooses the advice after a defeat.</summary>
/// <param name="holdCounts">For each tip that was shown, the defeats that it still stays away. It outlives the popup.</param>
public sealed class DefeatTips(IReadOnlyList<DefeatTipData> rows, Dictionary<int, int> holdCounts)
{
    private static int HighestStage => UserContainer.Basic.HighestStage;

    /// <summary>The required tip, if there is one, and a few others by chance. Those chosen are held back from now on.</summary>
    public List<DefeatTipData> SetSelectableList()
    {
        var pool = GetNormalTips();
        if (pool.Count == 0)
        {
            holdCounts.Clear();
            pool = GetNormalTips();
        }

        int most = DataTable.Info.DefeatTipDisplayMax;
        if (pool.Count > most)
            Chance.Shuffle(pool);

        List<DefeatTipData> tips = [.. pool.Take(most)];
        if (GetRequiredTip() is { } required)
            tips.Insert(0, required);

        tips.ForEach(tip => holdCounts[tip.TID] = DataTable.Info.DefeatTipHoldCount);
        return tips;
    }

    /// <summary>Meditation, while a buff that helps in a fight is not running.</summary>
    private DefeatTipData? GetRequiredTip() =>
        UserContainer.Meditation.Buffs.Exists(buff => buff.Data.Kind != eStatus.GoldRate && !buff.IsActive)
            ? rows.FirstOrDefault(row => row is { Active: true, Condition: eDefeatTipCondition.Meditation } && HighestStage >= row.StageMin)
            : null;

    /// <summary>Also counts this defeat off the tips that are held back.</summary>
    private List<DefeatTipData> GetNormalTips()
    {
        List<DefeatTipData> tips = [];
        foreach (var row in rows.Where(row => row is { Active: true, Condition: eDefeatTipCondition.None }))
        {
            if (holdCounts.Remove(row.TID, out int defeats) && defeats > 0)
                holdCounts[row.TID] = defeats - 1;
            else if (HighestStage >= row.StageMin && (row.StageMax == 0 || HighestStage <= row.StageMax))
                tips.Add(row);
        }

        return tips;
    }
}
