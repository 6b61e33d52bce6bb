/*
 * Measures frames of the character tab in several states. Each benchmark first calls
 * OwnEverything, which loads the player, fills the collections, starts the game scene and then
 * hides the battle. It returns the action to be measured, so what happens before the return is
 * only preparation.
 */
using eTab = Quorvan.UICharacter.eTab;

namespace Quorvan.Tests;

/// <summary>The character tab of a player who owns everything and can level all of it, drawing included, with the battle hidden.</summary>
public static class CharacterBenchmarks
{
    [Benchmark]
    public static Action A_frame_before_the_character_tab_was_ever_opened(HeadlessHost host)
    {
        OwnEverything(host);
        return BlankSurface.FrameOf(host);
    }

    [Benchmark]
    public static Action A_frame_after_all_its_pages_were_seen_and_closed(HeadlessHost host)
    {
        OwnEverything(host);
        // Each page is opened and run for a while, so that it has really been shown before the tab
        // is closed.
        for (var page = eTab.Gear; page < eTab.Max; page++)
        {
            CharacterSamples.Open(page);
            host.Run(0.5f);
        }

        UI.GameTab!.SelectTab(UIGameTab.eTab.None);
        return BlankSurface.FrameOf(host);
    }

    [Benchmark]
    public static Action A_frame_of_the_open_skill_page(HeadlessHost host)
    {
        OwnEverything(host);
        CharacterSamples.Open(eTab.Skill);
        return BlankSurface.FrameOf(host);
    }

    [Benchmark]
    public static Action A_frame_that_opens_the_character_tab(HeadlessHost host)
    {
        OwnEverything(host);
        var frame = BlankSurface.FrameOf(host);
        return () =>
        {
            CharacterSamples.Open(eTab.Gear);
            frame();
            // Closed again inside the action, so that the next run has to open it anew.
            UI.GameTab!.SelectTab(UIGameTab.eTab.None);
        };
    }

    [Benchmark]
    public static Action A_frame_that_turns_a_page_of_the_character_tab(HeadlessHost host)
    {
        OwnEverything(host);
        var frame = BlankSurface.FrameOf(host);
        return () =>
        {
            // The remainder goes through the pages from 0 to Max - 1 as the frames count up.
            CharacterSamples.Open((eTab)(Clock.Frame % (int)eTab.Max));
            frame();
        };
    }

    private static void OwnEverything(HeadlessHost host)
    {
        var user = UserContainer.I;
        user.Load();
        AdvancedPlayer.Become();
        IEnumerable<UserItemPart> items = [.. UserContainer.Gear.Parts, .. UserContainer.Skill.Parts, .. UserContainer.Buddy.Parts];
        foreach (var item in items)
            item.Give(50);
        UserContainer.Costume.Parts.ForEach(costume => costume.SetLevel(10, forDev: true));
        UserContainer.Treasure.DEBUG_OwnAll(5);

        Scenes.Load("Game");
        // The battle is hidden only once a wave is active. Parts with a UI are left as they are,
        // since they are what is measured.
        host.RunUntil(() => GameProcess.Existing is { IsWaveActive: true });
        foreach (var part in GameProcess.I.Node.Children.Where(part => part.Get<UI>() is null))
            part.SetActive(false);
        GameProcess.I.IsEnabled = false;
        host.Run(3);
    }
}
