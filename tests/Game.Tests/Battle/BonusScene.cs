/*
 * Gives tests a hero with round numbers and a way to set a status to an exact percentage. The
 * tables are rebuilt so that a collection exists per status and a level of it is worth one percent
 * point; SetBonus then moves that level. Blow measures a hit by the victim's loss.
 */
namespace Quorvan.Tests;

/// <summary>An arena whose hero has an attack of exactly 1000 and no bonus but those that a test sets, in percent points.</summary>
public abstract class BonusScene : FighterScene
{
    protected const int CloverWhirl = 1002;

    protected BonusScene(TestTables? tables = null)
        : base((tables ?? new TestTables())
            .Rows<CollectionData>([.. Enum.GetValues<eStatus>()[1..].Select(status =>
                new { TID = (int)status, CollectionBuff = status, BuffValue = 1f })])
            .Change<BasicUpgradeData>(new { Value_Basic = 1000f }, row => row.Kind == eStatus.Attack)
            .Change<SkillData>(new { Attack = 125, CooldownTime = 9f }, row => row.TID == CloverWhirl))
    {
        // Brings these three to zero, whatever the loaded player already has.
        SetBonus(eStatus.AttackRate, 0);
        SetBonus(eStatus.SkillDamageRate, 0);
        SetBonus(eStatus.CoolTimeRate, 0);
    }

    protected static void SetBonus(eStatus status, int percent)
    {
        var collections = UserContainer.UserCollectionData;
        // The difference may be negative: with 15 in place, asking for 10 lowers the level by 5.
        int missing = percent - (int)UserContainer.I.GetStatusPercent(status);
        collections.CollectionLevel[(int)status] = collections.CollectionLevel.GetValueOrDefault((int)status) + missing;
        collections.Calc(null);
        UserContainer.I.Recalc(eRecalc.NoToast, status);
    }

    /// <summary>
    /// Counts what is lost during the call itself; later shares or burning are not included.
    /// </summary>
    protected static long Blow(Skill skill, Character victim, int order = Skill.DirectHit)
    {
        long before = Lost(victim);
        skill.Hit(victim, order);
        return Lost(victim) - before;
    }
}
