namespace Quorvan;

/// <summary>Presents a newly opened dungeon. It does nothing yet.</summary>
public sealed class UINewDungeon : UIBase
{
    public void Show(eBattleContent type) { }
}
