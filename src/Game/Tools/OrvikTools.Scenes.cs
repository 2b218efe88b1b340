// Small services around scene objects.
public static partial class OrvikTools
{
    private const string ScreenshotFolder = "EditorScreenshots";

    public static bool HasComponent<T>(this SceneObject? thing) where T : Component => thing?.Get<T>() != null;

    public static bool HasComponent<T>(this Component? component) where T : Component => HasComponent<T>(component?.Object);

    /// <summary>The object's component of this class, added when it is missing.</summary>
    public static T? AddMissingComponent<T>(this SceneObject? thing) where T : Component, new() =>
        thing == null ? null : thing.Get<T>() ?? thing.Add<T>();

    public static T? AddMissingComponent<T>(this Component? component) where T : Component, new() =>
        AddMissingComponent<T>(component?.Object);

    /// <summary>Hangs an object beside another one, so many places after it.</summary>
    public static void SetAsRelativeSibling(this SceneObject? go, Transform? relativeTo, int siblingIndexOffset)
    {
        if (go == null || relativeTo == null) return;
        go.SetParent(relativeTo.Object.Parent);
        go.SiblingIndex = relativeTo.Object.SiblingIndex + siblingIndexOffset;
    }

    /// <summary>Width by height.</summary>
    public static float ScreenResolution() => (float)Screen.Width / Screen.Height;

    /// <summary>A controller for a tree of the content, on an object of its own. It waits to be started.</summary>
    public static DialogueTreeController InstantiateDTC(DialogueTree dt)
    {
        var owner = new SceneObject(dt.Name);
        DialogueTreeController controller = owner.Add<DialogueTreeController>();
        controller.Tree = dt;
        Stage.Add(owner);
        return controller;
    }

    /// <summary>Saves a picture of the screen under the next free number for its shape.</summary>
    public static void OrvikScreenCapture()
    {
        Directory.CreateDirectory(ScreenshotFolder);
        (float width, int height) = AspectRatio.GetAspectRatio(Screen.Width, Screen.Height);
        string path = Files.FindFree(number => $"{ScreenshotFolder}/{(int)width}x{height}_{number:D4}.png");
        Screenshot.Save(path, Screen.Width, Screen.Height);
        OrvikDebug.LogFormat("Screenshot captured! Saved location: {0}", path);
    }
}
