namespace Quorvan;

/// <summary>The costume page. It does nothing yet.</summary>
public sealed class UICostume : Component, IEquipmentPage
{
    public void RefreshEquipState() { }
    public void Refresh(int tid) { }
    public void RefreshOwnedEffect() { }
    public void RefreshSolidarity() { }
}
