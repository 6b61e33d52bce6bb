namespace Quorvan;

/// <summary>The time boxes. So far they are only stored.</summary>
public sealed class TimeBoxManager : Singleton<TimeBoxManager>
{
    public static bool IsEnabled => LiveContentManager.I.Get("TimeBox")?.IsEnabled ?? true;

    public bool IsUnlockTimeBoxContent => IsEnabled && !ContentObserver.I.IsLock(eContentUnlock.TimeBoxFirst);

    public bool CanSpawnTimeBoxMainStage() => Well512.Range(0, 100) < DataTable.Info.TimeBoxStageThreshold;

    /// <summary>Does nothing yet: drops the box of a stage's first clear on the field.</summary>
    public void SpawnTimeBoxMainStage(int stage) { }

    public void AddTimeBox(TimeBoxData box)
    {
        UserContainer.TimeBox.TimeBoxInventory.Increase(box.BoxGrade, 1);
        RedDot.I.Check(RedDot.KEY_TIME_BOX);
    }
}
