using System.Text.Json;
using Rendmark.Engine.Notation;

namespace Rendmark.Engine.Sound;

/// <summary>
/// One archive with the table of events, the sound files and what is known of their lengths.
/// </summary>
internal sealed class SoundPackage : IDisposable
{
    private const string TableFile = "Events.xml";
    private const string LengthsFile = "sounds.json";

    private readonly PackFile _file;
    private readonly Dictionary<string, SoundClip> _clips;

    /// <summary>A file that is no package throws an <see cref="InvalidDataException"/>.</summary>
    public SoundPackage(string path)
    {
        _file = new PackFile(path);
        try
        {
            Table = ReadTable(path);
            _clips = ReadClips();
        }
        catch (Exception error)
        {
            _file.Dispose();
            throw new InvalidDataException($"{path} is damaged: {error.Message}", error);
        }
    }

    public SoundTable Table { get; }

    public IReadOnlyCollection<SoundClip> Clips => _clips.Values;

    public SoundClip? FindClip(string name) => _clips.GetValueOrDefault(name);

    public void Dispose() => _file.Dispose();

    private SoundTable ReadTable(string path)
    {
        var reader = new ContentReader((_, _) => null, problem => Log.Error(problem.ToString()));
        string file = $"{Path.GetFileName(path)}/{TableFile}";
        Markup? root = reader.Parse(file, new MemoryStream(_file.Read(TableFile)));
        return root != null && reader.ReadAsset(file, root, _ => { }) is SoundTable table
            ? table
            : throw new InvalidDataException($"{TableFile} is no table of events.");
    }

    private Dictionary<string, SoundClip> ReadClips()
    {
        using JsonDocument lengths = JsonDocument.Parse(_file.Read(LengthsFile));
        var clips = new Dictionary<string, SoundClip>();
        foreach (JsonProperty sound in lengths.RootElement.EnumerateObject())
        {
            string file = sound.Name + ".ogg";
            if (!_file.Paths.Contains(file)) throw new InvalidDataException($"{file} is missing.");
            clips[sound.Name] = new SoundClip(sound.Name, sound.Value.GetProperty("seconds").GetSingle(),
                sound.Value.GetProperty("loops").GetBoolean(), () => _file.Read(file));
        }
        return clips;
    }
}
