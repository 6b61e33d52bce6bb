namespace Quorvan;

/// <summary>The farm's upgrades. It does nothing yet.</summary>
public sealed class UIFairyUpgrade : UIBase
{
    public void ShowNewUpgrade(FairyUpgradeDisplayData upgrade) { }
}
