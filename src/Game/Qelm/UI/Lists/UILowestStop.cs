namespace Orvik.Qelm;

/// <summary>
/// Takes the keys' selection when Down finds nothing more below it. The way out of a screen stands in a corner, so the arrows
/// would miss it from most places.
/// </summary>
public sealed class UILowestStop : Component
{
    private SceneObject? _selected;

    protected override void OnLateUpdate()
    {
        if (EventSystem.Current is not { } keys) return;
        bool hasStayed = keys.Selected == _selected;
        _selected = keys.Selected;
        if (!hasStayed || _selected == null || _selected == Object || !keys.ShowsSelection || !Keyboard.WentDown(Key.Down)) return;
        // The arrows read a long text to its end first.
        if (_selected.Get<ScrollBar>() is { View.Position.Y: > 0 }) return;
        keys.Focus(Object);
        // Under another screen it can't be reached.
        if (keys.Listening == null) keys.Focus(_selected);
        else _selected = Object;
    }
}
