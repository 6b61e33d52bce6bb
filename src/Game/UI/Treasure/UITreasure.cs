namespace Quorvan;

/// <summary>The treasure page. It does nothing yet.</summary>
public sealed class UITreasure : Component, IEquipmentPage
{
    public void RefreshEquipState() { }
    public void Refresh() { }
}
