namespace Rendmark.Engine.Input;

/// <summary>The buttons of a gamepad. The four under the thumb are named by their place, since each maker prints other signs.</summary>
public enum GamepadButton
{
    South,
    East,
    West,
    North,
    LeftShoulder,
    RightShoulder,
    Start,
    Left,
    Right,
    Up,
    Down,
}
