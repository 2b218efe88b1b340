namespace Rendmark.Engine.Input;

/// <summary>
/// For components that can be clicked: pressed and released on the same element without a drag between. The keyboard
/// reaches them all and clicks with Return.
/// </summary>
public interface IPointerClick
{
    void OnPointerClick(PointerEvent pointer);
}
