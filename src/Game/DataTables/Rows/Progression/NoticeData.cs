/*
 * Holds a notice's two text keys and, in five columns each, the items it may grant and their
 * counts.
 */
namespace Quorvan;

/// <summary>A notice, perhaps with gifts.</summary>
public sealed class NoticeData : TableRow
{
    [TextKey] public readonly string TitleKey = "";
    [TextKey] public readonly string ContentKey = "";
    [Columns(5), Ref<ItemData>, Optional] public readonly IReadOnlyList<int> RewardItemList = [];
    [Columns(5)] public readonly IReadOnlyList<int> RewardItemCountList = [];
}
