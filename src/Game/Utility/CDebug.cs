/*
 * Forwards messages to the engine's log as information, warning or error. The overloads with a tag
 * or colour only build the text and then call the plain one of the same severity, so a change to
 * that one reaches them too.
 */
namespace Quorvan;

/// <summary>Diagnostic lines, plain or behind a tag: "[GP] Load Start". A colour is six or eight hexadecimal digits without "#".</summary>
public static class CDebug
{
    public static void Log(string message) => Engine.Log.Info(message);

    public static void Log(Node context, string message) => Engine.Log.Info(message, context);

    public static void Log(string tag, string message) => Log($"[{tag}] {message}");

    public static void Log(string tag, string color, string message) => Log(Colored(tag, color, message));

    public static void Log(string tag, Color color, string message) => Log(tag, color.ToHEX(), message);

    public static void LogWarning(string message) => Engine.Log.Warning(message);

    public static void LogWarning(Node context, string message) => Engine.Log.Warning(message, context);

    public static void LogError(string message) => Engine.Log.Error(message);

    public static void LogError(Node context, string message) => Engine.Log.Error(message, context);

    public static void LogError(string tag, string color, string message) => LogError(Colored(tag, color, message));

    public static void LogError(string tag, Color color, string message) => LogError(tag, color.ToHEX(), message);

    /// <summary>
    /// The colour encloses tag and message alike. The "#" is put in here, so passing "#FF0000"
    /// instead of "FF0000" would double it.
    /// </summary>
    private static string Colored(string tag, string color, string message) => $"<color=#{color}>[{tag}] {message}</color>";
}
