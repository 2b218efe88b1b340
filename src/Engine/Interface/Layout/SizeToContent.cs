/*
 * Sets the size of its rectangle, one axis at a time, to what that rectangle itself reports as
 * preferred, and asks for a new layout when a setting or its running state changes.
 */
namespace Rendmark.Engine.Interface;

/// <summary>Makes an object as large as its text or its children need.</summary>
public sealed class SizeToContent : Component, ISizeFitter
{
    [Saved] private SizeFit _horizontal;
    [Saved] private SizeFit _vertical;

    public SizeFit Horizontal { get => _horizontal; set => Set(ref _horizontal, value); }

    public SizeFit Vertical { get => _vertical; set => Set(ref _vertical, value); }

    void ISizeFitter.Fit(int axis)
    {
        // An unconstrained axis leaves here before anything is measured, so its size stays
        // untouched.
        if ((axis == 0 ? _horizontal : _vertical) == SizeFit.Unconstrained) return;
        var rect = (LayoutRect)Transform;
        rect.SetSize(axis, rect.GetNeed(axis).Preferred);
    }

    private protected override void OnRunningChanged() => (Transform as LayoutRect)?.MarkForLayout();

    private void Set(ref SizeFit field, SizeFit value)
    {
        field = value;
        (Transform as LayoutRect)?.MarkForLayout();
    }
}
