namespace Orvik.Core;

/// <summary>
/// Makes the window of a scroll view as high as its content, within limits. Where the screen has no room for that, it
/// is lower still and the content scrolls.
/// </summary>
public sealed class UITextWindow : Component, ILayoutNeed
{
    public float MinHeight = 150;
    public float MaxHeight = 600;

    [Saved] private ScrollView _view = null!;

    private bool _staysSmall;
    private float _contentHeight;

    /// <summary>Keeps the window at its lowest, however long the content is.</summary>
    public bool StaysSmall
    {
        get => _staysSmall;
        set
        {
            _staysSmall = value;
            (Transform as LayoutRect)?.MarkForLayout();
        }
    }

    int ILayoutNeed.LayoutPriority => 2;

    LayoutNeed ILayoutNeed.GetNeed(int axis)
    {
        // As wide as it is made: the lines follow.
        if (axis == 0 || _view.Content is not { } content) return new(0);
        float height = _staysSmall ? 0 : content.GetNeed(axis).Preferred;
        return new(MinHeight, Numbers.Clamp(height, MinHeight, MaxHeight));
    }

    /// <summary>Layout doesn't look past a scroll view, and a text may grow after it is shown.</summary>
    protected override void OnLateUpdate()
    {
        if (_view.Content is not { } content || content.Size.Y == _contentHeight) return;
        _contentHeight = content.Size.Y;
        (Transform as LayoutRect)?.MarkForLayout();
    }
}
