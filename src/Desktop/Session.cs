using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>Sets up a run, with a window or without: opens assets and saves, prints the log and handles the signals to end.</summary>
internal sealed class Session : IDisposable
{
    private static readonly PosixSignal[] Endings = [PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP];

    private readonly PosixSignalRegistration[] signals;
    private volatile bool isAskedToEnd;

    public Session(Options options)
    {
        Options = options;
        OpenAssets();
        signals = Array.ConvertAll(Endings, signal => PosixSignalRegistration.Create(signal, OnSignal));
    }

    public Options Options { get; }

    public bool IsAskedToEnd => isAskedToEnd;

    public bool HasLoggedError { get; private set; }

    /// <summary>From any thread. The game then saves and ends after the running frame.</summary>
    public void AskToEnd() => isAskedToEnd = true;

    /// <summary>Applies the options to the stage that the host has opened, and prints what goes wrong on it.</summary>
    public void PrepareStage()
    {
        Log.Written += Print;
        if (Options.Seed is { } seed)
            Chance.Seed(seed);
        if (Options.Language is { } language)
            Localization.Locale = language;
        if (Options.IsDev)
            Global.ForceDev();
        Global.IsEditor = Options.IsEditor;
    }

    /// <summary>Starts the game, a sample or the gallery.</summary>
    public void Begin()
    {
        PrepareStage();
        if (Options.DataFolder is { } folder)
        {
            OpenStore(folder);
            OpenServices(folder);
        }

#if !PUBLISHED
        if (Options.Gallery is { } name)
        {
            GalleryStart.Open(name);
            return;
        }
#endif
        OpenTitle();
    }

    /// <summary>Between frames: a title that has failed would be a black window for ever.</summary>
    public static void CheckStart()
    {
        if (Launch.Failure is { } cause)
            throw CannotStart(cause);
    }

    public static StartFailure CannotStart(Exception cause) =>
        new($"The game cannot start; build or unpack it again. {cause.GetBaseException().Message.Split('\n')[0]}");

    /// <summary>Drops what cannot be written: a full disk or a closed terminal must not end the game.</summary>
    public static void PrintError(string line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
        }
    }

    /// <summary>After the quit, which has tried to save for the last time.</summary>
    public void CheckSaved()
    {
        if (Preferences.DiskFailure is FileHeldException held)
            throw new StartFailure($"Your latest progress is unsaved. {held.Message}");
        if (Preferences.IsDiskBehind)
            throw new StartFailure($"Your latest progress is unsaved: nothing could be written to {Options.DataFolder}. Is the disk full?");
    }

    public void Dispose() => Array.ForEach(signals, static signal => signal.Dispose());

    private void OpenTitle()
    {
        try
        {
            _ = DataTable.I;
            Launch.Title(Options.Language);
        }
        catch (Exception cause)
        {
            throw CannotStart(cause);
        }
    }

    private static void OpenAssets()
    {
        try
        {
            _ = AssetLibrary.Current;
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            throw new StartFailure($"The game's assets in {AssetLibrary.ShippedFolder} are missing or damaged; build or unpack it again.");
        }
    }

    private static void OpenStore(string folder)
    {
        try
        {
            Preferences.Use(new FileStore(folder));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure(failure.Message);
        }
    }

    /// <summary>What would be outside services keeps its files beside the save.</summary>
    private void OpenServices(string folder)
    {
        var settings = Stage.Provide(ServiceSettings.Read(folder));
        if (Options.Cloud is not null || !settings.IsDamaged)
            new CloudFolder(folder, Options.Cloud ?? settings.CloudFolder) { IsInline = Options.Simulate is not null }.Provide();
        Stage.Provide(new EventJournal(folder));
        Stage.Provide<INotificationService>(new ReminderList(folder));
    }

    private void Print(LogLine line)
    {
        HasLoggedError |= line.Level == LogLevel.Error;
        if (line.Level != LogLevel.Info)
            PrintError(line.ToString());
    }

    /// <summary>The game gets to save first. Only a second Ctrl+C, for a program that hangs, ends it on the spot.</summary>
    private void OnSignal(PosixSignalContext signal)
    {
        signal.Cancel = !isAskedToEnd || signal.Signal != PosixSignal.SIGINT;
        isAskedToEnd = true;
    }
}
