namespace Quorvan;

/// <summary>A card that a time box may give, with its chance.</summary>
public sealed class UIGridCellRandomRewardRate : Component
{
    public void Set(eCategory category, int tid, double percent)
    {
    }
}
