namespace Quorvan;

/// <summary>A status that research raises.</summary>
public sealed class LabPartData : TableRow
{
    public readonly eStatus SubKind;
    [TextKey] public readonly string NameKey = "";
    [SpriteKey] public readonly string IconName = "";
}
