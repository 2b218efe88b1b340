using static SDL.SDL3;

namespace Rendmark.Engine.Platform;

/// <summary>Shows pages in the player's browser, and folders in the program for files.</summary>
public static class Browser
{
    /// <summary>Hands an address to the system; tests put their own in its place.</summary>
    internal static Action<string> Show { get; set; } = ShowInSystem;

    /// <summary>
    /// Opens a page; false when there is no browser or the address is none. Addresses come from texts too, and the
    /// system would start any program for the wrong one, so only whole ones with http or https pass.
    /// </summary>
    public static bool Open(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? page)
            || (page.Scheme != Uri.UriSchemeHttp && page.Scheme != Uri.UriSchemeHttps))
        {
            Log.Warning($"This is no address of a page: {address}");
            return false;
        }
        return TryShow(page);
    }

    /// <summary>False when there is no such folder, or no program for files.</summary>
    public static bool OpenFolder(string folder) => Directory.Exists(folder) && TryShow(new Uri(Path.GetFullPath(folder)));

    private static bool TryShow(Uri place)
    {
        try
        {
            Show(place.AbsoluteUri);
            return true;
        }
        catch (InvalidOperationException error)
        {
            // Without the address, which may hold a player's token.
            Log.Warning($"No program can be started that shows pages or folders. {error.Message}");
            return false;
        }
    }

    private static void ShowInSystem(string address)
    {
        if (!SDL_OpenURL(address)) throw new InvalidOperationException(SDL_GetError());
    }
}
