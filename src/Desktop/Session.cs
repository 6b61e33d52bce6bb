using System.Runtime.InteropServices;

namespace Quorvan.Desktop;

/// <summary>What a run needs with and without a window: its assets, its store, its log, and an ear for the system's request to end.</summary>
internal sealed class Session : IDisposable
{
    private readonly PosixSignalRegistration[] signals;
    private volatile bool isAskedToEnd;

    public Session(Options options)
    {
        Options = options;
        if (!File.Exists(Path.Combine(AssetLibrary.ShippedFolder, AssetLibrary.IndexFile)))
            throw new StartFailure($"The game's assets are missing from {AssetLibrary.ShippedFolder}; build or unpack it again.");

        signals = Array.ConvertAll([PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, Hear));
    }

    public Options Options { get; }

    public bool IsAskedToEnd => isAskedToEnd;

    private static IEnumerable<string> PageNames => Gallery.FindPages().Select(page => page.Name);

    /// <summary>Starts the game, or the gallery, on the stage that the host has opened.</summary>
    public void Begin()
    {
        Log.Written += static line =>
        {
            if (line.Level != LogLevel.Info)
                Console.Error.WriteLine(line);
        };

        if (Options.Seed is { } seed)
            Chance.Seed(seed);

        if (Options.DataFolder is { } folder)
            OpenStore(folder);
        if (Options.Language is { } language)
            Localization.Locale = language;

        if (Options.Gallery is null)
            Launch.Title(Options.Language);
        else if (!Gallery.Open(Options.Gallery))
            throw new StartFailure($"'{Options.Gallery}' is no layout and no page; the pages are {string.Join(", ", PageNames)}.", exitCode: 2);
    }

    public void Dispose() => Array.ForEach(signals, static signal => signal.Dispose());

    private static void OpenStore(string folder)
    {
        try
        {
            Preferences.Use(new FileStore(folder));
            Stage.Provide<ICloudSave>(new FolderCloudSave(Path.Combine(folder, "cloud")));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            throw new StartFailure(failure.Message);
        }
    }

    /// <summary>The first request lets the game save; a second one, to a program that hangs, is left to the system.</summary>
    private void Hear(PosixSignalContext signal) => (signal.Cancel, isAskedToEnd) = (!isAskedToEnd, true);
}
