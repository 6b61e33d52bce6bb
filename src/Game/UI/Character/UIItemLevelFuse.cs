namespace Quorvan;

/// <summary>Lists the copies that have fused into the next item. It does nothing yet.</summary>
public sealed class UIItemLevelFuse : UIBase
{
    public void Show(UserItemLevelUpInfo info) { }
}
