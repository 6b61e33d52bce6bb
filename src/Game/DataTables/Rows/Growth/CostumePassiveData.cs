namespace Quorvan;

/// <summary>The status that a costume raises, in equal steps from the first limit break to the last.</summary>
public sealed class CostumePassiveData : TableRow
{
    public readonly eStatus Kind;
    public readonly int FirstValue;
    public readonly int MaxValue;
    [SpriteKey] public readonly string IconName = "";
}
