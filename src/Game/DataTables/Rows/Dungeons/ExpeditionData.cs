namespace Quorvan;

/// <summary>An area of the expedition, read both by position and by TID.</summary>
[Numbered]
public sealed class ExpeditionData : TableRow
{
    [Columns(3), Ref<ExpeditionDungeonWaveData>] public readonly IReadOnlyList<int> StagePresetTIDList = [];  // its map is drawn from these
    [Columns(6), Ref<DungeonData>] public readonly IReadOnlyList<int> DungeonTIDList = [];                    // by stage
}
