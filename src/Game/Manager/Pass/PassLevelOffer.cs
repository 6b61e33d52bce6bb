namespace Quorvan;

/// <summary>The levels that diamonds buy: the rest of today's crowns or, when those are complete, a whole further day.</summary>
/// <param name="Season">Its shop TID.</param>
public readonly record struct PassLevelOffer(int Season, int Count, int TargetLevel, int Cost)
{
    public static PassLevelOffer For(UserVantorPassPart season)
    {
        var info = DataTable.Info;
        int crowns = info.VantorPassCrownCount - (season.HasAllCrownsOfTheDay ? 0 : season.Crowns);
        int count = Math.Min(crowns, season.MaxLevel - season.Level);
        int cost = Enumerable.Range(season.Level + 1, count).Sum(level => info.VantorPassLevelUpByCashDefaultCost
            + info.VantorPassLevelupByCashIncreaseCost * level.Div(info.VantorPassLevelupByCashIntervalCost));
        return new PassLevelOffer(season.Group, count, season.Level + count, cost);
    }
}
