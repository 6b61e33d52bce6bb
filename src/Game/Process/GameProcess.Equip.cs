/*
 * Puts skills, buddies, gear, costumes and treasures into the slots of UserContainer. The Put
 * methods write the slot first and then have the hero or the buddy reread it, since those calls
 * get only the slot number. Announce comes last, as it recalculates from the finished slots and
 * then redraws the page. The automatic variants rank what has a level and leave it to Fill to
 * decide whether anything changes. In a slot, a positive number is a TID, 0 is empty and a
 * negative one is closed.
 */
namespace Quorvan;

// Changes of equipment reach the records, the fighters and the screens at once. The screens offer only what is owned and open.
public sealed partial class GameProcess
{
    private int ReservedCostume;

    /// <param name="skillTID">0 empties the slot.</param>
    public void EquipSkill(int index, int skillTID)
    {
        PutSkill(index, skillTID);
        Announce(UI.Skill, eRecalc.SkillEquip);
    }

    /// <summary>
    /// Writes no slot itself: the preset must already be switched when this runs, and the hero then
    /// rereads each slot.
    /// </summary>
    public void ChangeSkillPreset()
    {
        for (int slot = 0; slot < GameDef.SKILL_SLOT; slot++)
            Hero.EquipSkill(slot);

        Announce(UI.Skill, eRecalc.SkillEquip);
    }

    /// <summary>The skills of the highest grade, then level, placed in the order in which they are best cast.</summary>
    public void EquipSkillAuto()
    {
        var slots = UserContainer.Skill.Slots;
        // The sort is stable, so after Reverse the later table row wins a tie. Grade and level
        // pick the skills; EquipOrder then only arranges those picked.
        var best = DataTable.I.GetHeroSkillDataList().Reverse().Select(row => UserContainer.Skill.Skills[row.TID])
            .Where(skill => skill.Level > 0)
            .OrderByDescending(skill => (skill.Data.Grade, skill.Level)).Take(CountOpen(slots))
            .OrderByDescending(skill => skill.Data.EquipOrder).Select(skill => skill.Data.TID);

        if (Fill(slots, [.. best], PutSkill))
            Announce(UI.Skill, eRecalc.SkillEquip);
    }

    public void EquipBuddy(int index, int buddyTID)
    {
        PutBuddy(index, buddyTID);
        Announce(UI.Buddy, eRecalc.BuddyEquip);
    }

    public void ChangeBuddyPreset()
    {
        for (int slot = 0; slot < GameDef.BUDDY_SLOT; slot++)
            RespawnBuddy(slot);

        Announce(UI.Buddy, eRecalc.BuddyEquip);
    }

    /// <summary>The buddies who deal the most damage in a second.</summary>
    public void EquipBuddyAuto()
    {
        // The strongest buddy lands in slot 0, as no second sort follows.
        var slots = UserContainer.Buddy.Slots;
        var best = DataTable.I.GetBuddyDataList().Reverse().Select(row => UserContainer.Buddy.Buddies[row.TID])
            .Where(buddy => buddy.Level > 0)
            .OrderByDescending(buddy => buddy.GetDPSMultipiler(buddy.Level)).Take(CountOpen(slots)).Select(buddy => buddy.Data.TID);

        if (Fill(slots, [.. best], PutBuddy))
            Announce(UI.Buddy, eRecalc.BuddyEquip);
    }

    public void EquipGear(eGear type, int gearTID)
    {
        // Must be read before PutGear overwrites the slot.
        var loss = LossOf(UserContainer.Gear.Slots[type], gearTID);
        Announce(UI.Gear, PutGear(type, gearTID) | loss);
    }

    public void EquipGearAuto()
    {
        // The flags are joined so that several changed pieces cost one recalculation.
        var changes = eRecalc.None;
        foreach (var type in GameDef.GearSlots.Where(UserContainer.I.IsNotEquippedBestGear))
            changes |= PutGear(type, UserContainer.I.BestGears[type]);

        if (changes != eRecalc.None)
            Announce(UI.Gear, changes);
    }

    /// <summary>The hero changes behind the fade, so the wave starts anew.</summary>
    public void EquipCostume(int costumeTID)
    {
        if (UserContainer.Costume.CurrentCostume == costumeTID)
            return;

        // Recorded before the restart, so the new wave begins with the costume already chosen.
        UserContainer.Costume.CurrentCostume = ReservedCostume = costumeTID;
        StartMainStage();
        Announce(UI.Costume, eRecalc.CostumeEquip);
    }

    public void EquipTreasure(int slot, int treasureTID)
    {
        var loss = LossOf(UserContainer.Treasure.Slots[slot], treasureTID);
        UserContainer.Treasure.Slots[slot] = treasureTID;
        Announce(UI.Treasure, eRecalc.TreasureEquip | loss);
    }

    private void PutSkill(int slot, int tid)
    {
        // Emptying a slot leaves its mark as it is.
        if (tid > 0)
            UserContainer.Skill.SlotNewStates[slot] = eSkillSlotNewMark.None;

        UserContainer.Skill.Slots[slot] = tid;
        Hero.EquipSkill(slot);
    }

    private void PutBuddy(int slot, int tid)
    {
        UserContainer.Buddy.Slots[slot] = tid;
        RespawnBuddy(slot);
    }

    private eRecalc PutGear(eGear type, int tid)
    {
        UserContainer.Gear.Slots[type] = tid;
        if (type == eGear.Weapon)
            Hero.RefreshWeapon();

        var (badge, change) = type switch
        {
            eGear.Weapon => (RedDot.KEY_BEST_WEAPON, eRecalc.GearWeaponEquip),
            eGear.Body => (RedDot.KEY_BEST_BODY, eRecalc.GearBodyEquip),
            _ => (RedDot.KEY_BEST_HEAD, eRecalc.GearHeadEquip),
        };
        // Checked after the slot is written, so the badge is judged by the new gear.
        RedDot.I.Check(badge);
        return change;
    }

    private static void Announce(CharacterPage? page, eRecalc changes)
    {
        // Runs even when the page is null.
        UserContainer.I.Recalc(changes);
        page?.RefreshEquipState();
    }

    /// <summary>Fills every open slot anew, with the chosen or with nothing; false, and nothing done, if they stood so already.</summary>
    private static bool Fill(IReadOnlyList<int> slots, int[] chosen, Action<int, int> put)
    {
        // Compares by position: with slots 7, 0, -1, choosing only 7 changes nothing, while the
        // same TIDs in another order refill all open slots. A missing choice reads as 0.
        var open = Enumerable.Range(0, CountOpen(slots)).ToList();
        if (open.TrueForAll(slot => slots[slot] == chosen.ElementAtOrDefault(slot)))
            return false;

        open.ForEach(slot => put(slot, chosen.ElementAtOrDefault(slot)));
        return true;
    }

    /// <summary>
    /// Stops at the first closed slot: 12, 0, -1 gives 2.
    /// </summary>
    private static int CountOpen(IReadOnlyList<int> slots) => slots.TakeWhile(tid => tid >= 0).Count();

    /// <summary>
    /// Only emptying a filled slot counts: 5 to 0 does, 5 to 7 does not.
    /// </summary>
    private static eRecalc LossOf(int before, int after) => before > 0 && after == 0 ? eRecalc.ToastMinus : eRecalc.None;
}
