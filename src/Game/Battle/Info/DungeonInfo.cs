namespace Quorvan;

/// <summary>Says which battle is fought: a dungeon at some difficulty, a trial chamber, an expedition or, empty, the main stage.</summary>
public sealed class DungeonInfo
{
    public DungeonInfo(DungeonData data, DungeonDisplayData displayData, int difficulty) : this(data, displayData.DungeonWaveIdentifier)
    {
        DisplayData = displayData;
        Difficulty = difficulty;
        BattleContent = displayData.Type;
    }

    public DungeonInfo(DungeonData data, TrialChamberData chamber) : this(data, chamber.DungeonWaveIdentifier)
    {
        TrialChamberData = chamber;
        Difficulty = data.Difficulty;
        BattleContent = eBattleContent.TrialChamber;
    }

    public DungeonInfo(DungeonData data, ExpeditionData expeditionData, int waveIdentifier) : this(data, waveIdentifier)
    {
        ExpeditionData = expeditionData;
        BattleContent = eBattleContent.FarawayExpedition;
    }

    private DungeonInfo(DungeonData data, int waveIdentifier)
    {
        Data = data;
        WaveDataList = DataTable.I.GetDungeonWaves(waveIdentifier);
    }

    private DungeonInfo()
    {
    }

    public static DungeonInfo MainStage { get; } = new();

    public eBattleContent BattleContent { get; }

    /// <summary>Strength and rewards. The main stage has none.</summary>
    public DungeonData Data { get; } = null!;

    public DungeonDisplayData? DisplayData { get; }
    public ExpeditionData? ExpeditionData { get; }
    public TrialChamberData? TrialChamberData { get; }
    public int Difficulty { get; }
    public IReadOnlyList<DungeonWaveData> WaveDataList { get; } = [];

    /// <summary>The first wave, which names the rule, the map and the kinds of monsters. The main stage has none.</summary>
    public DungeonWaveData WaveData => WaveDataList[0];

    /// <summary>One of the four dungeons that take keys.</summary>
    public static DungeonInfo Of(DungeonDisplayData dungeon, int difficulty) =>
        new(DataTable.I.GetDungeonData(dungeon.DungeonIdentifier, difficulty)!, dungeon, difficulty);
}
