using System.Reflection;
using System.Runtime.InteropServices;
using LibVLCSharp.Shared;

namespace Rendmark.Engine.Films;

/// <summary>The system's LibVLC, which players need not have.</summary>
internal static class VlcLibrary
{
    private static readonly string[] Options =
        ["--no-audio", "--no-spu", "--no-osd", "--no-video-title-show", "--no-snapshot-preview", "--no-lua", "--no-stats", "--quiet"];

    private static readonly Lazy<Task<LibVLC?>> Loading = new(() => Task.Run(Load));

    /// <summary>Gives null where it isn't installed. Looking through its plugins can take seconds.</summary>
    public static Task<LibVLC?> Find() => Loading.Value;

    private static LibVLC? Load()
    {
        try
        {
            NativeLibrary.SetDllImportResolver(typeof(LibVLC).Assembly, Resolve);
            Core.Initialize(FindFolder());
            return new LibVLC(Options);
        }
        catch (Exception error) when (error is VLCException or TypeLoadException or TypeInitializationException or BadImageFormatException)
        {
            Log.Info($"Films are shown as stills, since LibVLC can't be loaded: {error.Message}");
            return null;
        }
    }

    /// <summary>On Windows it lies in the folder of its player, where the system doesn't look.</summary>
    private static string? FindFolder()
    {
        string folder = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.ProgramFiles), "VideoLAN", "VLC");
        return OperatingSystem.IsWindows() && Directory.Exists(folder) ? folder : null;
    }

    /// <summary>Linux has libvlc.so.5; the plain name comes only with the package for developers.</summary>
    private static nint Resolve(string name, Assembly assembly, DllImportSearchPath? search) =>
        name == "libvlc" && OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libvlc.so.5", out nint handle) ? handle : 0;
}
