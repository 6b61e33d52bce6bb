namespace Quorvan;

/// <summary>Today's daily quests.</summary>
public sealed class UserQuestData : UserDataBase
{
    public List<UserQuestPart> DailyQuests = [];

    /// <summary>A claimed quest can be claimed once more for a video.</summary>
    public bool IsAdAvailable => DailyQuests.Exists(quest => quest.State == eQuestState.Received);
}
