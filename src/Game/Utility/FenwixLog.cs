namespace Quorvan;

/// <summary>The house logger: colours a line by its severity, and drops what is meant only for the editor.</summary>
public static class FenwixLog
{
    public static void Log(object? message, bool editorOnly = false) => Write(Engine.Log.Info, $"{message}", editorOnly);

    public static void LogWarning(object? message, bool editorOnly = false) =>
        Write(Engine.Log.Warning, $"<color=orange>{message}</color>", editorOnly);

    public static void LogError(object? message, bool editorOnly = false) =>
        Write(Engine.Log.Error, $"<color=brown>{message}</color>", editorOnly);

    /// <summary>The channel for what goes out to a service.</summary>
    public static void Send(string message, bool editorOnly = false) => Log($"<color=teal>{message}</color>", editorOnly);

    /// <summary>The channel for a service's answers.</summary>
    public static void Res(string message, bool editorOnly = false) => Log($"<color=#9370DB>{message}</color>", editorOnly);

    private static void Write(Action<string, Node?> level, string line, bool editorOnly)
    {
        if (!editorOnly || Global.IsEditor)
            level(line, null);
    }
}
