/*
 * Measures the battle display by itself. ShowDisplay loads the player, fills the skill slots and
 * hides the parts of the battle that have no UI, and each benchmark builds on that before it
 * returns the action to be measured. The frames are drawn to a BlankSurface, except in the one
 * benchmark that only steps the host.
 */
namespace Quorvan.Tests;

/// <summary>The battle display of a player with all six skills, drawing included, with the battlefield taken away.</summary>
public static class DisplayBenchmarks
{
    [Benchmark]
    public static Action The_battle_display_when_nothing_changes(HeadlessHost host)
    {
        ShowDisplay(host);
        return BlankSurface.FrameOf(host);
    }

    [Benchmark]
    public static Action The_battle_display_when_nothing_changes_without_drawing(HeadlessHost host)
    {
        ShowDisplay(host);
        return () => host.Step();
    }

    /// <summary>Far more than a real fight asks: every frame a coin lands, the boss is hit and the clock moves.</summary>
    [Benchmark]
    public static Action The_battle_display_in_a_boss_fight(HeadlessHost host)
    {
        var display = ShowDisplay(host);
        var frame = BlankSurface.FrameOf(host);
        display.InitBossHealth("", 3);
        display.ShowBossHealth();
        return () =>
        {
            // Runs from 600 down to 1 and starts again, so neither the time nor the boss's health
            // reaches zero.
            long left = 600 - Clock.Frame % 600;
            UserContainer.I.AddGold(7);
            display.SetTime(left / 600f);
            display.SetBossHealth(left / 600f, left.ToText());
            frame();
        };
    }

    [Benchmark]
    public static Action A_frame_that_buys_an_upgrade(HeadlessHost host)
    {
        var button = ShowDisplay(host).Node.GetBelow<UILongPressButton>()!;
        var frame = BlankSurface.FrameOf(host);
        GameProcess.I.Heroes.Clear();
        return () =>
        {
            // Put back whenever the frame number is a multiple of 100, so that the level cannot
            // climb without end during a long measurement.
            if (Clock.Frame % 100 == 0)
                UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, 500);
            // Refilled before each purchase, so that earlier ones do not use up the gold.
            UserContainer.I.SetGold(long.MaxValue / 2);
            // The button's update is called directly, so no press has to be simulated.
            button.OnUpdate!();
            frame();
        };
    }

    private static UIGame ShowDisplay(HeadlessHost host)
    {
        UserContainer.I.Load();
        UserContainer.I.BasicUpgrade.SetLevel(eStatus.Attack, 500);
        var arena = new Arena(host);
        for (int slot = 0; slot < GameDef.SKILL_SLOT; slot++)
            arena.Equip(slot, 1001 + slot);

        foreach (var part in arena.Battle.Node.Children.Where(part => part.Get<UI>() is null))
            part.SetActive(false);
        arena.Battle.IsEnabled = false;
        host.Run(1);
        return UI.Game!;
    }
}
