using Orvik.Core;
using Rendmark.Engine.Notation;
using Rendmark.Look;
using Rendmark.PackBuilder;

namespace Rendmark.Pictures;

/// <summary>A quest in the middle of a fight, from freshly built packs, without the game around it.</summary>
public static class SampleQuest
{
    private static readonly Color Patina = new(0.45f, 0.78f, 0.67f), Chalk = new(0.85f, 0.8f, 0.68f);

    private static readonly Color[] Rims =
        [new(0.94f, 0.54f, 0.17f), new(0.31f, 0.72f, 0.35f), new(0.96f, 0.82f, 0.14f), new(0.65f, 0.4f, 0.89f)];

    private static readonly List<Pack> Packs = [];

    /// <summary>Opens the window and the quest in it. A window that is there already stays.</summary>
    public static void Open(int width, int height)
    {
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
        ContentTypes.Register(typeof(ModelBase).Assembly);
        ContentTypes.Register(typeof(Recipe).Assembly);
        HouseStyle.Register();
        BuildPacks();
        Reopen();
    }

    /// <summary>Forgets what was read from the packs.</summary>
    public static void Reopen()
    {
        Packs.Clear();
        foreach (string name in (ReadOnlySpan<string>)["qelm/sharedmaterials", "qelm/gamereq", "qelm/act1"])
            Packs.Add(new Pack(name, new PackFile(Path.Combine(Folders.ShippedPacks, name + ".pack")), Find));
    }

    /// <summary>Sets the board up anew.</summary>
    public static void Show()
    {
        // The rest of the scene is the game, which would take the camera.
        Stage.Replace("Q1", Packs[^1].ReadScene("Q1")!.FindAll(root => root.Name is "Light" or "Camera" or "Board"));
        Camera.Main!.Get<GameCamera>()!.Enabled = false;
        Stand("Tessaly", 5, 1, 3, 20, Patina);
        Stand("Meruvel", 4, 0, 1, -15, Patina);
        Stand("Pellam", 2, 0, 2, -20, Patina);
        Stand("Quillon", 6, 0, 0, -50, Patina);
        Stand("Odo", 3, 0, 6, 5, Chalk);
        Stand("LateHand", 8, 0, 1, 70, Rims[0]);
        Stand("LateHand", 10, 0, 0, 85, Rims[1]);
        Stand("LateHand", 9, 0, 2, 55, Rims[2]);
        Stand("HiredMourner", 10, 0, 6, 35, Rims[0]);
        Stand("HiredMourner", 9, 0, 7, 20, Rims[1]);
    }

    public static T Load<T>(string name) where T : class =>
        (T?)Find(name, typeof(T)) ?? throw new FileNotFoundException($"No pack holds {name}.");

    /// <param name="yaw">Degrees; 0 looks at the players.</param>
    public static void Stand(string figure, float x, float level, float z, float yaw, Color rim, float size = 1)
    {
        SceneObject token = Stage.Create(figure);
        token.Transform.LocalPosition = new Vector3(x, level, z);
        token.Transform.LocalAngles = new Vector3(0, yaw, 0);
        SceneObject foot = Load<SceneObject>("Base").Copy(token);
        foot.Get<MeshRenderer>()!.Color = rim;
        foot.Transform.LocalScale = new Vector3(size, 1, size);
        Load<SceneObject>(figure).Copy(token).Transform.LocalPosition = new Vector3(0, 0.062f, 0);
    }

    private static void BuildPacks()
    {
        string content = Folders.FindAround("content");
        Folders.ShippedPacks = Path.Combine(Path.GetDirectoryName(content)!, "packs");
        var build = new ContentBuild(content, Folders.ShippedPacks);
        if (!build.Run()) throw new FormatException(string.Join('\n', build.Problems));
    }

    private static object? Find(string name, Type type) =>
        Packs.Select(pack => pack.Load(name, type)).FirstOrDefault(found => found != null);
}
