namespace Quorvan;

/// <summary>The treasures. Each spare copy is worth one level, and level and copies together never pass the last level.</summary>
public sealed partial class UserTreasureData : UserDataBase
{
    public Dictionary<int, int> TreasureLevel = [];

    /// <summary>Spare copies. An entry may hold 0.</summary>
    public Dictionary<int, int> TreasureOwn = [];

    /// <summary>Saved, but no rule reads it.</summary>
    public Dictionary<int, int> TreasureQuality = [];

    /// <summary>A slot holds a TID, 0 when empty, or -1 while locked.</summary>
    public Dictionary<int, int> Slots = [];

    public ItemVariableIncreaseData IncreaseData { get; private set; } = null!;

    private static int MaxLevel => DataTable.Info.TreasureMaxLevel;

    public override void Init()
    {
        IncreaseData = DataTable.I.GetItemVariableIncreaseData(eCategory.Treasure, eGrade.None)!;
        for (int slot = 0; slot < DataTable.Info.TreasureMaxSlot; slot++)
        {
            Slots.TryAdd(slot, UserPresetGroup.Locked);
            if (Slots[slot] > 0 && !DataTable.I.ExistsTreasureData(Slots[slot]))
                Slots[slot] = UserPresetGroup.Empty;
            bool comesWithTreasures = slot == 0 && UserContainer.Basic.IsUnlock(eContentUnlock.TreasureDungeon);
            if (comesWithTreasures || UserContainer.Basic.IsUnlock(eContentUnlock.TreasureSlot, slot))
                UnlockSlot(slot);
        }
    }

    public void UnlockSlot(int slot) => Slots[slot] = Math.Max(Slots.GetValueOrDefault(slot), UserPresetGroup.Empty);

    /// <summary>-1 if no slot is open and empty.</summary>
    public int FindEmptyIndex() => Slots.Keys.Order().FirstOrDefault(slot => Slots[slot] == UserPresetGroup.Empty, -1);

    public bool HasTreasure(int tid) => TreasureLevel.ContainsKey(tid) || TreasureOwn.ContainsKey(tid);

    public int GetOwnTreasureTypeCount() => TreasureLevel.Keys.Union(TreasureOwn.Keys).Count();

    public int GetLevel(int tid) => TreasureLevel.GetValueOrDefault(tid);

    /// <summary>Level and spare copies.</summary>
    public int GetTotalCount(int tid) => GetLevel(tid) + TreasureOwn.GetValueOrDefault(tid);

    public int GetAvailableGainCount(int tid) => MaxLevel - GetTotalCount(tid);

    public bool IsMaxLevel(int tid) => GetLevel(tid) >= MaxLevel;

    public bool CanLevelUp(int tid) => TreasureOwn.GetValueOrDefault(tid) > 0 && !IsMaxLevel(tid);

    public bool CanLevelUp() => TreasureOwn.Keys.Any(CanLevelUp);

    public int GetOwnStatus() => OwnedEffect(TreasureLevel.Values.Sum() + TreasureOwn.Values.Sum());

    public int GetOwnStatus(int tid) => OwnedEffect(GetTotalCount(tid));

    /// <summary>Answers the copies that did not fit. The first copy is the treasure itself.</summary>
    public int AddTreasure(int tid, int count)
    {
        int taken = Math.Min(count, GetAvailableGainCount(tid));
        if (taken <= 0)
            return count;

        TreasureOwn.Increase(tid, TreasureLevel.TryAdd(tid, 1) ? taken - 1 : taken);
        return count - taken;
    }

    public bool LevelUp(int tid, bool needRecalcStatus)
    {
        if (!CanLevelUp(tid))
            return false;

        TreasureLevel[tid] = Math.Min(GetTotalCount(tid), MaxLevel);
        TreasureOwn.Remove(tid);
        if (needRecalcStatus)
            Calc();
        return true;
    }

    /// <summary>Answers those that were levelled.</summary>
    public HashSet<int> LevelUpAllTreasure()
    {
        HashSet<int> levelled = [.. TreasureOwn.Keys.Where(CanLevelUp)];
        if (levelled.Count == 0)
            return levelled;

        foreach (int tid in levelled)
            LevelUp(tid, false);
        Calc();
        return levelled;
    }

    public void QualityUpTreasure(int tid) => TreasureQuality.Increase(tid, 1);

    private static void Calc()
    {
        UserContainer.I.Recalc(eRecalc.Treasure);
        UI.Treasure?.Refresh();
    }

    private int OwnedEffect(int count) => (int)MathF.Round(IncreaseData.OwnedMultiplier * count + 1);
}
