namespace Quorvan;

/// <summary>The treasure page. It does nothing yet.</summary>
public sealed class UITreasure : Component
{
    public void Refresh() { }
}
