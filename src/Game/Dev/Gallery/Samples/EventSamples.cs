/*
 * Lists the samples of the village board, the attendance boards and the notices. Prepare steps
 * bring the player's attendance and events forward, and the openers show a popup and, where a
 * sample needs it, press a button or pick a row on it. The attendance samples share
 * ShowNewcomerBoard and differ in the days already taken.
 */
namespace Quorvan;

/// <summary>The village board, the attendance and the notices.</summary>
public sealed class EventSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        ScreenSample.Popup<UIBulletinBoard>(popup => popup.Show(withTween: true)) with { Prepare = OpenAllEvents },
        ScreenSample.Popup<UIAttendance>(ShowNewcomerBoard) with { Prepare = () => AttendUntil(4) },
        ScreenSample.Popup<UIAttendance>(ShowNewcomerBoard, "lastday") with { Prepare = () => AttendUntil(14) },
        ScreenSample.Popup<UIAttendance>(ShowNextWeek, "preview"),
        ScreenSample.Popup<UINotice>(popup => popup.Show(withTween: true)),
        ScreenSample.Popup<UINotice>(ShowFirstNotice, "detail"),
    ];

    private static void OpenAllEvents()
    {
        UserContainer.UserAccount.AddAttendanceCount();
        UserContainer.UserAttendance.CheckAttendanceCondition();
        UserContainer.UserExpedition.SetNextResetTime();
    }

    /// <summary>Takes the newcomer's reward on every day before this one.</summary>
    private static void AttendUntil(int day)
    {
        var attendance = UserContainer.UserAttendance;
        // Stops one short of the given day: 4 takes days 1 to 3 and leaves the fourth open, and 14
        // takes 13.
        foreach (var row in attendance.GetAttendanceDataList(eBulletinType.FirstAttendance).Take(day - 1))
        {
            attendance.AttendanceRewards[row.Type].Rewards[row.TID] = (true, false);
            // Checked again after each reward, inside the loop, so the days advance one by one.
            attendance.CheckAttendanceCondition();
        }
    }

    private static void ShowNewcomerBoard(UIAttendance popup) =>
        popup.Show(BulletinBoardManager.I.GetBulletinInfo(eBulletinType.Attendance, eBulletinType.FirstAttendance)!);

    private static void ShowNextWeek(UIAttendance popup)
    {
        // The board must be filled before its button for the next rewards is pressed.
        ShowNewcomerBoard(popup);
        popup.Node.FindBelow("NextRewardsButton")!.Get<Button>()!.Click();
    }

    private static void ShowFirstNotice(UINotice popup)
    {
        popup.Show(withTween: true);
        // Opens the first row of the notice table, which must not be empty.
        popup.OnNotification(DataTable.I.GetNoticeDataList()[0]);
    }
}
