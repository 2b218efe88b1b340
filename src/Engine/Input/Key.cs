namespace Rendmark.Engine.Input;

/// <summary>The keys that the program asks for. Left and right Shift, Control, Alt and Meta count as one each.</summary>
public enum Key
{
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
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
}
