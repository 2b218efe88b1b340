/*
 * Builds one package in memory: first the event table from the XML file, then one clip for each
 * entry of the JSON list of lengths. No sound data is read here. Each clip keeps a delegate that
 * goes back to the file source, so that source must stay open for as long as clips are read.
 */
using System.Text.Json;
using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Sound;

/// <summary>The table of events, the sound files and what is known of their lengths.</summary>
internal sealed class SoundPackage
{
    public const string TableFile = "Events.xml";

    private const string LengthsFile = "sounds.json";

    private readonly Dictionary<string, SoundClip> _clips = [];

    /// <summary>Files that make no package throw an <see cref="InvalidDataException"/>.</summary>
    public SoundPackage(IFileSource files, Action<ContentProblem> report)
    {
        try
        {
            Table = ReadTable(files, report);
            ReadClips(files);
        }
        catch (Exception error) when (error is KeyNotFoundException or JsonException or InvalidOperationException)
        {
            // An entry without "seconds" or "loops" gives a KeyNotFoundException, a value of the
            // wrong kind an InvalidOperationException. Callers catch only the wrapped type for bad
            // content.
            throw new InvalidDataException(error.Message, error);
        }
    }

    public SoundTable Table { get; }

    public IReadOnlyCollection<SoundClip> Clips => _clips.Values;

    public SoundClip? FindClip(string name) => _clips.GetValueOrDefault(name);

    private static SoundTable ReadTable(IFileSource files, Action<ContentProblem> report)
    {
        var reader = new ContentReader((_, _) => null, report);
        Markup? root = reader.Parse(TableFile, new MemoryStream(files.Read(TableFile)));
        return root != null && reader.ReadAsset(TableFile, root, _ => { }) is SoundTable table
            ? table
            : throw new InvalidDataException($"{TableFile} is no table of events.");
    }

    private void ReadClips(IFileSource files)
    {
        using JsonDocument lengths = JsonDocument.Parse(files.Read(LengthsFile));
        foreach (JsonProperty sound in lengths.RootElement.EnumerateObject())
        {
            string file = sound.Name + ".ogg";
            if (!files.Paths.Contains(file)) throw new InvalidDataException($"{file} is missing.");
            // An entry "step" with 0.4 seconds becomes a clip that reads step.ogg on demand. If a
            // name occurs twice, the later entry replaces the earlier one.
            _clips[sound.Name] = new SoundClip(sound.Name, sound.Value.GetProperty("seconds").GetSingle(),
                sound.Value.GetProperty("loops").GetBoolean(), () => files.Read(file));
        }
    }
}
