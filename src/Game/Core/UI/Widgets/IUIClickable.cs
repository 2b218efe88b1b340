namespace Orvik.Core;

public delegate void ClickedDelegate(IUIClickable clicked);

/// <summary>An element of the interface that tells of clicks.</summary>
public interface IUIClickable
{
    event ClickedDelegate? Clicked;

    void OnClicked();
}
