using System.Runtime.InteropServices;

namespace Rendmark.Engine.Storage;

/// <summary>A second name for a file, whose bytes then lie on the disk only once.</summary>
internal static partial class HardLink
{
    /// <summary>False where the disk can't do it, or the two names would lie on different ones.</summary>
    public static bool TryMake(string path, string existing)
    {
        File.Delete(path);
        // A second name for a symbolic link would lead nowhere from another folder.
        existing = File.ResolveLinkTarget(existing, returnFinalTarget: true)?.FullName ?? existing;
        return OperatingSystem.IsWindows() ? LinkOnWindows(path, existing, 0) : LinkElsewhere(existing, path) == 0;
    }

    [LibraryImport("kernel32", EntryPoint = "CreateHardLinkW", StringMarshalling = StringMarshalling.Utf16)]
    [return: MarshalAs(UnmanagedType.Bool)]
    private static partial bool LinkOnWindows(string path, string existing, nint security);

    [LibraryImport("libc", EntryPoint = "link", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int LinkElsewhere(string existing, string path);
}
