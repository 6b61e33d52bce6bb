namespace Quorvan;

/// <summary>The mailbox. It does nothing yet.</summary>
public sealed class UIMailBox : UIBase
{
    public void Add(UserMailPart mail) { }
    public void Refresh() { }
}
