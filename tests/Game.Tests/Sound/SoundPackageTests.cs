using Rendmark.PackBuilder;

namespace Rendmark.Game.Tests.Sound;

/// <summary>Packages of sounds on their way from content packs to files of their own.</summary>
public sealed class SoundPackageTests : IDisposable
{
    private readonly Headless _engine = new();
    private readonly AudioController _audio;

    public SoundPackageTests()
    {
        SceneObject root = Stage.Create("root");
        root.Add<UndoController>();
        _audio = root.Add<AudioController>();
        root.Add<PersistentGameObject>();
        PersistentGameObject.Instance.InitializeSoundEngine();
    }

    public void Dispose() => _engine.Dispose();

    private void OpenPackWith(string soundEvent)
    {
        string content = Path.Combine(Folders.Data, "content"), packs = Path.Combine(Folders.Data, "packs");
        string sounds = Path.Combine(content, "sound.pack", "Qelm", "Audio", "Android", "Default.bytes");
        Directory.CreateDirectory(sounds);
        File.WriteAllText(Path.Combine(content, "version.txt"), "1");
        File.WriteAllText(Path.Combine(sounds, "sounds.json"), "{}");
        File.WriteAllText(Path.Combine(sounds, "Events.xml"), $"<SoundTable><SoundBank><SilentCue events='{soundEvent}'/></SoundBank></SoundTable>");
        Assert.True(new ContentBuild(content, packs).Run());

        AssetBundleLoader loader = PersistentGameObject.Instance.ABLoader;
        PackManifest manifest = PackManifest.Parse(File.ReadAllText(Path.Combine(packs, PackManifest.FileName)));
        string copy = loader.Cache.MakeTemporaryPath();
        File.Copy(Path.Combine(packs, "sound.pack"), copy);
        loader.Cache.Store(manifest.Packs[0], copy);
        loader.UnloadAllBundles();
        loader.CreateResources(manifest);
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
        Assert.Equal(written, File.GetLastWriteTimeUtc(file));

        OpenPackWith("New");
        _audio.LoadPackage("Default");
        Sounds.Post("New");
        Assert.DoesNotContain(_engine.Entries, entry => entry.Severity <= LogSeverity.Warning);
        Sounds.Post("Old");
        Assert.Contains("Old", _engine.Entries[^1].Text);
    }
}
