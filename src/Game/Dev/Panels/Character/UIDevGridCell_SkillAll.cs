/*
 * Recalculates what the skills give after their records were changed.
 */
namespace Quorvan;

public sealed class UIDevGridCell_SkillAll : DevAllItemsRow
{
    public override string Noun => "스킬";

    public override void Recalc() => UserContainer.I.Recalc(eRecalc.Skill);
}
