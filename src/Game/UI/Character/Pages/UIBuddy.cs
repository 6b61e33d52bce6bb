/*
 * Supplies the shared page code with the buddies' data and passes equipping on to GameProcess.
 */
namespace Quorvan;

/// <summary>The buddy page.</summary>
public sealed class UIBuddy : UIPresetPage
{
    public override eCategory Category => eCategory.Buddy;

    protected override UserPresetGroup Preset => UserContainer.Buddy.Preset;
    protected override IEnumerable<int> Listed => UserContainer.Buddy.Parts.Select(buddy => buddy.TID);
    protected override (eStatus, long) OwnedEffect => (eStatus.BuddyAttackRate, UserContainer.I.BuddyOwnedEffect);
    protected override bool AbleLevelUp => UserContainer.Buddy.AbleLevelUp;
    protected override string BadgeKey => RedDot.KEY_BUDDY;
    /// <summary>
    /// Counts locked slots too, where the base stops at the first one: slots of 5, 7 and -1 give 3
    /// here instead of 2.
    /// </summary>
    protected override int FingerCount => Slots.Count;

    protected override void Put(int slot, int tid) => GameProcess.I.EquipBuddy(slot, tid);

    protected override void ChangePreset() => GameProcess.I.ChangeBuddyPreset();

    protected override void EquipAuto() => GameProcess.I.EquipBuddyAuto();

    /// <summary>
    /// 0 takes the place of the single TID that the detail popup passes.
    /// </summary>
    protected override void LevelUpAll() => UserContainer.Buddy.LevelUp(0);
}
