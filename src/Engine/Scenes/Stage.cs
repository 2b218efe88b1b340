namespace Rendmark.Engine.Scenes;

/// <summary>Everything in play: the objects of the current scene and those that survive scene changes.</summary>
public static class Stage
{
    private static readonly List<SceneObject> SceneRoots = [];
    private static readonly List<SceneObject> PersistentRoots = [];
    private static readonly List<IDestroyable> Doomed = [];

    /// <summary>The name of the current scene.</summary>
    public static string SceneName { get; private set; } = "";

    public static IReadOnlyList<SceneObject> Roots => SceneRoots;

    public static IReadOnlyList<SceneObject> Persistent => PersistentRoots;

    /// <summary>Makes an empty object that is in play at once.</summary>
    public static SceneObject Create(string name, SceneObject? parent = null)
    {
        var made = new SceneObject(name);
        Add(made, parent);
        return made;
    }

    /// <summary>Brings a tree that was built outside into the current scene.</summary>
    public static void Add(SceneObject made, SceneObject? parent = null)
    {
        if (parent != null)
        {
            made.SetParent(parent, keepWorldPlace: false);
            return;
        }
        Place(made, SceneRoots);
        Activation.Refresh(made);
    }

    /// <summary>
    /// Changes the scene: all of the old one is gone, last callbacks included, before anything of the new one is created.
    /// </summary>
    public static void Replace(string sceneName, IReadOnlyList<SceneObject> roots)
    {
        CarryOutDestroys();
        while (SceneRoots.Count > 0) SceneRoots[^1].DestroyNow();
        CarryOutDestroys();

        SceneName = sceneName;
        Clock.StartScene();
        foreach (SceneObject root in roots) Place(root, SceneRoots);
        foreach (SceneObject root in roots)
            foreach (IOnSceneLoaded listener in root.FindAllBelow<IOnSceneLoaded>(includeInactive: true)) Tell(listener);
        Activation.Refresh(roots);
    }

    /// <summary>The first component of a class or role, persistent objects included; null when there is none.</summary>
    public static T? Find<T>(bool includeInactive = false) where T : class
    {
        foreach (SceneObject root in PersistentRoots)
            if (root.FindBelow<T>(includeInactive) is { } found) return found;
        foreach (SceneObject root in SceneRoots)
            if (root.FindBelow<T>(includeInactive) is { } found) return found;
        return null;
    }

    public static List<T> FindAll<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        foreach (SceneObject root in PersistentRoots) root.FindAllBelow(found, includeInactive);
        foreach (SceneObject root in SceneRoots) root.FindAllBelow(found, includeInactive);
        return found;
    }

    /// <summary>The object of exactly this name: an active one if there is one, else an inactive one.</summary>
    public static SceneObject? FindObject(string name)
    {
        SceneObject? inactive = null;
        foreach (Transform place in FindAll<Transform>(includeInactive: true))
        {
            if (place.Object.Name != name) continue;
            if (place.Object.IsActive) return place.Object;
            inactive ??= place.Object;
        }
        return inactive;
    }

    public static int CountTagged(string tag) => FindAll<Transform>().Count(place => place.Object.Tag == tag);

    /// <summary>Moves a persistent object back into the current scene, so that it goes with it.</summary>
    public static void BringIntoScene(SceneObject persistent)
    {
        if (persistent.Parent != null) persistent.SetParent(null);
        Place(persistent, SceneRoots);
    }

    internal static void Persist(SceneObject thing)
    {
        if (thing.IsPersistent) return;
        if (thing.Parent != null) thing.SetParent(null);
        Place(thing, PersistentRoots);
        Activation.Refresh(thing);
    }

    internal static bool IsPersistent(SceneObject root) => root.StageRoots == PersistentRoots;

    /// <summary>Where a thing goes when it leaves its parent: it stays in its scene, and a template stays outside.</summary>
    internal static List<SceneObject>? RootsFor(SceneObject thing) => thing.Root.StageRoots;

    internal static void DestroyLater(IDestroyable thing) => Doomed.Add(thing);

    internal static void CarryOutDestroys()
    {
        // Last callbacks may destroy more.
        for (int i = 0; i < Doomed.Count; i++)
        {
            if (Doomed[i] is SceneObject thing) thing.DestroyNow();
            else if (Doomed[i] is Component { Object: { } owner } component)
            {
                component.TearDown();
                owner.Remove(component);
            }
        }
        Doomed.Clear();
    }

    internal static void Notify(FrameHooks notice, bool value = false)
    {
        foreach (Component component in FindAll<Component>()) component.CallNotice(notice, value);
    }

    /// <summary>Empties everything, as at the end of the program.</summary>
    internal static void Clear()
    {
        Replace("", []);
        while (PersistentRoots.Count > 0) PersistentRoots[^1].DestroyNow();
        CarryOutDestroys();
    }

    private static void Place(SceneObject root, List<SceneObject> roots)
    {
        root.StageRoots?.Remove(root);
        root.StageRoots = roots;
        roots.Add(root);
    }

    private static void Tell(IOnSceneLoaded listener)
    {
        try
        {
            listener.OnSceneLoaded();
        }
        catch (Exception error)
        {
            Log.Exception(error, listener);
        }
    }
}
