namespace Rendmark.Game.Tests;

/// <summary>The persistent root with the services that screens call.</summary>
internal static class GameRoot
{
    public static SceneObject Create()
    {
        SceneObject root = Stage.Create("Root");
        root.Add<UndoController>();
        root.Add<AudioController>();
        root.Add<PersistentGameObject>();
        Sounds.Clear();
        return root;
    }
}
