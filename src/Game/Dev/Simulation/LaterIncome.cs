namespace Quorvan;

/// <summary>
/// Stands in for all that the simple player does not play: fairies, academy, quests, videos and the rest. It gives him what
/// content/tables/README.md expects of them, so that the main stage can be judged over days and weeks.
/// </summary>
public sealed class LaterIncome(SimplePlayer player)
{
    private const int DailyDiamonds = 900, DailyVideoDraws = 6, DiamondsPerStage = 30, LastRichStage = 100, FirstDaysStage = 70;

    /// <summary>In percent: the factor times the player's reach raised to the power.</summary>
    private static readonly (eStatus Status, double Factor, double Power)[] OtherSystems =
    [
        (eStatus.AttackRate, 0.15, 1.3), (eStatus.HealthRate, 0.15, 1.3), (eStatus.HealthRecoveryRate, 0.15, 1.3),
        (eStatus.GoldRate, 1.5, 0.5), (eStatus.CriticalDamageRate, 0.4, 0.8), (eStatus.AttackSpeedRate, 0.6, 0.5),
        (eStatus.BossMonsterDamageRate, 0.5, 0.6), (eStatus.NormalMonsterDamageRate, 0.5, 0.6),
        (eStatus.SkillDamageRate, 0.5, 0.6), (eStatus.BuddyAttackRate, 0.5, 0.6),
    ];

    private int day, paidStage = UserContainer.Basic.HighestStage;

    private static UserContainer User => UserContainer.I;

    public void PayNewStages()
    {
        if (paidStage == UserContainer.Basic.HighestStage)
            return;

        while (paidStage < UserContainer.Basic.HighestStage)
            User.Add(eCurrency.Dia, ++paidStage <= LastRichStage ? DiamondsPerStage : DiamondsPerStage / 3);

        Strengthen();
    }

    /// <summary>A ticket every day and a second on every other; a newcomer has no diamonds of the day before.</summary>
    public void PayDay()
    {
        if (++day > 1)
            User.Add(eCurrency.Dia, DailyDiamonds);

        for (int video = 0; video < DailyVideoDraws; video++)
            player.Draw(eGachaQuantity.Free, isFree: true);

        for (int ticket = 0; ticket <= day % 2; ticket++)
            player.Draw(eGachaQuantity.Large, isFree: true);

        Strengthen();
    }

    public static void PayAbsence()
    {
        var record = UserContainer.Basic;
        int minutes = Math.Min((int)new TimeSpan(record.AccumulatedNonPlayedTime).TotalMinutes, record.NonPlayedMaxTime);
        record.ClearIdleRewardTime();

        User.AddGold(User.GetIdleRewardGold(minutes) * (1 + User.GetStatusFloat(eStatus.GoldRate)));
        for (int piece = 0; piece < minutes / DataTable.Info.IdleRewardGearInterval; piece++)
            User.GetItemPart(eCategory.Gear, User.GetGachaTID(eCategory.Gear))!.Give(1);

        SimplePlayer.SpendCopies(eCategory.Gear);
    }

    /// <summary>After the first day, half of the other systems' strength comes with stages and half with days.</summary>
    private void Strengthen()
    {
        double reach = paidStage < FirstDaysStage ? paidStage : Math.Sqrt(paidStage * FirstDaysStage * Math.Pow(Math.Max(day, 1), 0.6));
        User.DevStatuses = OtherSystems.ToDictionary(source => source.Status, source =>
            (long)(source.Factor * Math.Pow(reach, source.Power)));
        User.Recalc(eRecalc.NoToast, [.. User.DevStatuses.Keys]);
    }
}
