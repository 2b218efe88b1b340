/*
 * Captures the highlights, outlines, callouts and blocked cells for undo, and restores each group
 * by clearing it and filling it again. History is created at its first use and holds both methods
 * as callbacks.
 */
namespace Orvik.Core;

// Undo restores everything that is marked on the board.
public sealed partial class GameSceneController : IHistoryKeeper
{
    private History<Marks>? _history;

    public string Name => Object.Name;

    public int Priority => 0;

    public IHistory History => _history ??= new History<Marks>(CaptureMarks, RestoreMarks);

    /// <summary>
    /// Each collection is copied into an array, so later changes on the board do not reach the
    /// captured state.
    /// </summary>
    private Marks CaptureMarks() => new(
        [.. _persistentHighlights.Keys], [.. _currentOutlines.Select(outline => outline.GetTransform())],
        [.. _currentTextCallouts], [.. DynamicBlockedCoordinates]);

    private void RestoreMarks(Marks marks)
    {
        ClearAllHighlights();
        foreach (Transform cell in marks.Highlights) AddPersistentHighlight(cell);
        ClearAllOutlines();
        // Things destroyed since the capture are left out before their Object is read.
        foreach (Transform outlined in marks.Outlined.Where(thing => thing.Exists())) AddOutline(outlined.Object);
        ClearAllTextCallouts();
        foreach (SceneObject callout in marks.Callouts) AddTextCallout(callout, alignWithView: true);
        DynamicBlockedCoordinates.Clear();
        DynamicBlockedCoordinates.UnionWith(marks.Blocked);
    }

    private readonly record struct Marks(Transform[] Highlights, Transform[] Outlined, SceneObject[] Callouts, Cell3[] Blocked);
}
