namespace Quorvan;

/// <summary>
/// The rules of the time boxes: they drop after a stage's first clear, wait in the inventory, count down in a slot and are opened.
/// This file holds the drop and the inventory. All state is in <see cref="UserTimeBoxData"/>.
/// </summary>
public sealed partial class TimeBoxManager : Singleton<TimeBoxManager>
{
    private readonly TimeBoxRewardProvider timeBoxRewardProvider = new();

    public static bool IsEnabled => Stage.Service<TimeBoxContent>().IsEnabled;

    /// <summary>The shelf in the upgrade list, shown or not; null outside the game scene.</summary>
    public UITimeBox? UITimeBox => Scenes.Only<UITimeBox>();

    public bool IsUnlockTimeBoxContent => IsEnabled && IsPlayTimeBoxTutorial;

    /// <summary>The lesson of the first box has been played.</summary>
    public bool IsPlayTimeBoxTutorial => !ContentObserver.I.IsLock(eContentUnlock.TimeBoxFirst);

    private static GameInfoData Info => DataTable.Info;
    private static UserTimeBoxData Record => UserContainer.TimeBox;
    private static ContentUnlockData? FirstBoxUnlock => DataTable.I.GetContentUnlockDataList(eContentUnlock.TimeBoxFirst).FirstOrDefault();

    public bool CanPlayTimeBoxTutorial(int stage) => stage >= FirstBoxUnlock?.ConditionValue;

    /// <summary>For the developer: plays the lesson of the first box again.</summary>
    public void PlayTutorial()
    {
        if (!IsEnabled || FirstBoxUnlock is not { } row)
            return;

        GameProcess.I.IsTimeBoxSpawning = true;
        ContentObserver.I.Unlock(row, true);
    }

    public bool CanSpawnTimeBoxMainStage() => Well512.Range(0, 100) < Info.TimeBoxStageThreshold;

    /// <summary>Stores the box of a stage's first clear and lets it drop on the field.</summary>
    public void SpawnTimeBoxMainStage(int stage)
    {
        if (DecideTimeBoxMainStage(stage) is not { } box)
            return;

        GameProcess.I.IsTimeBoxSpawning = true;
        AddTimeBox(box);
        InstantiateTimeBoxMainStage(box);
    }

    public TimeBoxData? DecideTimeBoxMainStage(int stage)
    {
        if (IsEvery(Info.MysteryTimeBoxStageInterval))
            return DataTable.I.GetTimeBoxDataByGrade(eTimeBoxGrade.Mystic);

        return IsEvery(Info.MagicTimeBoxStageInterval) ? DataTable.I.GetTimeBoxDataByGrade(eTimeBoxGrade.Magic) : SelectRandomTimeBox();

        bool IsEvery(int interval) => interval != 0 && stage % interval == 0;
    }

    /// <summary>Null where the probabilities do not add up to the roll.</summary>
    public TimeBoxData? SelectRandomTimeBox()
    {
        int roll = Well512.Range(0, 100);
        float sum = 0;
        return DataTable.I.GetTimeBoxDataList().FirstOrDefault(box => roll <= (sum += box.Probability));
    }

    public void AddTimeBox(TimeBoxData box)
    {
        Record.TimeBoxInventory.Increase(box.BoxGrade, 1);
        RefreshInventory();
    }

    /// <summary>Only the show: the box drops and flies into the chest at the side.</summary>
    public void InstantiateTimeBoxMainStage(TimeBoxData box) => UI.Create<TimeBox>(UI.I.TimeBoxRoot, dropped => dropped.Init(box));

    public bool IsEmptyTimeBox(eTimeBoxGrade grade) => Record.TimeBoxInventory.GetValueOrDefault(grade) <= 0;

    public void DeleteAllInventory()
    {
        Record.DeleteAllInventory();
        RefreshInventory();
    }

    private void RefreshInventory()
    {
        UITimeBox?.UITimeBoxInventory?.Refresh();
        RedDot.I.Check(RedDot.KEY_TIME_BOX);
    }

    private sealed class TimeBoxContent() : GameContent(LiveContentManager.I.Get("TimeBox"))
    {
        protected override string LogColor => "FF5678";
    }
}
