namespace Orvik.Qelm;

// What of the controls and the objective comes back when the players take a step back.
public sealed partial class UIGame : IUndoHandler
{
    private readonly SmartStack<UIFlags> _historyUIFlags = new();
    private readonly SmartStack<string> _historyObjectives = new();
    private readonly SmartStack<bool> _historyIsFinalObjective = new();
    private readonly SmartStack<List<UIElement>> _historyHiddenElements = new(new ListContentsEqualityComparer<UIElement>());

    private UIFlags _pendingUIFlagsSnapshot;
    private string _pendingObjective = "";
    private bool _pendingIsFinalObjective;
    private List<UIElement> _pendingHiddenElements = [];

    public string Name => Object.Name;

    /// <summary>After everyone else.</summary>
    public int Priority => -1;

    /// <summary>The interface always takes part.</summary>
    public bool IgnoreUndo
    {
        get => false;
        set { }
    }

    /// <summary>To be called before a change that Back is to take back.</summary>
    public void SetDirty() => UndoController.Enrol(this);

    public int GetHistoryCount() => _historyUIFlags.Count;

    public void OnCaptureSnapshot()
    {
        _pendingUIFlagsSnapshot = Flags;
        _pendingObjective = LabelCurrentObjective.Text;
        _pendingIsFinalObjective = _isFinalObjective;
        _pendingHiddenElements = [.. _globalHiddenElements];
    }

    public void OnRecordUndo()
    {
        _historyUIFlags.Push(_pendingUIFlagsSnapshot);
        _historyObjectives.Push(_pendingObjective);
        _historyIsFinalObjective.Push(_pendingIsFinalObjective);
        _historyHiddenElements.Push(_pendingHiddenElements);
    }

    public void OnUndo()
    {
        Flags = _historyUIFlags.Pop();
        SetObjectiveText(_historyObjectives.Pop(), _historyIsFinalObjective.Pop(), null, null);
        ClearAllHiddenElements();
        foreach (UIElement element in _historyHiddenElements.Pop()) SetGlobalVisibility(element, false);
    }

    public void OnUndoAll()
    {
        int later = GetHistoryCount() - 1;
        _historyUIFlags.Pop(later);
        _historyObjectives.Pop(later);
        _historyIsFinalObjective.Pop(later);
        _historyHiddenElements.Pop(later);
        OnUndo();
    }

    public void OnClearSnapshot() =>
        (_pendingUIFlagsSnapshot, _pendingObjective, _pendingIsFinalObjective, _pendingHiddenElements) = (0, "", false, []);

    public void OnClearHistory()
    {
        _historyUIFlags.Clear();
        _historyObjectives.Clear();
        _historyIsFinalObjective.Clear();
        _historyHiddenElements.Clear();
    }
}
