namespace Quorvan;

/// <summary>How many of each bonus box the player has taken today.</summary>
public sealed class UserBonusBoxData : UserDataBase
{
    public Dictionary<int, int> BonusBoxes = [];

    public void ResetDaily() => BonusBoxes.Clear();

    public void CountRecved(int idx) => BonusBoxes.Increase(idx, 1);

    public int GetCurrentCount(int idx) => BonusBoxes.GetValueOrDefault(idx);

    public bool IsMaxCount(int idx) =>
        BonusBoxes.TryGetValue(idx, out int count)
            && DataTable.I.GetBonusBoxData(idx) is { DailyCount: >= 0 } box && count >= box.DailyCount;
}
