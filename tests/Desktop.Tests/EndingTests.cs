namespace Quorvan.Tests;

/// <summary>However the real program has to end, its progress is saved first.</summary>
public sealed class EndingTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private readonly VirtualDisplay display = new();

    private DateTime LastPlayed =>
        RecordText.Read<UserBasicData>(StateFile.Read(folder.File("preferences"))!["user_data_basic"]).LastPlayedTime;

    public void Dispose()
    {
        display.Dispose();
        folder.Dispose();
    }

    [LinuxFact]
    public void A_display_that_goes_away_takes_no_progress_with_it()
    {
        using var player = Play();
        var gone = LastPlayed;
        display.SignalServer("KILL");
        player.Program.WaitForEnd();

        Assert.True(LastPlayed > gone);
    }

    /// <summary>A display that is stopped looks to the program like a driver that hangs.</summary>
    [LinuxFact]
    public void A_game_that_waits_for_a_hanging_driver_saves_as_soon_as_it_is_asked_to_end()
    {
        using var player = Play();
        display.SignalServer("STOP");
        Thread.Sleep(500);
        var stopped = LastPlayed;
        player.Program.AskToEnd();
        Assert.True(SpinWait.SpinUntil(() => LastPlayed > stopped, TimeSpan.FromSeconds(20)), "Nothing was saved while the driver hung.");

        display.SignalServer("CONT");
        player.Program.WaitForEnd().AssertClean();
    }

    private WindowPlayer Play()
    {
        SavedPlayer.Write(folder.Path);
        var player = new WindowPlayer(display, "--data", folder.Path);
        player.Click("StartButton");
        player.WaitUntil(static _ => GameProcess.Existing is { IsGameLoaded: true });
        return player;
    }
}
