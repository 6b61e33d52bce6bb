namespace Quorvan;

// Queries about dungeons, trial chambers, the academy and expeditions.
public sealed partial class DataTable
{
    private RowIndex<int, DungeonData> DungeonDataDic => field ??= new(DungeonTable, row => row.Identifier);
    private RowIndex<int, DungeonWaveData> DungeonWaveDataDic => field ??= new(DungeonWaveTable, row => row.Identifier);
    private RowIndex<int, BattleAcademyData> BattleAcademyDic => field ??= new(BattleAcademyTable, row => row.Step);

    private RowIndex<int, BattleAcademyData> BattleAcademyCommonDic =>
        field ??= new(BattleAcademyTable.Where(row => !row.IsUncommon), row => row.Step);

    private RowIndex<int, BattleAcademyData> BattleAcademyUncommonDic =>
        field ??= new(BattleAcademyTable.Where(row => row.IsUncommon), row => row.Step);

    private float GoldCaveWeights => GameInfoValue.DungeonGoldCaveNormalGoldRate + GameInfoValue.DungeonGoldCaveBossGoldRate;

    public int BattleAcademyLastStep => BattleAcademyTable[^1].Step;

    /// <summary>The share of the cave's gold that its ordinary monsters carry.</summary>
    public float GetGoldCaveNormalRate() => GameInfoValue.DungeonGoldCaveNormalGoldRate / GoldCaveWeights;

    public float GetGoldCaveBossRate() => GameInfoValue.DungeonGoldCaveBossGoldRate / GoldCaveWeights;

    public DungeonDisplayData? GetDungeonDisplayData(eBattleContent type) => DungeonDisplayTable.Find(row => row.Type == type);

    /// <summary>The band of difficulties that this one falls in.</summary>
    public DungeonData? GetDungeonData(int identifier, int difficulty) =>
        DungeonDataDic[identifier].FindLast(row => row.Difficulty <= difficulty);

    public ReadOnlyList<DungeonWaveData> GetDungeonWaves(int identifier) => DungeonWaveDataDic[identifier];

    /// <summary>The TID of the last chamber on offer, or 0.</summary>
    public int GetLastTrialChamber() => TrialChamberTable.FindLast(row => row.Active)?.TID ?? 0;

    public ReadOnlyList<BattleAcademyData>? GetBattleAcademyDataList(int step) => BattleAcademyDic.All(step);

    public ReadOnlyList<BattleAcademyData>? GetBattleAcademyDataList(int step, bool isUncommon) =>
        (isUncommon ? BattleAcademyUncommonDic : BattleAcademyCommonDic).All(step);

    /// <summary>The highest rung of each track of a step.</summary>
    public void GetLastOrderedBattleAcademies(int step, out int commonOrder, out int uncommonOrder)
    {
        commonOrder = BattleAcademyCommonDic[step].Max(row => row.Order);
        uncommonOrder = BattleAcademyUncommonDic[step].Max(row => row.Order);
    }

    /// <summary>Draws a map for the area at this position, counted from 0.</summary>
    public int GetExpeditionMapPreset(int area) => Draw(ExpeditionTable[area].StagePresetTIDList);

    /// <summary>The last wave of a map's stage, counted from 0.</summary>
    public DungeonWaveData GetExpeditionDungeonRule(int preset, int stage)
    {
        var map = GetExpeditionDungeonWaveData(preset) ?? throw new KeyNotFoundException($"There is no expedition map {preset}.");
        return GetDungeonWaves(map.DungeonWaveIdentifierList[stage])[^1];
    }

    /// <summary>Draws a reward for the last area, or for one of the others.</summary>
    public ExpeditionZoneRewardData GetExpeditionZoneRewardData(bool last) =>
        Draw(ExpeditionZoneRewardTable.FindAll(row => row.LastReward == last));

    private static T Draw<T>(IReadOnlyList<T> choices) => choices[Well512.Range(0, choices.Count)];
}
