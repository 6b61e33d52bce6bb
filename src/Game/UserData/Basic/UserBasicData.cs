namespace Quorvan;

/// <summary>The player's place on the main stage, his wallet, what he has unlocked, and the times that the clock watches.</summary>
public sealed partial class UserBasicData : UserDataBase
{
    public bool IsTermAgree;

    /// <summary>The latest time seen in play. It decides which of two saves is newer.</summary>
    public DateTime LastLocalTime;

    public DateTime NextResetTime;
    public DateTime NextResetTime_Week;

    /// <summary>The minimum time until lucky mails have started.</summary>
    public DateTime NextLuckyMailTime;

    /// <summary>Whole days away before the last daily reset.</summary>
    public int DisconnectedDay;

    /// <summary>As a text, to show a save without computing its hero.</summary>
    public string? CombatPower;

    public int Stage = 1;
    public int Wave;
    public int HighestStage;

    /// <summary>Which of the land's bosses guards this stage; -1 until one is drawn.</summary>
    public int BossIndex = -1;

    /// <summary>Its start has rolled for a bonus box; a battle that starts over does not roll again.</summary>
    public bool IsBonusBoxRolled;

    public BigValue Gold;
    public Dictionary<eCurrency, int> Currencies = [];
    public Dictionary<eStatus, int> BasicUpgradeLevels = [];
    public UserQuestPart GuideQuest = new() { TID = DataTable.I.GetGuideQuestDataList()[0].TID };
    public bool IsLastQuestQuestClear;
    public Dictionary<int, bool> ContentUnlockStates = [];

    /// <summary>The steps of unfinished lessons that have given their gift already.</summary>
    public List<int> PaidTutorialSteps = [];

    public bool IsEquipMode;

    /// <summary>Where the absence begins that is being measured.</summary>
    public DateTime LastPlayedTime;

    /// <summary>Ticks of absence not yet paid for.</summary>
    public long AccumulatedNonPlayedTime = NotCounting;

    /// <summary>Lucky mails sent today.</summary>
    public int LuckyMailNumber;

    public eReviewState ReviewState = eReviewState.NotYet;
    public int BossCountForReview;

    /// <summary>The offer to return to an earlier stage is used up.</summary>
    public bool IsReturnedToStage;

    private int savedMiniGameStage;
    private bool isAdopted;

    /// <summary>Held back until <see cref="Init"/>: a save that is only looked at must not change this device's progress.</summary>
    [Saved]
    public int MiniGameHighestStage
    {
        get => isAdopted ? ContentObserver.I.MinigameHighestStage : savedMiniGameStage;
        set
        {
            savedMiniGameStage = value;
            if (isAdopted && value > ContentObserver.I.MinigameHighestStage)
                ContentObserver.I.MinigameHighestStage = value;
        }
    }

    public bool IsMinigameTutorialEnd => true;

    public override void Init()
    {
        isAdopted = true;
        MiniGameHighestStage = savedMiniGameStage;
        for (var currency = eCurrency.Dia; currency < eCurrency.Max; currency++)
            Currencies.TryAdd(currency, 0);

        foreach (var line in DataTable.I.GetBasicUpgradeDataList())
            BasicUpgradeLevels.TryAdd(line.Kind, 1);
        BasicUpgradeLevels.RemoveKeys(kind => DataTable.I.GetBasicUpgradeData(kind) is null);

        foreach (var row in DataTable.I.GetContentUnlockDataList().FindAll(row => row.Kind != eContentUnlock.None))
            ContentUnlockStates.TryAdd(row.TID, false);

        if (IsLastQuestQuestClear || !DataTable.I.ExistsGuideQuestData(GuideQuest.TID))
            FollowChangedQuestChain();
        IsReturnedToStage |= Stage < DataTable.Info.ReturnToStageCondition;
    }

    public bool IsUnlock(eContentUnlock kind, int kindValue = 0) =>
        DataTable.I.GetContentUnlockData(kind, kindValue) is { } row && IsUnlock(row);

    public bool IsUnlock(ContentUnlockData row) => ContentUnlockStates.TryGetValue(row.TID, out bool isUnlocked) && isUnlocked;

    /// <summary>A quest that is gone is skipped, and whoever had finished the chain goes on if it has grown since.</summary>
    private void FollowChangedQuestChain()
    {
        var quests = DataTable.I.GetGuideQuestDataList();

        // Later additions have greater TIDs, wherever they stand.
        var next = quests.ElementAtOrDefault(quests.FindLastIndex(quest => quest.TID <= GuideQuest.TID) + 1);
        IsLastQuestQuestClear = next is null;
        GuideQuest.Init((next ?? quests[^1]).TID, 0, isDaily: false);
    }
}

public enum eReviewState { NotYet = -1, None = 0, Later = 1, Never = 2, Done = 3 }
