namespace Quorvan;

/// <summary>A status that the academy raises. IdleRewardTime counts hours.</summary>
public sealed class BattleAcademyPartData : TableRow
{
    public readonly eStatus SubKind;
    [TextKey] public readonly string NameKey = "";
    [SpriteKey] public readonly string IconName = "";
}
