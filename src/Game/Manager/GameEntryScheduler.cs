namespace Quorvan;

/// <summary>What wants the player's attention when the game scene starts, strictly one thing after another.</summary>
public sealed class GameEntryScheduler : Singleton<GameEntryScheduler>
{
    private readonly List<GameEntryTask> TaskList = [];

    public enum eOrder { Notice, Attendance, Tutorial }

    /// <summary>Whoever finishes the running task sets it; then the next one starts.</summary>
    public bool IsWait { get; set; }

    /// <summary>Holds all tasks back, so that a sample or a test meets no popup that it has not opened itself.</summary>
    public bool IsPaused { get; set; }

    public void SetWait(bool isWait) => IsWait = isWait;

    public void AddTask(Action action, eOrder order, (eContentUnlockCondition Type, int Value) condition = default) =>
        TaskList.Add(new GameEntryTask(action, order, condition.Type, condition.Value));

    /// <summary>Tasks that are added meanwhile come last.</summary>
    public IEnumerator<Wait> StartScheduler()
    {
        while (IsPaused)
            yield return Wait.NextFrame;

        List<GameEntryTask> sorted = [.. TaskList.OrderBy(task => task.Order).ThenBy(task => task.Condition).ThenBy(task => task.Value)];
        TaskList.Clear();
        TaskList.AddRange(sorted);
        while (TaskList is [var task, ..])
        {
            // A lesson that the task asked for now would be dropped.
            while (ContentObserver.I.IsTutorialRunning)
                yield return Wait.NextFrame;

            TaskList.RemoveAt(0);
            SetWait(false);
            task.Action();
            yield return Wait.Until(() => IsWait);
        }
    }

    private sealed record GameEntryTask(Action Action, eOrder Order, eContentUnlockCondition Condition, int Value);
}
