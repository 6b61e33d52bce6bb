namespace Quorvan;

/// <summary>A line of the table of unlock rules: yellow when it is open.</summary>
public abstract class DevUnlockRow : Component
{
    [Bind] public Button UnlockButton { get; private set; } = null!;

    [Bind] protected Text KindText { get; private set; } = null!;
    [Bind] protected Text KindValueText { get; private set; } = null!;
    [Bind] protected Text ConditionText { get; private set; } = null!;
    [Bind] protected Text ConditionValueText { get; private set; } = null!;

    public void Refresh(bool isUnlocked)
    {
        foreach (var text in (Text[])[KindText, KindValueText, ConditionText, ConditionValueText])
            text.Color = isUnlocked ? UIDev.COLOR_OWNED : UIDev.COLOR_UNEQUIPPED;
    }
}

/// <summary>The line for all rules at once; its words are in its layout.</summary>
public sealed class UIDevGridCell_ContentUnlockAll : DevUnlockRow;
