namespace Orvik.Core;

/// <summary>Something of the interface that can be shown and hidden.</summary>
public interface IUICanvasVisibility
{
    void SetVisibility(bool isVisible, bool tween);
}
