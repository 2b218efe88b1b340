namespace ZorvathNet.Utils;

/// <summary>Checks what should always hold in the online services, and tells a handler when it doesn't.</summary>
public static class ZorvTester
{
    public delegate void TestFailedConditionHandler(ZorvLogger.Severity severity, string module, string message, int? code);

    /// <summary>Null for the default handler.</summary>
    public static TestFailedConditionHandler? FailedConditionHandler { get; set; }

    /// <summary>Logs, shows errors to developers, and throws when the failure is fatal.</summary>
    public static TestFailedConditionHandler DefaultFailedConditionHandler { get; } = HandleFailure;

    /// <summary>
    /// Shows a title and a text on the screen. The interface sets it while it runs; it is called on the game's thread.
    /// </summary>
    public static Action<string, string>? ShowPopUp { get; set; }

    /// <summary>Returns the condition.</summary>
    public static bool Test(bool condition, ZorvLogger.Severity severity, string module, string message, int? code = null)
    {
        if (!condition) Report(severity, module, message, code);
        return condition;
    }

    public static bool Test(bool condition, ZorvLogger.Severity severity, string module, ZorvLogger.LazyString message, int? code = null)
    {
        if (!condition) Report(severity, module, message(), code);
        return condition;
    }

    public static void ReportWarning(string module, string message, int? code = null) =>
        Report(ZorvLogger.Severity.Warning, module, message, code);

    public static void ReportError(string module, string message, int? code = null) =>
        Report(ZorvLogger.Severity.Error, module, message, code);

    public static void ReportFatal(string module, string message, int? code = null) =>
        Report(ZorvLogger.Severity.Fatal, module, message, code);

    private static void Report(ZorvLogger.Severity severity, string module, string message, int? code) =>
        (FailedConditionHandler ?? DefaultFailedConditionHandler)(severity, module, message, code);

    private static void HandleFailure(ZorvLogger.Severity severity, string module, string message, int? code)
    {
        string source = code == null ? module : $"{module}-{code}";
        ZorvLogger.Log(severity, source, message);
        if (severity >= ZorvLogger.Severity.Error && ZorvLogger.IsDebugBuild && ShowPopUp is { } show)
            MainThread.Run(() => show(source, message));
        if (severity == ZorvLogger.Severity.Fatal) throw new InvalidOperationException($"{source} - {message}");
    }
}
