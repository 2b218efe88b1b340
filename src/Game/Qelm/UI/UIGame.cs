namespace Orvik.Qelm;

/// <summary>The hub of the quest interface: everything finds its dialogs here.</summary>
public sealed partial class UIGame : SingletonBehaviour<UIGame>
{
    public UIMessageViewer MessageDialog = null!;
    public UIStoryMessageDialog StoryMessageDialog = null!;
    public UIEnemyMenu EnemyMenu = null!;
    public UIInventoryProvidedDialog InventoryProvidedDialog = null!;

    /// <summary>Lies over everything while a game is saved or loaded, so that nobody presses anything meanwhile.</summary>
    public SceneObject FullscreenBlocker = null!;
}
