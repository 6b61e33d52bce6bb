/*
 * Lists the samples of the character tab: its pages, the detail popups, the level-up results,
 * costumes and treasures. A sample may carry a Prepare, which puts the player into the wanted
 * state, and an action or coroutine that opens the screen; most pages go through Page and Open.
 * All of them read and change the one player in UserContainer, and many pick parts by fixed
 * position, so they need a player with enough gears, skills, buddies and costumes.
 */
namespace Quorvan;

/// <summary>The character tab with its pages and popups.</summary>
public sealed class CharacterSamples : IScreenSamples
{
    /// <summary>
    /// The last buddy in the list, looked up again at each use; PrepareTraits and the trait popups
    /// must agree on it.
    /// </summary>
    private static UserBuddyPart BestBuddy => UserContainer.Buddy.Parts[^1];
    private static UserCostumePart SecondCostume => UserContainer.Costume.Parts[1];

    public IEnumerable<ScreenSample> Samples() => [.. Pages(), .. Details(), .. Results(), .. Costumes(), .. Treasures()];

    /// <summary>Opens the tab on one of its pages.</summary>
    public static void Open(UICharacter.eTab page)
    {
        // Comes before the page is chosen, because UICharacter is taken to exist by the next line.
        UI.GameTab!.SelectTab(UIGameTab.eTab.Character);
        UI.I.UICharacter!.SelectTab(page, withTab: true);
    }

    /// <summary>
    /// The optional step runs right after the page is selected, in the same call and without a
    /// frame between.
    /// </summary>
    private static ScreenSample Page(string name, UICharacter.eTab page, Action? then = null) => new(name, () =>
    {
        Open(page);
        then?.Invoke();
    });

    private static IEnumerable<ScreenSample> Pages() =>
    [
        Page("UIGear", UICharacter.eTab.Gear),
        Page("UIGear-beginner", UICharacter.eTab.Gear) with { Prepare = PrepareBeginner },
        Page("UISkill", UICharacter.eTab.Skill) with { Prepare = PrepareSkillSlots },
        Page("UISkill-swap", UICharacter.eTab.Skill, () => UI.Skill!.Equip(UserContainer.Skill.Parts[5].TID)),
        Page("UIBuddy", UICharacter.eTab.Buddy),
        ScreenSample.Popup<UINewSkillSlot>(popup => popup.Show()),
        ScreenSample.Popup<UINewBuddy>(popup => popup.Show(UserContainer.Buddy.Parts[0].TID, "buddy_first")),
        ScreenSample.Popup<UIPopupItemCollection>(popup => popup.Show(withTween: true)) with { Prepare = PrepareCollections },
    ];

    private static IEnumerable<ScreenSample> Details() =>
    [
        ScreenSample.Popup<UIGearDetail>(popup => popup.Show(UserContainer.Gear.Parts[6].Data, isDescPopup: false)),
        ScreenSample.Popup<UIGearDetail>(popup => popup.Show(UserContainer.Gear.Parts[^1].Data, isDescPopup: true), "offer"),
        ScreenSample.Popup<UISkillDetail>(popup => popup.Show(UserContainer.Skill.Parts[8].Data, isSlot: false, isDescPopup: false)),
        ScreenSample.Popup<UIBuddyDetail>(popup => popup.Show(UserContainer.Buddy.Parts[0].Data, isSlot: false, isDescPopup: false)),
        ScreenSample.Popup<UIBuddyDetail>(ShowTraits, "traits") with { Prepare = PrepareTraits },
        ScreenSample.Popup<UIBuddyDetail>(ShowTraits, "unknown"),
        ScreenSample.Popup<UIBuddyDetail>(ShowTraitAlert) with { Name = nameof(UIBuddyTraitAlert), Prepare = PrepareTraits },
        ScreenSample.Popup<UIBuddyTraitRate>(popup => popup.Show(eGrade.Epic)),
    ];

    /// <summary>
    /// The three differ in how many skills take part, their level and their copies. Ten skills at
    /// level 2 with four times the price go up, three one level below the maximum reach it with a
    /// single price, and two already at the maximum have copies left to fuse.
    /// </summary>
    private static IEnumerable<ScreenSample> Results() =>
    [
        new(nameof(UIItemLevelUp), () => LevelUpSkills(10, atLevel: skill => 2, times: 4)) { Seconds = 2 },
        new(nameof(UIItemLevelMax), () => LevelUpSkills(3, atLevel: skill => skill.MaxLevel - 1, times: 1)),
        new(nameof(UIItemLevelFuse), () => LevelUpSkills(2, atLevel: skill => skill.MaxLevel, times: 2)),
    ];

    /// <summary>
    /// Where a costume's level matters, SelectAt sets it while the page opens, whereas the limit
    /// break popup gets it from Prepare, one above the first limit.
    /// </summary>
    private static IEnumerable<ScreenSample> Costumes() =>
    [
        Page("UICostume", UICharacter.eTab.Costume),
        Page("UICostumeDetail", UICharacter.eTab.Costume, () => Select(SecondCostume)),
        new("UICostumeDetail-balloon", CoShowSkillBalloon) { Prepare = SpendDew },
        Page("UICostumeDetail-limit", UICharacter.eTab.Costume, () => SelectAt(DataTable.Info.CostumeLevelPerLimitBreak)),
        Page("UICostumeDetail-max", UICharacter.eTab.Costume, () => SelectAt(DataTable.Info.CostumeMaxLevel)),
        Page("UICostumeDetail-sale", UICharacter.eTab.Costume,
            () => Select(UserContainer.Costume.Parts.First(costume => costume.Data.GainType == eCostumeGain.Cash))),
        ScreenSample.Popup<UICostumeLimitBreak>(popup => popup.Show(SecondCostume)) with
        {
            Prepare = () => SecondCostume.SetLevel(DataTable.Info.CostumeLevelPerLimitBreak + 1, forDev: true),
            Seconds = 3,
        },
        ScreenSample.Popup<UICostumeSolidarityLevelUp>(popup => popup.Show()),
        ScreenSample.Popup<UINewCostume>(popup => popup.Show(SecondCostume.TID)),
        ScreenSample.Popup<UINewCostumeSkill>(popup => popup.Show(SecondCostume.Data.ActiveSkillTID)),
    ];

    private static IEnumerable<ScreenSample> Treasures() =>
    [
        Page("UITreasure", UICharacter.eTab.Treasure) with { Prepare = PrepareTreasureSlots },
        Page("UITreasure-swap", UICharacter.eTab.Treasure, () => UI.Treasure!.ShowChangeMode(UserContainer.Treasure.Slots[0])) with
        {
            Prepare = PrepareTreasureSlots,
        },
        Page("UITreasure-empty", UICharacter.eTab.Treasure) with { Prepare = () => UserContainer.Treasure.DEBUG_Reset() },
        ScreenSample.Popup<UITreasureDetail>(popup => popup.Show(UserContainer.Treasure.TreasureLevel.Keys.First(), slot: -1)),
        ScreenSample.Popup<UITreasureGachaMenu>(popup => popup.Show(withTween: true)),
        ScreenSample.Popup<UITreasureGachaRate>(popup => popup.Show()),
        ScreenSample.Popup<UITreasureGachaResult>(ShowTreasureDraw) with { Seconds = 4 },
    ];

    private static void ShowTreasureDraw(UITreasureGachaResult popup)
    {
        // The draw is made before Show, which takes no result as an argument.
        UserContainer.I.GachaTreasure(eGachaQuantity.Large);
        UICharacter.ShowCurrencies(eCurrency.Dia, eCurrency.RainbowStone);
        popup.Show();
    }

    private static void PrepareBeginner()
    {
        // Puts the player back to stage 3 with the buddy and costume contents locked.
        UserContainer.Basic.HighestStage = 3;
        foreach (var content in (eContentUnlock[])[eContentUnlock.Buddy, eContentUnlock.BuddyFirst, eContentUnlock.Costume])
            UserContainer.Basic.ContentUnlockStates[DataTable.I.GetContentUnlockData(content, 0)!.TID] = false;
        // Keeps the first three gears and forgets the rest; the slots are emptied below, so that
        // none still points to a forgotten gear.
        foreach (var gear in UserContainer.Gear.Parts.Skip(3))
            gear.Forget();
        foreach (var type in GameDef.GearSlots)
            UserContainer.Gear.Slots[type] = UserPresetGroup.Empty;
    }

    private static void PrepareSkillSlots()
    {
        UserContainer.Basic.IsEquipMode = true;
        // Slots count from 0: the fifth is left empty and marked as waiting for a skill, and the
        // sixth is locked.
        UserContainer.Skill.Slots[4] = UserPresetGroup.Empty;
        UserContainer.Skill.SlotNewStates[4] = eSkillSlotNewMark.NeedEquip;
        UserContainer.Skill.LockSlot(5);
    }

    private static void PrepareTreasureSlots()
    {
        var treasures = UserContainer.Treasure;
        // Index pairs each treasure with its position, so the first two go into slots 0 and 1.
        // Slot 2 is unlocked afterwards but gets no treasure here.
        foreach (var (slot, tid) in treasures.TreasureLevel.Keys.Take(2).Index())
            treasures.Slots[slot] = tid;
        treasures.UnlockSlot(2);
    }

    private static void PrepareCollections()
    {
        // Rows whose TID divides by 3 are left alone, so 1 and 2 are raised to the level they can
        // reach while 3 stays behind, and the popup shows both kinds.
        foreach (var row in DataTable.I.GetCollectionDataList().Where(row => row.TID % 3 != 0))
            UserContainer.UserCollectionData.CollectionLevel[row.TID] = row.GetUpgradeableLevel();
    }

    private static void PrepareTraits()
    {
        // The buddy is given first, so that the traits are set on one the player has.
        BestBuddy.Give(1);
        foreach (var (index, trait) in BestBuddy.Traits.Index())
        {
            // Grades fall by one along the list: five traits get 5, 4, 3, 2 and 1. The first is
            // the only one locked.
            trait.Grade = BestBuddy.Traits.Count - index;
            trait.IsLock = index == 0;
            trait.SetRandomValue();
        }
    }

    private static void ShowTraits(UIBuddyDetail popup)
    {
        Open(UICharacter.eTab.Buddy);
        // The popup is filled with its buddy before the trait tab is chosen on it.
        popup.Show(BestBuddy.Data, isSlot: false, isDescPopup: false);
        popup.SelectTab(UIBuddyDetail.eTab.Trait);
    }

    private static void ShowTraitAlert(UIBuddyDetail detail)
    {
        // The detail has to be open on the trait tab first, since the alert is handed that popup
        // along with the buddy.
        ShowTraits(detail);
        UI.ShowPopup<UIBuddyTraitAlert>(alert => alert.Show(detail, BestBuddy));
    }

    /// <summary>Gives every other skill a level and so many times the price of its next one, and spends the copies.</summary>
    private static void LevelUpSkills(int count, Func<UserItemPart, int> atLevel, int times)
    {
        // Even positions only: a count of 10 takes 0, 2, 4 up to 18, or fewer if the list is
        // short. ToList settles the choice before levels and copies change.
        var skills = UserContainer.Skill.Parts.Where((_, index) => index % 2 == 0).Take(count).ToList();
        foreach (var skill in skills)
        {
            skill.SetLevel(atLevel(skill));
            // The cost is read after the level is set, so the copies are counted in prices of the
            // new level.
            skill.SetCard(skill.LevelUpCost * times);
        }

        new UserItemLevelUpInfo().LevelUp(eCategory.Skill, skills.ConvertAll(skill => skill.TID));
    }

    /// <summary>
    /// Empties the dew for the balloon sample before the costume page opens.
    /// </summary>
    private static void SpendDew() => UserContainer.Basic.Currencies[eCurrency.FairyDew] = 0;

    private static IEnumerator<Wait> CoShowSkillBalloon()
    {
        Open(UICharacter.eTab.Costume);
        Select(UserContainer.Costume.CurrentCostumePart);
        // Gives the page half a second to build its skill cells before the first one's button is
        // pressed.
        yield return Wait.RealSeconds(0.5f);
        UI.Costume!.UICostumeDetail.Node.GetBelow<UIGridCellCostumeSkill>()!.Node.GetBelow<Button>()!.Click();
    }

    private static void SelectAt(int level)
    {
        // The level is set before the costume is selected, so the detail opens with it.
        SecondCostume.SetLevel(level, forDev: true);
        Select(SecondCostume);
    }

    /// <summary>
    /// Selection works on cells, so the costume's TID is first turned into its cell; the costume
    /// page must already be open.
    /// </summary>
    private static void Select(UserCostumePart costume) =>
        UI.Costume!.Select(UI.Costume.GetCurrentCostumeCell(costume.TID), ignoreReselection: true);
}
