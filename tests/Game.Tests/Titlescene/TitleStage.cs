using Rendmark.Game.Tests.Packs;
using Rendmark.Game.Tests.UI;
using SkiaSharp;

namespace Rendmark.Game.Tests.Titlescene;

/// <summary>The title with the content that ships, as a start of the program leaves it: the menu is open.</summary>
public sealed class TitleStage : IDisposable
{
    private const string Painting = ".xml";

    private static readonly string[] Packs =
        ["loc/en", "loc/ru", "language/english", "language/russian", "qelm/fonts", "qelm/data", "qelm/rules",
            "qelm/productbox", "qelm/titlescene", "program"];

    /// <param name="isPainted">Paints all pictures, which takes long. Otherwise they are empty.</param>
    public TitleStage(bool isPainted = false)
    {
        SceneObject root = GameRoot.Create();
        root.Add<GameData>();
        root.Add<SaveLoadController>();
        Player = new TestPlayer(Engine);
        Settings.SkipAnimations = false;
        OrvikPlayerPrefs.SetBool(PlayerPrefConstants.PREF_COMPANION_REMINDER, false);
        Own("PRODUCT_CORE_SET", true);
        BuildPacks(isPainted);
    }

    public Headless Engine { get; } = new();

    public TestPlayer Player { get; }

    public void Dispose() => Engine.Dispose();

    /// <summary>Before the title opens, this decides what the catalogue counts as owned.</summary>
    public static void Own(string productId, bool isOwned) => OrvikPlayerPrefs.SetBool(productId, isOwned);

    /// <summary>Opens the title and waits for its menu.</summary>
    public void Open()
    {
        Load();
        UITitleAnimationController.Instance.SkipAnimation();
        Player.WaitFor("Quit");
        Engine.Step(60);
    }

    /// <summary>Opens the title at the beginning of its opening.</summary>
    public void Load() => Run(OpenRoutine());

    /// <summary>Steps frames until a routine has ended, with time for what other threads do for it.</summary>
    private void Run(IEnumerator steps)
    {
        Routine routine = PersistentGameObject.Instance.Start(steps);
        Engine.StepUntil(() => !routine.IsRunning);
    }

    /// <summary>A second of the game, in which files can be read.</summary>
    public void Wait(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            Engine.Step();
            Thread.Sleep(1);
        }
    }

    public void SpeakRussian()
    {
        PersistentGameObject.Instance.SwitchLanguage("Russian", "ru");
        while (PersistentGameObject.Instance.IsSwitchingLanguage) Wait();
    }

    /// <param name="expected">Part of an error that belongs to the test.</param>
    public void AssertNoErrors(string? expected = null) => Assert.DoesNotContain(Engine.Entries, entry =>
        entry.Severity is LogSeverity.Error or LogSeverity.Exception && (expected == null || !entry.Text.Contains(expected)));

    private static void BuildPacks(bool isPainted)
    {
        var content = new ContentFolder();
        content.CopyShipped(Packs);
        if (!isPainted) EmptyPictures();
        content.BuildFor(PersistentGameObject.Instance.ABLoader);
        BuiltIn.Pack = new Pack(BuiltIn.PackName, new PackFile(Path.Combine(Folders.Data, "packs", "program.pack")));
    }

    private static void EmptyPictures()
    {
        using SKImage pixel = SKImage.Create(new SKImageInfo(1, 1));
        using SKData png = pixel.Encode(SKEncodedImageFormat.Png, 100);
        foreach (string recipe in Directory.GetFiles(Path.Combine(Folders.Data, "content"), "*.png" + Painting,
            SearchOption.AllDirectories))
        {
            File.WriteAllBytes(recipe[..^Painting.Length], png.ToArray());
            File.Delete(recipe);
        }
    }

    private static IEnumerator OpenRoutine()
    {
        PersistentGameObject root = PersistentGameObject.Instance;
        yield return root.LoadLanguageSettingsRoutine("English");
        yield return root.LoadLanguageRoutine("en", ImportMode.Merge);
        yield return root.ABLoader.LoadBundleRoutine("qelm/data");
        UserCollectionManager.Initialize(root.ABLoader.LoadAsset<DatabaseModel>("qelm/data", "_Database.asset")!.Products);
        yield return root.ABLoader.LoadBundleRoutine("qelm/productbox");
        yield return root.ABLoader.LoadSceneRoutine("Scenes/Titlescene");
        if (!UIGame.IsInitialized) Stage.Create("Events").Add<EventSystem>();
    }
}
