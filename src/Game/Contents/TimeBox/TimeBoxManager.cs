namespace Quorvan;

/// <summary>The time boxes. So far they are only stored.</summary>
public sealed class TimeBoxManager : Singleton<TimeBoxManager>
{
    public static bool IsEnabled => LiveContentManager.I.Get("TimeBox")?.IsEnabled ?? true;

    public void AddTimeBox(TimeBoxData box)
    {
        UserContainer.TimeBox.TimeBoxInventory.Increase(box.BoxGrade, 1);
        RedDot.I.Check(RedDot.KEY_TIME_BOX);
    }
}
