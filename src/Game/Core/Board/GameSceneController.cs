namespace Orvik.Core;

/// <summary>The board of a quest: its cameras and what is marked on it.</summary>
public sealed class GameSceneController : SingletonBehaviour<GameSceneController>
{
    public GameCamera CameraEncounter = null!;
    public InputController InputSystem = null!;

    /// <summary>Blurs the board behind a dialog.</summary>
    public CameraBlur CameraBlur = null!;

    private readonly List<IGameOutline> _currentOutlines = [];

    public GameView View { get; set; }

    public void AddOutline(SceneObject thing)
    {
        if (thing.Get<IGameOutline>() is not { } outline || _currentOutlines.Contains(outline)) return;
        _currentOutlines.Add(outline);
        outline.SetOutline(GameOutlineType.Constant);
    }

    public void RemoveOutline(SceneObject thing)
    {
        if (thing.Get<IGameOutline>() is { } outline && _currentOutlines.Remove(outline)) outline.SetOutline(GameOutlineType.None);
    }

    public void ClearAllOutlines()
    {
        foreach (IGameOutline outline in _currentOutlines) outline.SetOutline(GameOutlineType.None);
        _currentOutlines.Clear();
    }
}
