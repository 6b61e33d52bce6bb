namespace Quorvan;

/// <summary>Shows the pending rewards. It does nothing yet.</summary>
public sealed class UIItemReward : UIBase
{
    public void Show(bool withEffect, bool withSFX) { }
}
