namespace Quorvan;

/// <summary>One costume. Levels are bought up to a limit, which a limit break raises. The screen tests price and limit first.</summary>
public sealed class UserCostumePart
{
    public int TID;

    /// <summary>0 while it is not owned.</summary>
    public int Level;

    /// <summary>1 before the first break.</summary>
    public int LimitBreakLevel = 1;

    public CostumeData Data { get; private set; } = null!;
    public ItemVariableIncreaseData IncreaseData { get; private set; } = null!;
    public CostumePassiveData Passive => DataTable.I.GetCostumePassiveData(Data.PassiveTID)!;
    public bool IsOwned => Level > 0;

    /// <summary>For money. A season's costume is its pass's prize until the season is over.</summary>
    public bool IsOnSale => Data.GainType == eCostumeGain.Cash
        || (Data.GainType == eCostumeGain.SeasonPass && UserContainer.Pass.VantorPassContainer[Data.GainValue].IsEnded);

    public bool IsUnlockActiveSkill => Level >= Data.UnlockActiveSkillLevel;
    public int LevelLimit => LimitBreakLevel * DataTable.Info.CostumeLevelPerLimitBreak;
    public bool IsMaxLevel => Level >= DataTable.Info.CostumeMaxLevel;

    /// <summary>It is owned, and dew alone buys its next level.</summary>
    public bool IsBelowLimit => IsOwned && !IsMaxLevel && Level < LevelLimit;

    public bool IsLimitBreakDue => !IsMaxLevel && Level >= LevelLimit;

    public int LevelUpCost => (int)MathF.Round(Data.CostMultiplier * Level * (Breaks * Breaks + 1));
    public int LimitBreakCost => DataTable.I.GetCostumeLimitBreakData(LimitBreakLevel)!.LimitBreakCost;
    public int OwnedEffectAttackRate => Grown(Data.OwnedEffectAttack);
    public int OwnedEffectHealthRate => Grown(Data.OwnedEffectHealth);

    private int Breaks => LimitBreakLevel - 1;

    public void Init(CostumeData row)
    {
        TID = row.TID;
        Data = row;
        IncreaseData = DataTable.I.GetItemVariableIncreaseData(eCategory.Costume, row.FrameGrade)!;
    }

    /// <summary>Nothing happens if it is owned. Its popup shows at once on the open costume page, else when that page opens.</summary>
    public void Give(bool withReserveNew)
    {
        if (IsOwned)
            return;

        SetLevel(1);
        if (UI.Costume is { IsActive: true })
        {
            UI.ShowPopup<UINewCostume>(popup => popup.Show(TID));
        }
        else if (withReserveNew)
        {
            UserContainer.Costume.ReserveNew(TID);
            RedDot.I.Check(RedDot.KEY_COSTUME);
        }

        UserContainer.Costume.Calc(Data);
    }

    public void LevelUp(bool withRecalc)
    {
        UserContainer.I.Add(eCurrency.FairyDew, -LevelUpCost);
        SetLevel(Level + 1);
        UserContainer.Costume.AddSolidarityExp(1);
        if (withRecalc)
            UserContainer.I.Recalc(eRecalc.Costume | eRecalc.NoToast);
        GuideQuestObserver.I.Observe(eQuest.CostumeLevelUp);
    }

    public void LimitBreak()
    {
        UserContainer.I.Add(eCurrency.SuperFenwix, -LimitBreakCost);
        LimitBreakLevel++;
        UserContainer.Costume.Calc(Data);
    }

    /// <param name="forDev">A cheat: limit breaks and bond are brought in line with the level.</param>
    public void SetLevel(int level, bool forDev = false)
    {
        Level = Math.Max(level, 1);
        if (forDev)
        {
            LimitBreakLevel = (Level - 1) / DataTable.Info.CostumeLevelPerLimitBreak + 1;
            UserContainer.Costume.Calc(Data);
            UserContainer.Costume.CalcSolidarityLevel(true);
        }

        UI.Costume?.Refresh(TID);
    }

    public void AddLevel(int levels, bool forDev) => SetLevel(Level + levels, forDev);

    private int Grown(int effect) => (int)MathF.Round((IncreaseData.OwnedMultiplier * Breaks + 1) * (Level * effect));
}
