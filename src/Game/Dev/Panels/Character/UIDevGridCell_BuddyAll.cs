/*
 * Refreshes the trait statuses before recalculating what the buddies give.
 */
namespace Quorvan;

public sealed class UIDevGridCell_BuddyAll : DevAllItemsRow
{
    public override string Noun => "친구";

    public override void Recalc()
    {
        UserContainer.Buddy.RefreshTraitStatuses(isInit: false);
        UserContainer.I.Recalc(eRecalc.Buddy);
    }
}
