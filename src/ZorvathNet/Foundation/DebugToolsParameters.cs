namespace ZorvathNet;

/// <summary>Which of the tools for developers an application has.</summary>
public sealed class DebugToolsParameters : DataAsset
{
    /// <summary>The key-value store remembers its keys, so that the console can list them.</summary>
    public bool trackKeyValueStoreUsage;
}
