namespace Orvik.Qelm;

/// <summary>
/// Takes the keys' selection when Down finds nothing more below it, and gives it back when Up follows. The way out of a screen
/// stands in a corner, so the arrows would miss it from most places, and most places from it.
/// </summary>
public sealed class UILowestStop : Component
{
    private SceneObject? _selected;

    /// <summary>From where Down has led here.</summary>
    private SceneObject? _above;

    protected override void OnLateUpdate()
    {
        if (EventSystem.Current is not { } keys) return;
        SceneObject? left = _selected;
        bool hasStayed = keys.Selected == left;
        _selected = keys.Selected;
        if (!hasStayed) FollowColumn(keys, left);
        if (!hasStayed || _selected == null || _selected == Object || !keys.ShowsSelection || !Keyboard.WentDown(Key.Down)) return;
        // The arrows read a long text to its end first.
        if (_selected.Get<ScrollBar>() is { View.Position.Y: > 0 }) return;
        _above = _selected;
        keys.Focus(Object);
        // Under another screen it can't be reached.
        if (keys.Listening == null) keys.Focus(_selected);
        else _selected = Object;
    }

    private void FollowColumn(EventSystem keys, SceneObject? left)
    {
        if (_selected == Object) _above = Keyboard.WentDown(Key.Down) ? left : null;
        if (left != Object || !Keyboard.WentDown(Key.Up) || _above is not { IsDestroyed: false, IsActive: true }) return;
        keys.Focus(_above);
        _selected = _above;
    }
}
