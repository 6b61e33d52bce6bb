/*
 * Holds one object per saved record and the table that ties each storage key to a way of creating
 * its record and to the field it belongs in. Kind builds the entries, Assign puts a record into
 * its field, and the static accessors read that field through the singleton at each call.
 * UserDataNames is built from Kinds, and static initializers run in textual order, so Kinds has to
 * stay above it. A new record needs a field, an accessor and an entry in Kinds; without the entry
 * its field is not filled from the table.
 */
namespace Quorvan;

/// <summary>
/// Everything the player has: the 23 saved records and what follows from them. The records are reached through the static
/// accessors and exist from the first <see cref="CoLoad"/> on; the operations sit on <see cref="Singleton{T}.I"/>.
/// </summary>
public sealed partial class UserContainer : Singleton<UserContainer>
{
    /// <summary>
    /// First in Kinds and so second in UserDataNames, where the label takes index 0 and moves each
    /// key up by one.
    /// </summary>
    internal const string BasicKey = "user_data_basic";

    /// <summary>
    /// By the same shift, the fairy key is at 3 in Kinds and 4 in UserDataNames, the account key at
    /// 22 and 23.
    /// </summary>
    private const string FairyKey = "user_data_fairy", AccountKey = "user_data_account";

    /// <summary>In the order of loading.</summary>
    private static readonly RecordKind[] Kinds =
    [
        Kind<UserBasicData>(BasicKey, (user, record) => user.BasicData = record),
        Kind<UserSkillData>("user_data_skill", (user, record) => user.SkillData = record),
        Kind<UserBuddyData>("user_data_buddy", (user, record) => user.BuddyData = record),
        Kind<UserFairyData>(FairyKey, (user, record) => user.FairyData = record),
        Kind<UserMeditationData>("user_data_meditation", (user, record) => user.MeditationData = record),
        Kind<UserGearData>("user_data_gear", (user, record) => user.GearData = record),
        Kind<UserShopData>("user_data_shop", (user, record) => user.ShopData = record),
        Kind<UserDungeonData>("user_data_dungeon", (user, record) => user.DungeonData = record),
        Kind<UserQuestData>("user_data_quest", (user, record) => user.QuestData = record),
        Kind<UserSettingData>("user_data_setting", (user, record) => user.SettingData = record),
        Kind<UserMailData>("user_data_mail", (user, record) => user.MailData = record),
        Kind<UserBattleAcademyData>("user_data_battle_academy", (user, record) => user.BattleAcademyData = record),
        Kind<UserPassData>("user_data_pass", (user, record) => user.PassData = record),
        Kind<UserCostumeData>("user_data_costume", (user, record) => user.CostumeData = record),
        Kind<UserAttendanceData>("user_data_attendance", (user, record) => user.AttendanceData = record),
        Kind<UserBonusBoxData>("user_data_battleitem", (user, record) => user.BonusBoxData = record),
        Kind<UserExpeditionData>("user_data_farawayExpedition", (user, record) => user.ExpeditionData = record),
        Kind<UserCollectionData>("user_data_collection", (user, record) => user.CollectionData = record),
        Kind<UserTimeBoxData>("user_data_timebox", (user, record) => user.TimeBoxData = record),
        Kind<UserFirstPlayData>("user_data_firstplay", (user, record) => user.FirstPlayData = record),
        Kind<UserTreasureData>("user_data_treasure", (user, record) => user.TreasureData = record),
        Kind<UserLabData>("user_data_lab", (user, record) => user.LabData = record),
        Kind<UserAccountData>(AccountKey, (user, record) => user.AccountData = record),
    ];

    /// <summary>
    /// The null! only quiets the compiler: the field is null until Assign has run, and using a
    /// member before that throws. It is not readonly because Assign replaces the whole object,
    /// after which a reference kept elsewhere still points at the old record.
    /// </summary>
    private UserBasicData BasicData = null!;
    private UserSkillData SkillData = null!;
    private UserBuddyData BuddyData = null!;
    private UserFairyData FairyData = null!;
    private UserMeditationData MeditationData = null!;
    private UserGearData GearData = null!;
    private UserShopData ShopData = null!;
    /// <summary>
    /// SumTrialChambers takes the cleared chambers from here and SumSources reaches it only with
    /// the TrialChamber flag.
    /// </summary>
    private UserDungeonData DungeonData = null!;
    private UserQuestData QuestData = null!;
    private UserMailData MailData = null!;
    private UserBattleAcademyData BattleAcademyData = null!;
    private UserPassData PassData = null!;
    private UserCostumeData CostumeData = null!;
    private UserAttendanceData AttendanceData = null!;
    private UserBonusBoxData BonusBoxData = null!;
    private UserExpeditionData ExpeditionData = null!;
    private UserCollectionData CollectionData = null!;
    private UserTimeBoxData TimeBoxData = null!;
    private UserTreasureData TreasureData = null!;
    private UserLabData LabData = null!;
    private UserAccountData AccountData = null!;

    // These two are asked before the first load.
    private UserSettingData SettingData = new();
    /// <summary>
    /// Assign swaps this object for the loaded one and copies nothing across, so a value set on it
    /// earlier does not pass into the new record by itself.
    /// </summary>
    private UserFirstPlayData FirstPlayData = new();

    /// <summary>A label for the developer's tools, then the 23 keys.</summary>
    public static IReadOnlyList<string> UserDataNames { get; } = ["ALL USER DATA", .. Array.ConvertAll(Kinds, kind => kind.Key)];

    /// <summary>
    /// Hands out the record itself, not a copy, so a write through an accessor changes the player's
    /// data. Ask again after a load instead of keeping the result.
    /// </summary>
    public static UserBasicData Basic => I.BasicData;
    public static UserSkillData Skill => I.SkillData;
    public static UserBuddyData Buddy => I.BuddyData;
    public static UserFairyData Fairy => I.FairyData;
    public static UserMeditationData Meditation => I.MeditationData;
    public static UserGearData Gear => I.GearData;
    public static UserShopData Shop => I.ShopData;
    /// <summary>
    /// ClearedTrialChamberTID is a plain field, so writing it here leaves the trial chamber totals
    /// as they were until the sums run again.
    /// </summary>
    public static UserDungeonData Dungeon => I.DungeonData;
    public static UserQuestData Quest => I.QuestData;
    public static UserSettingData Setting => I.SettingData;
    public static UserMailData Mail => I.MailData;
    public static UserBattleAcademyData BattleAcademy => I.BattleAcademyData;
    public static UserPassData Pass => I.PassData;
    public static UserCostumeData Costume => I.CostumeData;
    public static UserAttendanceData UserAttendance => I.AttendanceData;
    public static UserBonusBoxData UserBonusBox => I.BonusBoxData;
    public static UserExpeditionData UserExpedition => I.ExpeditionData;
    /// <summary>
    /// Shares its name with its type. Where a type is expected, as in
    /// Kind&lt;UserCollectionData&gt;, the compiler looks only for types and still finds the class.
    /// </summary>
    public static UserCollectionData UserCollectionData => I.CollectionData;
    public static UserTimeBoxData TimeBox => I.TimeBoxData;
    public static UserFirstPlayData UserFirstPlayData => I.FirstPlayData;
    public static UserTreasureData Treasure => I.TreasureData;
    public static UserLabData Lab => I.LabData;
    public static UserAccountData UserAccount => I.AccountData;

    /// <summary>The title has been through its first start-up.</summary>
    public bool IsGameStarted { get; set; }

    /// <summary>
    /// Wraps a typed setter in one that takes the base class, so the entries in Kinds need no casts
    /// of their own. The cast holds as long as Assign receives a record made by Create of the same
    /// entry; another record type throws InvalidCastException.
    /// </summary>
    private static RecordKind Kind<T>(string key, Action<UserContainer, T> assign) where T : UserDataBase, new() =>
        new(key, () => new T(), (user, record) => assign(user, (T)record));

    /// <summary>
    /// Not generic, so that entries for different record types fit in one array. Assign takes the
    /// container as an argument, which lets the static table exist before any instance does. Create
    /// makes a new object at each call.
    /// </summary>
    private sealed record RecordKind(string Key, Func<UserDataBase> Create, Action<UserContainer, UserDataBase> Assign);
}
