namespace ZorvathNet.UserInterface;

/// <summary>Which of the tools for developers an application has.</summary>
public sealed class DebugToolsParameters : DataAsset
{
    /// <summary>Five quick presses in the upper right corner show the tools, or hide them.</summary>
    public bool useStandardActivation;

    public bool enableConsole;

    /// <summary>How many lines the console keeps.</summary>
    public int consoleSize = 1000;

    public bool showConsoleOnError;

    /// <summary>The key-value store remembers its keys, so that the console can list them.</summary>
    public bool trackKeyValueStoreUsage;
}
