namespace Quorvan;

/// <summary>The key dungeons and the trial chambers.</summary>
public sealed class UserDungeonData : UserDataBase
{
    public Dictionary<eBattleContent, UserDungeonPart> Dungeons = [];

    /// <summary>A won dungeon is entered again while keys last.</summary>
    public bool IsAutoTry;

    public int ClearedTrialChamberTID;

    private readonly List<UserDungeonPart> parts = [];

    public override void Init()
    {
        parts.Clear();
        foreach (var row in DataTable.I.GetDungeonDisplayDataList())
        {
            if (Dungeons.TryGetValue(row.Type, out var saved))
                saved.Init(row);
            else
                Dungeons[row.Type] = new UserDungeonPart(row.TID);
            parts.Add(Dungeons[row.Type]);
        }
    }

    public int GetHightstDifficulty(eBattleContent type) => Dungeons.GetValueOrDefault(type)?.HighestDifficulty ?? 0;

    public void Reset() => parts.ForEach(dungeon => dungeon.Reset());

    /// <summary>A cheat: no free keys, all videos.</summary>
    public void ResetChance() =>
        parts.ForEach(dungeon =>
        {
            dungeon.FreeKeyCount = 0;
            dungeon.AdsRemainedChance = dungeon.DisplayData.DailyAdChance;
        });

    /// <summary>A cheat: neither free keys nor videos.</summary>
    public void Clear() => parts.ForEach(dungeon => dungeon.FreeKeyCount = dungeon.AdsRemainedChance = 0);
}
