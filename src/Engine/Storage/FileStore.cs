namespace Quorvan.Engine;

/// <summary>
/// Preferences in a folder, written on a worker thread. The newest state lies there twice, so that one damaged file costs nothing,
/// and the state before it once. Only one running program can lock a folder.
/// </summary>
public sealed class FileStore : IPreferenceStore, IDisposable
{
    private readonly string main, copy, earlier;
    private readonly FileStream fileLock;
    private readonly SynchronizationContext mainThread = Tasks.MainThread;
    private readonly Lock handOver = new();
    private Task writing = Task.CompletedTask;
    private (Dictionary<string, string> State, bool ForgetsEarlier)? waiting;
    private bool owesForgetting;
    private Exception? unreported;
    private volatile Exception? failure;

    /// <exception cref="IOException">The folder cannot be used; the message is meant for the player.</exception>
    public FileStore(string folder)
    {
        Folder = Path.GetFullPath(folder);
        main = Path.Combine(Folder, "preferences");
        copy = main + ".copy";
        earlier = main + ".earlier";
        fileLock = AcquireLock(Folder);
    }

    public string Folder { get; }
    public Exception? Failure => failure;
    public bool HasSetAside { get; set; }

    /// <summary>How this system says that another program holds a file.</summary>
    private static int LockedCode => OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35;

    private string[] Files => [main, copy, earlier];
    private string? NewestFile => Array.Find(Files, File.Exists);

    public Dictionary<string, string> Read()
    {
        Finish();
        while (NewestFile is { } file)
        {
            try
            {
                if (StateFile.Read(file) is { } state)
                    return state;
            }
            catch (Exception cause) when (cause is IOException or UnauthorizedAccessException && Array.Exists(Files, IsSound))
            {
                // Without a sound file the failure stops the start: these may be whole, and a new game would be the greater harm.
                SetAside(cause.Message);
                continue;
            }

            SetAside("the file is damaged");
        }

        return [];
    }

    public void Write(Dictionary<string, string> state, bool forgetsEarlier)
    {
        lock (handOver)
        {
            // A state that is still waiting for a slow disk is simply overtaken.
            if (waiting is null)
                writing = writing.ContinueWith(_ => WriteWaiting(), TaskScheduler.Default);
            waiting = (state, forgetsEarlier || waiting is { ForgetsEarlier: true });
        }
    }

    public void SetAside(string reason)
    {
        Finish();
        if (NewestFile is not { } file)
            return;

        string aside = Enumerable.Range(1, int.MaxValue).Select(number => $"{main}.set-aside-{number}").First(path => !Path.Exists(path));
        PatientFile.Move(file, aside, overwrite: false);
        HasSetAside = true;
        Log.Warning($"[STORE] {Path.GetFileName(file)} cannot be used ({reason}); it is kept as {aside}");
    }

    public void Finish()
    {
        writing.Wait();
        ReportFailure();
    }

    public void Dispose()
    {
        writing.Wait();
        fileLock.Dispose();
    }

    private static bool IsSound(string file)
    {
        try
        {
            return StateFile.Read(file) is not null;
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    /// <summary>The system gives the lock back however the program ends.</summary>
    private static FileStream AcquireLock(string folder)
    {
        string path = Path.Combine(folder, "lock");
        try
        {
            PrivateFile.CreateFolder(folder);
            return PrivateFile.Open(path, FileMode.OpenOrCreate);
        }
        catch (IOException cause) when (cause.HResult == LockedCode)
        {
            throw new IOException($"Another copy of the program is using the saves in {folder}. Close that one first.", cause);
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            throw new IOException($"Saves cannot be kept in {folder}: {cause.Message}", cause);
        }
    }

    private void WriteWaiting()
    {
        Dictionary<string, string> state;
        lock (handOver)
        {
            (state, bool forgetsEarlier) = waiting!.Value;
            owesForgetting |= forgetsEarlier;
            waiting = null;
        }

        // Wherever this is cut off, the first of the three files that exists is whole and the newest.
        bool isWritten = false;
        try
        {
            StateFile.Write(main, state);
            isWritten = true;
            WriteCopy(state);
            failure = null;
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            failure = isWritten ? null : cause;
            Volatile.Write(ref unreported, cause);
            mainThread.Post(_ => ReportFailure(), null);
        }
    }

    private void WriteCopy(Dictionary<string, string> state)
    {
        if (File.Exists(copy))
            PatientFile.Move(copy, earlier, overwrite: true);
        if (owesForgetting)
            PatientFile.Delete(earlier);
        owesForgetting = false;
        StateFile.Write(copy, state);
    }

    private void ReportFailure()
    {
        if (Interlocked.Exchange(ref unreported, null) is { } cause)
            Log.Warning($"[STORE] Saving in {Folder} failed; the last save is untouched and the next one tries again: {cause.Message}");
    }
}
