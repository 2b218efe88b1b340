namespace Rendmark.Engine.Input;

/// <summary>For components that follow the pointer onto and off their element and everything in it.</summary>
public interface IPointerHover
{
    void OnPointerEnter(PointerEvent pointer);

    void OnPointerExit(PointerEvent pointer);
}
