/*
 * Filters messages by severity and writes those that pass to the platform's log as text. The named
 * methods and LogException all lead to Log, which asks CanLog and then calls Write; Write builds
 * the line, and WeightOf picks the platform's severity for it. The threshold is GlobalLogLevel
 * where that is set and otherwise a level held for each thread, so the same call may be written on
 * one thread and dropped on another.
 */
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace ZorvathNet.Utils;

/// <summary>
/// The log of the online services: an entry has a severity, the module that it comes from and, if need be, a table of
/// extra values. The console reads these lines back, so their form is fixed.
/// </summary>
public static class ZorvLogger
{
    /// <summary>
    /// CanLog compares the numbers, so a new value must stand at its rank. Write puts the names
    /// into the line, so renaming a value changes what is written.
    /// </summary>
    public enum Severity
    {
        Trace = 0,
        Debug = 1,
        Info = 2,
        Notice = 3,
        Warning = 4,
        Error = 5,
        Fatal = 6,
    }

    /// <summary>A message that costs something to build; it is built only when it is written.</summary>
    public delegate string LazyString();

    private const string _kModuleName = "ZorvLogger";

    /// <summary>
    /// Null on each thread until the level is first read or set there. An initializer on a
    /// ThreadStatic field would run for one thread only, so the getter of ThreadLogLevel fills in
    /// the default.
    /// </summary>
    [ThreadStatic] private static Severity? _threadLogLevel;

    /// <summary>
    /// Runs at the first use of the class, after the initializers of its static fields, so
    /// IsDebugBuild already has its value. The line appears in a debug build, where the level is
    /// Debug; elsewhere the level is Warning and Info is dropped.
    /// </summary>
    static ZorvLogger() =>
        Info(_kModuleName, "ZorvLogger initialized", new() { ["IsDebugBuild"] = IsDebugBuild, ["LogLevel"] = ThreadLogLevel });

    /// <summary>Made when a line first has extra values. At a player's start none has, and the start is shorter without it.</summary>
    private static JsonSerializerOptions ExtraForm => field ??= new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        Converters = { new JsonStringEnumConverter() },
    };

    /// <summary>The level of every thread; while it is null, each thread has its own.</summary>
    public static Severity? GlobalLogLevel { get; set; }

    public static Severity ThreadLogLevel
    {
        // The first read fixes the default for this thread; a later change of IsDebugBuild doesn't
        // alter it.
        get => _threadLogLevel ??= IsDebugBuild ? Severity.Debug : Severity.Warning;
        set => _threadLogLevel = value;
    }

    public static Severity LogLevel => GlobalLogLevel ?? ThreadLogLevel;

    public static bool IsDebugBuild { get; set; } = ProgramFacts.IsDebugBuild;

    /// <summary>Writes errors as warnings, for tests that provoke them.</summary>
    public static bool EnableTestMode { get; set; }

    /// <summary>
    /// The level itself passes: at Warning (4), Notice (3) is dropped while Warning and Error (5)
    /// are written. No named level silences Fatal.
    /// </summary>
    public static bool CanLog(Severity severity) => severity >= LogLevel;

    public static void Log(Severity severity, string module, string message, Dictionary<string, object?>? extra = null)
    {
        if (CanLog(severity)) Write(severity, module, message, extra);
    }

    /// <summary>
    /// The message is built after the check, but the caller has made the extra table by then,
    /// whether or not the entry is written.
    /// </summary>
    public static void Log(Severity severity, string module, LazyString message, Dictionary<string, object?>? extra = null)
    {
        if (CanLog(severity)) Write(severity, module, message(), extra);
    }

    public static void Trace(string module, string message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Trace, module, message, extra);

    public static void Trace(string module, LazyString message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Trace, module, message, extra);

    public static void Debug(string module, string message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Debug, module, message, extra);

    public static void Debug(string module, LazyString message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Debug, module, message, extra);

    public static void Info(string module, string message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Info, module, message, extra);

    public static void Info(string module, LazyString message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Info, module, message, extra);

    public static void Notice(string module, string message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Notice, module, message, extra);

    public static void Notice(string module, LazyString message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Notice, module, message, extra);

    public static void Warning(string module, string message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Warning, module, message, extra);

    public static void Warning(string module, LazyString message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Warning, module, message, extra);

    public static void Error(string module, string message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Error, module, message, extra);

    public static void Error(string module, LazyString message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Error, module, message, extra);

    /// <summary>
    /// Only logs. The exception for a fatal failure comes from the default handler of ZorvTester.
    /// </summary>
    public static void Fatal(string module, string message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Fatal, module, message, extra);

    public static void Fatal(string module, LazyString message, Dictionary<string, object?>? extra = null) =>
        Log(Severity.Fatal, module, message, extra);

    /// <summary>
    /// Goes one level deep into the inner exceptions. Without one, its two keys stay in the table
    /// with null, so the set of keys is the same for each exception. The stack is null for an
    /// exception that was not thrown.
    /// </summary>
    public static void LogException(Exception exception, string module, Severity severity) =>
        Log(severity, module, "Inner Exception", new()
        {
            ["type"] = exception.GetType().FullName,
            ["message"] = exception.Message,
            ["inner_type"] = exception.InnerException?.GetType().FullName,
            ["inner_message"] = exception.InnerException?.Message,
            ["stack"] = exception.StackTrace,
        });

    /// <summary>
    /// Doesn't check the level itself; both forms of Log do so before they call it.
    /// </summary>
    private static void Write(Severity severity, string module, string message, Dictionary<string, object?>? extra)
    {
        // The round-trip form in UTC has the same width and order under every culture of the
        // machine.
        string time = DateTime.UtcNow.ToString("o", CultureInfo.InvariantCulture);
        string line = $"[{time}][{severity}][{module}] {message}";
        // A null or empty table adds nothing, not even the space. One that holds a = 1 ends the
        // line with {"a":1}.
        if (extra is { Count: > 0 }) line += " " + JsonSerializer.Serialize(extra, ExtraForm);
        Rendmark.Engine.Platform.Log.Write(WeightOf(severity), line);
    }

    /// <summary>
    /// Folds seven severities into three. The line keeps the name of its own severity, so in test
    /// mode an entry marked Error goes out with the weight of a warning.
    /// </summary>
    private static LogSeverity WeightOf(Severity severity) => severity switch
    {
        Severity.Error or Severity.Fatal => EnableTestMode ? LogSeverity.Warning : LogSeverity.Error,
        Severity.Notice or Severity.Warning => LogSeverity.Warning,
        _ => LogSeverity.Log,
    };
}
