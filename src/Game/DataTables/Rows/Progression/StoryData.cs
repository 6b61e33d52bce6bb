/*
 * Names a cutscene's layout and title; StoryLineData rows point here through StoryTID.
 */
namespace Quorvan;

/// <summary>A cutscene.</summary>
public sealed class StoryData : TableRow
{
    [LayoutKey] public readonly string PrefabName = "";
    [TextKey] public readonly string TitleKey = "";
}
