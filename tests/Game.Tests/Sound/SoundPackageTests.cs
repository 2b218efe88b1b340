/*
 * Builds a content pack that holds one sound event, opens it through the game's bundle loader and
 * checks how AudioController.LoadPackage turns it into Default.pck in the sound bank folder. The
 * event's name marks the version of the content: when posting it logs nothing, the package that
 * has it is loaded.
 */
using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.Sound;

/// <summary>Packages of sounds on their way from content packs to files of their own.</summary>
public sealed class SoundPackageTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly AudioController _audio;

    public SoundPackageTests()
    {
        GameRoot.Create();
        _audio = PersistentGameObject.Instance.Audio;
        PersistentGameObject.Instance.InitializeSoundEngine();
    }

    public void Dispose() => _engine.Dispose();

    private void OpenPackWith(string soundEvent)
    {
        const string folder = "sound.pack/Qelm/Audio/Android/Default.bytes/";
        var content = new ContentFolder();
        content.Write(folder + "sounds.json", "{}");
        content.Write(folder + "Events.xml", $"<SoundTable><SoundBank><SilentCue events='{soundEvent}'/></SoundBank></SoundTable>");

        AssetBundleLoader loader = PersistentGameObject.Instance.ABLoader;
        // The old bundles go first, so a second call within a test replaces the pack.
        loader.UnloadAllBundles();
        content.BuildFor(loader);
        Routine opening = PersistentGameObject.Instance.Start(loader.LoadBundleRoutine("sound"));
        while (opening.IsRunning) _engine.Step();
    }

    [Fact]
    public void A_package_is_written_once_and_replaced_when_its_content_changes()
    {
        string file = Path.Combine(AudioController.GetSoundbankPath(), "Default.pck");
        OpenPackWith("Old");
        _audio.LoadPackage("Default");
        DateTime written = File.GetLastWriteTimeUtc(file);
        _audio.LoadPackage("Default");
        // An equal write time shows that the second load left the file alone.
        Assert.Equal(written, File.GetLastWriteTimeUtc(file));

        OpenPackWith("New");
        _audio.LoadPackage("Default");
        Sounds.Post("New");
        Assert.DoesNotContain(_engine.Entries, entry => entry.Severity <= LogSeverity.Warning);
        // Posting an event that is no longer in the table logs its name, so the new package
        // replaced the old one rather than joining it.
        Sounds.Post("Old");
        Assert.Contains("Old", _engine.Entries[^1].Text);
    }

    [Fact]
    public void A_damaged_package_is_written_again()
    {
        OpenPackWith("Bell");
        _audio.LoadPackage("Default");
        // Drops the loaded package and initializes again, so that the next load meets the cut-off
        // file as a fresh start would.
        SoundPackages.Clear();
        PersistentGameObject.Instance.InitializeSoundEngine();
        File.WriteAllText(Path.Combine(AudioController.GetSoundbankPath(), "Default.pck"), "half a fi");

        _audio.LoadPackage("Default");
        int before = _engine.Entries.Count;
        Sounds.Post("Bell");
        Assert.Equal(before, _engine.Entries.Count);
    }
}
