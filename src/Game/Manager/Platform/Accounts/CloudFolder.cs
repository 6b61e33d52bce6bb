using System.Security.Cryptography;

namespace Quorvan;

/// <summary>
/// The folder that stands for the cloud. It may vanish, or never answer again: calls are served in their order on threads that the
/// program can end without.
/// </summary>
/// <param name="named">The folder that the player has named, which must exist; null for the one beside the save.</param>
public sealed class CloudFolder(string saveFolder, string? named = null) : IDisposable
{
    /// <summary>Begins the preferences that hold the names of the folders, by their paths.</summary>
    public const string KeyStart = "cloud_folder.";

    private const string Marker = "folder-";

    /// <summary>Each call that hangs puts the next one off by so long.</summary>
    private const int RetrySeconds = 60;

    private const float SlowSeconds = 1.5f;

    /// <summary>Closing the game may take five seconds.</summary>
    private static readonly TimeSpan QuitTimeout = TimeSpan.FromSeconds(3);

    private readonly string path = Path.TrimEndingDirectorySeparator(Path.GetFullPath(named ?? Path.Combine(saveFolder, "cloud")));
    private CancellationTokenSource patience = new();
    private Task lastCall = Task.CompletedTask;
    private int waits, running;
    private double waitStart, retryTime;

    /// <summary>"live" or "dev"; each has players of its own.</summary>
    public string Environment { get; set; } = "dev";

    /// <summary>Waits for each call, for hosts whose simulated time would run out before another thread answers.</summary>
    public bool IsInline { get; init; }

    public bool IsPrivate => named is null;

    /// <summary>Somebody waits for an answer, and for longer than usual.</summary>
    public bool IsSlow => waits > 0 && Clock.RealTime - waitStart > SlowSeconds;

    /// <summary>
    /// The folder's own name, which it has in a file, so that it is the same wherever it is mounted. Empty until this device has found it.
    /// </summary>
    public string Id => IsPrivate ? $"cloud.{Environment}" : Preferences.GetString(PathKeys + path);

    private string PathKeys => $"{KeyStart}{Environment}.";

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
            known.FirstOrDefault(id => files.Read(Marker + id) is not null)
            ?? files.FindId(Marker)
            ?? NameFolder(files, RandomNumberGenerator.GetHexString(CloudFiles.IdDigits)));
        Preferences.SetString(PathKeys + path, id);
    }

    /// <summary>What lies at the path now is the player's folder, even if it was emptied or is another one.</summary>
    public async Task ClaimAsync()
    {
        await ConnectAsync();
        if (!IsPrivate)
            await Serve("", files => NameFolder(files, Id));
    }

    /// <summary>Fails if the folder is not there, is not the one that the device knows under this path, or does not answer in time.</summary>
    public Task<T> Serve<T>(Func<CloudFiles, T> call) => Serve(IsPrivate || Id == "" ? "" : Marker + Id, call);

    /// <summary>
    /// Ends all waits. What hangs may still be answered, but changes nothing any more; until then the next calls fail at once for a while,
    /// so that nobody waits twice in a row.
    /// </summary>
    public void GiveUp()
    {
        patience.Cancel();
        patience = new();
        lastCall = Task.CompletedTask;
        retryTime = Clock.RealTime + running * RetrySeconds;
    }

    /// <summary>Gives the upload that the quit has started some time.</summary>
    public void Dispose() => Task.WaitAny([lastCall], QuitTimeout);

    private static string NameFolder(CloudFiles files, string id)
    {
        files.Write(Marker + id, "The game knows this folder by the name of this file. Please leave it here.\n"u8);
        return id;
    }

    private async Task<T> Serve<T>(string marker, Func<CloudFiles, T> call)
    {
        if (!Utility.ValidateInternetConnection() || (running > 0 && Clock.RealTime < retryTime))
            throw new RequestFailedException(AccountErrors.Unreachable);

        var token = patience.Token;
        var files = new CloudFiles(path, Environment, IsPrivate, token);
        var answer = lastCall.ContinueWith(
            _ => Run(files, marker, call), CancellationToken.None, TaskContinuationOptions.LongRunning, TaskScheduler.Default);
        lastCall = answer;
        if (IsInline)
            Dispose();
        if (!answer.IsCompleted)
            await WaitFor(answer, token);
        return await answer;
    }

    private async Task WaitFor(Task answer, CancellationToken token)
    {
        double end = Clock.RealTime + AuthManager.AnswerTimeout;
        if (waits++ == 0)
            waitStart = Clock.RealTime;
        await Tasks.Until(() => answer.IsCompleted || token.IsCancellationRequested || Clock.RealTime >= end);
        waits--;

        if (!answer.IsCompleted && !token.IsCancellationRequested)
            GiveUp();
        if (token.IsCancellationRequested)
            throw new RequestFailedException(AccountErrors.Unreachable);
    }

    private T Run<T>(CloudFiles files, string marker, Func<CloudFiles, T> call)
    {
        Interlocked.Increment(ref running);
        try
        {
            // Making a folder that was named would hide a drive that is not plugged in behind a new, empty cloud.
            if (IsPrivate)
                PrivateFile.CreateFolder(path);
            if (!Directory.Exists(path))
                throw new RequestFailedException(AccountErrors.Unreachable);
            if (marker != "" && files.Read(marker) is null)
                throw new RequestFailedException(AccountErrors.Emptied);

            return call(files);
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            throw new RequestFailedException(AccountErrors.Unwritable, cause);
        }
        finally
        {
            Interlocked.Decrement(ref running);
        }
    }
}
