/*
 * Turns the JSON text of a manifest into records and back. Parse looks up each property by name
 * and builds the packs through ReadPack; one bad pack refuses the whole text. ToString writes the
 * same property names through WritePack, so a name changed on one side must change on the other.
 */
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Rendmark.Engine.Assets;

/// <summary>The list of all content packs of one content version.</summary>
/// <param name="ContentVersion">Grows with each release of the content.</param>
public sealed record PackManifest(int ContentVersion, IReadOnlyList<PackRecord> Packs)
{
    public const string FileName = "manifest.dat";

    /// <summary>Reads the text of a manifest. Anything else throws a <see cref="FormatException"/>.</summary>
    public static PackManifest Parse(string text)
    {
        try
        {
            using JsonDocument document = JsonDocument.Parse(text);
            JsonElement root = document.RootElement;
            // The version stands in the JSON as a string of digits: "12" gives 12, while "-1" or "
            // 12" throws a FormatException, which passes the catch below unchanged.
            int version = int.Parse(Text(root, "assetBundleVersion"), NumberStyles.None, CultureInfo.InvariantCulture);
            PackRecord[] packs = Items(root, "packs", ReadPack);
            // Names that differ only in case count as one, so "UI" beside "ui" is refused;
            // PackLibrary keys its dictionary the same way and would throw on them.
            if (packs.DistinctBy(pack => pack.Name, StringComparer.OrdinalIgnoreCase).Count() < packs.Length)
                throw new FormatException("The manifest names a pack twice.");
            return new PackManifest(version, packs);
        }
        catch (Exception error) when (error is JsonException or KeyNotFoundException or InvalidOperationException or OverflowException)
        {
            throw new FormatException($"This is no manifest of content packs: {error.Message}", error);
        }
    }

    public override string ToString()
    {
        using var stream = new MemoryStream();
        // The writer must be disposed before the stream is read, since it flushes the rest of its
        // buffer then.
        using (var json = new Utf8JsonWriter(stream, new JsonWriterOptions
        {
            Indented = true,
            NewLine = "\n",
            Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        }))
        {
            json.WriteStartObject();
            json.WriteString("assetBundleVersion", ContentVersion.ToString(CultureInfo.InvariantCulture));
            json.WriteStartArray("packs");
            foreach (PackRecord pack in Packs) WritePack(json, pack);
            json.WriteEndArray();
            json.WriteEndObject();
        }
        return Encoding.UTF8.GetString(stream.ToArray());
    }

    private static PackRecord ReadPack(JsonElement pack)
    {
        var read = new PackRecord(
            Text(pack, "name"), Text(pack, "filename"), pack.GetProperty("fileSize").GetInt64(), Text(pack, "hash"),
            Items(pack, "assets", item => item.GetString()!), Items(pack, "dependencies", item => item.GetString()!));
        // File names come from a server and end up in paths on this computer.
        bool isSafe = read.FileName.Split('/').All(part => part is not ("" or "." or "..")) && !read.FileName.Contains('\\')
            && !Path.IsPathRooted(read.FileName) && read.Hash.Length == 32 && read.Hash.All(char.IsAsciiHexDigit);
        // "ui/main.pack" passes, while "ui/../main.pack", "ui//main.pack" and "/main.pack" do not.
        // A hash that isn't 32 hexadecimal digits ends here too, with the same message.
        return isSafe ? read : throw new FormatException($"The manifest names an unusable file: {read.FileName}");
    }

    private static void WritePack(Utf8JsonWriter json, PackRecord pack)
    {
        json.WriteStartObject();
        json.WriteString("name", pack.Name);
        json.WriteString("filename", pack.FileName);
        json.WriteNumber("fileSize", pack.FileSize);
        json.WriteString("hash", pack.Hash);
        WriteTexts(json, "assets", pack.Assets);
        WriteTexts(json, "dependencies", pack.Dependencies);
        json.WriteEndObject();
    }

    private static void WriteTexts(Utf8JsonWriter json, string name, string[] texts)
    {
        json.WriteStartArray(name);
        foreach (string text in texts) json.WriteStringValue(text);
        json.WriteEndArray();
    }

    /// <summary>
    /// A JSON null becomes an empty text; a missing property or one of another kind throws.
    /// </summary>
    private static string Text(JsonElement owner, string name) => owner.GetProperty(name).GetString() ?? "";

    /// <summary>
    /// ToArray runs the reading on the spot, while Parse still holds the document open and can
    /// catch what it throws.
    /// </summary>
    private static T[] Items<T>(JsonElement owner, string name, Func<JsonElement, T> read) =>
        owner.GetProperty(name).EnumerateArray().Select(read).ToArray();
}
