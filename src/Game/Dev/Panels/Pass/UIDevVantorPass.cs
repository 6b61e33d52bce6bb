/*
 * Edits the running season pass: payment, progress, experience and its end. Most buttons go
 * through WireEdit, which adds a redraw to the season check of the base panel's Wire. End uses
 * Wire directly, as it closes the screen instead of redrawing it. The toggle sets a flag on
 * PassManager, not on the season.
 */
namespace Quorvan;

/// <summary>Starts the season over, ends it, or jumps through its levels.</summary>
public sealed class UIDevVantorPass : DevSeasonPanel
{
    [Bind] private readonly Button ResetPassPaid = null!;
    [Bind] private readonly Button ResetPassReceived = null!;
    [Bind] private readonly Button EndCurrentSeason = null!;
    [Bind] private readonly UIDevToggleValue OpenLevelUpByCash = null!;
    [Bind] private readonly Button level1 = null!;
    [Bind] private readonly Button level3 = null!;
    [Bind] private readonly Button level10 = null!;
    [Bind] private readonly Button level30 = null!;
    [Bind] private readonly Button level50 = null!;

    protected override void Start()
    {
        WireEdit(ResetPassPaid, season => season.IsPaid = false);
        WireEdit(ResetPassReceived, StartOver);
        Wire(EndCurrentSeason, End);
        WireEdit(level1, season => season.SetExp(KillsPerLevel));
        // Total experience is the level times the bosses per level: at 10 bosses a level this sets
        // 30. ResetLevel keeps the same rule with 1 level.
        WireEdit(level3, season => season.SetExp(3 * KillsPerLevel));
        WireEdit(level10, season => season.SetExp(10 * KillsPerLevel));
        WireEdit(level30, season => season.SetExp(30 * KillsPerLevel));
        WireEdit(level50, season => season.SetExp(50 * KillsPerLevel));
        // Takes over the manager's flag without raising the event, so opening the panel causes no
        // redraw.
        OpenLevelUpByCash.SetValueWithoutEvent(PassManager.I.CanLevelUpBeOpenedByDevWithCash);
        OpenLevelUpByCash.OnToggle = isOpen =>
        {
            PassManager.I.CanLevelUpBeOpenedByDevWithCash = isOpen;
            Redraw();
        };
    }

    private static void Redraw() => PassManager.I.UIRefresh(isVantorPass: true, useRefreshViewScroll: false, renewCategory: true);

    private static void WireEdit(Button button, Action<UserVantorPassPart> edit) => Wire(button, season =>
    {
        edit(season);
        Redraw();
    });

    private static void StartOver(UserVantorPassPart season)
    {
        // Must come before ResetLevel, since it leaves the level at 0 and the season starts at 1.
        UIDevPass.StartOver(season);
        ResetLevel(season);
        ResetDay(season);
        // The quest count for the season's level has to agree with the level just set.
        UserContainer.Pass.PassQuestCounts[eQuest.VantorPassLevel] = 1;
        season.CurrentRepeatRewardCount = 0;
        season.ReceivedRepeatRewardCount = 0;
    }

    /// <summary>The next season runs until the dates are read again: at the next load or daily reset.</summary>
    private static void End(UserVantorPassPart season)
    {
        // Unclaimed rewards go out while the season still counts as started; the flags change
        // after that.
        season.SendUnclaimedRewardsByMail();
        season.IsEnded = true;
        season.IsStarted = false;
        // Seasons follow each other by group number; after the last one none is started.
        UserContainer.Pass.VantorPassContainer.GetValueOrDefault(season.Group + 1)?.IsStarted = true;
        // Only a player who has the season screen open sees it close and gets the popup.
        if (UI.UIVantorPass is not { IsActive: true } screen)
            return;

        screen.SetActive(false);
        Popup.I.Show("popup_event_end");
    }
}
