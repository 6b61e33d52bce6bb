namespace Quorvan;

/// <summary>Strength and rewards of a dungeon from one difficulty on, or of a trial chamber or an expedition stage.</summary>
public sealed class DungeonData : TableRow
{
    public readonly int Identifier;            // shared by the rows of one dungeon
    public readonly int Difficulty;
    public readonly bool IsAbsoluteStage;      // false: Stage_Basic is added to the player's or the expedition's stage
    [Signed] public readonly int Stage_Basic;  // the stage whose monsters' strength it has
    public readonly int Stage_Increase;        // for each further difficulty
    [Positive] public readonly float MoveSpeedMultiplier;
    [Positive] public readonly float NormalAttackMultiplier;
    [Positive] public readonly float SemiBossAttackMultiplier;
    [Positive] public readonly float SemiBossHealthMultiplier;
    [Positive] public readonly float BossAttackMultiplier;
    [Positive] public readonly float BossHealthMultiplier;
    [Columns(3), Ref<ItemData>, Optional] public readonly IReadOnlyList<int> RewardTIDList = [];
    [Columns(3)] public readonly IReadOnlyList<int> RewardBasicList = [];
    [Columns(3)] public readonly IReadOnlyList<int> RewardIncreaseList = [];  // for each further difficulty
}
