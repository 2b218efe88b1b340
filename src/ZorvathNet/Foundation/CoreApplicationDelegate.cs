namespace ZorvathNet;

/// <summary>What an application decides about its online services: which tools for developers there are.</summary>
public class CoreApplicationDelegate : Component
{
    /// <summary>Null for none of the tools.</summary>
    public DebugToolsParameters? debugToolsParameters;
}
