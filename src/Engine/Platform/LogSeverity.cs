namespace Rendmark.Engine.Platform;

/// <summary>The weight of a log entry; a lower number weighs more, exceptions aside.</summary>
public enum LogSeverity
{
    Error = 0,
    Assert = 1,
    Warning = 2,
    Log = 3,
    Exception = 4,
}
