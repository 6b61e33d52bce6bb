/*
 * Registers one rule per red dot through the static initializers of the key fields: each calls
 * Add, which files the rule in Badges and hands the key back as the field's value. The rules run
 * only later, when GetStatus looks a key up for Init or Check, so they read the player's data as
 * it is at that moment. A rule yields a bool, for Normal or None, or an eType where a video can be
 * the reason too. Nothing here watches the data, so a changed condition shows only after Check or
 * Set for its key.
 */
namespace Quorvan;

// Every badge: the key by which layouts name it, and what it stands for. This is also the order in which they are checked.
public sealed partial class RedDot
{
    /// <summary>
    /// Has to stay above the key fields: static initializers run in the order of the text, and the
    /// first Add would otherwise meet null.
    /// </summary>
    private static readonly OrderedDictionary<string, Func<eType>> Badges = [];

    public static readonly string KEY_GEAR = Add("gear", static () => UserContainer.Gear.AbleLevelUp);
    public static readonly string KEY_SKILL = Add("skill", static () => UserContainer.Skill.AbleLevelUp);
    public static readonly string KEY_BUDDY = Add("buddy", static () => UserContainer.Buddy.AbleLevelUp);
    public static readonly string KEY_COSTUME = Add(
        "costume", static () => IsOpen(eContentUnlock.Costume) && UserContainer.Costume.ReservedNewCostumes.Count > 0);
    public static readonly string KEY_FAIRY = Add("fairy", static () => IsOpen(eContentUnlock.Fairy)
        && UserContainer.Fairy.MoonlightCount >= DataTable.Info.FairyMoonlightCost
        && UserContainer.Fairy.SummonCount >= FairyFarm.I.SummonMax);
    /// <summary>
    /// A reward to receive, or WithoutAds, gives Normal. A watchable video alone gives Ads.
    /// </summary>
    public static readonly string KEY_MEDITATION = Add("meditation", static () =>
        Of(UserContainer.Meditation.ReceivableReward || UserContainer.Meditation.WithoutAds, UserContainer.Meditation.WatchbleAds));
    /// <summary>
    /// A completed quest in state None gives Normal. Only when there is none does one in state
    /// Received give Ads.
    /// </summary>
    public static readonly string KEY_DAILY_QUEST = Add("daily_quest", static () =>
        Of(DailyQuestObserver.I.HasComplete(eQuestState.None), DailyQuestObserver.I.HasComplete(eQuestState.Received)));
    public static readonly string KEY_BEST_WEAPON = Add("best_weapon", static () => User.IsNotEquippedBestGear(eGear.Weapon));
    public static readonly string KEY_BEST_BODY = Add("best_body", static () => User.IsNotEquippedBestGear(eGear.Body));
    public static readonly string KEY_BEST_HEAD = Add("best_head", static () => User.IsNotEquippedBestGear(eGear.Head));
    public static readonly string KEY_MAIL = Add("mail", static () => UserContainer.Mail.CheckUnreadMail());
    /// <summary>
    /// Looks at the stage after the highest one: with 4 as the highest, the attendance count must
    /// reach the UnlockCondition of stage 5. If there is no data for that stage, the comparison
    /// with null is false and the badge stays off.
    /// </summary>
    public static readonly string KEY_GLORBRIN = Add("glorbrin", static () => IsOpen(eContentUnlock.Minigame)
        && UserContainer.UserAccount.AttendanceCount
            >= Glorbrin.TableManager.I.GetGlorbrinStageData(UserContainer.Basic.MiniGameHighestStage + 1)?.UnlockCondition);
    public static readonly string KEY_DAILYPACKAGE_FREE = Add(
        "daily_package_free", static () => HasFreePackage(eContentUnlock.ShopDailyPackage, UserContainer.Shop.DailyPackage));
    public static readonly string KEY_EVENTPACKAGE_FREE = Add(
        "event_package_free", static () => HasFreePackage(eContentUnlock.ShopEventPackage, UserContainer.Shop.EventPackage));
    /// <summary>
    /// Without a season the pattern fails, and HasReddot is not asked.
    /// </summary>
    public static readonly string KEY_VANTOR_PASS = Add(
        "vantor_pass", static () => PassManager.I.Season is { } season && UINormalPass.HasReddot(season.Group));
    public static readonly string KEY_NORMAL_PASS = Add("normal_pass", static () => PassManager.I.HasWaitingNormalPass());

    /// <summary>Stands for every board.</summary>
    public static readonly string KEY_NORMAL_ATTENDANCE = Add("normal_attendance", static () => HasAttendanceReward(null));
    public static readonly string KEY_COMEBACK_ATTENDANCE = Add(
        "comeback_attendance", static () => HasAttendanceReward(eBulletinType.ComebackAttendance));
    public static readonly string KEY_SPECIAL_ATTENDANCE = Add(
        "special_attendance", static () => HasAttendanceReward(eBulletinType.SpecialAttendance));
    /// <summary>
    /// The four ticket rules yield a bool, so they never give Ads: HasKey either counts a video's
    /// chance as a key or leaves it out.
    /// </summary>
    public static readonly string KEY_DUNGEON_TICKET_GOLD = Add("dungeon_ticket_gold", static () => HasKey(eBattleContent.GoldCave));
    public static readonly string KEY_DUNGEON_TICKET_PUDDING = Add(
        "dungeon_ticket_pudding", static () => HasKey(eBattleContent.PuddingRush));
    public static readonly string KEY_DUNGEON_TICKET_DIA = Add("dungeon_ticket_dia", static () => HasKey(eBattleContent.DiaWanted));
    public static readonly string KEY_DUNGEON_TICKET_DICE = Add("dungeon_ticket_dice", static () => HasKey(eBattleContent.DiceRage));
    public static readonly string KEY_VANTOR_PASS_REPEAT = Add("vantor_pass_repeat", static () => PassManager.I.CanReceiveRepeatReward());

    /// <summary>Never shows.</summary>
    public static readonly string KEY_COLLECTION = Add("collection", static () => false);
    /// <summary>
    /// KEY_AGIT runs the same method but its state is stored separately, so a change in the lab
    /// needs a Check of both keys.
    /// </summary>
    public static readonly string KEY_LAB = Add("lab", static () => I.GetType_Lab());
    /// <summary>
    /// Needs room as well as a box: 3 slots in use of 4 and one box in the inventory give Normal.
    /// An entry whose count has gone down to 0 is no box.
    /// </summary>
    public static readonly string KEY_TIME_BOX = Add("time_box", static () =>
        UserContainer.TimeBox.TimeBoxSlots.Count < DataTable.Info.TimeBoxSlotCount
        && UserContainer.TimeBox.TimeBoxInventory.Values.Any(count => count > 0));
    public static readonly string KEY_AGIT = Add("agit", static () => I.GetType_Lab());
    public static readonly string KEY_TREASUREGACHA = Add(
        "treasuregacha", static () => User.Check(eCurrency.RainbowStone, DataTable.Info.TreasureGachaCost));
    public static readonly string KEY_TREASURELEVEL = Add("treasurelevel", static () => UserContainer.Treasure.TreasureLevel.Count > 0);
    public static readonly string KEY_NOTICE_REWARD = Add("notice_reward", static () =>
        DataTable.I.GetNoticeDataList().Any(notice => notice.HasReward() && !notice.IsRewardReclaimed()));
    public static readonly string KEY_MERGE_COUNT_REWARD = Add("merge_count_reward", static () => FairyFarm.I.IsAvailableMergeReward);

    /// <summary>
    /// Follows the order of the Add calls, and so of the fields above. Init and CheckAll go through
    /// it.
    /// </summary>
    public static IReadOnlyList<string> KEYS => Badges.Keys;

    /// <summary>
    /// The return type of the lambda picks the overload: a bool comes here and can never become
    /// Ads. The wrapper returns an eType, so this calls the other Add and not itself.
    /// </summary>
    private static string Add(string key, Func<bool> isWaiting) => Add(key, () => Of(isWaiting()));

    private static string Add(string key, Func<eType> status)
    {
        // Throws on a key that is already there, and from a static initializer that makes the
        // whole class unusable.
        Badges.Add(key, status);
        return key;
    }
}
