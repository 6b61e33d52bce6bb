/*
 * Sends the player out of the main stage, but only when no boss wave, wave change or fever would
 * be lost. The dungeon, exam and expedition errands go the same way: check locks, ladder and
 * MayLeave, open the tab or board, tap the way in, and note the try on the ladder only once he has
 * got in. The checks stand before the taps, so an errand that has nothing to do leaves the screen
 * and the clock alone and Play moves on to the next.
 */
namespace Quorvan;

// The ways out of the main stage: dungeons, exams, the expedition and the mini-game. Each errand ends as the other place begins.
public sealed partial class SimulatedPlayer
{
    /// <summary>
    /// One ladder for each content, made by LadderOf at the first question and then kept, so that a
    /// noted try is remembered at the next visit.
    /// </summary>
    private readonly Dictionary<eBattleContent, Hurdle> ladders = [];

    /// <summary>Leaving would throw away a boss fight or the flame shoes.</summary>
    private static bool MayLeave => Battle is { IsBossWave: false, IsWaveChanging: false, IsFeverMode: false };

    private Hurdle LadderOf(eBattleContent content) =>
        ladders.TryGetValue(content, out var ladder) ? ladder : ladders[content] = new Hurdle(growth: 1.2f, TimeSpan.FromDays(1));

    /// <summary>He tries the next difficulty; after a defeat there he sweeps or repeats the one below.</summary>
    private void EnterDungeon()
    {
        // True sorts above false, so the dungeon that the open quest names wins; without such a
        // quest the first worthy row is taken, and null comes out when no row is worthy.
        var row = DataTable.I.GetDungeonDisplayDataList().Where(IsWorthAKey).MaxBy(row => row.Type == OpenQuest?.SubKind_Dungeon);
        if (!MayLeave || row is null || !OpenTab(UIGameTab.eTab.Dungeon))
            return;

        var record = UserContainer.Dungeon.Dungeons[row.Type];
        var banner = Hand.Find(UI.Dungeon!.Node, $"{nameof(UIGridCellDungeon)}_{row.Type}/EnterButton");
        // This comes before the key count is read, because IsWorthAKey also lets through a dungeon
        // with no key but a video to watch.
        if (record.WatchableAd)
            hand.Tap(banner);

        if (record.UsableKeyCount == 0 || hand.Open<UIDungeonEnter>(banner) is not { } door)
            return;

        bool climbs = LadderOf(row.Type).IsWorthTrying(record.Difficulty);
        // Below a step not worth trying he sweeps, which needs no battle; only where sweeping is
        // locked does he go on to fight HighestDifficulty again.
        if (!climbs && !UIDungeonEnter.IsSweepLock(row.Type))
        {
            hand.Tap(hand.Open<UIDungeonSweep>(Hand.Find(door, "SweepButton")), "SweepButton");
            return;
        }

        int wanted = climbs ? record.Difficulty : record.HighestDifficulty;
        var entry = door.Get<UIDungeonEnter>()!;
        // The search compares anew after each tap: from 7 to a wanted 5 it finds LeftButton twice,
        // then returns null and ends.
        TapAll(() => entry.Difficulty == wanted ? null : Hand.Find(door, entry.Difficulty < wanted ? "RightButton" : "LeftButton"));
        // A repeat of a beaten difficulty is not noted, since it tells nothing about the next one.
        if (hand.Tap(door, "EnterButton") && entry.IsClosing && climbs)
            LadderOf(row.Type).NoteTry(wanted);
    }

    /// <summary>
    /// With no difficulty beaten yet there is nothing to sweep or repeat, so then the key is worth
    /// spending only if the ladder allows the climb.
    /// </summary>
    private bool IsWorthAKey(DungeonDisplayData row) => !row.IsDungeonLock() && UserContainer.Dungeon.Dungeons[row.Type] is var record
        && (record.UsableKeyCount > 0 || (record.WatchableAd && hand.WatchesVideos))
        && (record.HighestDifficulty > 0 || LadderOf(row.Type).IsWorthTrying(record.Difficulty));

    private void TakeExam()
    {
        int next = UserContainer.Dungeon.ClearedTrialChamberTID + 1;
        var ladder = LadderOf(eBattleContent.TrialChamber);
        if (!IsOpen(eContentUnlock.DungeonTrialChamber) || next > DataTable.I.GetLastTrialChamber() || !ladder.IsWorthTrying(next)
            || !MayLeave || !OpenTab(UIGameTab.eTab.Dungeon))
            return;

        var hall = hand.Open<UITrialChamber>(Hand.Find(UI.Dungeon!.Node, "EnterTrialChamberButton"));
        if (hand.Tap(hall, $"{nameof(UIGridCellTrialChamber)}_{next}/ChallengeButton"))
            ladder.NoteTry(next);
    }

    private void JoinExpedition()
    {
        var record = UserContainer.UserExpedition;
        var ladder = LadderOf(eBattleContent.FarawayExpedition);
        // Makes one rising number of area and stage: area 2, stage 3 gives 2 * StagesPerArea + 3.
        // The stage returns to 0 when the area goes up, so each victory raises it by one.
        int step = record.PlayerCurrentArea * ExpeditionRoute.StagesPerArea + record.PlayerCurrentStage;
        if (!IsOpen(eContentUnlock.FarawayExpeditions) || !MayLeave || !record.Enterable || !ladder.IsWorthTrying(step)
            || (record.WatchableAd && !hand.WatchesVideos)
            || record.PlayerCurrentArea >= UserExpeditionData.MAX_AREA || !OpenEvent(eBulletinType.FarawayExpeditions))
            return;

        // The beacon lies inside the button of an area, so the search climbs from it to find which
        // area to enter.
        var area = Hand.Find(UI.Get<UIExpedition>()?.Node, "Beacon")?.GetAbove<UIExpeditionAreaButton>();
        if (hand.Tap(hand.Open<UIExpeditionInfo>(Hand.Find(area?.Node, "BoxButton")), "EnterButton"))
            ladder.NoteTry(step);
    }

    /// <summary>He is no puzzler: he goes there when a quest sends him, follows the lesson and leaves.</summary>
    private void VisitMinigame()
    {
        // Waits until the mini-game exists; after that Act follows a running lesson, and
        // FindWayToBattle taps the exit.
        if (OpenQuest is { Kind: eQuest.MinigamePlay } && IsOpen(eContentUnlock.Minigame) && OpenEvent(eBulletinType.Minigame))
            host.RunUntil(() => Glorbrin.Process.Existing is not null);
    }

    private bool OpenEvent(eBulletinType type) =>
        BulletinBoardManager.I.BulletinList.Exists(entry => entry.Data.Type1 == type && entry.IsActive())
        && hand.Tap(OpenFromDisplay<UIBulletinBoard>("EventButton"), $"{nameof(UIGridCellBulletin)}_{type}/OpenButton");
}
