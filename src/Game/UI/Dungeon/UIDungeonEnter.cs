namespace Quorvan;

/// <summary>The entrance of one dungeon. It does nothing yet.</summary>
public sealed class UIDungeonEnter : UIBase
{
    public void Show(DungeonDisplayData dungeon) { }
    public void Refresh() { }
}
