namespace Quorvan;

/// <summary>The lab: one study runs at a time, and each finished level adds to a status.</summary>
public sealed partial class UserLabData : UserDataBase
{
    /// <summary>The finished level of each study.</summary>
    public Dictionary<int, int> Complete = [];

    /// <summary>The study in progress, or 0. It stays in progress, also when its time is up, until the lab is visited.</summary>
    public int Progressing;

    public DateTime ProgressStartTime;
    public DateTime ProgressEndTime;

    private readonly Dictionary<eStatus, int> Statuses = [];
    private bool AlarmSent;

    public bool IsResearchFinished => Progressing > 0 && Clock.Now > ProgressEndTime;

    /// <summary>One video is allowed for each level of a study.</summary>
    public bool HasVideoLeft => Progressing > 0 && UserContainer.UserFirstPlayData.IsFirstPlay(VideoMark);

    public bool CanCompleteViaAD => HasVideoLeft && SecondsLeft <= DataTable.Info.ResearchADSkipMinSecond;

    private string VideoMark => UserFirstPlayData.LabVideo(Progressing, Complete.GetValueOrDefault(Progressing));

    private int SecondsLeft => (int)(ProgressEndTime - Clock.Now).TotalSeconds;

    public override void Init()
    {
        // A study whose row is gone could never be finished, and no other could begin.
        if (!DataTable.I.GetLabDataList().Exists(research => research.TID == Progressing))
            StopResearch();
        Calc(true);
    }

    public int GetStatus(eStatus status) => Statuses.TryGetValue(status, out int total) ? total : 0;

    public int GetTotalLevel() => Complete.Values.Sum();

    public bool IsResearched(int tid) => Complete.ContainsKey(tid);

    public bool IsMaxLevel(int tid) => Complete.TryGetValue(tid, out int level) && level >= DataTable.I.GetLabData(tid)?.MaxLevel;

    public List<int> GetResearchableTID() => DataTable.I.GetLabDataList().FindAll(row => row.CanResearch()).ConvertAll(row => row.TID);

    /// <summary>The caller has paid.</summary>
    public void StartResearch(int tid)
    {
        if (Progressing > 0)
        {
            LogError("이미 진행중인 연구가 있읍니다");
            return;
        }

        if (DataTable.I.GetLabData(tid) is not { } research)
        {
            LogError($"테이블에 연구 TID가 없읍니다. TID: {tid}");
            return;
        }

        Progressing = tid;
        ProgressStartTime = Clock.Now;
        ProgressEndTime = Clock.Now.AddSeconds(research.GetResearchTime());
        UserContainer.I.Save(true);
        UI.Get<UILab>()?.Refresh(false);
    }

    /// <summary>The reward of a video: half of the time left, at least a fixed amount. The video of this level is used up by it.</summary>
    public void ShortenResearch()
    {
        if (Progressing == 0)
        {
            LogError("연구 진행중이 아닙니다");
            return;
        }

        // Marked first: if the study ends now, the mark must not land on the next level.
        UserContainer.UserFirstPlayData.Upsert(VideoMark, 1);
        ProgressEndTime = ProgressEndTime.AddSeconds(-Math.Max(SecondsLeft / 2, DataTable.Info.ResearchADSkipMinSecond));
        UI.Get<UILab>()?.Refresh(false);
        CheckResearch();
    }

    public void CheckResearch()
    {
        if (IsResearchFinished)
            OnCompleteResearch(Progressing);
    }

    /// <param name="targetTID">-1 for the study in progress.</param>
    public void OnCompleteResearch(int targetTID = -1)
    {
        int tid = targetTID == -1 ? Progressing : targetTID;
        if (DataTable.I.GetLabData(tid) is not { } research)
        {
            LogError($"Cannot Find in LabData. TID: {tid}");
            return;
        }

        int level = Math.Min(research.GetLV(), research.MaxLevel);
        UserContainer.UserFirstPlayData.Remove(UserFirstPlayData.LabVideo(tid, level));
        Complete[tid] = Math.Min(level + 1, research.MaxLevel);
        if (tid == Progressing)
            StopResearch();
        AlarmSent = false;
        UI.Game?.UIGameMainStage.ClearContentAlarm();
        Calc(false);
        GuideQuestObserver.I.Observe(eQuest.ResearchLevel);
        UserContainer.I.Save(true);

        if (UI.Get<UILab>() is { } lab)
        {
            UI.ShowPopup<UILabolatoryReserachComplete>(popup => popup.Show(tid));
            lab.SelectNextResearch(tid);
            lab.Refresh(true);
        }

        if (DataTable.I.GetLabDataByStep(research.Step)!.TrueForAll(row => row.IsResearchMaxLevel()))
            AnalyticsManager.I.LogEvent("Achieve", "Category", "LabLevel", "Step", research.Step);
    }

    /// <summary>At the start of every wave: the main stage tells of finished research, once.</summary>
    public void CheckAlarm()
    {
        if (AlarmSent || !IsResearchFinished || GameProcess.Existing is not { IsMainStage: true })
            return;

        AlarmSent = true;
        UI.Game?.UIGameMainStage.AddContentAlarm(eToastContentType.Lab);
    }

    public void Calc(bool isInit)
    {
        HashSet<eStatus> touched = [.. Statuses.Keys];
        Statuses.Clear();
        foreach (var research in DataTable.I.GetLabDataList().FindAll(row => IsResearched(row.TID)))
        {
            if (DataTable.I.GetLabPartData(research.PartTID) is not { SubKind: not eStatus.None and var status })
                continue;

            // The drone's charge is a waiting time: the shortest holds.
            int value = research.GetStatValue(0, true), total = GetStatus(status);
            Statuses[status] = status == eStatus.DroneAutoCharge && total != 0 ? Math.Min(total, value) : total + value;
            touched.Add(status);
        }

        if (!isInit && touched.Count > 0)
            UserContainer.I.Recalc(eRecalc.Lab, ShowAnyChange, [.. touched]);
    }

    private static void ShowAnyChange(BigValue current, BigValue before, Toast.eCombat kind)
    {
        if (current != before)
            Toast.I.ShowCombatPower(before, kind);
    }

    private static void LogError(string message) => CDebug.LogError("LAB", "FF5678", message);

    private void StopResearch()
    {
        Progressing = 0;
        ProgressStartTime = default;
        ProgressEndTime = default;
    }
}
