using System.Text.Json;

namespace Quorvan;

/// <summary>
/// The remote settings of one live feature. A feature derives from it, copies <see cref="LiveContentManager.Get"/> once
/// at its first use, and fills each of its numbers with <see cref="SetData"/>.
/// </summary>
public class GameContent
{
    private readonly JsonElement data;

    /// <summary>With nothing to copy, the feature is on and keeps the tables' numbers.</summary>
    public GameContent(GameContent? other)
    {
        if (other is not null)
        {
            data = other.data;
            FeatureName = other.FeatureName;
            IsEnabled = other.IsEnabled;
            UseLog = other.UseLog;
        }
    }

    internal GameContent(JsonElement feature)
    {
        data = feature;
        FeatureName = GetData("name", "");
        IsEnabled = GetData("isEnabled", false);
        UseLog = GetData("useLog", false);
    }

    public string FeatureName { get; } = "";

    /// <summary>An entry that does not say so switches its feature off.</summary>
    public bool IsEnabled { get; } = true;

    public bool UseLog { get; }

    protected virtual string LogColor => "FFFFFF";

    /// <summary>The remote value if the entry has one and allows its use, else the default.</summary>
    public void SetData<T>(string key, out T target, T defaultValue) =>
        target = GetData("useRemoteVar", false) ? GetData(key, defaultValue) : defaultValue;

    public void Log(string message)
    {
        if (UseLog)
            CDebug.Log(FeatureName, LogColor, message);
    }

    public void LogError(string message)
    {
        if (UseLog)
            CDebug.LogError(FeatureName, "FF0000", message);
    }

    private T GetData<T>(string key, T fallback)
    {
        if (data.ValueKind != JsonValueKind.Object || !data.TryGetProperty(key, out var value))
            return fallback;

        try
        {
            return value.Deserialize<T>(JsonSerializerOptions.Web) ?? fallback;
        }
        catch (JsonException)
        {
            FenwixLog.LogWarning($"The remote value '{key}' is no {typeof(T).Name}: {value}");
            return fallback;
        }
    }
}
