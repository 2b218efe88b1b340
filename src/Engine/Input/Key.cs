namespace Rendmark.Engine.Input;

/// <summary>The keys that the program asks for. Left and right Shift, Control, Alt and Meta
/// count as one each, and so do the digits on both parts of the keyboard.</summary>
public enum Key
{
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit0, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    Return,
    KeypadEnter,
    Space,
    Escape,
    Tab,
    Shift,
    Control,
    Alt,
    Meta,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    PageUp,
    PageDown,
    F1, F2, F3, F4, F5, F6, F7, F8, F9,
}
