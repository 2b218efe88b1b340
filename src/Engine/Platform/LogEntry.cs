namespace Rendmark.Engine.Platform;

/// <summary>One line of the log, with the object that it is about, if any.</summary>
public readonly record struct LogEntry(LogSeverity Severity, string Text, object? About);
