/*
 * Tends items, costumes, buddies, treasures and the collection by pressing the game's own buttons
 * through Hand. The user's records tell what is worth doing, and OpenPage brings up the page for
 * it. A page, cell or popup that cannot be had comes back as null, which Hand's Find, Tap and Open
 * take as nothing to press, so the later steps fall through without a check of their own. Only
 * knownItems is remembered here between calls.
 */
namespace Quorvan;

// The character tab and the collection: he levels all he can and wears the best.
public sealed partial class SimulatedPlayer
{
    /// <summary>How many kinds of item he owned when he last looked at a page.</summary>
    private readonly Dictionary<UICharacter.eTab, int> knownItems = [];

    /// <summary>
    /// The caller reads the page before the tab opens, so it must exist by then. Whether it is
    /// active decides the result, not whether the tap went through.
    /// </summary>
    private Node? OpenPage(UICharacter.eTab tab, Component? page)
    {
        var screen = UI.I.UICharacter!;
        if (OpenTab(UIGameTab.eTab.Character) && screen.CurrentTab != tab)
            hand.Tap(screen.Node, $"Tabs/{tab}");
        return page is { IsActive: true } ? page.Node : null;
    }

    private void ImproveItems()
    {
        if (IsOpen(eContentUnlock.Gear))
            Improve(UICharacter.eTab.Gear, UI.Gear!, UserContainer.Gear.Parts);

        if (IsOpen(eContentUnlock.Skill))
            Improve(UICharacter.eTab.Skill, UI.Skill!, UserContainer.Skill.Parts);

        if (IsOpen(eContentUnlock.Buddy))
            Improve(UICharacter.eTab.Buddy, UI.Buddy!, UserContainer.Buddy.Parts);
    }

    private void Improve(UICharacter.eTab tab, UIItemPage page, IEnumerable<UserItemPart> items)
    {
        int owned = items.Count(item => item.IsOwned);
        bool hasCopies = items.Any(item => item.AbleLevelUp);
        bool fillsSlot = page.Slots.Contains(UserPresetGroup.Empty) && owned > items.Count(item => page.IsEquipped(item.TID));
        // The page is opened for copies to spend, for an empty slot with an unworn item to fill
        // it, or for a changed count: 5 owned at the last look and 6 now is reason enough.
        if (!hasCopies && !fillsSlot && knownItems.GetValueOrDefault(tab) == owned)
            return;

        var node = OpenPage(tab, page);
        if (hasCopies)
            hand.Tap(node, "LevelUpAllButton");

        // The count is noted only after a successful tap, so a missed one is tried again at the
        // next call.
        if (hand.Tap(node, "AutoEquipButton"))
            knownItems[tab] = items.Count(item => item.IsOwned);
    }

    private void TendCostumes()
    {
        if (!IsOpen(eContentUnlock.Costume) || OpenPage(UICharacter.eTab.Costume, UI.Costume) is null)
            return;

        var record = UserContainer.Costume;
        var costumes = record.Costumes.Values.Where(costume => costume.Data.IsActive).ToList();
        if (record.AdsWatchWaitEndTime <= Clock.Now && costumes.Find(IsEarnedByVideos) is { } wanted)
            hand.Tap(SelectCostume(wanted), "PayByAdsButton");

        // Without thread the button offers some for a video.
        if (costumes.Where(costume => costume.IsLimitBreakDue).MinBy(costume => costume.LimitBreakCost) is { } due)
            hand.Tap(SelectCostume(due), "LimitBreakButton");

        // The order by cost is fixed at the start, but CanLevel is asked as each costume's turn
        // comes, so it sees the dew that the ones before have left. A popup ends the hold.
        foreach (var costume in costumes.Where(costume => costume.IsBelowLimit).OrderBy(costume => costume.LevelUpCost).Where(CanLevel))
            hand.Hold(Hand.Find(SelectCostume(costume), "LevelUpLongPressButton"), () => CanLevel(costume) && Hand.TopPopup is null);

        // An unlocked active skill outweighs stars: a costume of 3 stars with it beats one of 5
        // without.
        var best = costumes.Where(costume => costume.IsOwned).MaxBy(costume => (costume.IsUnlockActiveSkill, costume.Data.StarGrade))!;
        if (best.TID != record.CurrentCostume)
            hand.Tap(SelectCostume(best), "EquipButton");

        static bool IsEarnedByVideos(UserCostumePart costume) => costume is { IsOwned: false, Data.GainType: eCostumeGain.Ads };

        static bool CanLevel(UserCostumePart costume) => costume.IsBelowLimit && User.Check(eCurrency.FairyDew, costume.LevelUpCost);
    }

    /// <summary>The panel of the costume, if he could open it.</summary>
    private Node? SelectCostume(UserCostumePart costume)
    {
        var cell = UI.Costume!.GetCurrentCostumeCell(costume.TID);
        return cell.SelectingFrame.IsActive || hand.Tap(cell.Node, "FrameButton") ? UI.Costume.UICostumeDetail.Node : null;
    }

    /// <summary>He rolls for one of his company until something good comes up, and keeps that.</summary>
    private void RollTraits()
    {
        // A slot without a known buddy gives null, which WantsRoll turns down.
        var buddy = UI.Buddy!.Slots.Select(UserContainer.Buddy.Buddies.GetValueOrDefault).FirstOrDefault(WantsRoll);
        if (buddy is null)
            return;

        var cell = Hand.Find(OpenPage(UICharacter.eTab.Buddy, UI.Buddy), $"{nameof(UIGridCellBuddy)}_{buddy.TID}/FrameButton");
        var detail = hand.Open<UIBuddyDetail>(cell);
        // The hold ends once a high grade trait is unlocked or the dice no longer cover the cost.
        if (hand.Tap(detail, "TraitTab"))
            hand.Hold(Hand.Find(detail, "ChangeTraitLongPressButton"), () => WantsRoll(buddy));

        static bool WantsRoll(UserBuddyPart? buddy) =>
            buddy is { Traits.Count: > 0, UnlockedHigeGradeTraits.Count: 0 } && User.Check(eCurrency.Dice, buddy.TraitCost);
    }

    private void TendTreasures()
    {
        if (UI.Treasure is not { } page || !IsOpen(eContentUnlock.TreasureDungeon) || !HasBadge(RedDot.KEY_TREASUREGACHA))
            return;

        var well = hand.Open<UITreasureGachaMenu>(Hand.Find(OpenPage(UICharacter.eTab.Treasure, page), "GachaButton"));
        int price = UserContainer.CountOfTreasures(eGachaQuantity.Small) * DataTable.Info.TreasureGachaCost;
        TapAll(() => User.Check(eCurrency.RainbowStone, price) ? Hand.Find(well, "GachaSmallButton") : null);
        // The draw menu need not be closed first, since Tap answers a popup that stands before its
        // aim.
        if (UserContainer.Treasure.CanLevelUp())
            hand.Tap(page.Node, "LevelUpAllButton");

        foreach (var cell in Hand.Shown<UIGridCellTreasure>(page.Node).Reverse())
        {
            // Both are asked anew for each cell, as every treasure put on takes up a slot.
            if (page.Slots.Contains(UserPresetGroup.Empty) && !page.IsEquipped(cell.TID))
                hand.Tap(hand.Open<UITreasureDetail>(Hand.Find(cell.Node, "FrameButton")), "EquipButton");
        }
    }

    /// <summary>The book opens at a chapter that has something to give; he reads that one to its end.</summary>
    private void FillCollection()
    {
        // The records are checked first, so the book stays shut when no row can level up.
        if (!DataTable.I.GetCollectionDataList().Exists(row => UserContainer.UserCollectionData.CanLevelUp(row.TID))
            || OpenFromDisplay<UIPopupItemCollection>("CollectionButton") is not { } book)
            return;

        do
        {
            // The search starts from the book each time: a shown Ready mark leads up to its cell,
            // and from there down to the button.
            TapAll(() => Hand.Find(Hand.Find(book, "Ready")?.GetAbove<UICellItemCollection>()?.Node, "LvupBtn"));
        }
        while (book.IsAlive() && hand.TurnPage(book.GetBelow<ScrollView>()!));
    }
}
