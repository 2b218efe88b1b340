/*
 * Loads a picture in a routine: LoadTexture fetches the bytes, decodes them and hands the picture
 * to ShowRoutine, which puts it into the view and switches that on. Each way out of LoadTexture
 * calls onComplete once, as its last step.
 */
namespace ZorvathNet.Utils;

/// <summary>Brings a picture from a server or a file into the interface.</summary>
public static class TextureLoader
{
    private const string _debugModuleName = "TextureLoader";
    private const string ResourcesFolder = "Resources/";

    /// <param name="onComplete">Hears whether the picture is shown, and gets its bytes if there are any.</param>
    public static IEnumerator LoadTexture(string url, Graphic? image, Action<bool, byte[]?>? onComplete = null)
    {
        // What doesn't start with "http" is taken as a file path, made absolute and turned into a
        // file address, so one request type serves both.
        var request = new WebRequest(url.StartsWith("http", StringComparison.Ordinal) ? url : new Uri(Path.GetFullPath(url)).AbsoluteUri);
        request.Send();
        yield return request;
        if (request.Outcome == WebOutcome.ConnectionError)
        {
            ZorvLogger.Error(_debugModuleName, "Download failed", new() { ["url"] = url, ["error"] = request.Error });
            onComplete?.Invoke(false, null);
            yield break;
        }
        Picture? picture = Picture.Read(request.Body);
        // The view is checked only now because it may have gone during the download; the caller
        // still gets the bytes.
        if (picture == null || !image.Exists())
        {
            ZorvLogger.Error(_debugModuleName, "Something was wrong with the image or the texture",
                new() { ["url"] = url, ["image"] = image?.ToString(), ["texture"] = picture?.Size.ToString() });
            onComplete?.Invoke(false, request.Body);
            yield break;
        }
        yield return ShowRoutine(image, picture);
        onComplete?.Invoke(true, request.Body);
    }

    /// <summary>"Assets/Kit/Resources/Icons/logo.png" gives "Icons/logo".</summary>
    public static string GetResourcePath(string assetPath) =>
        Path.ChangeExtension(assetPath.Replace('\\', '/'), null).Split(ResourcesFolder, 2)[^1];

    /// <summary>
    /// Needs the two end bytes as well as the start, so a JPEG that was cut short fails, as do null
    /// and fewer than five bytes.
    /// </summary>
    public static bool StartWithJPEGHeader(byte[]? bytes) => bytes is [0xFF, 0xD8, _, .., 0xFF, 0xD9];

    public static bool StartWithPNGHeader(byte[]? bytes) => bytes is [0x89, 0x50, 0x4E, 0x47, 0x0D, 0x0A, 0x1A, 0x0A, ..];

    private static IEnumerator ShowRoutine(Graphic view, Picture picture)
    {
        if (view is Image image) image.Sprite = picture;
        else if (view is RawImage raw) raw.Texture = picture;
        else ZorvLogger.Error(_debugModuleName, "Parameter 'image' is not of type Image or RawImage");
        // The picture gets a frame to settle before the view is switched on, and another passes
        // before onComplete is called.
        yield return Wait.Frame;
        view.Enabled = view.Object.IsSwitchedOn = true;
        yield return Wait.Frame;
    }
}
