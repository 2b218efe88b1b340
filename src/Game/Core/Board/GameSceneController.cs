namespace Orvik.Core;

/// <summary>The board of a quest: its cameras and what is marked on it.</summary>
public sealed class GameSceneController : SingletonBehaviour<GameSceneController>
{
    public GameCamera CameraEncounter = null!;
    public InputController InputSystem = null!;

    /// <summary>Blurs the board behind a dialog.</summary>
    public CameraBlur CameraBlur = null!;

    public PlasticIdMaterials[] PlasticIdColors = [];

    private readonly List<IGameOutline> _currentOutlines = [];

    /// <summary>The cells of the board, one for each place.</summary>
    public Dictionary<Cell3, GameGridCoordinates> AllGameGridCoords { get; } = new(256);

    /// <summary>What a press meets when the players choose a cell to look from.</summary>
    public List<SceneObject> LineOfSightObjects { get; } = new(32);

    /// <summary>Cells that something on the board blocks for the time being.</summary>
    public HashSet<Cell3> DynamicBlockedCoordinates { get; } = [];

    /// <summary>Cells that the quest has marked.</summary>
    public HashSet<Cell3> HighlightsCoordinates { get; } = [];

    public GameView View { get; set; }

    /// <summary>Whether the players can move the camera.</summary>
    public bool IsCameraEnabled { get => CameraEncounter.Enabled; set => CameraEncounter.Enabled = value; }

    /// <summary>Forgets the board of an encounter that ends.</summary>
    public void ResetSystem()
    {
        ClearAllOutlines();
        AllGameGridCoords.Clear();
        LineOfSightObjects.Clear();
        DynamicBlockedCoordinates.Clear();
        HighlightsCoordinates.Clear();
    }

    /// <summary>Marks the cells of a loaded game again. Cells can't be marked yet.</summary>
    public void RestoreAllHighlights() { }

    /// <summary>Null for a base without a colour.</summary>
    public Material? GetPlasticIdMaterial(PlasticIds plasticId) =>
        Array.Find(PlasticIdColors, entry => entry.PlasticId == plasticId).PlasticIdColor;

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
