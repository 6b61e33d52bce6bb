namespace Quorvan;

// One rule for each key.
public sealed partial class RedDot
{
    private static UserContainer User => UserContainer.I;

    public eType GetStatus(string key) => key switch
    {
        KEY_MEDITATION =>
            Of(UserContainer.Meditation.ReceivableReward || UserContainer.Meditation.WithoutAds, UserContainer.Meditation.WatchbleAds),
        KEY_DAILY_QUEST => Of(DailyQuestObserver.I.HasComplete(eQuestState.None), DailyQuestObserver.I.HasComplete(eQuestState.Received)),
        KEY_LAB or KEY_AGIT => GetType_Lab(),
        _ => Of(IsWaiting(key)),
    };

    public eType GetType_Lab()
    {
        var lab = UserContainer.Lab;
        bool isLabOpen = UserContainer.Basic.IsUnlock(eContentUnlock.Agit, (int)UIAgitKingdomContentLock.eKingdomType.Lab);
        if (!IsOpen(eContentUnlock.Agit) || !isLabOpen)
            return eType.None;

        return lab.Progressing == 0 ? Of(lab.GetResearchableTID().Count > 0) : Of(lab.IsResearchFinished, lab.CanCompleteViaAD);
    }

    public eType GetType_Academy() => Of(UserContainer.Basic.IsUnlock(eContentUnlock.Agit)
        && (UserContainer.BattleAcademy.Payable(isUncommon: false) || UserContainer.BattleAcademy.Payable(isUncommon: true)));

    private static eType Of(bool isWaiting, bool hasVideo = false) => isWaiting ? eType.Normal : hasVideo ? eType.Ads : eType.None;

    private static bool IsWaiting(string key) => key switch
    {
        KEY_GEAR => UserContainer.Gear.AbleLevelUp,
        KEY_SKILL => UserContainer.Skill.AbleLevelUp,
        KEY_BUDDY => UserContainer.Buddy.AbleLevelUp,
        KEY_COSTUME => IsOpen(eContentUnlock.Costume) && UserContainer.Costume.ReservedNewCostumes.Count > 0,
        KEY_FAIRY => IsOpen(eContentUnlock.Fairy) && UserContainer.Fairy.MoonlightCount >= DataTable.Info.FairyMoonlightCost
            && UserContainer.Fairy.SummonCount >= FairyFarm.I.SummonMax,
        KEY_BEST_WEAPON => User.IsNotEquippedBestGear(eGear.Weapon),
        KEY_BEST_BODY => User.IsNotEquippedBestGear(eGear.Body),
        KEY_BEST_HEAD => User.IsNotEquippedBestGear(eGear.Head),
        KEY_NORMAL_ATTENDANCE => HasAttendanceReward(null),
        KEY_COMEBACK_ATTENDANCE => HasAttendanceReward(eBulletinType.ComebackAttendance),
        KEY_SPECIAL_ATTENDANCE => HasAttendanceReward(eBulletinType.SpecialAttendance),
        KEY_MAIL => UserContainer.Mail.CheckUnreadMail(),
        KEY_GLORBRIN => IsOpen(eContentUnlock.Minigame)
            && UserContainer.UserAccount.AttendanceCount
                >= Glorbrin.TableManager.I.GetGlorbrinStageData(UserContainer.Basic.MiniGameHighestStage + 1)?.UnlockCondition,
        KEY_DAILYPACKAGE_FREE => HasFreePackage(eContentUnlock.ShopDailyPackage, UserContainer.Shop.DailyPackage),
        KEY_EVENTPACKAGE_FREE => HasFreePackage(eContentUnlock.ShopEventPackage, UserContainer.Shop.EventPackage),
        KEY_NORMAL_PASS => PassManager.I.HasWaitingNormalPass(),
        KEY_VANTOR_PASS => PassManager.I.Season is { } season && PassManager.I.HasWaitingLevel(season),
        KEY_VANTOR_PASS_REPEAT => PassManager.I.CanReceiveRepeatReward(),
        KEY_DUNGEON_TICKET_GOLD => HasKey(eBattleContent.GoldCave),
        KEY_DUNGEON_TICKET_PUDDING => HasKey(eBattleContent.PuddingRush),
        KEY_DUNGEON_TICKET_DIA => HasKey(eBattleContent.DiaWanted),
        KEY_DUNGEON_TICKET_DICE => HasKey(eBattleContent.DiceRage),
        KEY_TIME_BOX => UserContainer.TimeBox.TimeBoxSlots.Count < DataTable.Info.TimeBoxSlotCount
            && UserContainer.TimeBox.TimeBoxInventory.Values.Any(count => count > 0),
        KEY_TREASUREGACHA => User.Check(eCurrency.RainbowStone, DataTable.Info.TreasureGachaCost),
        KEY_TREASURELEVEL => UserContainer.Treasure.TreasureLevel.Count > 0,
        KEY_NOTICE_REWARD => DataTable.I.GetNoticeDataList().Any(notice => notice.HasReward() && !notice.IsRewardReclaimed()),
        KEY_MERGE_COUNT_REWARD => FairyFarm.I.IsAvailableMergeReward,
        _ => false,
    };

    private static bool IsOpen(eContentUnlock content) => !ContentObserver.I.IsLock(content);

    private static bool HasFreePackage(eContentUnlock page, Dictionary<int, UserShopPackagePart> packages) =>
        !ContentObserver.I.IsLockObject(eContentUnlock.Shop) && !ContentObserver.I.IsLockObject(page)
        && packages.Values.Any(package => package.Data.IsFree && package.IsAvailableForPurchase);

    /// <summary>For a player who sees no videos, a video's chance is as good as a key.</summary>
    private static bool HasKey(eBattleContent type) =>
        DataTable.I.GetDungeonDisplayData(type)?.IsDungeonLock() == false && UserContainer.Dungeon.Dungeons[type] is var dungeon
        && (dungeon.UsableKeyCount > 0 || (dungeon.AdsRemainedChance > 0 && UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds)));
}
