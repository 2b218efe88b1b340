namespace Rendmark.Engine.Platform;

/// <summary>What the program knows about itself and the system that it runs on.</summary>
public static class ProgramFacts
{
    public const string ProductName = "Rendmark";

    /// <summary>Names the folders of content and sound packs: the same on every system, so that one set serves all.</summary>
    public const string ContentPlatform = "Android";

#if DEBUG
    public const bool IsDebugBuild = true;
#else
    public const bool IsDebugBuild = false;
#endif

    /// <summary>Such as 1.2.3. Program and engine are released together.</summary>
    public static string Version { get; } = typeof(ProgramFacts).Assembly.GetName().Version!.ToString(3);

    /// <summary>Names the running system. Preference keys begin with it, so a name must never change.</summary>
    public static string SystemName { get; } =
        OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOS" : "Linux";
}
