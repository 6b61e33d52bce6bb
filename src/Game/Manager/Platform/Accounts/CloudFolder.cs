namespace Quorvan;

/// <summary>
/// The folder that stands for the cloud. It may vanish, or never answer again: calls are served in their order on threads that the
/// program can end without.
/// </summary>
/// <param name="named">The folder that the player has named, which must exist; null for the one beside the save.</param>
public sealed class CloudFolder(string saveFolder, string? named = null) : IDisposable
{
    /// <summary>More than that many calls wait only for a folder that hangs.</summary>
    private const int MostCalls = 50;

    private const string Marker = "folder-";

    /// <summary>Closing the game may take five seconds.</summary>
    private static readonly TimeSpan QuitTimeout = TimeSpan.FromSeconds(3);

    private readonly string path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(named ?? Path.Combine(saveFolder, "cloud")));
    private Task lastCall = Task.CompletedTask;
    private int calls;

    /// <summary>"live" or "dev"; each has players of its own.</summary>
    public string Environment { get; set; } = "dev";

    /// <summary>Waits for each call, for hosts whose simulated time would run out before another thread answers.</summary>
    public bool IsInline { get; init; }

    public bool IsPrivate => named is null;

    /// <summary>
    /// The folder's own name, which it has in a file, so that it is the same wherever it is mounted. Empty until this device has found it.
    /// </summary>
    public string Id => IsPrivate ? $"cloud.{Environment}" : Preferences.GetString(PathKeys + path);

    private string PathKeys => $"cloud_folder.{Environment}.";

    /// <summary>Makes this the cloud of the current stage.</summary>
    public void Provide()
    {
        var cloud = new FolderCloud(Stage.Provide(this));
        Stage.Provide<IAuthService>(cloud);
        Stage.Provide<ICloudSave>(cloud);
    }

    /// <summary>Learns the folder's name. A folder without one gets it now, but only if the device has never used this path.</summary>
    public async Task ConnectAsync()
    {
        if (Id != "")
            return;

        string[] known = [.. Preferences.Keys.Where(key => key.StartsWith(PathKeys, StringComparison.Ordinal)).Select(key => Preferences.GetString(key))];
        string id = await Serve(files =>
            known.FirstOrDefault(id => files.Read(Marker + id) is not null) ?? files.FindId(Marker) ?? NameFolder(files));
        Preferences.SetString(PathKeys + path, id);
    }

    /// <summary>Fails if the folder is not there, or is not the one that the device knows under this path.</summary>
    public Task<T> Serve<T>(Func<CloudFiles, T> call)
    {
        if (!Utility.ValidateInternetConnection() || calls >= (IsInline ? 1 : MostCalls))
            return Task.FromException<T>(new RequestFailedException(AccountErrors.Unreachable));

        var files = new CloudFiles(path, Environment, IsPrivate);
        string marker = IsPrivate || Id == "" ? "" : Marker + Id;
        Interlocked.Increment(ref calls);
        var answer = lastCall.ContinueWith(
            _ => Run(files, marker, call), CancellationToken.None, TaskContinuationOptions.LongRunning, TaskScheduler.Default);
        lastCall = answer;
        if (IsInline)
            Dispose();
        return answer;
    }

    /// <summary>Gives the upload that the quit has started some time.</summary>
    public void Dispose() => Task.WaitAny([lastCall], QuitTimeout);

    private static string NameFolder(CloudFiles files)
    {
        string id = System.Security.Cryptography.RandomNumberGenerator.GetHexString(CloudFiles.IdDigits);
        files.Write(Marker + id, "The game knows this folder by the name of this file. Please leave it here.\n"u8);
        return id;
    }

    private T Run<T>(CloudFiles files, string marker, Func<CloudFiles, T> call)
    {
        try
        {
            // Making a folder that was named would hide a drive that is not plugged in behind a new, empty cloud.
            if (IsPrivate)
                PrivateFile.CreateFolder(path);
            if (!Directory.Exists(path) || (marker != "" && files.Read(marker) is null))
                throw new RequestFailedException(AccountErrors.Unreachable);

            return call(files);
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            throw new RequestFailedException(AccountErrors.Unwritable, cause);
        }
        finally
        {
            Interlocked.Decrement(ref calls);
        }
    }
}
