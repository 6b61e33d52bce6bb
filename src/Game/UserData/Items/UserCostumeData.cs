namespace Quorvan;

/// <summary>
/// The costumes. Each owned one adds its passive; the sum of all their levels is the bond, which strengthens their skills.
/// </summary>
public sealed class UserCostumeData : UserDataBase
{
    public int CurrentCostume;
    public Dictionary<int, UserCostumePart> Costumes = [];

    /// <summary>Videos watched for costumes that are not yet earned.</summary>
    public Dictionary<int, UserCostumeGainPart> CostumeGains = [];

    /// <summary>Those whose popup the costume page still owes.</summary>
    public List<int> ReservedNewCostumes = [];

    /// <summary>No video counts for any costume before then.</summary>
    public DateTime AdsWatchWaitEndTime;

    private readonly Dictionary<eStatus, int> Statuses = [];

    /// <summary>In the order of the table.</summary>
    public List<UserCostumePart> Parts { get; } = [];

    public UserCostumePart CurrentCostumePart => Costumes[CurrentCostume];
    public int SolidarityLevel => CurrentSolidarityData.TID;
    public int SolidarityCumulativeExp { get; private set; }

    /// <summary>Within the current level.</summary>
    public int SolidarityExp { get; private set; }

    public CostumeSolidarityData CurrentSolidarityData { get; private set; } = null!;
    public CostumeSolidarityData? NextSolidarityData { get; private set; }
    public int LastSolidarityLevel => DataTable.I.GetCostumeSolidarityDataList()[^1].TID;
    public bool IsSolidarityMaxLevel => NextSolidarityData is null;
    public double SolidarityEffectMultiplier => CurrentSolidarityData.Effect * 0.01;

    public override void Init()
    {
        Parts.Clear();
        foreach (var row in DataTable.I.GetCostumeDataList())
        {
            Costumes.TryAdd(row.TID, new UserCostumePart());
            Costumes[row.TID].Init(row);
            Parts.Add(Costumes[row.TID]);
        }

        if (!Parts.Exists(costume => costume.TID == CurrentCostume))
        {
            CurrentCostume = DataTable.Info.CostumeDefaultTID;
            CurrentCostumePart.Level = Math.Max(CurrentCostumePart.Level, 1);
        }

        Calc(null);
        CalcSolidarityLevel(true);
    }

    public int GetStatus(eStatus status) => Statuses.TryGetValue(status, out int total) ? total : 0;

    /// <summary>Of the worn costume; it grows with limit breaks, not levels.</summary>
    public int GetActiveSkillAttack(int damageIndex) =>
        DataTable.I.GetSkillData(CurrentCostumePart.Data.ActiveSkillTID)!.GetSkillAttack(CurrentCostumePart.LimitBreakLevel, damageIndex);

    /// <summary>Sums the passives again. With the costume that has changed, the hero's numbers follow.</summary>
    public void Calc(CostumeData? data)
    {
        Statuses.Clear();
        foreach (var costume in Parts.Where(costume => costume.IsOwned))
            Statuses.Increase(costume.Passive.Kind, costume.Passive.GetValue(costume.LimitBreakLevel));

        if (data is not null)
            UserContainer.I.Recalc(eRecalc.Costume, Costumes[data.TID].Passive.Kind);
    }

    /// <summary>Gives a costume that the highest stage, or one more video, has earned.</summary>
    public void CheckGain(CostumeData data, int addedCount)
    {
        if (Costumes[data.TID].IsOwned)
            return;

        int progress = data.GainType == eCostumeGain.HighestStage ? UserContainer.Basic.HighestStage : CountGain(data.TID, addedCount);
        if (progress >= data.GainValue)
        {
            CostumeGains.Remove(data.TID);
            Costumes[data.TID].Give(true);
        }
        else if (data.GainType == eCostumeGain.Ads)
        {
            AdsWatchWaitEndTime = Clock.Now.AddMinutes(DataTable.Info.CostumeAdsWaitTime);
        }
    }

    /// <summary>The videos watched for a costume so far.</summary>
    public int GetGainCount(int tid) => CostumeGains.GetValueOrDefault(tid)?.Count ?? 0;

    public void ReserveNew(int tid)
    {
        if (!ReservedNewCostumes.Contains(tid))
            ReservedNewCostumes.Add(tid);
    }

    public void AddSolidarityExp(int exp)
    {
        if (IsSolidarityMaxLevel)
            return;

        SolidarityCumulativeExp += exp;
        CalcSolidarityLevel(false);
    }

    /// <param name="isSumExp">The experience is first counted anew from the costumes' levels.</param>
    public void CalcSolidarityLevel(bool isSumExp)
    {
        if (isSumExp)
            SolidarityCumulativeExp = Parts.Sum(costume => costume.Level);

        SolidarityExp = SolidarityCumulativeExp;
        var levels = DataTable.I.GetCostumeSolidarityDataList();
        int next = 1;
        for (; next < levels.Count && SolidarityExp >= levels[next].NeedExp; next++)
            SolidarityExp -= levels[next].NeedExp;
        CurrentSolidarityData = levels[next - 1];
        NextSolidarityData = levels.ElementAtOrDefault(next);
        UI.Costume?.RefreshSolidarity();
    }

    /// <summary>A cheat. The first costume cannot be taken away.</summary>
    public void Remove(int tid)
    {
        if (tid == DataTable.Info.CostumeDefaultTID)
            return;

        if (tid == CurrentCostume)
            GameProcess.Existing?.EquipCostume(DataTable.Info.CostumeDefaultTID);
        Costumes[tid].Level = 0;
        Costumes[tid].LimitBreakLevel = 1;
        UI.Costume?.Refresh(tid);
    }

    private int CountGain(int tid, int added)
    {
        CostumeGains.TryAdd(tid, new UserCostumeGainPart { TID = tid });
        return CostumeGains[tid].Count += added;
    }
}

public sealed class UserCostumeGainPart
{
    public int TID;
    public int Count;
}
