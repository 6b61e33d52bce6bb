/*
 * Checks the one GameInfoData record, the steps of held buttons and the weights of combat power.
 * CheckAll runs it once the column rules have passed, so Info and Get are used without null tests.
 * Expect adds a failure to the row it is given and goes on, so one run shows several. It reads the
 * column names out of the condition's own source text, so rewording a condition can change which
 * columns a report names.
 */
using System.Globalization;

namespace Quorvan.Workshop;

/// <summary>The tuning record, held buttons and combat power.</summary>
public sealed class TuningRules(TableSet tables) : TableRules(tables)
{
    protected override void Check()
    {
        CheckReferences(Info);
        CheckValues(Info);
        CheckHeldButtons();
        CheckCombatPower();
    }

    private void CheckReferences(GameInfoData info)
    {
        const string Mailable = "must be a currency or a costume";
        Expect(info, IsMailable(info.FairyBlessingMailRewardItemTID), Mailable);
        Expect(info, IsMailable(info.LuckyMailRewardItemTID), Mailable);
        Expect(info, IsMailable(info.VantorPassRepeatRewardItemTID), Mailable);
        Expect(info, Get<ShopData>(info.SuperFenwixPackageTID).Kind == eShopProduct.CurrencyPackage, "must be a CurrencyPackage");
        // The reference leads to a BonusBoxData row, so the item of the same number is looked up
        // apart and may be absent; a null then fails the test.
        Expect(info, Find<ItemData>(info.BattleItemFlameShoesTID)?.RewardType == eReward.BattleItem, "must also be a battle item's TID");

        var shoes = Get<BonusBoxData>(info.BattleItemFlameShoesTID);
        Expect(shoes, shoes.ItemID == shoes.TID, "the flame shoes have one number as box and as item");

        var basic = Get<SkillData>(info.BasicAttackSkillTID);
        Expect(basic, basic.Type == eSkillType.None && basic.Element == eSkillElement.None, "the basic attack has none");
        Expect(basic, basic.CameraShake == eSkillCameraShake.None && !basic.IsDamageDivide, "the basic attack is plain");
    }

    private void CheckValues(GameInfoData info)
    {
        Expect(info, info.DungeonGoldCaveBossGoldRate + info.DungeonGoldCaveNormalGoldRate > 0, "somebody must carry the gold");
        // With 20 levels per limit break, a maximum of 100 passes and one of 50 leaves 10 over and
        // fails.
        Expect(info, info.CostumeMaxLevel % info.CostumeLevelPerLimitBreak == 0, "must divide into whole limit breaks");
        Expect(info, info.CostumeMaxLevel >= 2 * info.CostumeLevelPerLimitBreak, "a passive needs two limit breaks to grow");
        Expect(info, info.CostumeAdsWaitTime < 60, "its countdown shows only minutes and seconds");
        // Five clicks that charge 3 each need room for at least 15.
        Expect(info, info.DroneTutoClickCount * info.DroneAmmoChargeCount <= info.DroneAmmoMax, "the drone's lesson would never end");
        Expect(info, info.FairyOpenUpgradeLevel < info.FairyOpenAutoMergeLevel, "upgrades open first");
        Expect(info, info.ReturnToStageTarget < info.ReturnToStageCondition, "the offer must lead back");
        // "22:00-08:00" passes, as the order of the two times is not tested; "8:00-22:00" fails,
        // because HH wants two digits.
        Expect(info, info.NightTimeNotificationRange.Split('-') is [var from, var to] && IsTime(from) && IsTime(to), "is not HH:mm-HH:mm");
        Expect(info, IsLink(info.TermsOfServiceURL) && IsLink(info.PrivacyPolicyURL), "must be https links, or empty");

        static bool IsTime(string text) => TimeOnly.TryParseExact(text, "HH:mm", CultureInfo.InvariantCulture, default, out _);
        static bool IsLink(string text) =>
            text == "" || (Uri.TryCreate(text, UriKind.Absolute, out var link) && link.Scheme == Uri.UriSchemeHttps);
    }

    private void CheckHeldButtons()
    {
        Exactly(Rows<LongPressData>(), row => row.Type, Enum.GetValues<eLongPressType>());
        foreach (var row in Rows<LongPressData>())
        {
            (int count, float interval) before = (0, row.DefaultInterval);
            // Counts and intervals pair up by position, and a count of 0 marks an unused place.
            // With a default of 0.3, counts 5, 10, 0 and intervals 0.2, 0.1, 0 give two steps,
            // each faster than the last.
            foreach (var (count, interval) in row.PressCountList.Zip(row.IntervalList).Where(step => step.First > 0))
            {
                // The count stops one past that value, where a step would start anew at every repeat.
                bool isReached = count > before.count && count <= Info.LongPress_Condition_MultipleLevelUp;
                // The condition is a local variable here and shows no column, so the name is given
                // by hand.
                Expect(row, isReached, "must rise, up to LongPress_Condition_MultipleLevelUp at most", nameof(row.PressCountList));
                Expect(row, interval > 0 && interval < before.interval, "each step must be faster", nameof(row.IntervalList));
                before = (count, interval);
            }
        }
    }

    private void CheckCombatPower()
    {
        // A speed whose row has no attack weight is filtered out here and so reported as missing.
        var ofAttack = Rows<CombatPowerStatusData>(row => row.AttackSection > 0);
        Covers(ofAttack, row => row.Status, [eStatus.AttackSpeed, eStatus.BuddyAttackSpeed]);
        foreach (var row in Rows<CombatPowerStatusData>())
        {
            Expect(row, row.AttackSection + row.HealthSection + row.OtherSection > 0, "weighs nothing");
            Expect(row, row.HealthSection == 0, "is not counted by a load, so a restart would change combat power");
            Expect(row, row.Status != eStatus.GoldRate, "rises and falls unannounced, so a restart would change combat power");
        }
    }
}
