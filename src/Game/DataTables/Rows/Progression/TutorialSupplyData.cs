namespace Quorvan;

/// <summary>What the draw of a lesson gives.</summary>
public sealed class TutorialSupplyData : TableRow
{
    public readonly eCategory Category;
    public readonly int ItemTID;  // a gear or a skill
}
