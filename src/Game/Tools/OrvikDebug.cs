/// <summary>The game's way to the log. A tag, mostly the class that speaks, goes before the text.</summary>
public static class OrvikDebug
{
    /// <summary>
    /// Runs before the first use of this class, so a filter set through LogFilter comes later and
    /// stands, whereas one set directly on the platform's log before that is overwritten. Outside
    /// debug builds, plain Log entries are dropped until the filter is lowered.
    /// </summary>
    static OrvikDebug() => LogFilter = ProgramFacts.IsDebugBuild ? LogSeverity.Log : LogSeverity.Warning;

    /// <summary>Entries of lesser weight are dropped; exceptions never are.</summary>
    public static LogSeverity LogFilter
    {
        get => Rendmark.Engine.Platform.Log.Filter;
        set => Rendmark.Engine.Platform.Log.Filter = value;
    }

    public static void Log(object? message, string? tag = null, IDestroyable? context = null) =>
        Write(LogSeverity.Log, message, tag, context);

    public static void LogWarning(object? message, string? tag = null, IDestroyable? context = null) =>
        Write(LogSeverity.Warning, message, tag, context);

    public static void LogError(object? message, string? tag = null, IDestroyable? context = null) =>
        Write(LogSeverity.Error, message, tag, context);

    /// <summary>
    /// The object array in fourth place selects the formatting Write; the other overload expects an
    /// IDestroyable there.
    /// </summary>
    public static void LogFormat(string format, params object?[] args) => Write(LogSeverity.Log, null, format, args);

    public static void LogFormat(IDestroyable? context, string format, params object?[] args) =>
        Write(LogSeverity.Log, context, format, args);

    public static void LogWarningFormat(string format, params object?[] args) =>
        Write(LogSeverity.Warning, null, format, args);

    public static void LogWarningFormat(IDestroyable? context, string format, params object?[] args) =>
        Write(LogSeverity.Warning, context, format, args);

    public static void LogErrorFormat(string format, params object?[] args) =>
        Write(LogSeverity.Error, null, format, args);

    public static void LogErrorFormat(IDestroyable? context, string format, params object?[] args) =>
        Write(LogSeverity.Error, context, format, args);

    /// <summary>
    /// Bypasses both Write methods, so it carries neither tag nor context.
    /// </summary>
    public static void LogException(Exception exception) => Rendmark.Engine.Platform.Log.Exception(exception);

    private static void Write(LogSeverity severity, object? message, string? tag, IDestroyable? context)
    {
        // A null message is logged as empty text. With the tag "Pool", the message 5 becomes
        // "Pool: 5".
        string text = message?.ToString() ?? "";
        Rendmark.Engine.Platform.Log.Write(severity, tag == null ? text : $"{tag}: {text}", context);
    }

    /// <summary>
    /// The invariant culture writes 1.5 with a point on every machine. The text is built before the
    /// platform's log receives it, so even an entry that the filter drops costs the formatting, and
    /// a placeholder without an argument throws a FormatException at the caller.
    /// </summary>
    private static void Write(LogSeverity severity, IDestroyable? context, string format, object?[] args) =>
        Rendmark.Engine.Platform.Log.Write(severity, string.Format(CultureInfo.InvariantCulture, format, args), context);
}
