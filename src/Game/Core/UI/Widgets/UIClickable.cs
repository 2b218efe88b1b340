namespace Orvik.Core;

/// <summary>The base of clickable elements. Layouts bind a button's click to <see cref="OnClicked"/>.</summary>
public class UIClickable : Component, IUIClickable
{
    public virtual event ClickedDelegate? Clicked;

    public virtual void OnClicked() => Clicked?.Invoke(this);
}
