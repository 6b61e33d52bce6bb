namespace Quorvan;

/// <summary>Lists the items that have risen. It does nothing yet.</summary>
public sealed class UIItemLevelUp : UIBase
{
    public void Show(UserItemLevelUpInfo info) { }
}
