/*
 * Costumes announce their level changes, so this row does too.
 */
namespace Quorvan;

public sealed class UIDevGridCell_CostumeAll : DevAllItemsRow
{
    public override string Noun => "코스튬";

    protected override bool NotifiesLevels => true;

    public override void Recalc() => UserContainer.I.Recalc(eRecalc.Costume);
}
