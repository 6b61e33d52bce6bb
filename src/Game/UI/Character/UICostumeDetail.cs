namespace Quorvan;

/// <summary>The chosen costume with its prices. It does nothing yet.</summary>
public sealed class UICostumeDetail : Component
{
    public void RefreshCost() { }
    public void RefreshLimitBreak() { }
}
