namespace Rendmark.Engine.Input;

/// <summary>For components that react to the press itself. The release comes to them too, wherever it happens.</summary>
public interface IPointerPress
{
    void OnPointerDown(PointerEvent pointer);

    void OnPointerUp(PointerEvent pointer);
}
