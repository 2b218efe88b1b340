namespace Rendmark.Support;

/// <summary>A fact that needs what only Linux has, such as a virtual screen. Elsewhere it shows as skipped.</summary>
public sealed class LinuxFactAttribute : FactAttribute
{
    public LinuxFactAttribute() => Skip = OperatingSystem.IsLinux() ? null : "It runs on Linux only.";
}
