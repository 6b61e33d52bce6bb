/*
 * Lists samples of the guide quest button and of the daily quests. StandAt puts the player at a
 * guide quest of a wanted kind with a given count, and SpendHalfADay spreads the daily quests over
 * several states. Both run before the scene loads, so most openers have nothing left to do.
 */
namespace Quorvan;

/// <summary>The quest button in its looks and places, and the daily quests.</summary>
public sealed class QuestSamples : IScreenSamples
{
    public IEnumerable<ScreenSample> Samples() =>
    [
        new("UIGuideQuest", () => { }) { Prepare = () => StandAt(eQuest.MonsterKill, count: 13) },
        new("UIGuideQuest-story", () => { }) { Prepare = () => StandAt(eQuest.ContentUnlock, count: 0) },
        new("UIGuideQuest-complete", () => { }) { Prepare = () => StandAt(eQuest.MonsterKill, count: 999), Seconds = 2 },
        new("UIGuideQuest-finger", () => { }) { Prepare = () => StandAt(eQuest.DroneAmmo, count: 2) },
        new("UIGuideQuest-farm", () => UI.GameTab!.SelectTab(UIGameTab.eTab.Fairy)) { Prepare = () => StandAt(eQuest.FairyMerge, 1) },
        ScreenSample.Popup<UIDailyQuest>(popup => popup.Show(withTween: true)) with { Prepare = SpendHalfADay },
    ];

    private static void StandAt(eQuest kind, int count)
    {
        // Takes the first guide quest whose part has the wanted kind, and throws if there is none.
        // The kind sits in the part's row, hence the second lookup.
        var row = DataTable.I.GetGuideQuestDataList().First(quest => DataTable.I.GetQuestPartData(quest.PartTID)!.Kind == kind);
        UserContainer.Basic.IsLastQuestQuestClear = false;
        UserContainer.Basic.GuideQuest.Init(row.TID, count, isDaily: false);
    }

    /// <summary>The last four are complete: two of them unclaimed, one claimed and one done.</summary>
    private static void SpendHalfADay()
    {
        // Comes first, since the steps below change the quests that it leaves in the list.
        DailyQuestObserver.I.Recreate();
        var quests = DailyQuestObserver.I.Quests;
        // Puts each quest at three fifths of its goal, such as 30 of 50. The next line raises the
        // last four to the full goal, so the list needs at least four quests.
        quests.ForEach(quest => quest.CountValue = quest.Goal * 3 / 5);
        quests[^4..].ForEach(quest => quest.CountValue = quest.Goal);
        quests[^2].UserData.State = eQuestState.Received;
        quests[^1].UserData.State = eQuestState.ReceivedAds;
    }
}
