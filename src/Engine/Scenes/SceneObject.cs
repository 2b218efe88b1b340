namespace Rendmark.Engine.Scenes;

/// <summary>
/// A thing of a scene, on the board or in the interface: a name, a place in the tree and components. A template is
/// the same tree outside every scene; nothing in it runs until it is copied into one.
/// </summary>
public sealed class SceneObject : IDestroyable
{
    private readonly List<Component> _components = [];
    private readonly List<SceneObject> _children = [];
    private bool _isSwitchedOn = true;

    /// <summary>Makes an object outside every scene. <see cref="Stage.Create"/> makes one that lives at once.</summary>
    public SceneObject(string name) : this(name, new Transform()) { }

    /// <summary>The transform decides whether the object is laid out in space or as a part of the interface.</summary>
    public SceneObject(string name, Transform transform)
    {
        Name = name;
        Transform = transform;
        Attach(transform);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    /// <summary>0 to 31: cameras and rays choose by it which objects they meet.</summary>
    public int Layer { get; set; }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => _children;

    public IReadOnlyList<Component> Components => _components;

    public bool IsDestroyed { get; private set; }

    /// <summary>True when the object and everything above it is switched on, and all of it is in a scene.</summary>
    public bool IsActive { get; private set; }

    /// <summary>The object's own switch.</summary>
    public bool IsSwitchedOn
    {
        get => _isSwitchedOn;
        set
        {
            _isSwitchedOn = value;
            Activation.Refresh(this);
        }
    }

    /// <summary>False for templates, which belong to no scene.</summary>
    public bool IsInScene => Root.StageRoots != null;

    /// <summary>True when the object stays while scenes change.</summary>
    public bool IsPersistent => Stage.IsPersistent(Root);

    public SceneObject Root => Parent?.Root ?? this;

    public int SiblingIndex
    {
        get => Siblings?.IndexOf(this) ?? 0;
        set
        {
            if (Siblings is not { } siblings) return;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.Transform.OnChildrenChanged();
        }
    }

    /// <summary>The asset whose root this is. Whoever refers to any part of a template keeps all of it.</summary>
    internal Template? Template { get; set; }

    /// <summary>The stage's list that holds this object while it is a root; null below a parent or outside scenes.</summary>
    internal List<SceneObject>? StageRoots { get; set; }

    private List<SceneObject>? Siblings => Parent?._children ?? StageRoots;

    public void MoveToFirst() => SiblingIndex = 0;

    public void MoveToLast() => SiblingIndex = int.MaxValue;

    /// <summary>Hangs the object under another one, or makes it a root of its scene. The place in the world can stay.</summary>
    public void SetParent(SceneObject? parent, bool keepWorldPlace = true)
    {
        if (parent == Parent && (parent != null || StageRoots != null)) return;
        for (SceneObject? above = parent; above != null; above = above.Parent)
            if (above == this) throw new ArgumentException($"{Name} cannot hang below itself.");

        Vector3 position = keepWorldPlace ? Transform.Position : default;
        Quaternion rotation = keepWorldPlace ? Transform.Rotation : default;
        List<SceneObject>? roots = parent == null ? Stage.RootsFor(this) : null;
        SceneObject? left = Parent;
        Siblings?.Remove(this);
        StageRoots = roots;
        Parent = parent;
        Siblings?.Add(this);
        Transform.Invalidate();
        if (keepWorldPlace)
        {
            Transform.Position = position;
            Transform.Rotation = rotation;
        }
        left?.Transform.OnChildrenChanged();
        parent?.Transform.OnChildrenChanged();
        Activation.Refresh(this);
    }

    public void DetachChildren()
    {
        while (_children.Count > 0) _children[^1].SetParent(null);
    }

    public T Add<T>() where T : Component, new() => Add(new T());

    /// <summary>Adds a component; on an active object it is created and enabled before this returns.</summary>
    public T Add<T>(T component) where T : Component
    {
        Attach(component);
        component.Sync();
        return component;
    }

    /// <summary>The first component of this class or role on the object itself.</summary>
    public T? Get<T>() where T : class
    {
        foreach (Component component in _components)
            if (component is T found && !component.IsDestroyed) return found;
        return null;
    }

    /// <summary>The nearest component of this class or role on the object or above it.</summary>
    public T? FindAbove<T>(bool includeInactive = false) where T : class
    {
        for (SceneObject? at = this; at != null; at = at.Parent)
            if ((includeInactive || at.IsActive) && at.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>The first component of this class or role on the object or below it, in the order of the tree.</summary>
    public T? FindBelow<T>(bool includeInactive = false) where T : class
    {
        if (IsDestroyed || (!includeInactive && !IsActive)) return null;
        if (Get<T>() is { } own) return own;
        foreach (SceneObject child in _children)
            if (child.FindBelow<T>(includeInactive) is { } found) return found;
        return null;
    }

    public List<T> FindAllBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        FindAllBelow(found, includeInactive);
        return found;
    }

    public void FindAllBelow<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (IsDestroyed || (!includeInactive && !IsActive)) return;
        foreach (Component component in _components)
            if (component is T match && !component.IsDestroyed) found.Add(match);
        foreach (SceneObject child in _children) child.FindAllBelow(found, includeInactive);
    }

    /// <summary>The first object of this name at or below this one, in the order of the tree.</summary>
    public SceneObject? FindBelow(string name)
    {
        if (IsDestroyed) return null;
        if (Name == name) return this;
        foreach (SceneObject child in _children)
            if (child.FindBelow(name) is { } found) return found;
        return null;
    }

    /// <summary>Copies the whole tree under a parent, or into the active scene.</summary>
    public SceneObject Copy(SceneObject? parent = null) => SceneCopier.Copy(this, parent, null, null);

    public SceneObject Copy(Vector3 position, Quaternion rotation, SceneObject? parent = null) =>
        SceneCopier.Copy(this, parent, position, rotation);

    /// <summary>Lets the object survive scene changes.</summary>
    public void Persist() => Stage.Persist(this);

    /// <summary>
    /// From now on the object and all below it count as none. Their last callbacks follow before the frame is drawn.
    /// </summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        MarkDestroyed();
        Stage.DestroyLater(this);
    }

    /// <summary>Like <see cref="Destroy"/>, with the last callbacks inside this call.</summary>
    public void DestroyNow()
    {
        MarkDestroyed();
        TearDown();
        Siblings?.Remove(this);
        Parent?.Transform.OnChildrenChanged();
        StageRoots = null;
        Parent = null;
    }

    internal void Remove(Component component) => _components.Remove(component);

    /// <summary>Sets the active flags of this tree and lists every component whose object changed.</summary>
    internal void MarkActive(bool isActive, List<Component> changed)
    {
        if (isActive == IsActive) return;
        IsActive = isActive;
        changed.AddRange(_components);
        foreach (SceneObject child in _children) child.MarkActive(isActive && child._isSwitchedOn, changed);
    }

    private void Attach(Component component)
    {
        if (component.Object != null) throw new ArgumentException($"{component} has an object already.");
        component.Object = this;
        _components.Add(component);
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        foreach (Component component in _components) component.IsDestroyed = true;
        foreach (SceneObject child in _children) child.MarkDestroyed();
    }

    private void TearDown()
    {
        IsActive = false;
        for (int i = 0; i < _components.Count; i++) _components[i].TearDown();
        for (int i = 0; i < _children.Count; i++) _children[i].TearDown();
        // Whoever still refers to one thing of a scene that is gone would hold all of the others too.
        _components.Clear();
        _children.Clear();
    }

    public override string ToString() => Name;
}
