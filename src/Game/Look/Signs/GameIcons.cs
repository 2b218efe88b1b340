/*
 * Turns icon names into Skia paths. The first name that is not cached makes the whole JSON package
 * load into a table of markup, and each outline is built from that markup once and then kept.
 * Callers share the kept SKPath, so they must not dispose or change it.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The outlines of the icon package, in boxes of 512. Credited on the credits screen.</summary>
internal static partial class GameIcons
{
    private const string File = "@iconify-json/game-icons/icons.json";

    private static readonly Lazy<Dictionary<string, string>> Bodies = new(ReadBodies);
    private static readonly ConcurrentDictionary<string, SKPath> Outlines = new();

    public static SKPath? Find(string name)
    {
        if (Outlines.TryGetValue(name, out SKPath? outline)) return outline;
        return Bodies.Value.TryGetValue(name, out string? body) ? Outlines.GetOrAdd(name, ToOutline(body)) : null;
    }

    /// <summary>
    /// The leading space keeps attributes that merely end in d, such as id, from matching.
    /// </summary>
    [GeneratedRegex(" d=\"([^\"]+)\"")]
    private static partial Regex PathData();

    private static SKPath ToOutline(string body)
    {
        using var builder = new SKPathBuilder();
        foreach (Match path in PathData().Matches(body)) builder.AddPath(SKPath.ParseSvgPathData(path.Groups[1].Value));
        return builder.Detach();
    }

    private static Dictionary<string, string> ReadBodies()
    {
        var bodies = new Dictionary<string, string>();
        try
        {
            using FileStream file = System.IO.File.OpenRead(ArtFiles.PathOf(File));
            using JsonDocument package = JsonDocument.Parse(file);
            foreach (JsonProperty icon in package.RootElement.GetProperty("icons").EnumerateObject())
                bodies[icon.Name] = icon.Value.GetProperty("body").GetString()!;
        }
        catch (IOException error)
        {
            // Lazy keeps the empty table after a failed read, so Find returns null for each name
            // until the program restarts.
            Log.Error(error.Message);
        }
        return bodies;
    }
}
