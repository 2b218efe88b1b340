using System.Runtime.InteropServices;

namespace Rendmark.Engine.Platform;

/// <summary>
/// The memory in which pixels lie. Linux's C library keeps what is freed between blocks that are still in use, some eighty
/// megabytes after a change of scene, until it is asked to give that back.
/// </summary>
internal static unsafe class NativeHeap
{
    private const long BytesWorthTrimming = 16 << 20;

    /// <summary>0 where the system has no such function, and no need of it.</summary>
    private static readonly nint Trim =
        NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), "malloc_trim", out nint found) ? found : 0;

    private static long s_freedBytes;

    public static void CountFreed(long bytes) => s_freedBytes += bytes;

    /// <summary>Has another thread give the free memory back, once enough has come together.</summary>
    public static void TrimIfWorthIt()
    {
        if (Trim == 0 || s_freedBytes < BytesWorthTrimming) return;
        s_freedBytes = 0;
        Task.Run(static () => ((delegate* unmanaged<nuint, int>)Trim)(0));
    }
}
