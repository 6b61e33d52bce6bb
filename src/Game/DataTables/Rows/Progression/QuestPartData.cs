namespace Quorvan;

/// <summary>What a quest counts.</summary>
public sealed class QuestPartData : TableRow
{
    [TextKey("value", "subkind")] public readonly string NameKey = "";
    public readonly eQuest Kind;
    public readonly string SubKind = "";  // the name of the status, category, fairy upgrade or dungeon, or an unlock's TID
    [Ref<GuideFingerData>, Optional] public readonly int GuideFingerTID;
}
