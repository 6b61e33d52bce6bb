namespace Quorvan;

/// <summary>One rolled trait of a buddy.</summary>
public sealed class UserBuddyTraitPart
{
    /// <summary>From 1; it chooses the range of the value.</summary>
    public int Grade;

    public int TID;
    public int Value;
    public bool IsLock;

    public BuddyTraitData Data => DataTable.I.GetBuddyTraitData(TID)!;

    /// <summary>It serves only its own buddy; the others add to the hero's statuses.</summary>
    public bool IsPersonal =>
        Data.Status is eStatus.DoubleShotRate or (>= eStatus.BuddyAttackRate and <= eStatus.BuddyBossMonsterDamageRate);

    public void SetRandomValue() => Value = Chance.Range(Data.StatusMinList[Grade - 1], Data.StatusMaxList[Grade - 1] + 1);

    public void ToggleLock() => IsLock = !IsLock;

    public void SetNextGradeForDev()
    {
        Grade = Grade % Data.StatusMinList.Count + 1;
        if (Value < Data.StatusMinList[Grade - 1] || Value > Data.StatusMaxList[Grade - 1])
            RerollForDev();
    }

    public void SetNextTraitForDev(eGrade buddyGrade)
    {
        var rows = DataTable.I.GetBuddyTraitDataList(buddyGrade);
        TID = rows[(rows.FindIndex(row => row.Status == Data.Status) + 1) % rows.Count].TID;
        RerollForDev();
    }

    private void RerollForDev()
    {
        SetRandomValue();
        UserContainer.Buddy.RefreshTraitStatuses(false);
    }
}
