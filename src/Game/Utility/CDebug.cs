namespace Quorvan;

/// <summary>Diagnostic lines behind a tag: "[GP] Load Start". A colour is six or eight hexadecimal digits without "#".</summary>
public static class CDebug
{
    public static void Log(string tag, string message) => Engine.Log.Info($"[{tag}] {message}");

    public static void Log(string tag, string color, string message) => Engine.Log.Info(Colored(tag, color, message));

    public static void LogError(string tag, string color, string message) => Engine.Log.Error(Colored(tag, color, message));

    private static string Colored(string tag, string color, string message) => $"<color=#{color}>[{tag}] {message}</color>";
}
