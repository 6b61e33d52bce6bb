/*
 * Each benchmark hands Opening a popup type and a way to show it. Opening first brings an advanced
 * player into a running battle and mutes its time, then returns an action that shows the popup,
 * draws frames until it is there and closes it again.
 */
namespace Quorvan.Tests;

/// <summary>The largest screens of the kingdom and the dungeons: all frames of an opening together, drawing included.</summary>
public static class KingdomBenchmarks
{
    [Benchmark]
    public static Action Opening_the_whole_research_tree(HeadlessHost host) =>
        Opening<UILab>(host, lab => lab.Show(), isReady: lab => lab.Inited);

    [Benchmark]
    public static Action Opening_a_page_of_the_academy(HeadlessHost host) => Opening<UIBattleAcademy>(host, academy => academy.Show());

    [Benchmark]
    public static Action Opening_the_exam_hall_with_every_chamber_cleared(HeadlessHost host) => Opening<UITrialChamber>(host, hall =>
    {
        GameProcess.I.LastClearedTrialChamberTID = UserContainer.Dungeon.ClearedTrialChamberTID = DataTable.I.GetLastTrialChamber();
        hall.Show();
    });

    [Benchmark]
    public static Action Opening_meditation(HeadlessHost host) => Opening<UIMeditation>(host, lake => lake.Show(withTween: true));

    private static Action Opening<T>(HeadlessHost host, Action<T> show, Func<T, bool>? isReady = null) where T : UIBase
    {
        UserContainer.I.Load();
        AdvancedPlayer.Become();
        Scenes.Load("Game");
        host.RunUntil(() => GameProcess.Existing is { IsWaveActive: true });
        GameProcess.I.SetTimeMute(true);

        var frame = BlankSurface.FrameOf(host);
        return () =>
        {
            UI.ShowPopup(show);
            // Without isReady the comparison is null == false, which is not true, so the loop ends
            // as soon as the popup exists; the research tree must also be Inited.
            while (UI.Get<T>() is not { } popup || isReady?.Invoke(popup) == false)
                frame();
            // Leaves no popup behind, so that the next run has to open it anew.
            UI.I.CloseUIs();
        };
    }
}
