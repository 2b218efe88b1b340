namespace Rendmark.Engine.Scenes;

/// <summary>
/// Switches trees of objects on and off. First all flags change, then the components hear of it one by one: so in
/// the first callback of a scene everything in it can be found.
/// </summary>
internal static class Activation
{
    private static readonly Stack<List<Component>> Spare = new();

    public static void Refresh(SceneObject root)
    {
        // Content is built outside the stage, on several threads at once.
        if (ShouldBeActive(root) == root.IsActive) return;
        List<Component> changed = Rent();
        Mark(root, changed);
        Tell(changed);
    }

    public static void Refresh(IReadOnlyList<SceneObject> roots)
    {
        List<Component> changed = Rent();
        foreach (SceneObject root in roots) Mark(root, changed);
        Tell(changed);
    }

    private static void Mark(SceneObject root, List<Component> changed) =>
        root.MarkActive(ShouldBeActive(root), changed);

    private static bool ShouldBeActive(SceneObject root)
    {
        bool isAboveActive = root.Parent?.IsActive ?? root.StageRoots != null;
        return isAboveActive && root.IsSwitchedOn && !root.IsDestroyed;
    }

    private static void Tell(List<Component> changed)
    {
        foreach (Component component in changed) component.Sync();
        changed.Clear();
        Spare.Push(changed);
    }

    // Callbacks switch further objects, so several lists can be in use at once.
    private static List<Component> Rent() => Spare.Count > 0 ? Spare.Pop() : [];
}
