namespace Quorvan;

/// <summary>The character tab with its five pages. It does nothing yet.</summary>
public sealed class UICharacter : Component
{
    public enum eTab { Gear, Skill, Buddy, Costume, Treasure }

    public void SelectTab(eTab tab, bool withTabGroup) { }
    public void LockTab(eTab tab, bool isLock) { }
}
