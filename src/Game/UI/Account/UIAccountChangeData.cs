namespace Quorvan;

/// <summary>Sets the local and the cloud save side by side. It does nothing yet.</summary>
public sealed class UIAccountChangeData : UIBase
{
    public void Show(UserBasicData current, UserBasicData cloud, bool isAccountLink) { }
}
