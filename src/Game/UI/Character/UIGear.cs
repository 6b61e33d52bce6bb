namespace Quorvan;

/// <summary>The gear page. It does nothing yet.</summary>
public sealed class UIGear : UIItemPage
{
    public void RefreshRedDot(eGear type, int previousBestTID) { }
}
