using System.Text.Json;

namespace Quorvan;

/// <summary>The remote settings of each live feature. Developers read a list of their own, so that trials never reach players.</summary>
public sealed class LiveContentManager : Singleton<LiveContentManager>
{
    private readonly Dictionary<string, GameContent> contents = [];

    /// <summary>The newest version in the store.</summary>
    public string GetIOSVersion { get; private set; } = "";

    public string GetIOSAppstore_URL { get; private set; } = "";

    /// <summary>Null until the remote values are in, and for a feature that they do not name.</summary>
    public GameContent? Get(string name) => contents.GetValueOrDefault(name);

    /// <summary>A feature that the remote values do not name is on.</summary>
    public bool IsEnabled(string name) => Get(name)?.IsEnabled ?? true;

    /// <summary>Takes over the features listed under these remote keys; a later list wins.</summary>
    public void UpdateConfig(IEnumerable<string> keys)
    {
        foreach (var feature in keys.SelectMany(key => ReadFeatures(RemoteConfigManager.I.GetValue(key))))
        {
            var content = new GameContent(feature);
            contents[content.FeatureName] = content;
        }
    }

    internal void Init()
    {
        var remote = RemoteConfigManager.I;
        GetIOSVersion = remote.GetValue("Version", Device.Version);
        GetIOSAppstore_URL = remote.GetValue("App_Store_url");
        UpdateConfig([Global.IsAllowDevMode ? "DevContentsControll" : "LiveContentsControll"]);
    }

    private static IEnumerable<JsonElement> ReadFeatures(string list)
    {
        try
        {
            return list == "" ? [] : JsonElement.Parse(list).GetProperty("features").EnumerateArray();
        }
        catch (Exception mistake) when (mistake is JsonException or KeyNotFoundException or InvalidOperationException)
        {
            FenwixLog.LogWarning($"The remote list of features cannot be read: {mistake.Message}");
            return [];
        }
    }
}
