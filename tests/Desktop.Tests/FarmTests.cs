/*
 * Merges two fairies in the real program on a virtual display. A save with two equal fairies is
 * written first, the program starts on it, and the mouse drags one onto the other. Positions come
 * from the running process through the player's probe, while the outcome is read from the save on
 * disk.
 */
namespace Quorvan.Tests;

/// <summary>The fairy farm in the real program, with the mouse.</summary>
public sealed class FarmTests
{
    /// <summary>
    /// Inside a probe's lambda this is evaluated in the game's process, not in the test's.
    /// </summary>
    private static FairyController Field => FairyFarm.I.Controller!;

    [LinuxFact]
    public void A_fairy_dragged_onto_her_twin_becomes_the_next_level()
    {
        using var folder = new TemporaryFolder();
        SavedPlayer.Write(folder.Path, () =>
        {
            UserContainer.Fairy.FieldTIDs = [1, 1];
            UserContainer.Fairy.DiscoveredFairyLevel = 1;
        });

        using var display = new VirtualDisplay();
        using var player = new WindowPlayer(display, "--data", folder.Path, "--seed", "1");
        player.Click("StartButton");
        player.WaitUntil(static _ => GameProcess.Existing is { IsGameLoaded: true });
        player.Click(player.Probe.Ask(static _ => $"UIGameTab/{UI.GameTab!.GetTab(UIGameTab.eTab.Fairy).Name}"));

        // Sorted fairies stand side by side and rest for a while.
        player.Click("SortButton");
        // The long wait that is left keeps both fairies in place while their positions are read
        // and the drag is made.
        player.WaitUntil(static _ => Field.Fairies.All(fairy => fairy is { IsReachable: true, MoveWaitTime: > 8 }));
        display.WaitFor(IsLawn);
        var twins = player.Probe.Ask(static _ => Field.Fairies.Select(fairy => VirtualDisplay.PointOf(fairy.Node)).ToArray());
        player.Drag(twins[0], twins[1]);

        display.WaitFor(_ => Saved().DiscoveredFairyLevel == 2);
        Assert.Equal([2], Saved().FieldTIDs);

        UserFairyData Saved() => RecordText.Read<UserFairyData>(StateFile.Read(folder.File("preferences"))!["user_data_fairy"]);
    }

    private static bool IsLawn(Snapshot picture) => picture.At(new Vector2(1000, 1050)) is { X: > 0.6f and < 0.85f, Y: > 0.7f, Z: < 0.55f };
}
