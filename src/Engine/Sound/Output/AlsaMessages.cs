using System.Runtime.InteropServices;

namespace Rendmark.Engine.Sound;

/// <summary>The sound library of Linux prints a page of errors where there is no device. One line of ours says the same.</summary>
internal static unsafe class AlsaMessages
{
    public static void Silence()
    {
        if (!OperatingSystem.IsLinux() || !NativeLibrary.TryLoad("libasound.so.2", out nint library)) return;
        if (NativeLibrary.TryGetExport(library, "snd_lib_error_set_handler", out nint setHandler))
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);
    }

    [UnmanagedCallersOnly]
    private static void Ignore()
    {
        // The message is in arguments that nobody reads.
    }
}
