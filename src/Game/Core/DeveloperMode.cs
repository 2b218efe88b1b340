namespace Orvik.Core;

/// <summary>Whether the program was started with --developer. Without it none of the developers' tools shows or acts.</summary>
public static class DeveloperMode
{
    public static bool IsOn { get; set; }
}
