/*
 * Holds the rows that all the other queries of this class work on. Each table is made in a field
 * initializer from the same read argument, so it exists before any query or lazy index touches it.
 * The two methods below a table share their names with keyed overloads elsewhere in the class, and
 * the argument's type decides which one runs: an int is a row's TID, an enum or a pair of
 * arguments is a search by other columns. Row order matters to several of those searches, so
 * sorting or inserting rows can change their answers.
 */
namespace Quorvan;

// Every table with its two doors: all rows in file order, and one row by its TID (see Table.Get).
public sealed partial class DataTable
{
    /// <summary>
    /// The hero and the drone are each the first row of their Kind, so another row of the same Kind
    /// placed earlier would replace them.
    /// </summary>
    private readonly Table<CharacterData> CharacterTable = new(read);
    public ReadOnlyList<CharacterData> GetCharacterDataList() => CharacterTable;
    public CharacterData? GetCharacterData(int tid) => CharacterTable.Get(tid);

    private readonly Table<MonsterData> MonsterTable = new(read);
    public ReadOnlyList<MonsterData> GetMonsterDataList() => MonsterTable;
    public MonsterData? GetMonsterData(int tid) => MonsterTable.Get(tid);

    /// <summary>
    /// Hero skills are the rows whose Type is Hero; ExistsSkillData tests a TID here without
    /// fetching the row.
    /// </summary>
    private readonly Table<SkillData> SkillTable = new(read);
    public ReadOnlyList<SkillData> GetSkillDataList() => SkillTable;
    public SkillData? GetSkillData(int tid) => SkillTable.Get(tid);

    private readonly Table<SkillElementData> SkillElementTable = new(read);
    public ReadOnlyList<SkillElementData> GetSkillElementDataList() => SkillElementTable;
    /// <summary>
    /// Null for an unknown TID, whereas the overload that takes an eSkillElement has no null
    /// answer.
    /// </summary>
    public SkillElementData? GetSkillElementData(int tid) => SkillElementTable.Get(tid);

    private readonly Table<SkillBuffData> SkillBuffTable = new(read);
    public ReadOnlyList<SkillBuffData> GetSkillBuffDataList() => SkillBuffTable;
    /// <summary>
    /// Expects the buff row's own TID. To go from a skill to its buffs, use GetSkillBuffDataList
    /// with the skill's TID.
    /// </summary>
    public SkillBuffData? GetSkillBuffData(int tid) => SkillBuffTable.Get(tid);

    private readonly Table<BasicAttackData> BasicAttackTable = new(read);
    public ReadOnlyList<BasicAttackData> GetBasicAttackDataList() => BasicAttackTable;
    public BasicAttackData? GetBasicAttackData(int tid) => BasicAttackTable.Get(tid);

    private readonly Table<StageData> StageTable = new(read);
    public ReadOnlyList<StageData> GetStageDataList() => StageTable;
    public StageData? GetStageData(int tid) => StageTable.Get(tid);

    /// <summary>
    /// GetMainStagePresetDataList gives just the rows marked IsMainStage, in a list made once; the
    /// list below has them all.
    /// </summary>
    private readonly Table<StagePresetData> StagePresetTable = new(read);
    public ReadOnlyList<StagePresetData> GetStagePresetDataList() => StagePresetTable;
    public StagePresetData? GetStagePresetData(int tid) => StagePresetTable.Get(tid);

    /// <summary>
    /// The logName is a fixed text that differs from the row type's name, so renaming BonusBoxData
    /// leaves it as it is.
    /// </summary>
    private readonly Table<BonusBoxData> BonusBoxTable = new(read, logName: "BattleItem");
    public ReadOnlyList<BonusBoxData> GetBonusBoxDataList() => BonusBoxTable;
    public BonusBoxData? GetBonusBoxData(int tid) => BonusBoxTable.Get(tid);

    private readonly Table<DefeatTipData> DefeatTipTable = new(read);
    public ReadOnlyList<DefeatTipData> GetDefeatTipDataList() => DefeatTipTable;
    public DefeatTipData? GetDefeatTipData(int tid) => DefeatTipTable.Get(tid);

    /// <summary>
    /// One row per status is expected, since the look-up by eStatus takes the first. The attack,
    /// health and other lists are cut from this table by weight, and one row can stand in more than
    /// one of them.
    /// </summary>
    private readonly Table<CombatPowerStatusData> CombatPowerStatusTable = new(read);
    public ReadOnlyList<CombatPowerStatusData> GetCombatPowerStatusDataList() => CombatPowerStatusTable;
    public CombatPowerStatusData? GetCombatPowerStatusData(int tid) => CombatPowerStatusTable.Get(tid);

    /// <summary>
    /// The look-up by eLongPressType takes the first row of a type, so a second row of that type is
    /// reached only through the list or its TID.
    /// </summary>
    private readonly Table<LongPressData> LongPressTable = new(read);
    public ReadOnlyList<LongPressData> GetLongPressDataList() => LongPressTable;
    public LongPressData? GetLongPressData(int tid) => LongPressTable.Get(tid);

    private readonly Table<BasicUpgradeData> BasicUpgradeTable = new(read);
    public ReadOnlyList<BasicUpgradeData> GetBasicUpgradeDataList() => BasicUpgradeTable;
    /// <summary>
    /// Looks for a TID; the overload with an eStatus searches the Kind column instead.
    /// </summary>
    public BasicUpgradeData? GetBasicUpgradeData(int tid) => BasicUpgradeTable.Get(tid);

    /// <summary>
    /// Besides its TID, a piece of gear is found by grade, type and group together. If two rows
    /// share all three, the first is returned.
    /// </summary>
    private readonly Table<GearData> GearTable = new(read);
    public ReadOnlyList<GearData> GetGearDataList() => GearTable;
    public GearData? GetGearData(int tid) => GearTable.Get(tid);

    private readonly Table<BuddyData> BuddyTable = new(read);
    public ReadOnlyList<BuddyData> GetBuddyDataList() => BuddyTable;
    public BuddyData? GetBuddyData(int tid) => BuddyTable.Get(tid);

    /// <summary>
    /// Many rows can share a BuddyGrade; the list overload with an eGrade returns those of one
    /// grade.
    /// </summary>
    private readonly Table<BuddyTraitData> BuddyTraitTable = new(read);
    public ReadOnlyList<BuddyTraitData> GetBuddyTraitDataList() => BuddyTraitTable;
    public BuddyTraitData? GetBuddyTraitData(int tid) => BuddyTraitTable.Get(tid);

    /// <summary>
    /// A row's position has a meaning here: GetBuddyTraitRandomGrade returns the position counted
    /// from 1, not the Grade column. Moving or inserting a row changes which number a weight stands
    /// for.
    /// </summary>
    private readonly Table<BuddyTraitGradeData> BuddyTraitGradeTable = new(read);
    public ReadOnlyList<BuddyTraitGradeData> GetBuddyTraitGradeDataList() => BuddyTraitGradeTable;
    public BuddyTraitGradeData? GetBuddyTraitGradeData(int tid) => BuddyTraitGradeTable.Get(tid);

    /// <summary>
    /// GainType groups these rows for the list overload that takes an eCostumeGain.
    /// </summary>
    private readonly Table<CostumeData> CostumeTable = new(read);
    public ReadOnlyList<CostumeData> GetCostumeDataList() => CostumeTable;
    public CostumeData? GetCostumeData(int tid) => CostumeTable.Get(tid);

    private readonly Table<CostumePassiveData> CostumePassiveTable = new(read);
    public ReadOnlyList<CostumePassiveData> GetCostumePassiveDataList() => CostumePassiveTable;
    public CostumePassiveData? GetCostumePassiveData(int tid) => CostumePassiveTable.Get(tid);

    private readonly Table<CostumeLimitBreakData> CostumeLimitBreakTable = new(read);
    public ReadOnlyList<CostumeLimitBreakData> GetCostumeLimitBreakDataList() => CostumeLimitBreakTable;
    public CostumeLimitBreakData? GetCostumeLimitBreakData(int tid) => CostumeLimitBreakTable.Get(tid);

    private readonly Table<CostumeSolidarityData> CostumeSolidarityTable = new(read);
    public ReadOnlyList<CostumeSolidarityData> GetCostumeSolidarityDataList() => CostumeSolidarityTable;
    public CostumeSolidarityData? GetCostumeSolidarityData(int tid) => CostumeSolidarityTable.Get(tid);

    /// <summary>
    /// The odds by draw level do not come from here but from GachaTreasureTable.
    /// </summary>
    private readonly Table<TreasureData> TreasureTable = new(read);
    public ReadOnlyList<TreasureData> GetTreasureDataList() => TreasureTable;
    public TreasureData? GetTreasureData(int tid) => TreasureTable.Get(tid);

    /// <summary>
    /// A row has both a TID and an ID. The ID is looked up together with its RewardType, so the
    /// number handed to the method below must be the TID.
    /// </summary>
    private readonly Table<ItemData> ItemTable = new(read);
    public ReadOnlyList<ItemData> GetItemDataList() => ItemTable;
    public ItemData? GetItemData(int tid) => ItemTable.Get(tid);

    /// <summary>
    /// The pair of Category and Grade is the other key, and the first row of a pair is the one
    /// returned.
    /// </summary>
    private readonly Table<ItemVariableIncreaseData> ItemVariableIncreaseTable = new(read);
    public ReadOnlyList<ItemVariableIncreaseData> GetItemVariableIncreaseDataList() => ItemVariableIncreaseTable;
    public ItemVariableIncreaseData? GetItemVariableIncreaseData(int tid) => ItemVariableIncreaseTable.Get(tid);

    /// <summary>
    /// One row per grade is expected: the maximum level and the level-up cost are both read from
    /// the grade's first row.
    /// </summary>
    private readonly Table<ItemVariableGradeData> ItemVariableGradeTable = new(read);
    public ReadOnlyList<ItemVariableGradeData> GetItemVariableGradeDataList() => ItemVariableGradeTable;
    public ItemVariableGradeData? GetItemVariableGradeData(int tid) => ItemVariableGradeTable.Get(tid);

    /// <summary>
    /// ReqList and CategoryList must match entry by entry. The reverse look-up from an item gives
    /// collection TIDs, which lead back to rows through GetCollectionData.
    /// </summary>
    private readonly Table<CollectionData> CollectionTable = new(read);
    public ReadOnlyList<CollectionData> GetCollectionDataList() => CollectionTable;
    public CollectionData? GetCollectionData(int tid) => CollectionTable.Get(tid);

    /// <summary>
    /// Rows that share TabGrade and ItemGrade must end with the highest Step, because
    /// GetItemCollectionLevelStep reads the last one.
    /// </summary>
    private readonly Table<CollectionLevelStepData> CollectionLevelStepTable = new(read);
    public ReadOnlyList<CollectionLevelStepData> GetCollectionLevelStepDataList() => CollectionLevelStepTable;
    public CollectionLevelStepData? GetCollectionLevelStepData(int tid) => CollectionLevelStepTable.Get(tid);

    private readonly Table<MeditationBuffData> MeditationBuffTable = new(read);
    public ReadOnlyList<MeditationBuffData> GetMeditationBuffDataList() => MeditationBuffTable;
    public MeditationBuffData? GetMeditationBuffData(int tid) => MeditationBuffTable.Get(tid);

    /// <summary>
    /// Several rows can share a Step, and GetLabDataByStep returns them together. LabHighestStep
    /// compares all rows, so it does not depend on their order.
    /// </summary>
    private readonly Table<LabData> LabTable = new(read);
    public ReadOnlyList<LabData> GetLabDataList() => LabTable;
    public LabData? GetLabData(int tid) => LabTable.Get(tid);

    private readonly Table<LabPartData> LabPartTable = new(read);
    public ReadOnlyList<LabPartData> GetLabPartDataList() => LabPartTable;
    public LabPartData? GetLabPartData(int tid) => LabPartTable.Get(tid);

    private readonly Table<FairyData> FairyTable = new(read);
    public ReadOnlyList<FairyData> GetFairyDataList() => FairyTable;
    public FairyData? GetFairyData(int tid) => FairyTable.Get(tid);

    /// <summary>
    /// A row's kind is found through its DisplayTID. A row whose display row is missing can still
    /// be had by TID or in the list, but not by kind.
    /// </summary>
    private readonly Table<FairyUpgradeData> FairyUpgradeTable = new(read);
    public ReadOnlyList<FairyUpgradeData> GetFairyUpgradeDataList() => FairyUpgradeTable;
    public FairyUpgradeData? GetFairyUpgradeData(int tid) => FairyUpgradeTable.Get(tid);

    private readonly Table<FairyUpgradeDisplayData> FairyUpgradeDisplayTable = new(read);
    /// <summary>
    /// Gives the table's own order; GetSortedFairyUpgradeDisplayDataList gives the rows by
    /// SortOrder.
    /// </summary>
    public ReadOnlyList<FairyUpgradeDisplayData> GetFairyUpgradeDisplayDataList() => FairyUpgradeDisplayTable;
    public FairyUpgradeDisplayData? GetFairyUpgradeDisplayData(int tid) => FairyUpgradeDisplayTable.Get(tid);

    /// <summary>
    /// The look-up by eFairyBucket returns the first row of that Kind, or null.
    /// </summary>
    private readonly Table<FairyBucketData> FairyBucketTable = new(read);
    public ReadOnlyList<FairyBucketData> GetFairyBucketDataList() => FairyBucketTable;
    public FairyBucketData? GetFairyBucketData(int tid) => FairyBucketTable.Get(tid);

    private readonly Table<FairyMergeRewardData> FairyMergeRewardTable = new(read);
    public ReadOnlyList<FairyMergeRewardData> GetFairyMergeRewardDataList() => FairyMergeRewardTable;
    public FairyMergeRewardData? GetFairyMergeRewardData(int tid) => FairyMergeRewardTable.Get(tid);

    /// <summary>
    /// A category can have several rows, which GetGachaDataList returns together.
    /// </summary>
    private readonly Table<GachaData> GachaTable = new(read);
    public ReadOnlyList<GachaData> GetGachaDataList() => GachaTable;
    public GachaData? GetGachaData(int tid) => GachaTable.Get(tid);

    /// <summary>
    /// Looked up by Kind as well, where the first row counts.
    /// </summary>
    private readonly Table<GachaNumberData> GachaNumberTable = new(read);
    public ReadOnlyList<GachaNumberData> GetGachaNumberDataList() => GachaNumberTable;
    public GachaNumberData? GetGachaNumberData(int tid) => GachaNumberTable.Get(tid);

    /// <summary>
    /// Also keyed by Grade, with the first row of a grade taken.
    /// </summary>
    private readonly Table<GachaGradeData> GachaGradeTable = new(read);
    public ReadOnlyList<GachaGradeData> GetGachaGradeDataList() => GachaGradeTable;
    public GachaGradeData? GetGachaGradeData(int tid) => GachaGradeTable.Get(tid);

    private readonly Table<GachaGearData> GachaGearTable = new(read);
    public ReadOnlyList<GachaGearData> GetGachaGearDataList() => GachaGearTable;
    public GachaGearData? GetGachaGearData(int tid) => GachaGearTable.Get(tid);

    private readonly Table<GachaSkillData> GachaSkillTable = new(read);
    public ReadOnlyList<GachaSkillData> GetGachaSkillDataList() => GachaSkillTable;
    public GachaSkillData? GetGachaSkillData(int tid) => GachaSkillTable.Get(tid);

    private readonly Table<GachaBuddyData> GachaBuddyTable = new(read);
    public ReadOnlyList<GachaBuddyData> GetGachaBuddyDataList() => GachaBuddyTable;
    public GachaBuddyData? GetGachaBuddyData(int tid) => GachaBuddyTable.Get(tid);

    private readonly Table<GachaRateDisplayData> GachaRateDisplayTable = new(read);
    public ReadOnlyList<GachaRateDisplayData> GetGachaRateDisplayDataList() => GachaRateDisplayTable;
    public GachaRateDisplayData? GetGachaRateDisplayData(int tid) => GachaRateDisplayTable.Get(tid);

    /// <summary>
    /// ProbabilityList has one entry per draw level, the first for level 1. Adding a level means
    /// adding an entry to every row, since the first row's length is applied to all.
    /// </summary>
    private readonly Table<GachaTreasureData> GachaTreasureTable = new(read);
    public ReadOnlyList<GachaTreasureData> GetGachaTreasureDataList() => GachaTreasureTable;
    public GachaTreasureData? GetGachaTreasureData(int tid) => GachaTreasureTable.Get(tid);

    /// <summary>
    /// Level is the level to be reached: asking for the reward at level 3 finds the row with Level
    /// 4.
    /// </summary>
    private readonly Table<GachaLevelUpRewardData> GachaLevelUpRewardTable = new(read);
    public ReadOnlyList<GachaLevelUpRewardData> GetGachaLevelUpRewardDataList() => GachaLevelUpRewardTable;
    public GachaLevelUpRewardData? GetGachaLevelUpRewardData(int tid) => GachaLevelUpRewardTable.Get(tid);

    /// <summary>
    /// Rows of the same ItemEffect are picked by position in GetShopData, so inserting one can
    /// shift the index of those after it. PID is compared exactly, including case.
    /// </summary>
    private readonly Table<ShopData> ShopTable = new(read);
    public ReadOnlyList<ShopData> GetShopDataList() => ShopTable;
    public ShopData? GetShopData(int tid) => ShopTable.Get(tid);

    /// <summary>
    /// ShopTID ties a row to its shop entry, and one entry can have several rows.
    /// </summary>
    private readonly Table<ShopItemData> ShopItemTable = new(read);
    public ReadOnlyList<ShopItemData> GetShopItemDataList() => ShopItemTable;
    public ShopItemData? GetShopItemData(int tid) => ShopItemTable.Get(tid);

    /// <summary>
    /// The Group column holds an eItemEffect, which is what the filtered list compares.
    /// </summary>
    private readonly Table<ShopItemEffectData> ShopItemEffectTable = new(read);
    public ReadOnlyList<ShopItemEffectData> GetShopItemEffectDataList() => ShopItemEffectTable;
    public ShopItemEffectData? GetShopItemEffectData(int tid) => ShopItemEffectTable.Get(tid);

    /// <summary>
    /// Rows are reached by hash, by group, by group and level, or by quest kind and count. Rows of
    /// one ConditionKind need ascending ConditionValue, as the single look-up by count takes the
    /// last one reached.
    /// </summary>
    private readonly Table<PassItemData> PassItemTable = new(read);
    public ReadOnlyList<PassItemData> GetPassItemDataList() => PassItemTable;
    public PassItemData? GetPassItemData(int tid) => PassItemTable.Get(tid);

    private readonly Table<RewardData> RewardTable = new(read);
    public ReadOnlyList<RewardData> GetRewardDataList() => RewardTable;
    public RewardData? GetRewardData(int tid) => RewardTable.Get(tid);

    private readonly Table<TimeBoxData> TimeBoxTable = new(read);
    public ReadOnlyList<TimeBoxData> GetTimeBoxDataList() => TimeBoxTable;
    public TimeBoxData? GetTimeBoxData(int tid) => TimeBoxTable.Get(tid);

    private readonly Table<TimeBoxItemData> TimeBoxItemTable = new(read);
    public ReadOnlyList<TimeBoxItemData> GetTimeBoxItemDataList() => TimeBoxItemTable;
    public TimeBoxItemData? GetTimeBoxItemData(int tid) => TimeBoxItemTable.Get(tid);

    /// <summary>
    /// The filtered lists over this table are named GetAttendanceDataList, without the word Reward.
    /// </summary>
    private readonly Table<AttendanceRewardData> AttendanceRewardTable = new(read);
    public ReadOnlyList<AttendanceRewardData> GetAttendanceRewardDataList() => AttendanceRewardTable;
    public AttendanceRewardData? GetAttendanceRewardData(int tid) => AttendanceRewardTable.Get(tid);

    private readonly Table<PrescribedMailData> PrescribedMailTable = new(read);
    public ReadOnlyList<PrescribedMailData> GetPrescribedMailDataList() => PrescribedMailTable;
    public PrescribedMailData? GetPrescribedMailData(int tid) => PrescribedMailTable.Get(tid);

    /// <summary>
    /// Kind with KindValue is not a unique key: rows can differ in ConditionType alone. Without a
    /// condition, GetContentUnlockData returns the first of them.
    /// </summary>
    private readonly Table<ContentUnlockData> ContentUnlockTable = new(read);
    public ReadOnlyList<ContentUnlockData> GetContentUnlockDataList() => ContentUnlockTable;
    public ContentUnlockData? GetContentUnlockData(int tid) => ContentUnlockTable.Get(tid);

    /// <summary>
    /// ContentUnlockTID links lessons to an unlock; GetTutorialDataList with that TID returns them
    /// in table order.
    /// </summary>
    private readonly Table<TutorialData> TutorialTable = new(read);
    public ReadOnlyList<TutorialData> GetTutorialDataList() => TutorialTable;
    public TutorialData? GetTutorialData(int tid) => TutorialTable.Get(tid);

    private readonly Table<TutorialSupplyData> TutorialSupplyTable = new(read);
    public ReadOnlyList<TutorialSupplyData> GetTutorialSupplyDataList() => TutorialSupplyTable;
    public TutorialSupplyData? GetTutorialSupplyData(int tid) => TutorialSupplyTable.Get(tid);

    /// <summary>
    /// The order of the rows is the chain of quests, since GetGuideQuestIndex returns a row's
    /// position.
    /// </summary>
    private readonly Table<GuideQuestData> GuideQuestTable = new(read);
    public ReadOnlyList<GuideQuestData> GetGuideQuestDataList() => GuideQuestTable;
    public GuideQuestData? GetGuideQuestData(int tid) => GuideQuestTable.Get(tid);

    /// <summary>
    /// Rows must be grouped so that StageCondition ascends, because GetDailyQuestList takes the
    /// last bracket below the stage.
    /// </summary>
    private readonly Table<DailyQuestData> DailyQuestTable = new(read);
    public ReadOnlyList<DailyQuestData> GetDailyQuestDataList() => DailyQuestTable;
    public DailyQuestData? GetDailyQuestData(int tid) => DailyQuestTable.Get(tid);

    private readonly Table<QuestPartData> QuestPartTable = new(read);
    public ReadOnlyList<QuestPartData> GetQuestPartDataList() => QuestPartTable;
    public QuestPartData? GetQuestPartData(int tid) => QuestPartTable.Get(tid);

    private readonly Table<GuideFingerData> GuideFingerTable = new(read);
    public ReadOnlyList<GuideFingerData> GetGuideFingerDataList() => GuideFingerTable;
    public GuideFingerData? GetGuideFingerData(int tid) => GuideFingerTable.Get(tid);

    private readonly Table<StoryData> StoryTable = new(read);
    public ReadOnlyList<StoryData> GetStoryDataList() => StoryTable;
    public StoryData? GetStoryData(int tid) => StoryTable.Get(tid);

    private readonly Table<StoryLineData> StoryLineTable = new(read);
    public ReadOnlyList<StoryLineData> GetStoryLineDataList() => StoryLineTable;
    public StoryLineData? GetStoryLineData(int tid) => StoryLineTable.Get(tid);

    private readonly Table<NoticeData> NoticeTable = new(read);
    public ReadOnlyList<NoticeData> GetNoticeDataList() => NoticeTable;
    public NoticeData? GetNoticeData(int tid) => NoticeTable.Get(tid);

    /// <summary>
    /// A row has two types: the list overload filters by the first, and the single look-up needs
    /// both.
    /// </summary>
    private readonly Table<BulletinBoardData> BulletinBoardTable = new(read);
    public ReadOnlyList<BulletinBoardData> GetBulletinBoardDataList() => BulletinBoardTable;
    public BulletinBoardData? GetBulletinBoardData(int tid) => BulletinBoardTable.Get(tid);

    private readonly Table<ContentDateTimeData> ContentDateTimeTable = new(read);
    public ReadOnlyList<ContentDateTimeData> GetContentDateTimeDataList() => ContentDateTimeTable;
    public ContentDateTimeData? GetContentDateTimeData(int tid) => ContentDateTimeTable.Get(tid);

    private readonly Table<GlorbrinStageData> GlorbrinStageTable = new(read);
    public ReadOnlyList<GlorbrinStageData> GetGlorbrinStageDataList() => GlorbrinStageTable;
    public GlorbrinStageData? GetGlorbrinStageData(int tid) => GlorbrinStageTable.Get(tid);

    /// <summary>
    /// The look-up by eBattleContent returns the first row of that Type, or null.
    /// </summary>
    private readonly Table<DungeonDisplayData> DungeonDisplayTable = new(read);
    public ReadOnlyList<DungeonDisplayData> GetDungeonDisplayDataList() => DungeonDisplayTable;
    public DungeonDisplayData? GetDungeonDisplayData(int tid) => DungeonDisplayTable.Get(tid);

    /// <summary>
    /// Identifier names a dungeon and is shared by its bands, while the TID names one band. Bands
    /// must ascend by Difficulty: with 1, 10 and 20, difficulty 15 gives the band of 10, and 0
    /// gives null.
    /// </summary>
    private readonly Table<DungeonData> DungeonTable = new(read);
    public ReadOnlyList<DungeonData> GetDungeonDataList() => DungeonTable;
    public DungeonData? GetDungeonData(int tid) => DungeonTable.Get(tid);

    /// <summary>
    /// The rows that share an Identifier are the waves of one stage in order. The last of them is
    /// what GetExpeditionDungeonRule returns.
    /// </summary>
    private readonly Table<DungeonWaveData> DungeonWaveTable = new(read);
    public ReadOnlyList<DungeonWaveData> GetDungeonWaveDataList() => DungeonWaveTable;
    public DungeonWaveData? GetDungeonWaveData(int tid) => DungeonWaveTable.Get(tid);

    /// <summary>
    /// GetLastTrialChamber takes the last Active row, so the position decides and not the size of
    /// the TID.
    /// </summary>
    private readonly Table<TrialChamberData> TrialChamberTable = new(read);
    public ReadOnlyList<TrialChamberData> GetTrialChamberDataList() => TrialChamberTable;
    public TrialChamberData? GetTrialChamberData(int tid) => TrialChamberTable.Get(tid);

    /// <summary>
    /// The final row must belong to the highest Step, as BattleAcademyLastStep reads that row
    /// alone. IsUncommon splits a step into two tracks, and GetLastOrderedBattleAcademies expects
    /// rows in both.
    /// </summary>
    private readonly Table<BattleAcademyData> BattleAcademyTable = new(read);
    public ReadOnlyList<BattleAcademyData> GetBattleAcademyDataList() => BattleAcademyTable;
    public BattleAcademyData? GetBattleAcademyData(int tid) => BattleAcademyTable.Get(tid);

    private readonly Table<BattleAcademyPartData> BattleAcademyPartTable = new(read);
    public ReadOnlyList<BattleAcademyPartData> GetBattleAcademyPartDataList() => BattleAcademyPartTable;
    public BattleAcademyPartData? GetBattleAcademyPartData(int tid) => BattleAcademyPartTable.Get(tid);

    /// <summary>
    /// GetExpeditionMapPreset takes a position from 0 in this table, while the method below takes a
    /// TID.
    /// </summary>
    private readonly Table<ExpeditionData> ExpeditionTable = new(read);
    public ReadOnlyList<ExpeditionData> GetExpeditionDataList() => ExpeditionTable;
    public ExpeditionData? GetExpeditionData(int tid) => ExpeditionTable.Get(tid);

    /// <summary>
    /// DungeonWaveIdentifierList leads from a stage's position to an Identifier in
    /// DungeonWaveTable. GetExpeditionDungeonRule turns a missing row into a KeyNotFoundException,
    /// whereas the look-up below returns null.
    /// </summary>
    private readonly Table<ExpeditionDungeonWaveData> ExpeditionDungeonWaveTable = new(read);
    public ReadOnlyList<ExpeditionDungeonWaveData> GetExpeditionDungeonWaveDataList() => ExpeditionDungeonWaveTable;
    public ExpeditionDungeonWaveData? GetExpeditionDungeonWaveData(int tid) => ExpeditionDungeonWaveTable.Get(tid);

    /// <summary>
    /// LastReward divides the rows into two pools for the draw. Each pool needs at least one row,
    /// because a draw from an empty list has no element to return.
    /// </summary>
    private readonly Table<ExpeditionZoneRewardData> ExpeditionZoneRewardTable = new(read);
    public ReadOnlyList<ExpeditionZoneRewardData> GetExpeditionZoneRewardDataList() => ExpeditionZoneRewardTable;
    public ExpeditionZoneRewardData? GetExpeditionZoneRewardData(int tid) => ExpeditionZoneRewardTable.Get(tid);
}
