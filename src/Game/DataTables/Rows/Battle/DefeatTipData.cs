namespace Quorvan;

/// <summary>A tip after a defeat, with a shortcut to where it can be followed.</summary>
public sealed class DefeatTipData : TableRow
{
    [TextKey] public readonly string NameKey = "";
    [SpriteKey] public readonly string IconName = "";
    public readonly eShortCut Kind;
    public readonly int StageMin;  // of the player's highest stage
    public readonly int StageMax;  // 0: no end
    public readonly eDefeatTipCondition Condition;
    public readonly bool Active;
}
