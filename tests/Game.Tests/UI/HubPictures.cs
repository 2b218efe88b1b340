/*
 * Builds the game's interface from asset bundles made on the spot, so that a derived class can
 * bring something up through Hub, step frames and photograph it with Save. The constructor sets up
 * the root, data and terms before loading the interface, then draws a backdrop and keeps it as
 * behind.png. A derived class can call ShowBehind again once something else should lie behind its
 * dialogs.
 */
using Rendmark.Game.Tests.Look;
using Rendmark.Game.Tests.Packs;

namespace Rendmark.Game.Tests.UI;

/// <summary>The real interface before a busy screen, drawn into build/gallery in four windows.</summary>
public abstract class HubPictures : IDisposable
{
    private readonly Headless _engine = new();

    /// <param name="game">What is being played.</param>
    /// <param name="packs">Packs with further pictures.</param>
    protected HubPictures(SerializedGame game, params string[] packs)
    {
        SceneObject root = GameRoot.Create();
        root.Add<GameData>().SetData(game, isLoading: false);
        root.Add<GraphicSettings>();
        ShippedHub.ImportTerms();
        Hub = CreateHub(packs);
        Hub.FadeUI(fadeOut: false, 0);
        ComponentsSheet.Build();
        ShowBehind();
        Settings.SkipAnimations = false;
    }

    protected UIGame Hub { get; }

    protected void Step(int frames) => _engine.Step(frames);

    /// <summary>Takes what is on the screen now as what lies behind dialogs.</summary>
    protected void ShowBehind() => Screenshot.Save(_engine.PathOf("behind.png"), 1920, 1080);

    protected void Save(string name)
    {
        _engine.Step(60);
        string folder = Path.Combine(Repository.Root, "build", "gallery");
        Directory.CreateDirectory(folder);
        // File names carry the width alone, so two sizes of the same width would overwrite one
        // another.
        foreach ((int width, int height) in new[] { (900, 1600), (2560, 1080), (1280, 720), (1920, 1080) })
            Screenshot.Save(Path.Combine(folder, $"{name}-{width}.png"), width, height);
        // Checked after the pictures are written, so they can still be looked at when a logged
        // error fails the test.
        Assert.DoesNotContain(_engine.Entries, entry => entry.Severity is LogSeverity.Error or LogSeverity.Exception);
    }

    private UIGame CreateHub(string[] packs)
    {
        var content = new ContentFolder();
        content.CopyShipped(
            ["program", "localization", "qelm/ui", "qelm/storymessagebackgrounds", "qelm/storymessagecharacters", .. packs]);
        AssetBundleLoader loader = PersistentGameObject.Instance.ABLoader;
        content.BuildFor(loader);
        BuiltIn.Pack = new Pack(BuiltIn.PackName, new PackFile(Path.Combine(Folders.Data, "packs", "program.pack")));
        // This starts the loading; the frames stepped below carry it on until the interface and
        // the extra packs are there, and LoadAsset needs them loaded.
        new Operation().Run(loader.LoadBundlesRoutine(["localization", "qelm/ui", .. packs]));
        while (!loader.IsLoaded("qelm/ui") || packs.Any(pack => !loader.IsLoaded(pack))) _engine.Step();
        return loader.LoadAsset<SceneObject>("qelm/ui", "@UI_Main")!.Copy().Get<UIGame>()!;
    }

    public void Dispose()
    {
        GameEntity.ClearAll();
        _engine.Dispose();
        GC.SuppressFinalize(this);
    }
}
