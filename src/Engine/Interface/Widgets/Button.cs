namespace Rendmark.Engine.Interface;

/// <summary>Raises a click when the player presses and releases it, or when code does so.</summary>
public class Button : Control, IPointerClick
{
    public Signal Clicked = new();

    /// <summary>Raised at once when the player presses, and when the player lets go, wherever that is.</summary>
    public Signal Pressed = new();
    public Signal Released = new();

    public Button() => Style = WidgetStyles.Button;

    public void Click()
    {
        if (IsUsable) Clicked.Raise();
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == 0) Click();
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (pointer.Button == 0 && IsUsable) Pressed.Raise();
    }

    public override void OnPointerUp(PointerEvent pointer)
    {
        base.OnPointerUp(pointer);
        if (pointer.Button == 0) Released.Raise();
    }
}
