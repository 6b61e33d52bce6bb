namespace Quorvan;

/// <summary>What the pages of gear, skills and buddies share. It does nothing yet.</summary>
public abstract class UIItemPage : Component, IEquipmentPage
{
    public void RefreshEquipState() { }
    public void Refresh(int tid) { }
    public void RefreshLevelUpButton() { }
    public void RefreshOwnedEffect() { }
}
