namespace Quorvan;

// When the next resets and mails are due, and how long the player has been away. Only the resets ask for the player's local hour.
public sealed partial class UserBasicData
{
    private const long NotCounting = -1;

    /// <summary>Today's reset hour, past or not.</summary>
    public static DateTime TodaysReset => Clock.FromLocal(Clock.LocalNow.Date.AddHours(DataTable.Info.ResetTime_Local));

    /// <summary>The most minutes of absence that are paid for.</summary>
    public int NonPlayedMaxTime =>
        DataTable.Info.IdleRewardDefaultMaxTime + 60 * (int)UserContainer.BattleAcademy.GetStatus(eStatus.IdleRewardTime);

    public void SetNextResetTime() => NextResetTime = Clock.Now < TodaysReset ? TodaysReset : Clock.AddDays(TodaysReset, 1);

    public void SetNextResetTimeWeek()
    {
        var monday = Clock.AddDays(TodaysReset, (DayOfWeek.Monday - Clock.LocalNow.DayOfWeek + 7) % 7);
        NextResetTime_Week = Clock.Now < monday ? monday : Clock.AddDays(monday, 7);
    }

    /// <summary>After a wrong clock the last time seen may lie ahead. Then the last battle tells when the player was there.</summary>
    public void SetDisconnectedDay()
    {
        var lastSeen = LastLocalTime <= Clock.Now ? LastLocalTime : LastPlayedTime;
        DisconnectedDay = lastSeen == DateTime.MinValue ? 0 : (Clock.Now - lastSeen).Days;
    }

    /// <summary>Sends the lucky mail that is due and sets the time of the next. The very first call only starts the schedule.</summary>
    public void SetNextDiaMailTime()
    {
        if (NextLuckyMailTime != DateTime.MinValue)
            UserContainer.Mail.SendLuckMail(true);
        NextLuckyMailTime = Clock.Now.AddHours(DataTable.Info.LuckyMailTerm);
    }

    public void ResetDaily()
    {
        BossCountForReview = LuckyMailNumber = 0;
        if (ReviewState == eReviewState.Later)
            ReviewState = eReviewState.None;

        // A lucky mail is due at once, also before today's reset hour.
        if (NextLuckyMailTime != DateTime.MinValue)
            NextLuckyMailTime = Clock.Now < TodaysReset ? Clock.Now : TodaysReset;
    }

    /// <summary>At the start of the game scene. Absences count from its first start on.</summary>
    public void InitIdleRewardTime()
    {
        if (AccumulatedNonPlayedTime == NotCounting)
            ClearIdleRewardTime();
        else
            ApplyIdleRewardTime();
        UI.Game?.RefreshIdleRewardButton();
    }

    public void ClearIdleRewardTime()
    {
        AccumulatedNonPlayedTime = 0;
        LastPlayedTime = Clock.Now;
    }

    /// <summary>A clock that was set back adds nothing; as a debt, one wrong date would end the idle reward for good.</summary>
    public void ApplyIdleRewardTime()
    {
        AccumulatedNonPlayedTime += Math.Max((Clock.Now - LastPlayedTime).Ticks, 0);
        LastPlayedTime = Clock.Now;
    }

    /// <param name="isRecordStart">True when an absence begins; false when one ends, or the wait of a battle that stood still.</param>
    public void RecordIdleRewardTime(bool isRecordStart)
    {
        if (AccumulatedNonPlayedTime == NotCounting)
            return;

        if (isRecordStart)
            LastPlayedTime = Clock.Now;
        else
            ApplyIdleRewardTime();
        UI.Game?.RefreshIdleRewardButton();
    }

    /// <summary>The battle may have waited for a tap until now, which is an absence of its own.</summary>
    public void BeginAbsence()
    {
        RecordIdleRewardTime(isRecordStart: false);
        RecordIdleRewardTime(isRecordStart: true);
    }
}
