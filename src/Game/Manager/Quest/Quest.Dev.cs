/*
 * Developer shortcut that brings a quest to its goal by changing the player's own state, or the
 * saved count for kinds without a case. Panels that show a changed value are refreshed afterwards.
 */
namespace Quorvan;

public sealed partial class Quest
{
    /// <summary>Gives the player whatever the quest asks for.</summary>
    public void SetCompleteForDev()
    {
        switch (Kind)
        {
            case eQuest.BasicUpgrade: UserContainer.I.BasicUpgrade.SetLevel(SubKind_BasicUpgrade, Goal); break;
            case eQuest.HighestStage: UserContainer.I.SetStage(Goal + 1); break;
            case eQuest.HighestFairy: UserContainer.Fairy.DiscoveredFairyLevel = Goal; break;
            case eQuest.FairyUpgrade: FairyFarm.I.SetLevel(DataTable.I.GetFairyUpgradeDisplayData(SubKind_FairyUpgrade)!, Goal); break;
            case eQuest.HighestDungeon: UserContainer.Dungeon.Dungeons[SubKind_Dungeon].SetDifficulty(Goal + 1); break;
            case eQuest.TimeBox: UserContainer.TimeBox.Count = Goal + 1; break;
            case eQuest.ResearchLevel: ResearchUpTo(Goal); break;
            default: CountValue = Goal; break;
        }

        // Runs after the state has changed; a panel that is null is skipped.
        switch (Kind)
        {
            case eQuest.BasicUpgrade: UIDevCharacter.I?.RefreshBasicUpgrades(); break;
            case eQuest.HighestStage: UIDevStage.I?.SetDevStage(Goal + 1); break;
            case eQuest.TimeBox: UIDevTimeBox.I?.SetCount(Goal + 1); break;
        }
    }

    private static void ResearchUpTo(int totalLevel)
    {
        // Finds the first row below its maximum anew on each pass, so one row is filled before the
        // next is begun. Also ends when no such row is left, even if the total is still short.
        while (UserContainer.Lab.GetTotalLevel() < totalLevel && DataTable.I.GetLabDataList().Find(row => !row.IsResearchMaxLevel()) is { } next)
            UserContainer.Lab.OnCompleteResearch(next.TID);
    }
}
