namespace Quorvan;

/// <summary>A cloud made of a folder, with one file for each player. Calls are served off the main thread, in their order.</summary>
/// <param name="folder">Null: there is no cloud to be reached.</param>
public sealed class FolderCloudSave(string? folder) : ICloudSave, IDisposable
{
    private Task lastCall = Task.CompletedTask;

    public FolderCloudSave() : this(null)
    {
    }

    public Task<List<string>> ListKeysAsync() => Serve(file => Read(file).Keys.ToList());

    public Task<Dictionary<string, string>> LoadAsync(IReadOnlyCollection<string> keys) =>
        Serve(file => Read(file).Where(entry => keys.Contains(entry.Key)).ToDictionary());

    public Task<Dictionary<string, string>> LoadAllAsync() => Serve(Read);

    public Task SaveAsync(IReadOnlyDictionary<string, string> texts) => Serve(file =>
    {
        var state = Read(file);
        foreach (var (key, text) in texts)
            state[key] = text;
        return Write(file, state);
    });

    public Task DeleteAllAsync() => Serve(file => Write(file, []));

    /// <summary>The upload that the quit has started is finished first.</summary>
    public void Dispose() => Task.WaitAny(lastCall);

    private static Dictionary<string, string> Read(string file) =>
        File.Exists(file) ? StateFile.Read(file) ?? throw new CloudSaveException("The cloud copy is damaged.") : [];

    private static Dictionary<string, string> Write(string file, Dictionary<string, string> state)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        StateFile.Write(file, state);
        return state;
    }

    private Task<T> Serve<T>(Func<string, T> call)
    {
        if (folder is null)
            return Task.FromException<T>(new RequestFailedException("The cloud cannot be reached."));
        if (AuthManager.I.PlayerId is not { } player)
            return Task.FromException<T>(new AuthenticationException("Nobody is signed in."));

        // Escaped, so that no name of a player can lead out of the folder.
        string file = Path.Combine(folder, $"player-{Uri.EscapeDataString(player)}");
        var answer = lastCall.ContinueWith(_ =>
        {
            try
            {
                return call(file);
            }
            catch (Exception cause) when (cause is IOException or UnauthorizedAccessException)
            {
                throw new CloudSaveException(cause.Message, cause);
            }
        }, TaskScheduler.Default);
        lastCall = answer;
        return answer;
    }
}
