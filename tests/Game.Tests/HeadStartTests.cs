using System.Reflection;

namespace Quorvan.Tests;

public sealed class HeadStartTests
{
    /// <summary>A window does this on other threads, where touching the stage would race with the game.</summary>
    [Fact]
    public void Planning_the_first_layouts_and_reading_the_tables_needs_no_stage()
    {
        Launch.Prepare();
        var library = AssetLibrary.Current;
        Stage.Current.Dispose();

        _ = new DataTable(DataTable.ReadShipped);
        foreach (string key in Launch.FirstLayouts)
            Template.Read(key, library.ReadBytes(library.Entry(Template.Kind, key)!)).PlanAhead();

        Assert.Null(typeof(Stage).GetField("current", BindingFlags.NonPublic | BindingFlags.Static)!.GetValue(null));
    }

    /// <summary>Each page that is missing holds the first picture up, and so does each that it does not show.</summary>
    [Fact]
    public void The_pages_read_for_the_title_are_those_of_its_first_picture()
    {
        using var game = new GameRun();

        game.Host.Step();

        Assert.Equal(Launch.TitlePages.ToHashSet(), game.Host.Draw().Quads.Select(quad => quad.Page).ToHashSet());
    }

    [Fact]
    public void The_pages_read_for_the_battle_hold_the_land_that_the_player_has_reached()
    {
        using var game = new GameRun();
        game.PassTitle();
        UserContainer.Basic.Stage = 95;
        var pages = Launch.BattlePages.ToList();

        game.Tap("StartButton");
        game.WaitForScene("Game");

        var land = Scenes.Root.GetAllBelow<MapScroller>().Select(strip => strip.Sprite.Page).ToList();
        Assert.NotEmpty(land);
        Assert.Subset(pages.ToHashSet(), land.ToHashSet());
    }
}
