/*
 * Keeps running totals of owned effects and the equipped shares of combat power. SumSources hands
 * the changed flags to one step per kind of source; a step whose flags are absent returns None and
 * leaves its stored values alone. The plain | evaluates all the steps, where || would stop early,
 * and joins their answers into the set of derived numbers to renew. GetStatusPercent adds the
 * stored totals without recounting, so a changed record shows there only after SumSources has run
 * with its flag.
 */
namespace Quorvan;

// The sums over what the player owns and wears. Each walks a whole record, so it runs only when its source has changed.
public sealed partial class UserContainer
{
    /// <summary>
    /// A type has no entry until SumGear first runs for it; GearEffect reads a missing one as 0.
    /// </summary>
    public Dictionary<eGear, long> GearOwnedEffects { get; } = [];
    public int SkillOwnedEffect { get; private set; }
    public int BuddyOwnedEffect { get; private set; }
    public int CostumeOwnedEffectAttack { get; private set; }
    public int CostumeOwnedEffectHealth { get; private set; }
    public int TreasureOwnedEffect { get; private set; }
    public long TrialChamberOwnedEffectAttack { get; private set; }
    public long TrialChamberOwnedEffectHealth { get; private set; }

    // The shares of what is equipped in combat power.
    public float CombatPowerSkill { get; private set; }
    public float CombatPowerBuddy { get; private set; }
    public float CombatPowerCostume { get; private set; }
    public float CombatPowerTreasure { get; private set; }

    /// <summary>
    /// One shared bit is enough. eRecalc.All is -1, with every bit set, so it passes each test
    /// here, and None passes none.
    /// </summary>
    private static bool Has(eRecalc sources, eRecalc any) => (sources & any) != 0;

    /// <summary>
    /// Level 1 earns the base multiplier alone and each further level adds one step: with a base of
    /// 2, a step of 0.5 and level 3, that is 2 + 0.5 * 2 = 3. Below level 1 the share is 0, not a
    /// base minus a step.
    /// </summary>
    private static float EquippedShare(ItemVariableIncreaseData growth, int level) =>
        level < 1 ? 0 : growth.CombatPowerMultiplier + growth.EquippedMultiplier * (level - 1);

    /// <summary>
    /// A slot holding 0 or less counts as empty. A positive TID must be a key of the parts, or the
    /// lookup throws.
    /// </summary>
    private static float EquippedShare<TPart>(int[] slots, Dictionary<int, TPart> parts) where TPart : UserItemPart
    {
        float share = 0;
        foreach (int tid in slots)
            share += tid > 0 ? EquippedShare(parts[tid].IncreaseData, parts[tid].Level) : 0;
        return share;
    }

    /// <summary>
    /// Answers only to the owned flags, so GearWeaponEquip alone reaches no screen here. A screen
    /// that is null is passed over.
    /// </summary>
    private static void RefreshOwnedEffects(eRecalc sources)
    {
        if (Has(sources, eRecalc.GearAll | eRecalc.GearWeapon | eRecalc.GearBody | eRecalc.GearHead))
            UI.Gear?.RefreshOwnedEffect();
        if (Has(sources, eRecalc.Skill))
            UI.Skill?.RefreshOwnedEffect();
        if (Has(sources, eRecalc.Buddy))
            UI.Buddy?.RefreshOwnedEffect();
        if (Has(sources, eRecalc.Costume))
            UI.Costume?.RefreshOwnedEffect();
        if (Has(sources, eRecalc.Treasure))
            UI.Treasure?.RefreshOwnedEffect();
        if (Has(sources, eRecalc.TrialChamber))
            UI.Get<UITrialChamber>()?.RefreshOwnedEffect();
    }

    /// <summary>Each step answers which derived numbers it has put out of date.</summary>
    private eRecalcRefresh SumSources(eRecalc sources) =>
        SumGear(sources, eGear.Weapon, eRecalc.GearWeapon, eRecalc.GearWeaponEquip, eRecalcRefresh.Attack)
        | SumGear(sources, eGear.Body, eRecalc.GearBody, eRecalc.GearBodyEquip, eRecalcRefresh.Health)
        | SumGear(sources, eGear.Head, eRecalc.GearHead, eRecalc.GearHeadEquip, eRecalcRefresh.HealthRecovery)
        | SumSkills(sources) | SumBuddies(sources) | SumCostumes(sources) | SumTreasures(sources) | SumTrialChambers(sources);

    /// <summary>
    /// An equip flag needs no walk, because GearEffect asks GearData for the equipped effect each
    /// time. So GearWeaponEquip alone returns Attack and EquipSection, GearWeapon alone recounts
    /// and returns Attack, and GearAll does both.
    /// </summary>
    private eRecalcRefresh SumGear(eRecalc sources, eGear type, eRecalc owned, eRecalc equipped, eRecalcRefresh raised)
    {
        var refresh = Has(sources, eRecalc.GearAll | equipped) ? raised | eRecalcRefresh.EquipSection : eRecalcRefresh.None;
        if (!Has(sources, eRecalc.GearAll | owned))
            return refresh;

        long sum = 0;
        foreach (var gear in GearData.Parts)
            sum += gear.IsOwned && gear.Data.Type == type ? gear.OwnedEffect : 0;
        GearOwnedEffects[type] = sum;
        return refresh | raised;
    }

    private eRecalcRefresh SumSkills(eRecalc sources)
    {
        if (!Has(sources, eRecalc.Skill | eRecalc.SkillEquip))
            return eRecalcRefresh.None;

        // Renewed for either flag, since the share depends on the levels of the equipped skills as
        // well as on the slots.
        CombatPowerSkill = EquippedShare(SkillData.Slots, SkillData.Skills);
        var refresh = eRecalcRefresh.AttackSection | eRecalcRefresh.EquipSection;
        if (!Has(sources, eRecalc.Skill))
            return refresh;

        // Sum adds ints with overflow checking, so a total beyond int throws instead of wrapping
        // round. GetStatusPercent gives this total out under SkillDamageRate, hence the flag
        // below.
        SkillOwnedEffect = SkillData.Parts.Sum(skill => skill.IsOwned ? skill.OwnedEffect : 0);
        return refresh | GetFlagFromStatus(eStatus.SkillDamageRate);
    }

    private eRecalcRefresh SumBuddies(eRecalc sources)
    {
        if (!Has(sources, eRecalc.Buddy | eRecalc.BuddyEquip))
            return eRecalcRefresh.None;

        if (Has(sources, eRecalc.Buddy))
            BuddyOwnedEffect = BuddyData.Parts.Sum(buddy => buddy.IsOwned ? buddy.OwnedEffect : 0);
        CombatPowerBuddy = EquippedShare(BuddyData.Slots, BuddyData.Buddies);
        return eRecalcRefresh.AttackSection | eRecalcRefresh.EquipSection;
    }

    private eRecalcRefresh SumCostumes(eRecalc sources)
    {
        if (!Has(sources, eRecalc.Costume | eRecalc.CostumeEquip))
            return eRecalcRefresh.None;

        // One costume is worn at a time, so there is a single share and no loop over slots.
        CombatPowerCostume = EquippedShare(CostumeData.CurrentCostumePart.IncreaseData, CostumeData.CurrentCostumePart.Level);
        if (!Has(sources, eRecalc.Costume))
            return eRecalcRefresh.EquipSection;

        CostumeOwnedEffectAttack = CostumeData.Parts.Sum(costume => costume.OwnedEffectAttackRate);
        CostumeOwnedEffectHealth = CostumeData.Parts.Sum(costume => costume.OwnedEffectHealthRate);
        return eRecalcRefresh.EquipSection | eRecalcRefresh.Attack | eRecalcRefresh.Health;
    }

    private eRecalcRefresh SumTreasures(eRecalc sources)
    {
        if (!Has(sources, eRecalc.Treasure | eRecalc.TreasureEquip))
            return eRecalcRefresh.None;

        // Cleared first because the loop adds to the property itself; otherwise each run would
        // pile onto the last. All treasures share one IncreaseData and differ only by level.
        CombatPowerTreasure = 0;
        foreach (int tid in TreasureData.Slots.Values)
            CombatPowerTreasure += EquippedShare(TreasureData.IncreaseData, TreasureData.GetLevel(tid));
        if (!Has(sources, eRecalc.Treasure))
            return eRecalcRefresh.EquipSection;

        TreasureOwnedEffect = TreasureData.GetOwnTreasureTypeCount() > 0 ? TreasureData.GetOwnStatus() : 0;
        return eRecalcRefresh.EquipSection | eRecalcRefresh.OtherSection | GetFlagFromStatus(eStatus.BasicAttackDamageRate);
    }

    private eRecalcRefresh SumTrialChambers(eRecalc sources)
    {
        if (!Has(sources, eRecalc.TrialChamber))
            return eRecalcRefresh.None;

        TrialChamberOwnedEffectAttack = TrialChamberOwnedEffectHealth = 0;
        foreach (var chamber in DataTable.I.GetTrialChamberDataList())
        {
            // Relies on the table being in ascending order of TID: with 3 cleared, rows 1, 2 and 3
            // count and the walk ends at 4. A lower TID placed after a higher one would be missed.
            if (chamber.TID > DungeonData.ClearedTrialChamberTID)
                break;

            TrialChamberOwnedEffectAttack += chamber.AttackEffect;
            TrialChamberOwnedEffectHealth += chamber.HealthEffect;
        }

        return eRecalcRefresh.Attack | eRecalcRefresh.Health;
    }
}
