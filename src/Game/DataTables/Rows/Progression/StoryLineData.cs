namespace Quorvan;

/// <summary>A line of a cutscene, in file order.</summary>
public sealed class StoryLineData : TableRow
{
    [Ref<StoryData>] public readonly int StoryTID;
    public readonly bool IsCenter;  // narration, not speech
    [SpriteKey, Optional] public readonly string SpriteName = "";
    [TextKey, Optional] public readonly string NameKey = "";
    [TextKey] public readonly string LineKey = "";
}
