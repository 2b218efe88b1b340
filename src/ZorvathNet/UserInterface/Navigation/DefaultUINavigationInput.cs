using static ZorvathNet.UserInterface.UINavigationManager;

namespace ZorvathNet.UserInterface;

/// <summary>Reads the gamepad. The keys need no reader here: the event system follows them on every screen.</summary>
public sealed class DefaultUINavigationInput : UINavigationInput
{
    private bool _horizontalAxisInUse;
    private bool _verticalAxisInUse;

    public void ProcessInput(UINavigationManager manager)
    {
        if (Gamepads.WentDown(GamepadButton.LeftShoulder)) manager.MoveFocus(Direction.Previous);
        if (Gamepads.WentDown(GamepadButton.RightShoulder)) manager.MoveFocus(Direction.Next);
        if (Gamepads.WentDown(GamepadButton.South)) manager.ValidateFocusable();
        if (Gamepads.WentDown(GamepadButton.East)) manager.CancelCurrentContext();
        if (Gamepads.WentDown(GamepadButton.West)) manager.FindFocusableInputFieldAndEnterEditMode();
        Vector2 lean = Gamepads.Axes;
        if (Begins(lean.X, ref _horizontalAxisInUse)) manager.MoveFocus(lean.X > 0 ? Direction.Right : Direction.Left);
        if (Begins(lean.Y, ref _verticalAxisInUse)) manager.MoveFocus(lean.Y > 0 ? Direction.Up : Direction.Down);
    }

    /// <summary>A stick moves the focus once, and again only after it has been let go.</summary>
    private static bool Begins(float lean, ref bool isInUse)
    {
        bool wasInUse = isInUse;
        isInUse = lean != 0;
        return isInUse && !wasInUse;
    }
}
