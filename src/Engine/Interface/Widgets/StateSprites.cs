namespace Rendmark.Engine.Interface;

/// <summary>Pictures for the states of a button that is no painted panel. Where one is missing, the idle one stays.</summary>
public sealed class StateSprites
{
    public Picture? Idle;
    public Picture? Highlighted;
    public Picture? Pressed;
    public Picture? Disabled;

    public Picture? For(string state) => state switch
    {
        WidgetStates.Hover => Highlighted,
        WidgetStates.Pressed => Pressed,
        WidgetStates.Disabled => Disabled,
        _ => null,
    } ?? Idle;
}
