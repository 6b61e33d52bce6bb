/*
 * Rewrites the records of an already loaded player through UserContainer and then reloads them.
 * Become is the one entry: it pauses the entry scheduler, runs the private steps, sets the basic
 * upgrades, and ends with Save, Clear and Load in that order. The steps write straight into the
 * shared user parts and return nothing, so whatever they change has to be in place before that
 * save. Amounts and levels are computed from TIDs and constants, without chance, so the same
 * tables give the same player.
 */
namespace Quorvan;

/// <summary>A player of about two weeks, for samples and tests: all contents are open, and he owns most things but not all.</summary>
public static class AdvancedPlayer
{
    /// <summary>
    /// ClearedStages also picks the guide quest, decides which stage unlocks are open and scales
    /// the gold, so changing it moves all of these.
    /// </summary>
    private const int ClearedStages = 243, UpgradeLevel = 2600, DungeonDifficulty = 12;

    private static UserContainer User => UserContainer.I;

    /// <summary>Turns the loaded new player into him. No popup will greet him when the game scene starts.</summary>
    public static void Become()
    {
        GameEntryScheduler.I.IsPaused = true;
        OpenContents();
        FillPurse();
        GiveItems();
        GiveHome();
        KnowShop();

        User.BasicUpgrade.SetLevel(eStatus.Attack, UpgradeLevel);
        User.BasicUpgrade.SetLevel(eStatus.Health, UpgradeLevel);
        User.BasicUpgrade.SetLevel(eStatus.HealthRecovery, UpgradeLevel);

        // Loading the records again derives all that follows from them.
        User.Save(false);
        User.Clear();
        User.Load();
    }

    private static void OpenContents()
    {
        var basic = UserContainer.Basic;
        basic.IsTermAgree = true;
        basic.ReviewState = eReviewState.Done;
        basic.HighestStage = ClearedStages;
        basic.Stage = ClearedStages + 1;
        // Takes the first highest-stage quest that asks for more than 243, so one for exactly 243
        // counts as passed. First throws if the table has no such quest.
        basic.GuideQuest.TID = DataTable.I.GetGuideQuestDataList()
            .First(quest => quest.Value > ClearedStages && DataTable.I.GetQuestPartData(quest.PartTID)!.Kind == eQuest.HighestStage).TID;
        foreach (var row in DataTable.I.GetContentUnlockDataList())
        {
            // He has cleared far more stages than any row asks for, but for the last treasure slots.
            bool isAhead = row.ConditionType == eContentUnlockCondition.StageClear && row.ConditionValue > ClearedStages;
            // A StageClear row for 243 opens and one for 244 stays locked. Rows with other
            // conditions open whatever their value, and so do inactive rows unless their kind is
            // Agit.
            basic.ContentUnlockStates[row.TID] = !isAhead && (row.IsActive || row.Kind != eContentUnlock.Agit);
        }

        for (int slot = 0; slot < GameDef.SKILL_SLOT; slot++)
            UserContainer.Skill.UnlockSlot(slot);

        foreach (var dungeon in UserContainer.Dungeon.Dungeons.Values)
        {
            dungeon.Difficulty = DungeonDifficulty;
            dungeon.LastDifficulty = DungeonDifficulty;
        }
    }

    private static void FillPurse()
    {
        var basic = UserContainer.Basic;
        basic.Gold = StageInfo.GetGoldPerStage(ClearedStages) * 40;
        // The keys are copied first because the loop writes to the dictionary it walks.
        foreach (var currency in basic.Currencies.Keys.ToList())
        {
            bool isRare = currency.ToString().StartsWith("DungeonKey") || currency.ToString().StartsWith("Gacha");
            // The enum's number spreads the amounts, so that currencies can be told apart on
            // screen: number 2 gets 12,480 + 274 = 12,754.
            basic.Currencies[currency] = isRare ? 3 : 12_480 + 137 * (int)currency;
        }
    }

    private static void GiveItems()
    {
        IEnumerable<UserItemPart> items = [.. UserContainer.Gear.Parts, .. UserContainer.Skill.Parts, .. UserContainer.Buddy.Parts];
        // Grades above Legendary are passed over here.
        foreach (var item in items.Where(item => item.Grade <= eGrade.Legendary))
        {
            // Yields 0 to 22, scattered by TID: 101 gives 707 % 23 = 17.
            item.Give(item.TID * 7 % 23);
            // Lower grades get higher levels, six for each grade below Legendary, capped at the
            // item's own maximum. A Legendary item with TID 102 gets 1 + 0 + 2 = 3, one a grade
            // lower with the same remainder 9.
            item.SetLevel(Math.Min(item.MaxLevel, 1 + 6 * (eGrade.Legendary - item.Grade) + item.TID % 4));
        }

        // Needs the loop above to have run: a slot type without an owned gear makes FindLast
        // return null, and reading its TID throws.
        foreach (var type in GameDef.GearSlots)
            UserContainer.Gear.Slots[type] = UserContainer.Gear.Parts.FindLast(gear => gear.IsOwned && gear.Data.Type == type)!.TID;

        Equip(UserContainer.Skill.Slots, UserContainer.Skill.Parts);
        Equip(UserContainer.Buddy.Slots, UserContainer.Buddy.Parts);
        UserContainer.Skill.IsAutoSkill = true;

        foreach (var costume in UserContainer.Costume.Parts.Take(5))
            costume.SetLevel(1 + costume.TID % 7, forDev: true);
        UserContainer.Costume.ReservedNewCostumes.Clear();

        // Leaves out the third of every three treasures by position in the table, not by TID.
        foreach (var treasure in DataTable.I.GetTreasureDataList().Where((_, i) => i % 3 != 2))
            UserContainer.Treasure.AddTreasure(treasure.TID, 1 + treasure.TID % 5);
    }

    private static void Equip(int[] slots, IEnumerable<UserItemPart> items)
    {
        // The sort is stable, so items of equal grade keep their list order. With fewer owned
        // items than slots, the copy below fills the front and leaves the remaining slots as they
        // were.
        var best = items.Where(item => item.IsOwned).OrderByDescending(item => item.Grade).Take(slots.Length);
        best.Select(item => item.TID).ToArray().CopyTo(slots, 0);
    }

    /// <summary>He has drawn a good deal and seen every offer that he has reached, so none pops up.</summary>
    private static void KnowShop()
    {
        var shop = UserContainer.Shop;
        shop.Gachas[eCategory.Gear].SetExp(3400);
        shop.Gachas[eCategory.Skill].SetExp(1100);
        shop.Gachas[eCategory.Buddy].SetExp(690);
        // Level is read only after the experience above has been set.
        foreach (var gacha in shop.Gachas.Values)
            gacha.ReceivedSummonRewardLevel = gacha.Level - 1;

        foreach (var package in shop.GoldShopPackage.Values)
            package.IsShowedPopup = true;
        foreach (var package in shop.EventPackage.Values.Where(offer => !offer.Data.IsFree && UIShop.CheckShopPackageActivity(offer.Data)))
            package.AppearEventPackage(package.Data.TimeLimit);
    }

    private static void GiveHome()
    {
        var farm = UserContainer.Fairy;
        farm.FieldTIDs = [3, 3, 5, 7, 9, 9, 11, 12, 14, 16, 18, 21];
        // The list above ascends, so its last entry, 21, is also its highest; keep that order when
        // editing it.
        farm.DiscoveredFairyLevel = farm.FieldTIDs[^1];
    }
}
