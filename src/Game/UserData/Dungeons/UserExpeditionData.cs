namespace Quorvan;

/// <summary>The running term of the faraway expedition: its maps, the player's place on them, and today's entries.</summary>
public sealed class UserExpeditionData : UserDataBase
{
    public const int MAX_AREA = 5;

    private const int NoPreset = -1;

    public int PlayerCurrentArea;
    public int PlayerCurrentStage;
    public List<int> MapPresetList = [];

    /// <summary>For each area, whether its reward is taken.</summary>
    public List<bool> ExpeditionRewardList = [];

    /// <summary>The expedition closes then; the next term begins after a pause.</summary>
    public DateTime NextResetTime;

    public int FreeKeyCount;

    /// <summary>Entries for a video that are left today.</summary>
    public int AdsTicket;

    /// <summary>The highest stage when the term began; its monsters are measured by it.</summary>
    public int StandardStage;

    public bool IsFirstEnter = true;

    /// <summary>What paid for the battle that is being fought. It is given back if the program ends before the battle does.</summary>
    public eEntry OpenEntry;

    public enum eEntry { None = 0, Free = 1, Ticket = 2, Video = 3 }

    public int UsableKeyCount => FreeKeyCount + Tickets;
    public bool Enterable => UsableKeyCount > 0 || AdsTicket > 0;
    public bool WatchableAd => FreeKeyCount == 0 && Tickets == 0 && AdsTicket > 0;

    private static int Tickets => UserContainer.Basic.Currencies[eCurrency.FarawayExpeditionsTicket];

    public override void Init()
    {
        ReturnOpenEntry();
        if (ExpeditionRewardList.Count == 0)
            ResetReward();
        if (MapPresetList.Count > 0)
            return;

        ResetExpeditionInfo();
        DailyReset();
    }

    public void ConsumeKey()
    {
        if (!Enterable)
            return;

        OpenEntry = FreeKeyCount > 0 ? eEntry.Free : Tickets > 0 ? eEntry.Ticket : eEntry.Video;
        AddEntries(OpenEntry, -1);
    }

    /// <summary>The battle is won, lost or fled, so its entry stays spent.</summary>
    public void CloseEntry() => OpenEntry = eEntry.None;

    public void DailyReset()
    {
        if (Clock.Now >= Clock.AddDays(NextResetTime, DataTable.Info.ExpeditionTermDuration))
            EventReset();
        FreeKeyCount = DataTable.Info.ExpeditionFreeKeyCount;
        AdsTicket = DataTable.Info.ExpeditionAdsKeyCount;

        // The entries of the day are full again; only a ticket can still be owed.
        if (OpenEntry != eEntry.Ticket)
            CloseEntry();
    }

    /// <summary>Begins a new term.</summary>
    public void EventReset()
    {
        ResetReward();
        SetNextResetTime();
        ResetExpeditionInfo();
        RepeatEnterDialog();
        PlayerCurrentArea = 0;
        PlayerCurrentStage = 0;
        StandardStage = UserContainer.Basic.HighestStage;
    }

    public void ResetReward() => ExpeditionRewardList = [.. new bool[MAX_AREA]];

    public void SetNextResetTime() => NextResetTime = Clock.AddDays(UserBasicData.TodaysReset, DataTable.Info.ExpeditionResetDuration);

    public void ResetExpeditionInfo()
    {
        MapPresetList = [.. Enumerable.Repeat(NoPreset, MAX_AREA)];
        for (int area = 0; area < MAX_AREA; area++)
            ResetPreset(area);
    }

    /// <summary>Draws until it has met a map that no area has, area + 1 times. If the table leaves none, the last draw stands.</summary>
    public void ResetPreset(int area)
    {
        const int MostDraws = 1000;
        for (int successes = 0, draws = 0; successes <= area && draws < MostDraws; draws++)
        {
            int preset = DataTable.I.GetExpeditionMapPreset(area);
            if (!MapPresetList.Contains(preset))
                successes++;
            MapPresetList[area] = preset;
        }
    }

    /// <summary>The greeting inside the expedition screen plays again in each term.</summary>
    public void RepeatEnterDialog()
    {
        if (!IsFirstEnter && DataTable.I.GetContentUnlockData(eContentUnlock.FarawayExpeditions, -1) is { } greeting)
            UserContainer.Basic.ContentUnlockStates[greeting.TID] = false;
    }

    private void ReturnOpenEntry()
    {
        AddEntries(OpenEntry, 1);
        CloseEntry();
    }

    private void AddEntries(eEntry kind, int count)
    {
        switch (kind)
        {
            case eEntry.Free: FreeKeyCount += count; break;
            case eEntry.Ticket: UserContainer.I.Add(eCurrency.FarawayExpeditionsTicket, count); break;
            case eEntry.Video: AdsTicket += count; break;
        }
    }
}
