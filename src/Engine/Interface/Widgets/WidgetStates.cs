namespace Rendmark.Engine.Interface;

/// <summary>
/// How a widget stands, as its painter and its texts are told. What can be switched on has the same four once more,
/// with "on" before them.
/// </summary>
public static class WidgetStates
{
    public const string Normal = "";
    public const string Hover = "hover";
    public const string Pressed = "pressed";
    public const string Disabled = "disabled";

    public const string On = "on";
    public const string OnHover = "on hover";
    public const string OnPressed = "on pressed";
    public const string OnDisabled = "on disabled";
}
