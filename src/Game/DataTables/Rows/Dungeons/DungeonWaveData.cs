namespace Quorvan;

/// <summary>A wave of a battle outside the main stage. Rule, map and kinds of monsters come from the battle's first wave.</summary>
public sealed class DungeonWaveData : TableRow
{
    public readonly int Identifier;              // shared by the waves of one battle, in file order
    public readonly int TimeLimit;               // seconds; later waves of a WaveBreak keep the running clock
    [Ref<StagePresetData>, Optional] public readonly int StagePresetTID;
    public readonly eBattleRule Rule;
    public readonly int Wave;                    // unused
    [Ref<MonsterData>, Optional] public readonly int BossMonsterTID;
    [Columns(2), Ref<MonsterData>, Optional] public readonly IReadOnlyList<int> MonsterTIDList = [];
    [Columns(2)] public readonly IReadOnlyList<int> MonsterCountList = [];
    public readonly bool IsBossAppearDirection;  // the boss enters with its banner
    public readonly int BossHealthLine;          // its health bars
    public readonly eBossPosition BossPosition;
}
