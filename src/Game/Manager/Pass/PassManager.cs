namespace Quorvan;

/// <summary>Counts the quests of the passes, and knows which season runs and what may be claimed.</summary>
public sealed class PassManager : Singleton<PassManager>
{
    /// <summary>At every crown, also at the last level.</summary>
    public Action? VantorPassLevelUpEvent { get; set; }

    public Action? VantorPassEndEvent { get; set; }

    private static UserPassData Record => UserContainer.Pass;

    /// <summary>The shop TID of the running season, or 0.</summary>
    public int GetCurrentVantorPassID() => Record.VantorPassContainer.Values.FirstOrDefault(season => season.IsStarted)?.Group ?? 0;

    public int GetCurrentSeasonValue() => GetCurrentVantorPassID() - UserVantorPassPart.SeasonOffset;

    public int GetPassQuest(eQuest kind) => Record.PassQuestCounts[kind];

    public void CountPassQuest(eQuest kind, int count)
    {
        if (kind == eQuest.BossMonsterKill && Record.VantorPassContainer.TryGetValue(GetCurrentVantorPassID(), out var season))
        {
            for (int kill = 0; kill < count; kill++)
                season.AddExp();
            Scenes.Only<UIVantorPass>()?.Refresh(false);
        }

        UpdatePassQuest(kind, GetPassQuest(kind) + count);
    }

    public void UpdatePassQuest(eQuest kind, int value)
    {
        Record.PassQuestCounts[kind] = value;
        if (DataTable.I.GetPassItemData(kind, value) is { } reached)
            Record.PassContainer[reached.Group].SetLevel(reached.Level);
        RedDot.I.Check(RedDot.KEY_NORMAL_PASS);
    }

    public bool CheckPassSlotCondition(PassItemData slot) => slot.ConditionKind == eQuest.VantorPassLevel
        ? Record.Find(slot.Group)!.Level >= slot.ConditionValue
        : GetPassQuest(slot.ConditionKind) >= slot.ConditionValue;

    /// <param name="isAdReward">A video has been watched for it.</param>
    public bool CanReceiveReward(PassItemData slot, bool isAdReward) =>
        Record.Find(slot.Group)!.IsOpen(slot) && CheckPassSlotCondition(slot)
        && (!slot.IsAdViewable || isAdReward || UserContainer.Shop.ExistsEffect(eItemEffect.RemoveAds));

    /// <summary>Runs at every load and daily reset after the end; what was mailed counts as taken, so it is mailed once.</summary>
    public void CurrentSeasonEndProcess(int seasonID)
    {
        var season = Record.VantorPassContainer[seasonID];
        if (season.TotalExp > DataTable.Info.VantorPassBossMonsterCount)
            season.SendUnclaimedRewardsByMail();

        bool wasRunning = season.IsStarted;
        season.IsStarted = false;
        season.IsEnded = true;
        if (wasRunning && Scenes.Only<UIVantorPass>() is { IsActive: true } screen)
        {
            screen.SetActive(false);
            Popup.I.Show("popup_event_end");
        }

        VantorPassEndEvent?.Invoke();
    }

    /// <summary>The display's button is there only while a season runs.</summary>
    public void OnVantorPassContentUnlock() => Scenes.Only<UIGame>()?.RefreshOffers();
}
