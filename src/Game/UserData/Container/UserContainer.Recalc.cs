/*
 * Recomputes attack, health, recovery and combat power after a change to any of their sources. A
 * caller names the changed sources by eRecalc flags, by statuses, or both; Recalc turns them into
 * eRecalcRefresh flags, and RecalcDerived renews the parts that are flagged. Combat power is then
 * combined from all the parts, renewed or cached. Fighters, screens and the toast come last, so
 * that they read finished numbers.
 */
using System.Text;

namespace Quorvan;

// The hero's four numbers. The order and the precision of every step are part of the balance: 100 at +15 % is 114.
public sealed partial class UserContainer
{
    /// <summary>
    /// The hero's speed as of the latest Recalc, with or without a battle, silent or not.
    /// RefreshFighters compares against it.
    /// </summary>
    private float announcedAttackSpeed;

    /// <summary>
    /// Takes the place of the standard toast for one Recalc; it is handed both values, as the
    /// standard one is given only the earlier.
    /// </summary>
    public delegate void CombatPowerToast(BigValue current, BigValue before, Toast.eCombat kind);

    /// <summary>
    /// These values and the coefficients below are caches: each keeps its last result until a
    /// Recalc carries its flag. A change reported under the wrong status leaves them stale.
    /// </summary>
    public BigValue Attack { get; private set; }
    public BigValue Health { get; private set; }
    public BigValue HealthRecovery { get; private set; }
    public BigValue CombatPower { get; private set; }

    /// <summary>Before the last change that had a toast.</summary>
    public BigValue CombatPowerBefore { get; set; }

    public double CombatPowerAttackCoefficient { get; private set; }
    public double CombatPowerHealthCoefficient { get; private set; }
    public float CombatPowerOther { get; private set; }
    public float CombatPowerEquip { get; private set; }

    /// <summary>The one section of combat power that a status belongs to.</summary>
    private Dictionary<eStatus, eRecalcRefresh> RecalcRefreshs => field ??= DataTable.I.GetCombatPowerStatusDataList().ToDictionary(
        row => row.Status,
        row => row.AttackSection > 0 ? eRecalcRefresh.AttackSection
            : row.HealthSection > 0 ? eRecalcRefresh.HealthSection
            : row.OtherSection > 0 ? eRecalcRefresh.OtherSection : eRecalcRefresh.None);

    /// <summary>
    /// Ends every change to a source of the hero's numbers: recomputes what depends on it, then tells battle and screens.
    /// </summary>
    public void Recalc(eRecalc recalc, params ReadOnlySpan<eStatus> statuses) => Recalc(recalc, null, statuses);

    /// <summary>
    /// The custom toast is called only if the flags do not include NoToast.
    /// </summary>
    public void Recalc(eRecalc recalc, CombatPowerToast? toastCustom, params ReadOnlySpan<eStatus> statuses)
    {
        // Statuses that affect nothing here give None; if no source is named either, the call ends
        // without a toast or a refresh.
        var refresh = GetFlagFromStatus(statuses);
        if (recalc == eRecalc.None && refresh == eRecalcRefresh.None)
            return;

        // Runs before RecalcDerived, which reads the sums and needs the flags that this adds.
        refresh |= SumSources(recalc);
        RecalcDerived(refresh);
        bool hasToast = !Has(recalc, eRecalc.NoToast), isSilent = Has(recalc, eRecalc.WithoutNotify);
        if (hasToast)
            CombatPowerBefore = CombatPower;
        // Runs whatever the flags are, as it only combines cached parts. CombatPowerBefore must be
        // taken above it, or the toast would compare the new value with itself.
        RecalcCombatPower();

        RefreshFighters(refresh, isSilent);
        if (!isSilent)
        {
            RefreshOwnedEffects(recalc);
            UI.Game?.RefreshCombatPower();
            UI.Game?.RefreshStatusDetail();
        }

        var kind = Has(recalc, eRecalc.ToastMinus) ? Toast.eCombat.Minus : Toast.eCombat.Normal;
        if (hasToast && toastCustom is not null)
            toastCustom(CombatPower, CombatPowerBefore, kind);
        else if (hasToast)
            Toast.I.ShowCombatPower(CombatPowerBefore, kind);
    }

    /// <summary>
    /// Several statuses join their flags, and an empty list gives None. Attack speed is mapped by
    /// hand to the attack section, because AttackCoefficient weighs the finished speed.
    /// DroneSection changes none of the numbers; it only makes RefreshFighters update the drone.
    /// </summary>
    public eRecalcRefresh GetFlagFromStatus(params ReadOnlySpan<eStatus> statuses)
    {
        var refresh = eRecalcRefresh.None;
        foreach (var status in statuses)
        {
            refresh |= status switch
            {
                eStatus.Attack or eStatus.AttackRate => eRecalcRefresh.Attack,
                eStatus.Health or eStatus.HealthRate => eRecalcRefresh.Health,
                eStatus.HealthRecovery or eStatus.HealthRecoveryRate => eRecalcRefresh.HealthRecovery,
                eStatus.AttackSpeedRate => eRecalcRefresh.AttackSection,
                eStatus.DroneAttackSpeedRate or eStatus.DroneAttackRate or eStatus.DroneAutoCharge =>
                    eRecalcRefresh.DroneSection | RecalcRefreshs.GetValueOrDefault(status),
                _ => RecalcRefreshs.GetValueOrDefault(status),
            };
        }

        return refresh;
    }

    /// <summary>
    /// Spells out the formula of RecalcCombatPower with its current values, so a change to one has
    /// to be made in the other.
    /// </summary>
    public void SetCombatPowerLog(StringBuilder text) => text
        .AppendLine($"<color=#FFFFFF>전투력</color> : <color=#00FF22>{CombatPower.ToText()}</color>({CombatPower}) =")
        .Append($"({HealthRecovery.ToText()} * {DataTable.Info.CombatPowerRecoveryMultiplier} + ")
        .AppendLine($"{Health.ToText()} / {DataTable.Info.CombatPowerHealthDenominator} + {Attack.ToText()})")
        .AppendLine(
            $"* (1 + {CombatPowerHealthCoefficient} + {CombatPowerAttackCoefficient} + {CombatPowerOther}) * (1 + {CombatPowerEquip})");

    private void RecalcDerived(eRecalcRefresh refresh)
    {
        if (refresh.HasFlag(eRecalcRefresh.Attack))
            Attack = Raised(eStatus.Attack, eStatus.AttackRate);
        if (refresh.HasFlag(eRecalcRefresh.Health))
            Health = Raised(eStatus.Health, eStatus.HealthRate);
        if (refresh.HasFlag(eRecalcRefresh.HealthRecovery))
            HealthRecovery = Raised(eStatus.HealthRecovery, eStatus.HealthRecoveryRate);
        if (refresh.HasFlag(eRecalcRefresh.AttackSection))
            CombatPowerAttackCoefficient = AttackCoefficient();
        if (refresh.HasFlag(eRecalcRefresh.HealthSection))
            CombatPowerHealthCoefficient = HealthCoefficient();
        if (refresh.HasFlag(eRecalcRefresh.OtherSection))
            CombatPowerOther = OtherCoefficient();
        if (refresh.HasFlag(eRecalcRefresh.EquipSection))
            CombatPowerEquip = CombatPowerSkill + CombatPowerBuddy + CombatPowerCostume + CombatPowerTreasure;
    }

    /// <summary>
    /// Rates are in percent points. A rate of 15 makes a factor that a double holds as slightly
    /// less than 1.15, so 100 comes to just under 115 and loses its fraction. Computing with 115 /
    /// 100 in another order could give a different number.
    /// </summary>
    private BigValue Raised(eStatus line, eStatus rate) => BasicUpgrade.GetBig(line) * (GetStatusPercent(rate) * 0.01 + 1);

    private double AttackCoefficient()
    {
        double coefficient = 1;
        foreach (var row in DataTable.I.GetCombatPowerStatusAttackList())
            coefficient += GetStatusWithBasicUpgrade(row.Status) * row.AttackSection;

        float buddySpeed = 0;
        foreach (int tid in BuddyData.Slots)
        {
            // An empty slot has no positive tid and must be skipped before the lookup.
            if (tid > 0 && BuddyData.Buddies[tid] is { IsOwned: true } buddy)
                buddySpeed += buddy.GetTotalValue(eStatus.BuddyAttackSpeed, false);
        }

        // The brackets matter: both speed terms are added as floats before they join the double,
        // and without them the rounding could differ.
        return coefficient + (HeroAttackSpeed * Weight(eStatus.AttackSpeed) + buddySpeed * Weight(eStatus.BuddyAttackSpeed));

        static float Weight(eStatus speed) => DataTable.I.GetCombatPowerStatusData(speed).AttackSection;
    }

    private double HealthCoefficient()
    {
        double coefficient = 1;
        foreach (var row in DataTable.I.GetCombatPowerStatusHealthList())
            coefficient += row.HealthSection * GetStatusPercent(row.Status);
        return coefficient;
    }

    /// <summary>
    /// Sums in float, unlike the attack and health coefficients; a double here could shift the last
    /// digits of combat power.
    /// </summary>
    private float OtherCoefficient()
    {
        float coefficient = 1;
        foreach (var row in DataTable.I.GetCombatPowerStatusOtherList())
            coefficient += row.OtherSection * GetStatusPercent(row.Status);
        return coefficient;
    }

    private void RecalcCombatPower()
    {
        var info = DataTable.Info;
        var power = HealthRecovery * info.CombatPowerRecoveryMultiplier + Health / info.CombatPowerHealthDenominator + Attack;
        // Each of the three coefficients already starts at 1, so with no bonuses and no speed the
        // factor is 4, not 1. The equip sum multiplies separately: 0.5 there means half as much
        // again.
        power *= CombatPowerAttackCoefficient + 1 + CombatPowerHealthCoefficient + CombatPowerOther;
        CombatPower = power * (1 + CombatPowerEquip);
        BasicData.CombatPower = CombatPower.ToText();
    }

    private void RefreshFighters(eRecalcRefresh refresh, bool isSilent)
    {
        // Re-arming the timer gives a free attack, so it happens only for a real change of speed.
        float speed = HeroAttackSpeed;
        bool isSpeedChanged = speed != announcedAttackSpeed;
        announcedAttackSpeed = speed;
        if (GameProcess.Existing is not { } battle)
            return;

        // Stands before the silent check, so the drone follows even a silent Recalc; the hero and
        // the buddies do not.
        if (refresh.HasFlag(eRecalcRefresh.DroneSection) && battle.MainDrone.IfAlive() is { } drone)
        {
            drone.RefreshAttack();
            drone.RefreshAttackSpeed();
        }

        if (isSilent)
            return;

        var hero = battle.MainHero.IfAlive();
        if (refresh.HasFlag(eRecalcRefresh.Attack))
        {
            hero?.RefreshAttack();
            battle.RefreshDroneAttack();
        }

        // The attack section holds the buddies' own attack rate.
        if (refresh.HasFlag(eRecalcRefresh.Attack) || refresh.HasFlag(eRecalcRefresh.AttackSection))
            battle.RefreshBuddiesAttack();
        if (refresh.HasFlag(eRecalcRefresh.Health))
            hero?.RefreshMaxHealth(false);
        if (refresh.HasFlag(eRecalcRefresh.HealthRecovery))
            battle.RefreshHealthRecovery();
        if (isSpeedChanged)
            hero?.RefreshAttackSpeed();
    }
}
