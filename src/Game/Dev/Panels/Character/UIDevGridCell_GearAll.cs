/*
 * Recalculates the gear, then looks for the best piece in each slot again.
 */
namespace Quorvan;

public sealed class UIDevGridCell_GearAll : DevAllItemsRow
{
    public override string Noun => "장비";

    public override void Recalc()
    {
        UserContainer.I.Recalc(eRecalc.GearAll);
        foreach (var slot in GameDef.GearSlots)
            UserContainer.I.RefreshBestGear(slot, withRedDot: true);
    }
}
