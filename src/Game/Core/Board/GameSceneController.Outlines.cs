/*
 * Keeps a list of things with a constant outline and a list of texts that are shown, and changes
 * the scene along with them. Adding and removing look at the list first, so a repeated call does
 * nothing, and enrol with UndoController before the change. The two clearing methods do not enrol;
 * undo itself calls them before it adds the captured marks again.
 */
namespace Orvik.Core;

// Things with a line around them, and texts that lie on the board.
public sealed partial class GameSceneController
{
    private readonly List<IGameOutline> _currentOutlines = new(16);
    private readonly List<SceneObject> _currentTextCallouts = new(16);

    public void AddOutline(SceneObject? thing)
    {
        if (!thing.Exists())
        {
            OrvikDebug.LogWarning("Missing GameObject when turning on highlight/outline", TAG_LOG);
            return;
        }
        // A thing that has no GameObjectOutline is passed over without a warning.
        if (thing.Get<GameObjectOutline>() is not { } outline || _currentOutlines.Contains(outline)) return;
        UndoController.Enrol(this);
        _currentOutlines.Add(outline);
        outline.SetOutline(GameOutlineType.Constant);
    }

    public void RemoveOutline(SceneObject? thing)
    {
        if (thing?.Get<GameObjectOutline>() is not { } outline || !_currentOutlines.Contains(outline)) return;
        UndoController.Enrol(this);
        _currentOutlines.Remove(outline);
        outline.SetOutline(GameOutlineType.None);
    }

    /// <summary>
    /// The hover code reads the same list to decide which line a thing gets back.
    /// </summary>
    public bool IsOutlined(IGameOutline outline) => _currentOutlines.Contains(outline);

    public void ClearAllOutlines()
    {
        foreach (IGameOutline outline in _currentOutlines) outline.SetOutline(GameOutlineType.None);
        _currentOutlines.Clear();
    }

    /// <summary>Shows a text on the board; aligned, it lies flat and reads upright for the players.</summary>
    public void AddTextCallout(SceneObject? callout, bool alignWithView)
    {
        if (!callout.Exists() || _currentTextCallouts.Contains(callout)) return;
        UndoController.Enrol(this);
        // The text faces straight down, with the camera's flattened forward direction as its
        // upward one. Without an input camera it keeps its rotation.
        if (alignWithView && InputSystem.InputCamera is { } camera)
            callout.Transform.Rotation = Angles.Looking(-Vector3.UnitY, camera.GetPlaneProjectionForwardVector());
        callout.IsSwitchedOn = true;
        _currentTextCallouts.Add(callout);
    }

    public void RemoveTextCallout(SceneObject? callout)
    {
        if (callout == null || !_currentTextCallouts.Contains(callout)) return;
        UndoController.Enrol(this);
        callout.IsSwitchedOn = false;
        _currentTextCallouts.Remove(callout);
    }

    public void ClearAllTextCallouts()
    {
        // A callout can be destroyed while it is still listed; it is skipped here and leaves with
        // the list.
        foreach (SceneObject callout in _currentTextCallouts)
            if (callout.Exists()) callout.IsSwitchedOn = false;
        _currentTextCallouts.Clear();
    }
}
