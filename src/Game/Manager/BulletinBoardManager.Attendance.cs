namespace Quorvan;

// The attendance boards that open by themselves when the game is entered.
public sealed partial class BulletinBoardManager
{
    private const float AttendanceDelay = 0.3f;

    /// <summary>A reset during play queues a board for the next entry, which must not queue it a second time.</summary>
    private readonly HashSet<eBulletinType> scheduledBoards = [];

    public IEnumerator<Wait> CoShowAttendancePopup()
    {
        if (!UserContainer.Basic.IsUnlock(eContentUnlock.BulletinBoard))
            yield break;

        while (ContentObserver.I.IsTutorialRunning)
            yield return Wait.NextFrame;

        yield return Wait.Seconds(AttendanceDelay);
        ShowAttendancePopup(isForce: false);
    }

    /// <summary>Brings up every board on which a reward waits.</summary>
    /// <param name="isForce">At once; else when the game is next entered.</param>
    public void ShowAttendancePopup(bool isForce)
    {
        foreach (var board in BulletinList.Where(entry => entry.HasWaitingReward))
        {
            if (isForce)
                UI.EnqueuePopup<UIAttendance>(popup => popup.Show(board));
            else if (scheduledBoards.Add(board.Data.Type2))
                GameEntryScheduler.I.AddTask(() => ShowScheduled(board), GameEntryScheduler.eOrder.Attendance);
        }
    }

    /// <summary>The player may have taken the reward by himself since the board was queued.</summary>
    private void ShowScheduled(BulletinInfo board)
    {
        scheduledBoards.Remove(board.Data.Type2);
        if (board.HasWaitingReward)
            UI.EnqueuePopup<UIAttendance>(popup => popup.Show(board));
        else
            GameEntryScheduler.I.IsWait = true;
    }
}
