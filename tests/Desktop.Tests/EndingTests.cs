/*
 * Ends the real program in three ways: by killing its display server, by asking while that server
 * is stopped, and by asking while a sound server gives no answer. The first two start through Play
 * and compare the time in the save before and after; the third loads no player and checks the exit
 * code.
 */
using System.Net.Sockets;

namespace Quorvan.Tests;

/// <summary>However the real program has to end, its progress is saved first.</summary>
public sealed class EndingTests : IDisposable
{
    private readonly TemporaryFolder folder = new();
    private readonly VirtualDisplay display = new();

    /// <summary>
    /// Reads the file anew at each call, so that two reads can be compared; a save without the
    /// record throws.
    /// </summary>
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

    /// <summary>One that is stopped keeps a picture for ever, as a covered window or a sleeping monitor does for a while.</summary>
    [LinuxFact]
    public void A_display_that_takes_no_picture_holds_up_neither_the_battle_nor_the_end()
    {
        using var player = Play();
        display.SignalServer("STOP");
        // The lambda in the wait is static and captures nothing, so the target travels as text:
        // frame 1000 makes "1200", and the wait ends at 1201 or later.
        long end = player.Probe.Ask(static _ => Clock.Frame) + 200;
        player.WaitUntil(static end => Clock.Frame > long.Parse(end), $"{end}");

        // Taken after those frames and right before the request, so that a save from earlier in
        // the battle cannot pass for the last one.
        var stopped = LastPlayed;
        player.Program.AskToEnd();
        player.Program.WaitForEnd(TimeSpan.FromSeconds(20)).AssertClean();
        Assert.True(LastPlayed > stopped);
    }

    [LinuxFact]
    public void A_sound_server_that_hangs_does_not_hold_up_the_end()
    {
        string path = folder.File("sound");
        using var server = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        server.Bind(new UnixDomainSocketEndPoint(path));
        server.Listen();
        string[] command = ["env", "SDL_AUDIODRIVER=pulseaudio", $"PULSE_SERVER=unix:{path}", .. RealProgram.Built];
        using var game = new RealProgram(display, command, ["--gallery"]);
        // Waits up to 20 seconds for the program to connect; nobody accepts the connection, so it
        // gets no answer.
        server.Poll(TimeSpan.FromSeconds(20), SelectMode.SelectRead);

        game.AskToEnd();
        Assert.Equal(0, game.WaitForEnd(TimeSpan.FromSeconds(10)).ExitCode);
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
