using System.Text.Json;

namespace Quorvan;

/// <summary>Where the values come from that can be changed without a new build.</summary>
public interface IRemoteConfigService
{
    /// <summary>The texts by key, or null if they could not be had. It may never answer.</summary>
    Task<IReadOnlyDictionary<string, string>?> FetchAsync();
}

/// <summary>Serves content/resources/RemoteConfig.json in the place of a server.</summary>
public sealed class LocalRemoteConfig : IRemoteConfigService
{
    public Task<IReadOnlyDictionary<string, string>?> FetchAsync()
    {
        using var file = JsonDocument.Parse(Resource.Find("RemoteConfig")?.Text ?? "{}");
        var values = file.RootElement.EnumerateObject().ToDictionary(value => value.Name, value => value.Value.ToString());
        return Task.FromResult<IReadOnlyDictionary<string, string>?>(values);
    }
}
