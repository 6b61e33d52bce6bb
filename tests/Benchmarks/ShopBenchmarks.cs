/*
 * Enter brings the advanced player into a muted battle and returns the action that draws a frame,
 * around which most of the benchmarks build their own. The shop and the season are closed again in
 * the run that opened them, so that the next one has to open them anew.
 */
namespace Quorvan.Tests;

/// <summary>The heaviest frames of the shop and the passes, for the advanced player with his battle paused.</summary>
public static class ShopBenchmarks
{
    [Benchmark]
    public static Action Opening_and_closing_the_shop(HeadlessHost host)
    {
        var frame = Enter(host);
        return () =>
        {
            UI.GameTab!.SelectTab(UIGameTab.eTab.Shop);
            frame();
            UI.GameTab.SelectTab(UIGameTab.eTab.None);
        };
    }

    [Benchmark]
    public static Action Opening_and_closing_a_season_of_100_levels(HeadlessHost host)
    {
        var frame = Enter(host);
        return () =>
        {
            UI.Game!.OnClickVantorPass();
            frame();
            UI.UIVantorPass?.SetActive(false);
        };
    }

    [Benchmark]
    public static Action Turning_to_the_longest_list_of_odds(HeadlessHost host)
    {
        var frame = Enter(host);
        UI.ShowPopup<UIShopGachaRate>(popup => popup.Show(eCategory.Gear, 1));
        host.Run(1);
        return () =>
        {
            UI.Get<UIShopGachaRate>()!.Refresh(UserContainer.Shop.Gachas[eCategory.Gear].LastData.Level - 1);
            frame();
        };
    }

    /// <summary>With its save, and without its reveal.</summary>
    [Benchmark]
    public static Action The_largest_draw(HeadlessHost host)
    {
        // The frame is dropped: the run is the draw alone, without a picture.
        Enter(host);
        return () => UserContainer.I.Gacha(eCategory.Gear, eGachaQuantity.Large, isFree: true);
    }

    [Benchmark]
    public static Action A_frame_of_the_largest_automatic_draws(HeadlessHost host)
    {
        var frame = Enter(host);
        // Enough currency that the automatic draws do not stop for want of it while frames are
        // measured.
        UserContainer.I.Set(eCurrency.GachaGear, int.MaxValue);
        UI.UIShop!.Node.GetBelow<UIGridCellShopGacha>()!.StartGacha(eGachaQuantity.Large);
        // The button shows some time after the first draw has started, and a tap before that would
        // not reach it.
        host.RunUntil(() => host.IsShown("AutoGachaButton"), limitSeconds: 60);
        host.Run(1);
        host.Tap("AutoGachaButton");
        return frame;
    }

    private static Action Enter(HeadlessHost host)
    {
        UserContainer.I.Load();
        // The account and the gear draw are set up before the scene loads, so that the game starts
        // with them.
        UserContainer.UserAccount.AttendanceCount = 200;
        AdvancedPlayer.Become();
        var gear = UserContainer.Shop.Gachas[eCategory.Gear];
        gear.AdsCumulativeChance = 200;
        gear.SetExp(200_000);
        gear.SetNumbers();

        Scenes.Load("Game");
        // Waits for a running wave before muting time, so that the setup ends in the same state
        // for each benchmark.
        host.RunUntil(() => GameProcess.Existing is { IsWaveActive: true });
        GameProcess.I.SetTimeMute(true);
        return BlankSurface.FrameOf(host);
    }
}
