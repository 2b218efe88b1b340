using System.Collections.Concurrent;
using System.Text.Json;
using SkiaSharp;

namespace Rendmark.Look;

/// <summary>The outlines of the icon package, in boxes of 512. Credited on the credits screen.</summary>
internal static class GameIcons
{
    private const string File = "@iconify-json/game-icons/icons.json";

    private static readonly Lazy<Dictionary<string, ReadOnlyMemory<byte>>> Bodies = new(FindBodies);
    private static readonly ConcurrentDictionary<string, SKPath> Outlines = new();

    public static SKPath? Find(string name)
    {
        if (Outlines.TryGetValue(name, out SKPath? outline)) return outline;
        return Bodies.Value.TryGetValue(name, out ReadOnlyMemory<byte> body) ? Outlines.GetOrAdd(name, ToOutline(body)) : null;
    }

    private static SKPath ToOutline(ReadOnlyMemory<byte> body)
    {
        using var builder = new SKPathBuilder();
        // Each path of the picture stands in an attribute called d.
        foreach (string part in JsonSerializer.Deserialize<string>(body.Span)!.Split(" d=\"").Skip(1))
            builder.AddPath(SKPath.ParseSvgPathData(part[..part.IndexOf('"')]));
        return builder.Detach();
    }

    /// <summary>Notes where each icon stands in the file. Of four thousand only a few are ever read.</summary>
    private static Dictionary<string, ReadOnlyMemory<byte>> FindBodies()
    {
        var bodies = new Dictionary<string, ReadOnlyMemory<byte>>();
        try
        {
            byte[] file = System.IO.File.ReadAllBytes(ArtFiles.PathOf(File));
            var reader = new Utf8JsonReader(file);
            string icon = "";
            while (reader.Read())
            {
                if (reader.TokenType != JsonTokenType.PropertyName) continue;
                if (reader.CurrentDepth == 2) icon = reader.GetString()!;
                if (reader.CurrentDepth != 3 || !reader.ValueTextEquals("body")) continue;
                reader.Read();
                int start = (int)reader.TokenStartIndex;
                bodies.TryAdd(icon, file.AsMemory(start, (int)reader.BytesConsumed - start));
            }
        }
        catch (IOException error)
        {
            Log.Error(error.Message);
        }
        return bodies;
    }
}
