/*
 * Plays the game screen's tabs twice: first in a headless host, to learn each tab's and page's
 * path and place, then in the real window with the mouse. The second pass trusts only the picture,
 * judging by lit buttons and by how much the sheet differs from those seen before.
 */
namespace Quorvan.Tests;

public sealed class TabTests
{
    private const string Sample = "UIGame";

    /// <summary>
    /// Corners in design units; in the 540 x 960 window this is 500 x 650 pixels from (20, 200).
    /// </summary>
    private static readonly Rect Sheet = new(new Vector2(40, 400), new Vector2(1040, 1700));

    [LinuxFact]
    public void The_mouse_leads_through_every_tab_and_its_pages_and_back_to_the_battle()
    {
        var tabs = Rehearse();
        using var display = new VirtualDisplay();
        using var player = new WindowPlayer(display, "--gallery", Sample);
        List<Snapshot> seen = [];
        foreach (var (tab, pages) in tabs)
        {
            player.Click(tab.Path);
            seen.Add(display.WaitFor(picture => IsLit(picture, tab) && IsNew(picture)).Within(Sheet));
            foreach (var page in pages.Skip(1))
            {
                player.Click(page.Path);
                display.WaitFor(picture => IsLit(picture, tab) && IsLit(picture, page));
            }
        }

        // Clicking the open tab again closes it, so no tab may stay lit and the sheet must match
        // none seen.
        player.Click(tabs[^1].Tab.Path);
        display.WaitFor(picture => IsNew(picture) && !tabs.Exists(other => IsLit(picture, other.Tab)));
        player.Close().AssertClean();

        bool IsNew(Snapshot picture) => seen.TrueForAll(other => picture.Within(Sheet).Differs(other) > 0.3);
    }

    private static bool IsLit(Snapshot picture, Target tab) =>
        picture.At(tab.Place.At(new Vector2(0.08f, 0.6f))) is { X: > 0.85f, Y: > 0.6f };

    private static List<(Target Tab, Target[] Pages)> Rehearse()
    {
        using var host = new HeadlessHost();
        var opening = ScreenSample.Named(Sample)[0].Start();
        host.RunUntil(() => !opening.IsRunning);
        List<(Target Tab, Target[] Pages)> tabs = [];
        for (var tab = UIGameTab.eTab.Agit; tab < UIGameTab.eTab.Max; tab++)
        {
            host.Tap(UI.GameTab!.GetTab(tab));
            host.Run(1);
            var pages = Hand.Shown<UITabGroup>(UI.I.SubRoot).MaxBy(group => group.Node.WorldRect.Max.Y)?.Tabs ?? [];
            tabs.Add((TargetOf(UI.GameTab.GetTab(tab)), [.. pages.Select(page => TargetOf(page.Node))]));
        }

        // Without this, a rehearsal that found no pages would let the test pass without clicking
        // one.
        Assert.Equal([0, 0, 5, 0, 3], tabs.Select(tab => tab.Pages.Length));
        return tabs;

        // Parent and name together form a path that the player's click can resolve.
        static Target TargetOf(Node node) => new($"{node.Parent!.Name}/{node.Name}", Rect.Around(VirtualDisplay.PointOf(node), node.Size));
    }

    private sealed record Target(string Path, Rect Place);
}
