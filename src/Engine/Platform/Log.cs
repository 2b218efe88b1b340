namespace Rendmark.Engine.Platform;

/// <summary>Takes entries from any thread and hands them to whoever writes them down.</summary>
public static class Log
{
    private static readonly Lock Gate = new();

    /// <summary>Entries up to this number pass; exceptions always do.</summary>
    public static LogSeverity Filter { get; set; } = LogSeverity.Log;

    /// <summary>Runs on the thread that logs, one entry at a time.</summary>
    public static event Action<LogEntry>? Written;

    public static void Info(string text, object? about = null) => Write(LogSeverity.Log, text, about);

    public static void Warning(string text, object? about = null) => Write(LogSeverity.Warning, text, about);

    public static void Error(string text, object? about = null) => Write(LogSeverity.Error, text, about);

    public static void Exception(Exception error, object? about = null) =>
        Write(LogSeverity.Exception, error.ToString(), about);

    public static void Write(LogSeverity severity, string text, object? about = null)
    {
        if (severity > Filter && severity != LogSeverity.Exception) return;
        lock (Gate) Written?.Invoke(new LogEntry(severity, text, about));
    }
}
