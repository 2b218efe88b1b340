using System.Diagnostics;
using System.Text.Json;
using System.Text.Json.Nodes;
using Rendmark.SoundForge.Composition;
using Rendmark.SoundForge.Effects;
using Rendmark.SoundForge.Files;
using Rendmark.SoundForge.Pieces;
using Rendmark.SoundForge.Rendering;

// soundforge check                        counts faults in the scores, exit code 1 if there are any
// soundforge make FOLDER [ogg|wav] [NAME] renders everything or one sound, and notes its length in sounds.json
const string usualFont = "/usr/share/sounds/sf2/MuseScore_General_Full.sf2";
if (args is ["check"])
{
    bool fine = true;
    foreach (Piece piece in Repertoire.All())
    {
        MusicReport r = MusicCheck.Run(piece);
        fine &= r.Passes;
        Console.WriteLine($"{r.Piece,-14} {piece.Bars,2} bars {piece.SecondsAt(piece.Beats),5:F1} s  "
            + $"parallels {r.Parallels} (with the tune {r.TuneParallels})  out of range {r.OutOfRange}  leaps {r.LeapShare:P0}  "
            + $"foreign {r.ForeignShare:P0}  {r.NotesPerSecond:F1} notes/s  {(r.Passes ? "passes" : "FAILS")}");
        foreach (string remark in r.Remarks) Console.WriteLine("    " + remark);
    }
    return fine ? 0 : 1;
}
if (args is not ["make", string folder, ..])
{ Console.Error.WriteLine("soundforge check | soundforge make FOLDER [ogg|wav] [NAME]"); return 2; }

string kind = args.Length > 2 ? args[2] : "ogg";
string? only = args.Length > 3 ? args[3] : null;
string font = Environment.GetEnvironmentVariable("SOUNDFONT") ?? usualFont;
if (!File.Exists(font))
{
    Console.Error.WriteLine($"{font} is missing. Install Debian's musescore-general-soundfont-lossless, or name another font in SOUNDFONT.");
    return 1;
}
Directory.CreateDirectory(folder);
Sampled.Load(font);
var watch = Stopwatch.StartNew();
var made = new List<(string Name, Signal Sound, bool Loops)>();
foreach (Piece piece in Repertoire.All().Where(p => only is null || p.Name == only))
    foreach (var (layer, sound) in Studio.Record(piece)) made.Add((layer == "" ? piece.Name : $"{piece.Name}_{layer}", sound, piece.Loops));
made.AddRange(SoundBook.Effects.Where(e => only is null || e.Key == only).AsParallel().AsOrdered()
    .Select(e => (e.Key, e.Value(1), e.Key.EndsWith("_loop"))));
Parallel.ForEach(made, sound =>
{
    string path = Path.Combine(folder, $"{sound.Name}.{kind}");
    if (kind == "ogg") OggFile.Write(path, sound.Sound, sound.Loops); else WavFile.Write(path, sound.Sound);
});
string list = Path.Combine(folder, "sounds.json");
JsonObject known = only is not null && File.Exists(list) ? JsonNode.Parse(File.ReadAllText(list))!.AsObject() : [];
foreach (var (name, sound, loops) in made)
    known[name] = new JsonObject
    {
        ["seconds"] = Math.Round(sound.Seconds, 3),
        ["loops"] = loops,
        ["loudness"] = Math.Round(Loudness.Of(sound), 1),
    };
File.WriteAllText(list, known.ToJsonString(new JsonSerializerOptions { WriteIndented = true }));
Console.WriteLine(
    $"{made.Count} sounds, {made.Sum(m => m.Sound.Seconds) / 60:F1} minutes, {Directory.GetFiles(folder, "*." + kind).Sum(f => new FileInfo(f).Length) / 1048576.0:F1} MB in {watch.Elapsed.TotalSeconds:F0} s");
return 0;
