using Orvik.Core;
using Orvik.Core.SoundTools;
using Orvik.Qelm;
using Rendmark;
using Rendmark.Engine.Notation;
using Rendmark.Look;

if (SoundCommands.AreAskedFor(args)) return new SoundCommands(Console.Out, Console.Error).Run(args);
if (StartOptions.Parse(args) is not { } options)
{
    Console.Error.WriteLine(StartOptions.Usage);
    return 2;
}
DeveloperMode.IsOn = options.IsDeveloper;
Log.Written += entry =>
{
    if (entry.Severity != LogSeverity.Log || options.IsDeveloper) Console.Error.WriteLine($"{entry.Severity}: {entry.Text}");
};
if (options.NewGame is { } preset)
{
    RegisterContent();
    return NewGame.Print(preset);
}

if (!ArtFiles.AreInstalled) return Refuse("Rendmark's fonts and icons are missing. Start it with ./play, which fetches them.");

using DataFolderLock? onlyCopy = DataFolderLock.Take();
if (onlyCopy == null) return Refuse("Rendmark is running already. Look for its window.");

// How large the window is and which packs are the newest stands in the preferences. Reading them takes as long as what follows.
Task preferences = Task.Run(() => PreferenceStore.Instance);
// Nearly all that a start makes is kept, so the first collection would only move it about while players wait.
GC.TryStartNoGCRegion(64 << 20);
Application.Start();
preferences.Wait();
// Other threads build the first scene, and read the packs behind it, while this one opens the window.
Task<PackManifest?> packs = LocalManifests.ReadNewestAsync();
Task content = Task.Run(() =>
{
    RegisterContent();
    BuiltIn.ReadAhead(0);
    ContentAhead.Begin(packs);
});
if (options.Size is { } size) Screen.Resize(size.X, size.Y);
Display.HoldsSize = options.Size != null;
// Before the first picture, or the window would change its size while players look at it.
GraphicSettings.Apply();
if (!Window.Open(ProgramFacts.ProductName, Screen.Width, Screen.Height)) return 1;
Sounds.UseDevice();
content.Wait();
BuiltIn.LoadScene(0);
if (options.Picture is { } picture) new Operation().Run(TakePicture(picture, options.After));
Window.Run();
return Environment.ExitCode;

int Refuse(string notice)
{
    Console.Error.WriteLine(notice);
    // Nobody would close the box of a program that only takes a picture.
    if (options.Picture == null) Window.ShowNotice(notice);
    return 1;
}

static void RegisterContent()
{
    // Parallel.Invoke would have to be compiled first, at every start.
    Task look = Task.Run(HouseStyle.Register), pack = Task.Run(() => BuiltIn.Pack);
    ContentTypes.Register(typeof(ModelBase).Assembly);
    Task.WaitAll(look, pack);
}

static IEnumerator TakePicture(string file, float after)
{
    yield return Wait.RealSeconds(after);
    yield return Wait.EndOfFrame;
    try
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        Screenshot.Save(file, Screen.Width, Screen.Height);
    }
    catch (Exception error) when (Files.IsDiskError(error))
    {
        Console.Error.WriteLine($"The picture can't be saved: {error.Message}");
        Environment.ExitCode = 1;
    }
    Application.Quit();
}
