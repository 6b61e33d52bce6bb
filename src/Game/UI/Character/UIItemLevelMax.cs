namespace Quorvan;

/// <summary>Lists the items that have reached their last level. It does nothing yet.</summary>
public sealed class UIItemLevelMax : UIBase
{
    public void Show(UserItemLevelUpInfo info) { }
}
