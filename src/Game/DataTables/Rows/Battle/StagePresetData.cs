namespace Quorvan;

/// <summary>A map and the monsters that live there.</summary>
public sealed class StagePresetData : TableRow
{
    public readonly bool IsMainStage;     // these follow each other in file order, round and round
    [LayoutKey] public readonly string MapPrefabName = "";
    [Columns(3), Ref<MonsterData>] public readonly IReadOnlyList<int> NormalMonsterTIDList = [];
    [Ref<MonsterData>] public readonly int BossMonsterTID1;
    public readonly int SecondBossStage;  // highest stage from which the second boss may come
    [Ref<MonsterData>, Optional] public readonly int BossMonsterTID2;
    public readonly int ThirdBossStage;
    [Ref<MonsterData>, Optional] public readonly int BossMonsterTID3;

    public IReadOnlyList<int> BossMonsterTIDList => field ??= [BossMonsterTID1, BossMonsterTID2, BossMonsterTID3];
}
