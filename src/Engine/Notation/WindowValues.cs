namespace Rendmark.Engine.Notation;

/// <summary>
/// Keeps the second values of an object, such as "rect.tall", and puts the right ones in place whenever the window
/// takes another shape. The reader adds it where a file has such values.
/// </summary>
public sealed class WindowValues : Component, IOnSceneLoaded
{
    [Saved] private List<WindowValue> _values = [];

    private int _version = -1;

    static WindowValues() => Screen.Changed += () =>
    {
        foreach (WindowValues values in Stage.FindAll<WindowValues>(includeInactive: true)) values.Apply();
    };

    /// <summary>What is switched off may have to be on in this window, and would never be created otherwise.</summary>
    void IOnSceneLoaded.OnSceneLoaded() => Apply();

    protected override void OnCreated() => Apply();

    internal void Set(object target, string name, string shape, object? value)
    {
        WindowValue? known = _values.Find(other => other.IsFor(target, name));
        if (known == null) _values.Add(known = new WindowValue(target, name));
        known.Set(shape, value);
    }

    private void Apply()
    {
        if (_version == Screen.Version) return;
        _version = Screen.Version;
        foreach (WindowValue value in _values) value.Apply();
    }
}
