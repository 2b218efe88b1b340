namespace ZorvathNet.UserInterface;

/// <summary>Gives the control on its object a place in the order of Tab. Controls without one follow the order of the tree.</summary>
public sealed class Focusable : Component
{
    /// <summary>Gets the focus when nothing has it.</summary>
    public bool firstFocusable;

    /// <summary>Where Tab leads from here. The way back follows from it.</summary>
    public Control? next;

    protected override void OnCreated()
    {
        if (Get<Control>() is not { } control)
        {
            ZorvLogger.Error(nameof(Focusable), "Missing Selectable component");
            return;
        }
        control.IsFirstStop |= firstFocusable;
        control.NextStop = next;
        next?.PreviousStop = control;
    }
}
