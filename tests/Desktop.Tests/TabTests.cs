using System.Diagnostics;

namespace Quorvan.Tests;

public sealed class TabTests
{
    private const string Sample = "UIGame";

    private static readonly Rect Sheet = new(new Vector2(40, 400), new Vector2(1040, 1700));

    [LinuxFact]
    public void The_mouse_leads_through_every_tab_and_its_pages_and_back_to_the_battle()
    {
        var tabs = Rehearse();
        using var display = new VirtualDisplay();
        using var game = display.Start("--gallery", Sample);
        List<Snapshot> seen = [];
        foreach (var (tab, pages) in tabs)
        {
            seen.Add(Walk(display, picture => IsLit(picture, tab) && IsNew(picture), _ => tab).Within(Sheet));
            foreach (var page in pages.Skip(1))
                Walk(display, picture => IsLit(picture, tab) && IsLit(picture, page), picture => IsLit(picture, tab) ? page : tab);
        }

        Walk(display, picture => IsNew(picture) && !tabs.Exists(other => IsLit(picture, other.Tab)), _ => tabs[^1].Tab);
        display.CloseWindow();

        Assert.Equal(new Ending(0), game.WaitForEnd() with { Output = "" });

        bool IsNew(Snapshot picture) => seen.TrueForAll(other => picture.Within(Sheet).Differs(other) > 0.3);
    }

    private static bool IsLit(Snapshot picture, Rect tab) => picture.At(tab.At(new Vector2(0.08f, 0.6f))) is { X: > 0.85f, Y: > 0.6f };

    /// <summary>A second click would close a tab again, so each one gets twice the time of the one before to show its effect.</summary>
    private static Snapshot Walk(VirtualDisplay display, Func<Snapshot, bool> hasArrived, Func<Snapshot, Rect> nextButton)
    {
        var watch = Stopwatch.StartNew();
        var nextClick = TimeSpan.Zero;
        return display.WaitFor(picture =>
        {
            if (hasArrived(picture))
                return true;

            if (watch.Elapsed >= nextClick)
            {
                display.Click(nextButton(picture).Center);
                nextClick = 2 * watch.Elapsed + TimeSpan.FromSeconds(2);
            }

            return false;
        });
    }

    private static List<(Rect Tab, Rect[] Pages)> Rehearse()
    {
        using var host = new HeadlessHost();
        var opening = ScreenSample.Named(Sample)[0].Start();
        host.RunUntil(() => !opening.IsRunning);
        List<(Rect Tab, Rect[] Pages)> tabs = [];
        for (var tab = UIGameTab.eTab.Agit; tab < UIGameTab.eTab.Max; tab++)
        {
            host.Tap(UI.GameTab!.GetTab(tab));
            host.Run(1);
            var pages = Hand.Shown<UITabGroup>(UI.I.SubRoot).MaxBy(group => group.Node.WorldRect.Max.Y)?.Tabs ?? [];
            tabs.Add((PlaceOf(UI.GameTab.GetTab(tab)), [.. pages.Select(page => PlaceOf(page.Node))]));
        }

        Assert.Equal([0, 0, 5, 0, 3], tabs.Select(tab => tab.Pages.Length));
        return tabs;

        static Rect PlaceOf(Node node) => Rect.Around(VirtualDisplay.PointOf(node), node.Size);
    }
}
