namespace Quorvan;

/// <summary>The dungeon tab. It does nothing yet.</summary>
public sealed class UIDungeon : Component
{
    public void Refresh() { }
    public void ShowTrialChamber(bool isShown) { }
}
