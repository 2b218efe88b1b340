/// <summary>
/// Keeps copies of a template ready, so that rows of a list and markers on the board are never made or destroyed while
/// players look at them.
/// </summary>
public sealed class PrefabPool : Component, IReadOnlyCollection<SceneObject>
{
    public SceneObject? Prefab;

    /// <summary>How many copies are made at first. When they run out, so many more are made, and it doubles.</summary>
    public int Size;

    /// <summary>Otherwise an empty pool refuses to spawn.</summary>
    public bool GrowIfEmpty;

    private readonly List<SceneObject> _availableItems = [];
    private readonly List<SceneObject> _spawnedItems = [];
    private readonly List<(SceneObject Item, Routine Return)> _delayedReturningItems = [];
    private bool _isInitialized;

    /// <summary>The number of copies in use.</summary>
    public int Count => _spawnedItems.Count;

    protected override void OnCreated() => Initialize();

    public void Initialize()
    {
        if (_isInitialized || Prefab == null) return;
        _isInitialized = true;
        CreateObjects(Size);
    }

    public T? Spawn<T>(bool active) where T : class => Spawn(Place.Position, Place.Rotation, active)?.Get<T>();

    public T? Spawn<T>(Vector3 worldPos, bool active) where T : class => Spawn(worldPos, Place.Rotation, active)?.Get<T>();

    public T? Spawn<T>(Vector3 worldPos, Quaternion worldRot, bool active) where T : class =>
        Spawn(worldPos, worldRot, active)?.Get<T>();

    public SceneObject? Spawn(Vector3 worldPos, bool active) => Spawn(worldPos, Place.Rotation, active);

    /// <summary>Takes the copy that has rested longest; null when none is left and the pool may not grow.</summary>
    public SceneObject? Spawn(Vector3 worldPos, Quaternion worldRot, bool active)
    {
        Initialize();
        if (_availableItems.Count == 0 && !TryGrow())
        {
            OrvikDebug.LogWarning("Unable to spawn obj. Insufficient available");
            return null;
        }
        SceneObject spawned = _availableItems[0];
        _availableItems.RemoveAt(0);
        _spawnedItems.Add(spawned);
        spawned.Transform.Position = worldPos;
        spawned.Transform.Rotation = worldRot;
        if (active) spawned.IsSwitchedOn = true;
        return spawned;
    }

    /// <summary>A row for the end of a list: below the pool itself unless another parent is given. The pool must be able to grow.</summary>
    public T SpawnLast<T>(SceneObject? parent = null) where T : Component
    {
        T row = Spawn<T>(active: false)!;
        row.Object.SetParent(parent ?? Object, keepWorldPlace: false);
        row.Object.MoveToLast();
        row.Object.IsSwitchedOn = true;
        return row;
    }

    /// <summary>Gives a copy back. What the pool did not spawn, or has back already, is left alone.</summary>
    public void Return(SceneObject? toReturn)
    {
        if (toReturn == null || !_spawnedItems.Remove(toReturn)) return;
        DropDelayedReturns(toReturn);
        ResetObject(toReturn);
        _availableItems.Add(toReturn);
    }

    public void Return(SceneObject toReturn, float delay)
    {
        if (delay <= 0) Return(toReturn);
        else if (_spawnedItems.Contains(toReturn)) _delayedReturningItems.Add((toReturn, Start(ReturnRoutine(toReturn, delay))));
    }

    public void ReturnAll()
    {
        while (_spawnedItems.Count > 0) Return(_spawnedItems[0]);
    }

    /// <summary>Brings a copy to rest: switched off, below the pool, placed like the template.</summary>
    public void ResetObject(SceneObject toReset)
    {
        Tween.CancelAll(toReset);
        toReset.IsSwitchedOn = false;
        toReset.SetParent(Object);
        toReset.Transform.LocalPosition = Place.LocalPosition;
        toReset.Transform.LocalRotation = Place.LocalRotation;
        toReset.Transform.LocalScale = Place.LocalScale;
    }

    public void CreateObjects(int count)
    {
        for (int i = 0; i < count; i++)
        {
            SceneObject made = Prefab!.Copy(Transform.Position, Quaternion.Identity);
            ResetObject(made);
            _availableItems.Add(made);
        }
    }

    /// <summary>Lets the players choose a destination again.</summary>
    public void EnableDestinationNodesClick() => SetClickable(true);

    /// <summary>Keeps the destinations from being clicked while the party travels.</summary>
    public void DisableDestinationNodesClick() => SetClickable(false);

    /// <summary>The copies in use, in the order in which they were spawned.</summary>
    public IEnumerator<SceneObject> GetEnumerator() => _spawnedItems.GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    private Transform Place => Prefab?.Transform ?? Transform;

    private void SetClickable(bool isClickable)
    {
        foreach (SceneObject copy in _spawnedItems)
            if (copy.FindBelow<Button>() is { } button) button.Interactable = isClickable;
    }

    private bool TryGrow()
    {
        if (!_isInitialized || !GrowIfEmpty || Size <= 0) return false;
        CreateObjects(Size);
        Size *= 2;
        return true;
    }

    private IEnumerator ReturnRoutine(SceneObject toReturn, float delay)
    {
        yield return Wait.Seconds(delay);
        Return(toReturn);
    }

    /// <summary>A copy that is back may be spawned again, and must not be taken from its new user.</summary>
    private void DropDelayedReturns(SceneObject returned)
    {
        for (int i = _delayedReturningItems.Count - 1; i >= 0; i--)
        {
            if (_delayedReturningItems[i].Item != returned) continue;
            _delayedReturningItems[i].Return.Stop();
            _delayedReturningItems.RemoveAt(i);
        }
    }
}
