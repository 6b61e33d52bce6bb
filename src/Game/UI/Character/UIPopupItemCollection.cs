namespace Quorvan;

/// <summary>The book of collections. It does nothing yet.</summary>
public sealed class UIPopupItemCollection : UIBase
{
    public void Refresh(bool relocate) { }
}
