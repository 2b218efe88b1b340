namespace Rendmark.Support;

/// <summary>A theory that needs what only Linux has, such as a virtual screen. Elsewhere it shows as skipped.</summary>
public sealed class LinuxTheoryAttribute : TheoryAttribute
{
    public LinuxTheoryAttribute() => Skip = OperatingSystem.IsLinux() ? null : "It runs on Linux only.";
}
