namespace Quorvan;

/// <summary>
/// Does what is due because time has passed: autosaves, resets, the fairies' recharge, the end of buffs, mails and effects.
/// It stands in the game scene and waits for the battle to be loaded; in a scene without a battle it runs at once.
/// </summary>
[FrameOrder(FrameTurn.Calendar)]
public sealed partial class GameTime : MonoSingleton<GameTime>
{
    public const int LOCAL_SAVE_MINUTES = 1, CLOUD_SAVE_MINUTES = 3;

    /// <summary>No frame takes that long: the computer has slept, and a window is not told of that.</summary>
    private static readonly TimeSpan LongestFrame = TimeSpan.FromMinutes(2);

    /// <summary>Whether each buff ran in the last frame. It begins with the opposite of the truth, so that every buff is announced.</summary>
    private bool[] runningBuffs = [];

    private bool isArmed;

    /// <summary>By the device's clock. The first frame takes that as set back, because it may have been since the load.</summary>
    private DateTime lastFrame = DateTime.MaxValue;

    // In seconds of play, not by the device's clock: setting that back must not put off the next save.
    private double LocalUserDataSaveTime, CloudUserDataSaveTime, MeditationToastTime;

    public void RefreshLocalSaveTime() => LocalUserDataSaveTime = Clock.RealTime + LOCAL_SAVE_MINUTES * 60;

    public void RefreshCloudSaveTime() => CloudUserDataSaveTime = Clock.RealTime + CLOUD_SAVE_MINUTES * 60;

    public void RefreshMeditationToastTime() => MeditationToastTime = Clock.RealTime + GlobalGraphics.I.ToastHoldTime;

    protected override void Update()
    {
        if (Front.I.Scene == Front.eScene.Loading || GameProcess.Existing is { IsGameLoaded: false })
            return;

        if (!isArmed)
            Arm();

        FollowDeviceClock();
        UpdateAttendance();
        UserContainer.I.UpdateResetTime_Day(true);
        UserContainer.I.UpdateResetTime_Week(true);
        UpdateLastSeenTime();
        UpdateUserDataSave();
        SaveWarnings.I.ShowDue();
        UpdateFairySummon();
        UpdateMeditation();
        UpdateMails();
        UpdateShop();
    }

    /// <summary>Comes after the resets, which count the days since the player was last seen.</summary>
    private static void UpdateLastSeenTime()
    {
        var basic = UserContainer.Basic;
        var now = Clock.Now;
        if (basic.LastLocalTime < now)
            basic.LastLocalTime = now;

        // A battle that waits for a tap earns nothing. Once it goes on, a long wait counts as an absence, as the computer's sleep does.
        if (GameProcess.Existing is { IsFighting: false })
            return;

        if (now - basic.LastPlayedTime > LongestFrame)
            basic.RecordIdleRewardTime(isRecordStart: false);

        // A killed program has no chance to note when the player left; without this, the hours he played would be paid as absence.
        basic.LastPlayedTime = now;
    }

    private static void UpdateMails()
    {
        if (UserContainer.Mail.DeleteExpiredMails())
        {
            UI.Get<UIMailBox>()?.Refresh();
            RedDot.I.Check(RedDot.KEY_MAIL);
        }

        if (UserContainer.Basic.NextLuckyMailTime <= Clock.Now)
            UserContainer.Basic.SetNextDiaMailTime();
    }

    private static void UpdateShop()
    {
        foreach (var (kind, effect) in UserContainer.Shop.ActivedItemEffects)
        {
            if (effect.IsActive)
                continue;

            UserContainer.Shop.DeactiveItemEffect(kind);
            UI.UIShop?.RefreshSpecialPackages(kind);
        }
    }

    /// <summary>Between two frames the device may have slept, travelled, or had its clock set.</summary>
    private void FollowDeviceClock()
    {
        var now = Clock.Now;
        if (now - lastFrame > LongestFrame)
            Clock.RefreshZone();

        if (now < lastFrame)
        {
            UserContainer.I.LimitWaits();
            LimitFairySummon();
            RedDot.I.CheckAll();
        }

        lastFrame = now;
    }

    private void Arm()
    {
        isArmed = true;

        // The absence must be counted before this frame overwrites its beginning, whether or not the battle's start-up has got to it.
        UserContainer.Basic.InitIdleRewardTime();
        runningBuffs = [.. UserContainer.Meditation.BuffDics.Values.Select(buff => !buff.IsActive)];
        RefreshMeditationToastTime();
        RefreshLocalSaveTime();
        RefreshCloudSaveTime();
        StartFairySummon();
    }

    /// <summary>Comes before the reset moves its time on, and therefore once for each.</summary>
    private void UpdateAttendance()
    {
        if (Clock.Now >= UserContainer.Basic.NextResetTime)
            Run(BulletinBoardManager.I.CoShowAttendancePopup());
    }

    private void UpdateUserDataSave()
    {
        if (Clock.RealTime >= CloudUserDataSaveTime && !AuthManager.I.CloudSaveLock)
            UserContainer.I.Save(true);
        else if (Clock.RealTime >= LocalUserDataSaveTime)
            UserContainer.I.Save(false);
    }

    private void UpdateMeditation()
    {
        bool isAutomatic = UserContainer.Shop.ExistsEffect(eItemEffect.AutoMeditation);
        for (int i = 0; i < runningBuffs.Length; i++)
        {
            var buff = UserContainer.Meditation.Buffs[i];
            bool wasRunning = runningBuffs[i], isRunning = runningBuffs[i] = buff.IsActive;
            if (wasRunning && !isRunning)
            {
                buff.RemoveBuff(i);
                NotifyBuffEnded(isAutomatic);
            }
            else if (!wasRunning && isRunning)
            {
                buff.Announce(i);
            }
            else if (!isRunning && isAutomatic)
            {
                buff.AddBuff(i, false);
                runningBuffs[i] = true;
                RedDot.I.Check(RedDot.KEY_MEDITATION);
            }
        }
    }

    private void NotifyBuffEnded(bool isAutomatic)
    {
        if (Clock.RealTime <= MeditationToastTime)
            return;

        if (!isAutomatic)
            Toast.I.ShowKey("toast_0012");
        RefreshMeditationToastTime();
    }
}
