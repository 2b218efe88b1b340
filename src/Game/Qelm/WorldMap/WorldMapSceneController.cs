namespace Orvik.Qelm;

/// <summary>The map on which the party travels between quests.</summary>
public sealed partial class WorldMapSceneController : SingletonBehaviour<WorldMapSceneController>
{
    public SceneObject CheckFactionButton = null!;

    public ShopController ShopController { get; } = new();
}
