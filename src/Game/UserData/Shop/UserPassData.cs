/*
 * Keeps the pass counters and pass progress in step with the shop table and the clock. Init fills
 * in what a save lacks and then prepares each pass; the daily checks and UpdateSeasons later move
 * the passes on. Whatever may start or end a season is followed by CountSeasonLevel, which copies
 * the running season's level into PassQuestCounts.
 */
namespace Quorvan;

/// <summary>The counters of the pass quests, and the progress of every pass by its shop TID.</summary>
public sealed class UserPassData : UserDataBase
{
    public Dictionary<eQuest, int> PassQuestCounts = [];
    public Dictionary<int, UserPassPart> PassContainer = [];
    public Dictionary<int, UserVantorPassPart> VantorPassContainer = [];

    /// <summary>Null while none runs.</summary>
    public UserVantorPassPart? RunningSeason => VantorPassContainer.Values.FirstOrDefault(season => season.IsStarted);

    public override void Init()
    {
        // TryAdd leaves saved counts alone. A missing HighestStage count starts from the basic
        // record, which must therefore be loaded first.
        foreach (var kind in Enum.GetValues<eQuest>())
            PassQuestCounts.TryAdd(kind, kind == eQuest.HighestStage ? UserContainer.Basic.HighestStage : 0);

        foreach (var product in DataTable.I.GetShopDataList())
        {
            if (product.Kind == eShopProduct.NormalPass)
                PassContainer.TryAdd(product.TID, new UserPassPart());
            else if (product.Kind == eShopProduct.VantorPass)
                VantorPassContainer.TryAdd(product.TID, new UserVantorPassPart());
            // Products that are no passes give null and are skipped. A saved pass missing from the
            // table never gets its Init, so it stays unlisted.
            Find(product.TID)?.Init(product.TID);
        }

        CountSeasonLevel();
    }

    /// <summary>A normal pass or a season; null for any other product.</summary>
    public UserPassPart? Find(int tid) => PassContainer.GetValueOrDefault(tid) ?? VantorPassContainer.GetValueOrDefault(tid);

    public void DailyCheckAllNormalPass() => DailyCheck(PassContainer.Values);

    public void DailyCheckVantorPass()
    {
        DailyCheck(VantorPassContainer.Values);
        CountSeasonLevel();
    }

    /// <summary>Begins, ends and reopens seasons as the clock says.</summary>
    public void UpdateSeasons()
    {
        // Unlisted seasons have had no Init, so they are left out.
        foreach (var season in VantorPassContainer.Values.Where(season => season.IsListed))
            season.UpdateEventStatus();
        CountSeasonLevel();
    }

    /// <summary>
    /// Unlisted passes do not hold this back, and with no passes at all it is true.
    /// </summary>
    public bool CheckAllNormalPassAllClear() => PassContainer.Values.All(pass => pass.IsAllClear || !pass.IsListed);

    private static void DailyCheck(IEnumerable<UserPassPart> passes)
    {
        foreach (var pass in passes.Where(pass => pass.IsListed))
            pass.DailyCheck();
    }

    /// <summary>
    /// Without a running season the count falls to 0.
    /// </summary>
    private void CountSeasonLevel() => PassQuestCounts[eQuest.VantorPassLevel] = RunningSeason?.Level ?? 0;
}
