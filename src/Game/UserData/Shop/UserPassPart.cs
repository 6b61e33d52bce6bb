namespace Quorvan;

/// <summary>One pass: its level, whether the paid track is bought, and which rewards are taken.</summary>
public class UserPassPart
{
    public int Level;

    /// <summary>The last level was reached by the time of a daily reset.</summary>
    public bool IsClear;

    /// <summary>And every reward taken: the pass is over.</summary>
    public bool IsAllClear;

    public bool IsPaid;

    /// <summary>By the Hash of the reward's row.</summary>
    public Dictionary<int, ePassItemState> PassItemStates = [];

    /// <summary>Its shop TID, which its rewards name as their group.</summary>
    public int Group { get; private set; }

    public int MaxLevel { get; private set; }

    /// <summary>False for a saved pass that the shop no longer knows.</summary>
    public bool IsListed => Group != 0;

    /// <summary>Follows the table: new rewards are not taken yet, those that are gone are forgotten, and the taken stay taken.</summary>
    public virtual void Init(int group)
    {
        var rewards = DataTable.I.GetPassItemDataList(Group = group);
        MaxLevel = rewards.Max(reward => reward.Level);
        PassItemStates = rewards.ToDictionary(reward => reward.Hash, reward => PassItemStates.GetValueOrDefault(reward.Hash));
    }

    /// <summary>Only ever raises it, and answers whether it did.</summary>
    public bool SetLevel(int level)
    {
        int before = Level;
        Level = Math.Max(Level, Math.Min(level, MaxLevel));
        return Level > before;
    }

    public void ReceiveProduct(int hash) => PassItemStates[hash] = ePassItemState.Received;

    /// <summary>The reward is on one of the player's tracks and not taken, whether he has reached it or not.</summary>
    public bool IsOpen(PassItemData reward) =>
        (reward.IsFree || IsPaid) && PassItemStates.TryGetValue(reward.Hash, out var state) && state == ePassItemState.None;

    /// <summary>The level of each reward that waits up to <paramref name="level"/>.</summary>
    public List<int> CanReceiveProduct(int level) =>
        [.. DataTable.I.GetPassItemDataList(Group).Where(reward => reward.Level <= level && IsOpen(reward)).Select(reward => reward.Level)];

    public void CheckClear() => IsClear |= Level == MaxLevel;

    public bool CheckAllClear() => IsClear && !PassItemStates.ContainsValue(ePassItemState.None);

    public virtual void DailyCheck()
    {
        CheckClear();
        IsAllClear |= CheckAllClear();
    }

    public void ResetReceived()
    {
        foreach (int hash in PassItemStates.Keys)
            PassItemStates[hash] = ePassItemState.None;
    }

    /// <summary>A cheat.</summary>
    public void AllReset()
    {
        ResetReceived();
        Level = 0;
        IsClear = IsAllClear = IsPaid = false;
    }
}

public enum ePassItemState { None = 0, Received = 1 }
