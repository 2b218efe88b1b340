/*
 * Builds the content packs, opens a window and sets up one quest scene with heroes and enemies, so
 * that pictures can be taken without running the game. Open has to come first: on its first call
 * it registers the content types, builds the packs and opens them, and on every call it restarts
 * the application and shows the board. Load and the two Stand methods then draw on the shared list
 * of open packs, which Reopen replaces.
 */
using Orvik.Core;
using Orvik.Qelm;
using Rendmark.Engine.Notation;
using Rendmark.Look;
using Rendmark.PackBuilder;

namespace Rendmark.Pictures;

/// <summary>A quest in the middle of a fight, from freshly built packs, without the game around it.</summary>
public static class SampleQuest
{
    private static readonly Color Patina = new(0.45f, 0.78f, 0.67f);

    /// <summary>
    /// The order counts twice: Find takes the first pack that has an asset, and Show reads its
    /// scene from the last one, which must stay act1.
    /// </summary>
    private static readonly string[] PackNames =
    [
        "data", "rules", "sharedmaterials", "gamereq", "heroes/tessaly", "heroes/dorrin", "heroes/meruvel", "heroes/ostra",
        "heroes/pellam", "heroes/quillon", "enemies/act2", "act1",
    ];

    private static readonly List<Pack> Packs = [];

    /// <summary>Opens the window and the quest in it. A window that is there already stays.</summary>
    public static void Open(int width, int height)
    {
        // The filled list marks that Begin has run, so the log handler and the types are
        // registered only once.
        if (Packs.Count == 0) Begin();
        Application.End();
        Application.Start();
        Display.IsSynced = false;
        if (!Window.IsOpen && !Window.Open("Sample quest", width, height))
            throw new InvalidOperationException("Start this under xvfb-run.");
        Display.SetSize(width, height, false);
        Show();
    }

    private static void Begin()
    {
        Log.Written += entry => Console.Error.WriteLine($"{entry.Severity}: {entry.Text}");
        // The types are registered before the packs are built and opened.
        ContentTypes.Register(typeof(ModelBase).Assembly);
        ContentTypes.Register(typeof(ContentBuild).Assembly);
        ContentTypes.Register(typeof(Workshop.Model).Assembly);
        HouseStyle.Register();
        HouseStyle.RegisterPlaces();
        BuildPacks();
        Reopen();
    }

    /// <summary>Forgets what was read from the packs.</summary>
    public static void Reopen()
    {
        // Each pack gets Find to look things up in the others. Find reads the list when it is
        // called, so a pack also reaches those added after it.
        Packs.Clear();
        foreach (string name in PackNames)
            Packs.Add(new Pack(name, new PackFile(Path.Combine(Folders.ShippedPacks, $"qelm/{name}.pack")), Find));
    }

    /// <summary>Sets the board up anew.</summary>
    public static void Show()
    {
        // The rest of the scene is the game, which would take the camera.
        Stage.Replace("Q1", Packs[^1].ReadScene("Q1")!.FindAll(root => root.Name is "@Quest Rig" or "Board"));
        // Captions, timed dialogue and the objects that belong to a later moment are switched off,
        // which leaves the board as it looks in mid-fight.
        Stage.Find<BoardFrame>()!.Enabled = false;
        foreach (DialogueTreeControllerTiming moment in Stage.FindAll<DialogueTreeControllerTiming>()) moment.Enabled = false;
        foreach (BoardCaption label in Stage.FindAll<BoardCaption>()) label.Object.IsSwitchedOn = false;
        foreach (string later in (string[])["brim", "spill", "door_afterwards", "chest_afterwards"])
            Stage.FindObject(later)!.IsSwitchedOn = false;
        // The photographer places the camera, so the game's own control of it has to be off.
        Camera.Main!.Object.FindAbove<GameCamera>()!.Enabled = false;
        StandHero("Tessaly", 5, 1, 3, 20);
        StandHero("Meruvel", 4, 0, 1, -15);
        StandHero("Pellam", 2, 0, 2, -20);
        StandHero("Quillon", 6, 0, 0, -50);
        StandEnemy("LateHand", PlasticIds.Orange, 8, 1, 70);
        StandEnemy("LateHand", PlasticIds.Green, 10, 0, 85);
        StandEnemy("LateHand", PlasticIds.Yellow, 9, 2, 55);
        StandEnemy("HiredMourner", PlasticIds.Orange, 10, 6, 35);
        StandEnemy("HiredMourner", PlasticIds.Purple, 9, 7, 20);
    }

    /// <summary>
    /// Turns a missing asset into an error that names it, where Find would just return null.
    /// </summary>
    public static T Load<T>(string name) where T : class =>
        (T?)Find(name, typeof(T)) ?? throw new FileNotFoundException($"No pack holds {name}.");

    /// <summary>The game moves no heroes, since players do it on the table. Here they show how large everything is.</summary>
    /// <param name="yaw">Degrees; 0 looks at the players.</param>
    public static void StandHero(string hero, float x, float level, float z, float yaw)
    {
        SceneObject token = Stage.Create(hero);
        token.Transform.LocalPosition = new Vector3(x, level, z);
        token.Transform.LocalAngles = new Vector3(0, yaw, 0);
        Load<SceneObject>("Base").Copy(token).Get<MeshRenderer>()!.Color = Patina;
        // Lifts the figure onto its base; both are children of the token and turn with it.
        Load<SceneObject>(hero + "_Animated").Copy(token).Transform.LocalPosition = new Vector3(0, 0.062f, 0);
    }

    public static void StandEnemy(string enemy, PlasticIds color, float x, float z, float yaw)
    {
        SceneObject token = Load<PrefabPool>(enemy).Prefab!.Copy(new Vector3(x, 0, z), Angles.ToRotation(new Vector3(0, yaw, 0)));
        token.IsSwitchedOn = true;
        GameDynamicMaterials parts = token.Get<GameDynamicMaterials>()!;
        parts.SetMaterial(Load<Material>($"Base{color}"));
        // The base is turned by a quarter for each step of the colour's value, so a value of 2
        // gives -180 degrees.
        parts.DynamicMaterialObjects[0]!.Parent!.Transform.LocalAngles = new Vector3(0, -90 * (int)color, 0);
    }

    private static void BuildPacks()
    {
        string content = Folders.FindAround("content");
        // Set before the build and before Reopen, since both use this folder.
        Folders.ShippedPacks = Path.Combine(Path.GetDirectoryName(content)!, "packs");
        var build = new ContentBuild(content, Folders.ShippedPacks);
        if (!build.Run()) throw new FormatException(string.Join('\n', build.Problems));
    }

    /// <summary>
    /// The search is lazy and stops at the first pack with a result; null means that none has it.
    /// </summary>
    private static object? Find(string name, Type type) =>
        Packs.Select(pack => pack.Load(name, type)).FirstOrDefault(found => found != null);
}
