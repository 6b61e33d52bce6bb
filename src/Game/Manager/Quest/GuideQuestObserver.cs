namespace Quorvan;

/// <summary>Hears of all that guide and daily quests count. It does nothing yet.</summary>
public sealed class GuideQuestObserver : Singleton<GuideQuestObserver>
{
    public void Init() { }
    public void Observe(eQuest kind, int count = 1) { }
    public void Observe(eStatus upgrade) { }
    public void Observe(eCategory gacha, int count) { }
    public void Observe(eBattleContent dungeon, int count) { }
    public void Clear() { }
}
