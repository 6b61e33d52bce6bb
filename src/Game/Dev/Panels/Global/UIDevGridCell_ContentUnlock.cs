/*
 * Writes one unlock rule into its texts and colours them by whether the user's record has it open.
 * Init must run first, as it supplies the Data that IsUnlocked and Refresh read.
 */
namespace Quorvan;

/// <summary>The line of one unlock rule.</summary>
public sealed class UIDevGridCell_ContentUnlock : DevUnlockRow
{
    [Bind] private readonly Text TIDText = null!;

    public ContentUnlockData Data { get; private set; } = null!;

    /// <summary>
    /// Asked of the record each time, so it also follows changes made by other rows.
    /// </summary>
    public bool IsUnlocked => UserContainer.Basic.IsUnlock(Data);

    public void Init(ContentUnlockData rule)
    {
        Data = rule;
        Node.Name = $"Rule_{rule.TID}";
        TIDText.Content = $"{rule.TID}";
        KindText.Content = $"{rule.Kind}";
        KindValueText.Content = $"{rule.KindValue}";
        ConditionText.Content = $"{rule.ConditionType}";
        ConditionValueText.Content = $"{rule.ConditionValue}";
        Refresh();
    }

    public void Refresh() => Refresh(IsUnlocked);
}
