namespace Quorvan;

/// <summary>The skill page. It does nothing yet.</summary>
public sealed class UISkill : UIItemPage
{
    public void RefreshSlot(int slot) { }
}
