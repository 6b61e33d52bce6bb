namespace Quorvan;

/// <summary>The battles on the expedition map of this TID.</summary>
[Numbered, Ref<StagePresetData>]
public sealed class ExpeditionDungeonWaveData : TableRow
{
    [Columns(6)] public readonly IReadOnlyList<int> DungeonWaveIdentifierList = [];  // by stage
}
