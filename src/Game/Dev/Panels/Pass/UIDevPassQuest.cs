/*
 * Adds boss kills to the running season, or resets its level or its day with the base panel's
 * methods. The six kill buttons share WireKills and differ only in their number.
 */
namespace Quorvan;

/// <summary>Counts beaten bosses for the season, or takes its level or its day back.</summary>
public sealed class UIDevPassQuest : DevSeasonPanel
{
    [Bind] private readonly Button ResetVantorPassLevel = null!;
    [Bind] private readonly Button ResetVantorQuest = null!;
    [Bind] private readonly Button Button_1 = null!;
    [Bind] private readonly Button Button_3 = null!;
    [Bind] private readonly Button Button_5 = null!;
    [Bind] private readonly Button Button_10 = null!;
    [Bind] private readonly Button Button_20 = null!;
    [Bind] private readonly Button Button_30 = null!;

    protected override void Start()
    {
        Wire(ResetVantorPassLevel, ResetLevel);
        Wire(ResetVantorQuest, ResetDay);
        WireKills(Button_1, 1);
        WireKills(Button_3, 3);
        WireKills(Button_5, 5);
        WireKills(Button_10, 10);
        WireKills(Button_20, 20);
        WireKills(Button_30, 30);
    }

    private static void WireKills(Button button, int kills) => Wire(button, season =>
    {
        // Kills are added one by one, so each passes through AddExp as a single boss would:
        // Button_5 makes five calls.
        for (int i = 0; i < kills; i++)
            season.AddExp();
        // One redraw after the loop is enough for all the kills.
        UI.UIVantorPass?.Refresh(useRefreshViewScroll: false);
    });
}
