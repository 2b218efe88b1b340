namespace Rendmark.Engine.Interface;

/// <summary>Tells a scroll view that its content has another size, before the frame is drawn.</summary>
internal sealed class ScrollContent : Component
{
    [Saved] private ScrollView? _view;

    public ScrollView? View { set => _view = value; }

    protected override void OnSizeChanged() => _view.OrNone()?.Fit();
}
