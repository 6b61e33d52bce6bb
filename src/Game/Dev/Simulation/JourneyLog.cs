/*
 * Gathers a run's progress by comparing what it sees in each frame with what it remembers. Watch
 * keeps the tallies, and Report writes them into the given JSON object without resetting them.
 */
using System.Text.Json.Nodes;

namespace Quorvan;

/// <summary>Watches a simulated game: notes how far the player has come in quests and lessons, and which popups he has met.</summary>
public sealed class JourneyLog
{
    private readonly HashSet<Type> popups = [];
    private (int Quest, DateTime Since) current;
    private (int Quest, TimeSpan Time) longest;
    private bool wasInLesson;
    private int lessons;

    /// <summary>Every frame.</summary>
    public void Watch()
    {
        const int FramesBetweenLooks = 10;
        // A lesson counts when it ends; this comes before the frame filter, so that a short one is
        // not missed.
        if (wasInLesson && !ContentObserver.I.IsTutorialRunning)
            lessons++;

        wasInLesson = ContentObserver.I.IsTutorialRunning;
        if (Clock.Frame % FramesBetweenLooks != 0 || GameProcess.Existing is not { IsGameLoaded: true })
            return;

        if (Hand.TopPopup is { } popup)
            popups.Add(popup.GetType());

        int quest = GuideQuestObserver.I.Data.GetOrder();
        // A quest still open is measured too, so one that he is stuck on can become the longest.
        if (quest != current.Quest)
            current = (quest, Clock.Now);
        else if (Clock.Now - current.Since > longest.Time && !UserContainer.Basic.IsLastQuestQuestClear)
            longest = (quest, Clock.Now - current.Since);
    }

    public void Report(JsonObject report)
    {
        report["guideQuest"] = current.Quest;
        report["longestQuest"] = longest.Quest;
        report["longestQuestDays"] = Math.Round(longest.Time.TotalDays, 1);
        report["lessons"] = lessons;
        report["popups"] = popups.Count;
    }
}
