namespace Orvik.Core;

// A step back restores everything that is marked on the board.
public sealed partial class GameSceneController : IUndoHandler
{
    private readonly SmartStack<List<Transform>> _historyHighlights = CreateHistory<Transform>();
    private readonly SmartStack<List<Transform>> _historyOutlinedGameObjects = CreateHistory<Transform>();
    private readonly SmartStack<List<SceneObject>> _historyTextCallouts = CreateHistory<SceneObject>();
    private readonly SmartStack<List<Cell3>> _historyBlockedPositions = CreateHistory<Cell3>();

    private List<Transform> _pendingHighlights = [], _pendingOutlines = [];
    private List<SceneObject> _pendingCallouts = [];
    private List<Cell3> _pendingBlockedPositions = [];

    public string Name => Object.Name;

    public int Priority => 0;

    public bool IgnoreUndo
    {
        get => false;
        set { }
    }

    public int GetHistoryCount() => _historyOutlinedGameObjects.Count;

    public void OnCaptureSnapshot()
    {
        _pendingHighlights = [.. _persistentHighlights.Keys];
        _pendingOutlines = [.. _currentOutlines.Select(outline => outline.GetTransform())];
        _pendingCallouts = [.. _currentTextCallouts];
        _pendingBlockedPositions = [.. DynamicBlockedCoordinates];
    }

    public void OnRecordUndo()
    {
        _historyHighlights.Push(_pendingHighlights);
        _historyOutlinedGameObjects.Push(_pendingOutlines);
        _historyTextCallouts.Push(_pendingCallouts);
        _historyBlockedPositions.Push(_pendingBlockedPositions);
    }

    public void OnUndo()
    {
        ClearAllHighlights();
        foreach (Transform cell in PopNewest(_historyHighlights)) AddPersistentHighlight(cell);
        ClearAllOutlines();
        foreach (Transform outlined in PopNewest(_historyOutlinedGameObjects).Where(thing => thing.Exists())) AddOutline(outlined.Object);
        ClearAllTextCallouts();
        foreach (SceneObject callout in PopNewest(_historyTextCallouts)) AddTextCallout(callout, alignWithView: true);
        DynamicBlockedCoordinates.Clear();
        DynamicBlockedCoordinates.UnionWith(PopNewest(_historyBlockedPositions));
    }

    public void OnUndoAll()
    {
        int newer = GetHistoryCount() - 1;
        _historyHighlights.Pop(newer);
        _historyOutlinedGameObjects.Pop(newer);
        _historyTextCallouts.Pop(newer);
        _historyBlockedPositions.Pop(newer);
        OnUndo();
    }

    public void OnClearSnapshot() =>
        (_pendingHighlights, _pendingOutlines, _pendingCallouts, _pendingBlockedPositions) = ([], [], [], []);

    public void OnClearHistory()
    {
        _historyHighlights.Clear();
        _historyOutlinedGameObjects.Clear();
        _historyTextCallouts.Clear();
        _historyBlockedPositions.Clear();
    }

    private static SmartStack<List<T>> CreateHistory<T>() => new(new ListContentsEqualityComparer<T>());

    private static List<T> PopNewest<T>(SmartStack<List<T>> history) => history.Count > 0 ? history.Pop() : [];
}
