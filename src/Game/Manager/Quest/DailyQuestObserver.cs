namespace Quorvan;

/// <summary>Draws each day's quests. It does nothing yet.</summary>
public sealed class DailyQuestObserver : Singleton<DailyQuestObserver>
{
    public void Init() { }
    public void Recreate() { }
}
