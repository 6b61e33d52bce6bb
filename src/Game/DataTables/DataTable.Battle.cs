/*
 * Answers battle look-ups from the tables through private properties that each build a filtered
 * list or a keyed index on first use and keep it in their backing field. The public methods only
 * pick from those cached results, so a row change after the first call would not show. Methods
 * that return a nullable type let a key go unmatched, while those that index with a key and take
 * row 0 count on a row being there.
 */
namespace Quorvan;

// Queries about fighters, skills, stages and combat power.
public sealed partial class DataTable
{
    /// <summary>
    /// Only the first Hero row in table order counts; the query has no null answer, so the table
    /// must hold one.
    /// </summary>
    private CharacterData CharacterHeroData => field ??= CharacterTable.First(row => row.Kind == eCharacterKind.Hero);
    private CharacterData CharacterDroneData => field ??= CharacterTable.First(row => row.Kind == eCharacterKind.Drone);
    private ReadOnlyList<SkillData> HeroSkills => field ??= new(SkillTable.FindAll(row => row.Type == eSkillType.Hero));
    private ReadOnlyList<StagePresetData> MainStagePresetDataList => field ??= new(StagePresetTable.FindAll(row => row.IsMainStage));
    private RowIndex<eStatus, BasicUpgradeData> BasicUpgradeDataDic => field ??= new(BasicUpgradeTable, row => row.Kind);
    private RowIndex<eSkillElement, SkillElementData> SkillElementDataDic => field ??= new(SkillElementTable, row => row.Element);
    private RowIndex<int, SkillBuffData> SkillBuffDataDic => field ??= new(SkillBuffTable, row => row.SkillTID);
    private RowIndex<eLongPressType, LongPressData> LongPressDataDic => field ??= new(LongPressTable, row => row.Type);
    private RowIndex<eStatus, CombatPowerStatusData> CombatPowerStatusDic => field ??= new(CombatPowerStatusTable, row => row.Status);
    /// <summary>
    /// All three sections go through Section, which tests AttackSection for the speed statuses
    /// whichever weight is asked for. An AttackSpeed row with AttackSection 2 and HealthSection 1
    /// is therefore missing from the health list too, while another status with those weights
    /// stands in both.
    /// </summary>
    private ReadOnlyList<CombatPowerStatusData> CombatPowerStatusList_Attack => field ??= Section(row => row.AttackSection);
    private ReadOnlyList<CombatPowerStatusData> CombatPowerStatusList_Health => field ??= Section(row => row.HealthSection);
    private ReadOnlyList<CombatPowerStatusData> CombatPowerStatusList_Other => field ??= Section(row => row.OtherSection);

    public CharacterData GetCharacterHeroData() => CharacterHeroData;

    public CharacterData GetCharacterDroneData() => CharacterDroneData;

    public BasicUpgradeData? GetBasicUpgradeData(eStatus kind) => BasicUpgradeDataDic.First(kind);

    public bool ExistsSkillData(int tid) => SkillTable.Has(tid);

    public ReadOnlyList<SkillData> GetHeroSkillDataList() => HeroSkills;

    public SkillElementData GetSkillElementData(eSkillElement element) => SkillElementDataDic[element][0];

    /// <summary>
    /// Keyed by the skill's TID, not the buff row's own; null means that the skill has no buff
    /// rows.
    /// </summary>
    public ReadOnlyList<SkillBuffData>? GetSkillBuffDataList(int skillTID) => SkillBuffDataDic.All(skillTID);

    public ReadOnlyList<StagePresetData> GetMainStagePresetDataList() => MainStagePresetDataList;

    public LongPressData GetLongPressData(eLongPressType type) => LongPressDataDic[type][0];

    public CombatPowerStatusData GetCombatPowerStatusData(eStatus status) => CombatPowerStatusDic[status][0];

    public ReadOnlyList<CombatPowerStatusData> GetCombatPowerStatusAttackList() => CombatPowerStatusList_Attack;

    public ReadOnlyList<CombatPowerStatusData> GetCombatPowerStatusHealthList() => CombatPowerStatusList_Health;

    public ReadOnlyList<CombatPowerStatusData> GetCombatPowerStatusOtherList() => CombatPowerStatusList_Other;

    /// <summary>The two attack speeds are weighed on their own, so they stand in no section.</summary>
    private ReadOnlyList<CombatPowerStatusData> Section(Func<CombatPowerStatusData, float> weight) => new(CombatPowerStatusTable.FindAll(
        row => weight(row) > 0 && row is not { Status: eStatus.AttackSpeed or eStatus.BuddyAttackSpeed, AttackSection: > 0 }));
}
