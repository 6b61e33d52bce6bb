/*
 * Writes the name and the current value of one status, chosen by statType, each time Refresh is
 * called. Nothing is cached or observed here, so a change in the user's data shows only after the
 * next call.
 */
namespace Quorvan;

/// <summary>One status of the hero with all that adds to it. A row without a status keeps its authored texts.</summary>
public sealed class UIGridCellHeroInfoStatus : Component
{
    [Bind] private readonly Text txtStatType = null!;
    [Bind] private readonly Text txtStatVal = null!;

    public eStatus statType { get; init; }

    private static UserContainer User => UserContainer.I;

    public void Refresh()
    {
        if (statType == eStatus.None)
            return;

        txtStatType.Set(statType);
        // The first matching arm wins, so the named statuses never reach the check for a locked
        // upgrade, which shows 0. Idle time is divided by 60 and rounded to a whole number: 100
        // gives 2.
        txtStatVal.Content = statType switch
        {
            eStatus.Attack => WithBonus(User.Attack, eStatus.AttackRate),
            eStatus.Health => WithBonus(User.HeroHealth, eStatus.HealthRate),
            eStatus.HealthRecovery => WithBonus(User.HealthRecovery, eStatus.HealthRecoveryRate),
            eStatus.CriticalRate or eStatus.CriticalDamageRate => Bonus(User.GetStatusWithBasicUpgrade(statType)),
            eStatus.IdleRewardTime => Bonus(Math.Round(UserContainer.Basic.NonPlayedMaxTime / 60.0)),
            _ when User.BasicUpgrade.Exists(statType) && !User.BasicUpgrade.GetInfo(statType).IsUnlock => Bonus(0),
            _ => Bonus(Math.Round(User.GetStatusWithBasicUpgrade(statType))),
        };
    }

    /// <summary>
    /// The percentage in brackets is only shown beside the value; it isn't applied to it here.
    /// </summary>
    private static string WithBonus(BigValue value, eStatus rate) =>
        $"{value.ToText()} <color=#{GlobalGraphics.I.DeepGreenColor.ToHEX()}>(+{User.GetStatusPercent(rate).ToText()}%)</color>";

    private string Bonus(double value) => Localizing.GetValue(statType, value, digits: 2);
}
