namespace Quorvan;

/// <summary>
/// The folder that stands for the cloud: accounts and cloud saves, in one folder for each environment. Calls are served in their
/// order, off the main thread, and under a lock that other programs on the folder respect.
/// </summary>
/// <param name="named">The folder that the player has named, which must exist; null for the one beside the save.</param>
public sealed class CloudFolder(string saveFolder, string? named = null) : IDisposable
{
    private const int LockTries = 200, LockPauseMilliseconds = 25;

    private readonly string path = named ?? Path.Combine(saveFolder, "cloud");
    private Task lastCall = Task.CompletedTask;

    public string Environment { get; set; } = "dev";

    /// <summary>Serves each call at once, for hosts whose simulated time would run out before a worker thread answers.</summary>
    public bool IsInline { get; init; }

    /// <summary>Tells this cloud's sign-ins from those of another in the preferences.</summary>
    public string ProjectId => $"{named ?? "cloud"}.{Environment}";

    /// <summary>Makes this the cloud of the current stage.</summary>
    public void Provide()
    {
        Stage.Provide(this);
        Stage.Provide<IAuthService>(new FolderAuthService(this));
        Stage.Provide<ICloudSave>(new FolderCloudSave(this));
    }

    /// <param name="diskFailure">What the caller's service throws when a file cannot be read or written.</param>
    public Task<T> Serve<T>(Func<CloudFiles, T> call, Func<string, Exception> diskFailure)
    {
        if (!Utility.ValidateInternetConnection())
            return Task.FromException<T>(new RequestFailedException(AccountErrors.Unreachable));

        string environment = Environment;
        var options = IsInline ? TaskContinuationOptions.ExecuteSynchronously : TaskContinuationOptions.None;
        var answer = lastCall.ContinueWith(
            _ => Run(environment, call, diskFailure), CancellationToken.None, options, TaskScheduler.Default);
        if (IsInline)
            Task.WaitAny(answer);
        lastCall = answer;
        return answer;
    }

    /// <summary>The upload that the quit has started is finished first.</summary>
    public void Dispose() => Task.WaitAny(lastCall);

    private static FileStream Hold(string folder)
    {
        string file = Path.Combine(folder, "lock");
        for (int tries = 1; ; tries++)
        {
            try
            {
                return new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
            }
            catch (IOException) when (tries < LockTries && File.Exists(file))
            {
                Thread.Sleep(LockPauseMilliseconds);
            }
        }
    }

    private T Run<T>(string environment, Func<CloudFiles, T> call, Func<string, Exception> diskFailure)
    {
        // Making it would hide a drive that is not plugged in behind a new, empty cloud.
        if (named is not null && !Directory.Exists(named))
            throw new RequestFailedException(AccountErrors.Unreachable);

        try
        {
            string folder = Directory.CreateDirectory(Path.Combine(path, environment)).FullName;
            using var hold = Hold(folder);
            return call(new CloudFiles(folder));
        }
        catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
        {
            throw diskFailure(cause.Message);
        }
    }
}
