namespace Quorvan;

public enum eRouteState { Passed, Current, Locked }

/// <summary>Where the areas and stages of the expedition lie, seen from the player's place. Both are counted from 0.</summary>
public static class ExpeditionRoute
{
    public const int StagesPerArea = 6;

    private static UserExpeditionData Record => UserContainer.UserExpedition;

    public static eRouteState StateOf(int area) => Compare(area, Record.PlayerCurrentArea);

    public static eRouteState StateOf(int area, int stage) =>
        area == Record.PlayerCurrentArea ? Compare(stage, Record.PlayerCurrentStage) : StateOf(area);

    /// <summary>The battle of a stage, on the map that was drawn for its area.</summary>
    public static DungeonInfo BattleOf(int area, int stage)
    {
        var row = DataTable.I.GetExpeditionData(area + 1)!;
        var map = DataTable.I.GetExpeditionDungeonWaveData(Record.MapPresetList[area])!;
        return new DungeonInfo(DataTable.I.GetDungeonData(row.DungeonTIDList[stage])!, row, map.DungeonWaveIdentifierList[stage]);
    }

    private static eRouteState Compare(int place, int players) =>
        place < players ? eRouteState.Passed : place == players ? eRouteState.Current : eRouteState.Locked;
}
