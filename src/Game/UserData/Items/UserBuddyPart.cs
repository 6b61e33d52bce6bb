namespace Quorvan;

/// <summary>One buddy with its random traits. Every new copy rolls the traits that are not locked.</summary>
public sealed class UserBuddyPart : UserItemPart
{
    public List<UserBuddyTraitPart> Traits = [];

    public BuddyData Data { get; private set; } = null!;
    public CharacterData CharacterData { get; private set; } = null!;
    public int OwnedEffect => Grown(Data.OwnedEffect);
    public int LockTraitCount => Traits.Count(trait => trait.IsLock);
    public bool IsLockTraitsAll => LockTraitCount == Traits.Count;

    /// <summary>Dice for one roll.</summary>
    public int TraitCost => DataTable.I.GetBuddyTraitGradeData(Grade).Cost * (LockTraitCount + 1);

    /// <summary>Good traits that the next roll would lose; the screen warns of them.</summary>
    public List<UserBuddyTraitPart> UnlockedHigeGradeTraits =>
        Traits.FindAll(trait => !trait.IsLock && trait.Grade >= DataTable.Info.BuddyTraitHighGrade);

    public override void Init()
    {
        Data = DataTable.I.GetBuddyData(TID)!;
        CharacterData = DataTable.I.GetCharacterData(TID)!;
        Link(eCategory.Buddy, Data.Grade, DataTable.I.ExistsBuddyData(TID + 1));
        Traits.RemoveAll(trait => !DataTable.I.GetBuddyTraitDataList().Exists(row => row.TID == trait.TID));
        if (IsOwned && GameFeature.BuddyTrait.Use)
            RollTraits(static trait => trait.TID > 0);
        else
            Traits.Clear();
    }

    public override void Give(int copies)
    {
        SetRandomTraits();
        base.Give(copies);
    }

    /// <summary>At a level, without traits.</summary>
    public float GetStatus(eStatus status, int level) => status switch
    {
        eStatus.BuddyAttackRate => (Data.AttackMultiplier * (level - 1) + 1) * Data.Attack,
        eStatus.BuddyCriticalRate => Data.Critical,
        eStatus.BuddyCriticalDamageRate => Data.CriticalDamage,
        eStatus.BuddyAttackSpeed => CharacterData.AttackSpeed,
        _ => 0,
    };

    /// <summary>Its damage a second as a multiple of the hero's attack, critical hits averaged in.</summary>
    public float GetDPSMultipiler(int level)
    {
        float critical = Share(eStatus.BuddyCriticalRate) * (Share(eStatus.BuddyCriticalDamageRate) - 1) + 1;
        return Share(eStatus.BuddyAttackRate) * critical * GetStatus(eStatus.BuddyAttackSpeed, level);

        float Share(eStatus status) => GetStatus(status, level) * 0.01f;
    }

    /// <summary>One of the four values of <see cref="GetStatus"/>, with its traits.</summary>
    /// <param name="withAdditional">Raised by the hero's percentage for all buddies.</param>
    public float GetTotalValue(eStatus status, bool withAdditional)
    {
        bool isSpeed = status == eStatus.BuddyAttackSpeed;
        var raisedBy = isSpeed ? eStatus.BuddyAttackSpeedRate : status;
        float value = GetStatus(status, Level);
        foreach (var trait in Traits)
        {
            if (trait.Data.Status == raisedBy)
                value = isSpeed ? value * (1 + trait.Value * 0.01f) : value + trait.Value;
        }

        return withAdditional ? value * (1 + UserContainer.I.GetStatusFloat(raisedBy)) : value;
    }

    /// <summary>What its own traits give this buddy alone: a second shot, or damage against a kind of monster.</summary>
    public int GetTraitStatus(eStatus status)
    {
        int total = 0;
        foreach (var trait in Traits)
            total += trait.Data.Status == status && trait.IsPersonal ? trait.Value : 0;
        return total;
    }

    /// <summary>Pays for a roll, and answers whether it brought a good trait. The caller refreshes the record's totals.</summary>
    public bool ChangeTraits()
    {
        SetRandomTraits();
        UserContainer.I.Add(eCurrency.Dice, -TraitCost);
        return UnlockedHigeGradeTraits.Count > 0;
    }

    /// <summary>Rolls every trait that is not locked.</summary>
    public void SetRandomTraits()
    {
        if (GameFeature.BuddyTrait.Use)
            RollTraits(static trait => trait.IsLock);
    }

    internal override void Forget()
    {
        Traits.Clear();
        base.Forget();
    }

    /// <summary>Fills all slots. Each trait that is not kept gets a row that no other has.</summary>
    private void RollTraits(Func<UserBuddyTraitPart, bool> isKept)
    {
        while (Traits.Count < DataTable.I.GetBuddyTraitGradeData(Grade).SlotCount)
            Traits.Add(new UserBuddyTraitPart());

        var pool = DataTable.I.GetBuddyTraitDataList(Grade).FindAll(row => !Traits.Exists(trait => isKept(trait) && trait.TID == row.TID));
        foreach (var trait in Traits.Where(trait => !isKept(trait)))
        {
            var row = Chance.Pick(pool);
            pool.Remove(row);
            trait.TID = row.TID;
            trait.Grade = DataTable.I.GetBuddyTraitRandomGrade();
            trait.SetRandomValue();
        }
    }
}
