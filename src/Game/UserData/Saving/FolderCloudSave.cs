/*
 * Keeps each player's texts as one map, which loading filters and saving rewrites whole. The
 * public calls go through Serve, which needs a folder and a signed-in player before it hands the
 * work to the folder, and which refuses an account that carries the deletion mark.
 */
using static Quorvan.CloudFiles;

namespace Quorvan;

/// <summary>The cloud saves of a <see cref="CloudFolder"/>, one file for each player.</summary>
/// <param name="folder">Null: there is no cloud to be reached.</param>
public sealed class FolderCloudSave(CloudFolder? folder) : ICloudSave
{
    public FolderCloudSave() : this(null)
    {
    }

    public Task<List<string>> ListKeysAsync() => Serve((files, player) => Read(files, player).Keys.ToList());

    public Task<Dictionary<string, string>> LoadAsync(IReadOnlyCollection<string> keys) =>
        Serve((files, player) => Read(files, player).Where(entry => keys.Contains(entry.Key)).ToDictionary());

    public Task<Dictionary<string, string>> LoadAllAsync() => Serve(Read);

    public Task SaveAsync(IReadOnlyDictionary<string, string> texts) => Serve((files, player) =>
    {
        // Merges into the stored map, so keys that the new texts lack keep their value.
        var state = Read(files, player);
        foreach (var (key, text) in texts)
            state[key] = text;
        return Write(files, player, state);
    });

    /// <summary>
    /// An empty map takes the place of the save; it reads back like a missing one, with no keys.
    /// </summary>
    public Task DeleteAllAsync() => Serve((files, player) => Write(files, player, []));

    private static Dictionary<string, string> Read(CloudFiles files, string player) => files.Read(Kind.Save, player) ?? [];

    private static Dictionary<string, string> Write(CloudFiles files, string player, Dictionary<string, string> state)
    {
        files.Write(Kind.Save, player, state);
        return state;
    }

    private Task<T> Serve<T>(Func<CloudFiles, string, T> call)
    {
        // These failures come back as faulted tasks, so the caller meets them on awaiting.
        if (folder is null)
            return Task.FromException<T>(new RequestFailedException(AccountErrors.Unreachable));
        if (AuthManager.I.PlayerId is not { } player)
            return Task.FromException<T>(new AuthenticationException(AccountErrors.SignedOut));

        // The mark is checked inside the served call, on the same files that the call then uses.
        return folder.Serve(
            files => files.Read(Kind.Account, player)?.ContainsKey(DeletedMark) == true
                ? throw new AuthenticationException(AccountErrors.Deleted)
                : call(files, player),
            static message => new CloudSaveException(message));
    }
}
