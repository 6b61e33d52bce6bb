namespace Quorvan.Tests;

/// <summary>A folder cloud whose calls are listed, and fail when a test says so.</summary>
public sealed class ScriptedCloud(string folder) : ICloudSave
{
    private readonly CloudFolder files = new(folder);

    public List<string> Calls { get; } = [];

    /// <summary>The next call of that name ends with this failure.</summary>
    public Dictionary<string, Exception> Failures { get; } = [];

    /// <summary>The question for the keys is never answered.</summary>
    public bool IsMute { get; set; }

    public Task<List<string>> ListKeysAsync() => IsMute ? new TaskCompletionSource<List<string>>().Task : Call("list").ListKeysAsync();

    public Task<Dictionary<string, string>> LoadAsync(IReadOnlyCollection<string> keys) => Call("load").LoadAsync(keys);

    public Task<Dictionary<string, string>> LoadAllAsync() => Call("load all").LoadAllAsync();

    public Task SaveAsync(IReadOnlyDictionary<string, string> texts) => Call("save").SaveAsync(texts);

    public Task DeleteAllAsync() => Call("delete").DeleteAllAsync();

    /// <summary>Waits for the calls that are under way.</summary>
    public void Settle() => files.Dispose();

    private FolderCloudSave Call(string name)
    {
        Calls.Add(name);
        return Failures.Remove(name, out var failure) ? throw failure : new FolderCloudSave(files);
    }
}
