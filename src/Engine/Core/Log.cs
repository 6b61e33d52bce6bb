using System.Text.RegularExpressions;

namespace Quorvan.Engine;

public enum LogLevel { Info, Warning, Error }

/// <param name="Message">May hold tags that colour it.</param>
public sealed partial record LogLine(LogLevel Level, string Message, string? Source)
{
    /// <summary>A warning or an error is printed without its tags: the log view colours it by its level, and a terminal reads none.</summary>
    public override string ToString()
    {
        string words = Level == LogLevel.Info ? Message : ColorTags().Replace(Message, "");
        return Source is null ? $"{Level}: {words}" : $"{Level}: {words} [{Source}]";
    }

    [GeneratedRegex("</?color[^>]*>")]
    private static partial Regex ColorTags();
}

/// <summary>Where failures go instead of stopping the frame. An error fails a test unless the test expects it.</summary>
public sealed class Log
{
    private const int KeptLines = 200;

    private readonly Queue<LogLine> recent = new();
    private Action<LogLine>? written;

    public static event Action<LogLine> Written { add => I.written += value; remove => I.written -= value; }

    public static IReadOnlyCollection<LogLine> Recent => I.recent;

    private static Log I => Stage.Service<Log>();

    public static void Info(string message, Node? source = null) => Write(LogLevel.Info, message, source);

    public static void Warning(string message, Node? source = null) => Write(LogLevel.Warning, message, source);

    public static void Error(string message, Node? source = null) => Write(LogLevel.Error, message, source);

    public static void Error(Exception failure, Node? source = null) => Write(LogLevel.Error, failure.ToString(), source);

    /// <summary>Calls somebody else's code so that its failure ends only that call.</summary>
    public static void Guard(Action? callback, Node? source = null) => Guard(static callback => callback?.Invoke(), callback, source);

    public static void Guard<T>(Action<T>? callback, T argument, Node? source = null)
    {
        try
        {
            callback?.Invoke(argument);
        }
        catch (Exception failure)
        {
            Error(failure, source);
        }
    }

    private static void Write(LogLevel level, string message, Node? source)
    {
        var line = new LogLine(level, message, source?.Path);
        if (I.recent.Count == KeptLines)
            I.recent.Dequeue();
        I.recent.Enqueue(line);
        I.written?.Invoke(line);
    }
}
