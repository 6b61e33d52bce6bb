namespace Quorvan;

/// <summary>Fetches the remote values once. Until they are in, and if they never come, everything runs on the tables' numbers.</summary>
public sealed class RemoteConfigManager : Singleton<RemoteConfigManager>
{
    private IReadOnlyDictionary<string, string>? values;

    public bool IsInited => values is not null;

    /// <summary>Returns at once. After a failed fetch the next call tries again.</summary>
    public void Init()
    {
        if (!IsInited)
            Tasks.Forget(FetchAsync());
    }

    public string GetValue(string key, string fallback = "") => values?.GetValueOrDefault(key) ?? fallback;

    private async Task FetchAsync()
    {
        if (await Stage.Service<IRemoteConfigService, LocalRemoteConfig>().FetchAsync() is not { } fetched)
        {
            FenwixLog.LogError("FetchComplete was unsuccessful\nLastFetchStatus: Failure");
            return;
        }

        FenwixLog.Log($"Remote data loaded and ready for use. Last fetch time {Clock.LocalNow}.");
        values = fetched;
        LiveContentManager.I.Init();
    }
}
