/*
 * Describes how a content row behaves when it opens, is taught or is locked again, as a
 * ContentKind built from the row's Kind and KindValue. The record is made anew at each call, so
 * its flags reflect the moment of the call, while its actions run only when a caller invokes them.
 * EndTutorial uses Tab and Taught to record what a finished lesson opens. Lock uses Tab, Page and
 * Locked to undo an opening, and compares tabs to see whether another open content still needs the
 * same one.
 */
namespace Quorvan;

// All that sets one kind of content apart from the others stands in its entry here.
public sealed partial class ContentObserver
{
    /// <summary>
    /// Lock calls this for other rows as well, just to read their Tab, so an entry must change
    /// nothing while it is built; work belongs in the actions. Some lessons depend on KindValue:
    /// skill slot 1 has one and slot 2 goes straight to Opened, while a dungeon row needs both a
    /// KindValue other than 0 and steps in the tutorial table.
    /// </summary>
    private ContentKind KindOf(ContentUnlockData row) => row.Kind switch
    {
        eContentUnlock.MinigameStart => new() { Taught = () => States[BaseRow(eContentUnlock.MinigameEnd).TID] = true },
        eContentUnlock.Gear => new() { Tab = eContentUnlock.Shop, Taught = ShowDraws },
        eContentUnlock.Skill => new()
        {
            Tab = eContentUnlock.Shop,
            Taught = ShowDraws,
            Opened = _ => UnlockSkillSlot(row.KindValue, withDirection: true),
            Locked = () => LockSkillSlot(row.KindValue),
        },
        eContentUnlock.SkillSlot => new(HasLesson: row.KindValue == 1)
        {
            Opened = withDirection => UnlockSkillSlot(row.KindValue, withDirection),
            Locked = () => LockSkillSlot(row.KindValue),
        },
        eContentUnlock.Costume => new(HasLesson: false) { Page = UICharacter.eTab.Costume },
        eContentUnlock.BuddyFirst => new() { Taught = () => Unlock(BaseRow(eContentUnlock.Buddy), withDirection: true) },
        eContentUnlock.Buddy => new(HasLesson: false) { Tab = eContentUnlock.Shop, Page = UICharacter.eTab.Buddy },
        eContentUnlock.Dungeon => new(HasLesson: row.KindValue != 0 && DataTable.I.GetTutorialDataList(row.TID).Count > 0)
        {
            Tab = eContentUnlock.Dungeon,
            Opened = withDirection => AnnounceDungeon(row.KindValue, withDirection),
        },
        eContentUnlock.Agit => new(HasLesson: row.KindValue != 0) { Tab = eContentUnlock.Agit },
        eContentUnlock.DungeonTrialChamber => new()
        {
            Opened = _ => UI.Dungeon?.ShowTrialChamber(true),
            Locked = () => UI.Dungeon?.ShowTrialChamber(false),
        },
        eContentUnlock.TreasureDungeon or eContentUnlock.TreasureSlot => new(HasLesson: row.KindValue <= 1)
        {
            Taught = () => UnlockTreasureSlot(row.KindValue),
            Opened = _ => UnlockTreasureSlot(row.KindValue),
        },
        eContentUnlock.Meditation => new(HasLesson: UI.Existing is not null) { Teach = () => UI.I.Run(CoPresentMeditation(row)) },
        eContentUnlock.BulletinBoard => new(HasLesson: false) { Opened = _ => BulletinBoardManager.I.ShowAttendancePopup(true) },
        eContentUnlock.VantorPass => new(HasLesson: false) { Opened = _ => PassManager.I.OnVantorPassContentUnlock() },
        eContentUnlock.ShopDailyPackage => new(HasLesson: false) { Opened = _ => UI.UIShop?.UnlockTab(UIShop.eTab.Package) },
        eContentUnlock.ShopEventPackage => new(HasLesson: false) { Opened = _ => UI.UIShop?.UnlockTab(UIShop.eTab.Event) },
        eContentUnlock.FarawayExpeditions =>
            new() { IsSwitchedOff = !BulletinBoardManager.Content.ExpeditionEnabled, Teach = () => TeachExpedition(row) },
        eContentUnlock.TimeBoxFirst => new() { IsSwitchedOff = !TimeBoxManager.IsEnabled, Teach = () => TeachTimeBoxes(row) },
        eContentUnlock.Shop or eContentUnlock.BuddyGacha or eContentUnlock.DungeonDiaSweep or eContentUnlock.DungeonGoldSweep
            or eContentUnlock.DungeonPuddingSweep or eContentUnlock.Minigame or eContentUnlock.DailyQuest or eContentUnlock.NormalPass =>
            new(HasLesson: false),
        _ => new(),
    };

    /// <param name="HasLesson">It opens with a lesson, and then comes <see cref="Taught"/> instead of <see cref="Opened"/>.</param>
    private sealed record ContentKind(bool HasLesson = true)
    {
        /// <summary>The remote configuration leaves it out.</summary>
        public bool IsSwitchedOff { get; init; }

        /// <summary>The main tab that opens with the first content behind it, and locks with the last.</summary>
        public eContentUnlock? Tab { get; init; }

        /// <summary>The page of the character's screen that it is.</summary>
        public UICharacter.eTab? Page { get; init; }

        /// <summary>Starts the lesson, where that takes more than to play it.</summary>
        public Action? Teach { get; init; }

        /// <summary>
        /// EndTutorial runs it after the row and its tab are recorded and before the save, so
        /// states set here are stored with them. A stopped lesson never gets this far.
        /// </summary>
        public Action? Taught { get; init; }
        /// <summary>
        /// The argument is withDirection for the entries that pass it on; the others ignore it, and
        /// Skill passes true whatever comes in.
        /// </summary>
        public Action<bool>? Opened { get; init; }
        /// <summary>
        /// Runs once the row's own state is false, and before Lock decides about the tab.
        /// </summary>
        public Action? Locked { get; init; }
    }
}
