namespace Orvik.Core;

// A step back returns a thing to its place, without any show.
public sealed partial class GameVisibility
{
    private readonly SmartStack<bool> _historyVisibility = new();
    private readonly SmartStack<Vector3> _historyPosition = new();
    private readonly SmartStack<Quaternion> _historyRotation = new();
    private readonly SmartStack<bool> _historyOnFire = new();

    private bool _pendingVisibility, _pendingOnFire;
    private Vector3 _pendingPosition;
    private Quaternion _pendingRotation = Quaternion.Identity;

    public string Name => Object.Name;

    public int Priority => 0;

    public bool IgnoreUndo
    {
        get => false;
        set { }
    }

    public int GetHistoryCount() => _historyVisibility.Count;

    public void OnCaptureSnapshot() =>
        (_pendingVisibility, _pendingPosition, _pendingRotation, _pendingOnFire) =
            (IsVisible, TargetPosition, Transform.Rotation, IsOnFire);

    public void OnRecordUndo()
    {
        _historyVisibility.Push(_pendingVisibility);
        _historyPosition.Push(_pendingPosition);
        _historyRotation.Push(_pendingRotation);
        _historyOnFire.Push(_pendingOnFire);
    }

    public void OnUndo()
    {
        if (_historyVisibility.Count == 0) return;
        Settle();
        Vector3 position = _historyPosition.Pop();
        Quaternion rotation = _historyRotation.Pop();
        if (!OrvikTools.ApproximatelyEquals(position, Transform.Position) || !OrvikTools.ApproximatelyEquals(rotation, Transform.Rotation))
            (Transform.Position, Transform.Rotation) = (position, rotation);
        bool isVisible = _historyVisibility.Pop();
        if (isVisible != IsVisible) Object.IsSwitchedOn = isVisible;
        IsOnFire = _historyOnFire.Pop();
        ShowFire();
    }

    public void OnUndoAll()
    {
        int newer = _historyVisibility.Count - 1;
        _historyVisibility.Pop(newer);
        _historyPosition.Pop(newer);
        _historyRotation.Pop(newer);
        _historyOnFire.Pop(newer);
        OnUndo();
    }

    public void OnClearSnapshot() =>
        (_pendingVisibility, _pendingPosition, _pendingRotation, _pendingOnFire) = (false, Vector3.Zero, Quaternion.Identity, false);

    public void OnClearHistory()
    {
        _historyVisibility.Clear();
        _historyPosition.Clear();
        _historyRotation.Clear();
        _historyOnFire.Clear();
    }
}
