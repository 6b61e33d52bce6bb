namespace Quorvan.Tests;

/// <summary>The fairy farm in the real program, with the mouse.</summary>
public sealed class FarmTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private readonly VirtualDisplay display = new();

    private string SaveFile => Path.Combine(folder.Path, "preferences");
    private UserFairyData Saved => RecordText.Read<UserFairyData>(StateFile.Read(SaveFile)!["user_data_fairy"]);

    public void Dispose()
    {
        display.Dispose();
        folder.Dispose();
    }

    [LinuxFact]
    public void A_fairy_dragged_onto_her_twin_becomes_the_next_level()
    {
        var (tab, sort, first, second) = Rehearse();
        using var game = display.Start("--data", folder.Path, "--seed", "1");

        // Popups may greet the player, and a fairy may stroll off on a slow machine: try until the discovery is saved.
        display.WaitFor(picture =>
        {
            if (!IsLawn(picture))
            {
                display.Press("Escape");
                Thread.Sleep(TimeSpan.FromSeconds(1));
                display.Click(tab);
            }

            Thread.Sleep(TimeSpan.FromSeconds(1));
            display.Click(sort);
            Thread.Sleep(TimeSpan.FromSeconds(1));
            display.Drag(first, second);
            return Saved.DiscoveredFairyLevel == 2;
        });

        Assert.Equal([2], Saved.FieldTIDs);
    }

    private static bool IsLawn(Snapshot picture) => picture.At(new Vector2(1000, 1050)) is { X: > 0.6f and < 0.85f, Y: > 0.7f, Z: < 0.55f };

    /// <summary>Saves a player with two fairies, and finds out where they stand when they are sorted.</summary>
    private (Vector2 Tab, Vector2 Sort, Vector2 First, Vector2 Second) Rehearse()
    {
        var store = new MemoryStore();
        using var host = new HeadlessHost { Now = DateTime.Now };
        Launch.Prepare();
        Preferences.Use(store);
        UserContainer.I.CoLoad().MoveNext();
        AdvancedPlayer.Become();
        UserContainer.Fairy.FieldTIDs = [1, 1];
        UserContainer.Fairy.DiscoveredFairyLevel = 1;
        UserContainer.I.Save(false);
        StateFile.Write(SaveFile, store.Read());

        Scenes.Load("Game");
        host.RunUntil(() => GameProcess.Existing is { IsGameLoaded: true });
        UI.GameTab!.SelectTab(UIGameTab.eTab.Fairy);
        var field = FairyFarm.I.Controller!;
        field.Sort(ascending: false);
        host.Run(1);
        return (VirtualDisplay.PointOf(UI.GameTab.GetTab(UIGameTab.eTab.Fairy)), VirtualDisplay.PointOf(host.Find("SortButton")),
            VirtualDisplay.PointOf(field.Fairies[0].Node), VirtualDisplay.PointOf(field.Fairies[1].Node));
    }
}
