namespace Quorvan;

/// <summary>The daily quests. It does nothing yet.</summary>
public sealed class UIDailyQuest : UIBase
{
    public bool IsReservedTimeReset { get; set; }
}
