namespace Quorvan.Engine;

/// <summary>Preferences without a disk. Handing the same store to a new stage is a restart of the program.</summary>
public sealed class MemoryStore : IPreferenceStore
{
    private Dictionary<string, string>? newest, earlier;

    public Exception? Failure => null;
    public bool HasSetAside { get; set; }

    public Dictionary<string, string> Read() => new(newest ?? []);

    public void Write(Dictionary<string, string> state, bool forgetsEarlier)
    {
        earlier = forgetsEarlier ? null : newest;
        newest = state;
    }

    public void SetAside(string reason)
    {
        Log.Warning($"[STORE] The newest save was set aside: {reason}");
        newest = earlier;
        earlier = null;
        HasSetAside = true;
    }

    public void Finish() { }
}
