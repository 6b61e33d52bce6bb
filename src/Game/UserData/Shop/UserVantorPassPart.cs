namespace Quorvan;

/// <summary>
/// A season of the premium pass. A fixed number of boss kills on one day makes a crown, and each crown a level;
/// at the last level, crowns earn repeat rewards instead.
/// </summary>
public sealed class UserVantorPassPart : UserPassPart
{
    /// <summary>A season's number is its shop TID less this.</summary>
    public const int SeasonOffset = 1000;

    public DateTime StartTime;
    public DateTime EndTime;

    /// <summary>The kills of all whole crowns, and those of the first level, which is given.</summary>
    public int TotalExp;

    /// <summary>Today's boss kills.</summary>
    public int Exp;

    public int AttendanceDays;

    /// <summary>Earned today, and taken today.</summary>
    public int CurrentRepeatRewardCount;

    public int ReceivedRepeatRewardCount;
    public bool isShowLevelUpByCashPopup;

    /// <summary>Running; false again after its end.</summary>
    public bool IsStarted { get; set; }

    public bool IsEnded { get; set; }

    /// <summary>Earned today.</summary>
    public int Crowns => Exp / KillsPerCrown;

    public bool HasAllCrownsOfTheDay => Exp >= KillsPerCrown * DataTable.Info.VantorPassCrownCount;

    private static int KillsPerCrown => DataTable.Info.VantorPassBossMonsterCount;

    public override void Init(int group)
    {
        base.Init(group);
        if (DataTable.I.GetContentDateTimeData(DataTable.I.GetShopData(group)!.DateTime) is { } dates)
            (StartTime, EndTime) = dates.GetPeriod();
        UpdateEventStatus();
        SetVantorPassDefaultLevel();
    }

    public override void DailyCheck()
    {
        base.DailyCheck();
        ResetVantorPassExp();
        isShowLevelUpByCashPopup = false;
        UpdateEventStatus();
    }

    /// <summary>Begins a new day of crowns, at the reset or for diamonds.</summary>
    public void ResetVantorPassExp()
    {
        Exp = CurrentRepeatRewardCount = ReceivedRepeatRewardCount = 0;
        AttendanceDays++;
    }

    public void UpdateEventStatus()
    {
        if (Clock.Now >= EndTime)
        {
            PassManager.I.CurrentSeasonEndProcess(Group);
            return;
        }

        IsStarted = Clock.Now >= StartTime;
        IsEnded = false;
    }

    public void SetVantorPassDefaultLevel()
    {
        if (Level > 0)
            return;

        TotalExp = KillsPerCrown;
        Level = 1;
    }

    /// <summary>One boss kill.</summary>
    public void AddExp()
    {
        if (HasAllCrownsOfTheDay || ++Exp % KillsPerCrown != 0)
            return;

        if (Level >= MaxLevel)
        {
            CurrentRepeatRewardCount = Math.Min(CurrentRepeatRewardCount + 1, DataTable.Info.VantorPassRepeatRewardMaxCount);
            RedDot.I.Check(RedDot.KEY_VANTOR_PASS_REPEAT);
        }

        SetExp(KillsPerCrown);
        PassManager.I.VantorPassLevelUpEvent?.Invoke();
    }

    /// <summary>Adds to the season's total, whatever today's limit.</summary>
    public void SetExp(int exp)
    {
        TotalExp += exp;
        SetLevel(TotalExp / KillsPerCrown);
        UserContainer.Pass.PassQuestCounts[eQuest.VantorPassLevel] = Level;
        RedDot.I.Check(RedDot.KEY_VANTOR_PASS);
    }

    public void SendUnclaimedRewardsByMail()
    {
        var rewards = PassManager.I.GetRewards(Group);
        if (rewards.Count == 0)
            return;

        int season = Group - SeasonOffset;
        rewards.ForEach(reward => ReceiveProduct(reward.Hash));
        UserContainer.Mail.Send(DataTable.Info.VantorPassMailTID, rewards.Select(reward => (reward.ItemID, reward.Amount)), false, season);
        FenwixLog.Log($"반토르 패스 {season} 미수령 보상 발송 완료");
        FenwixLog.Log($"보상 개수 : {UserContainer.Mail.Mails[^1].ItemDict.Count}");
    }
}
