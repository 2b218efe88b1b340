namespace Orvik.Core;

/// <summary>Turns touches, mouse and keys into what happens on the board.</summary>
public sealed class InputController : Component
{
    /// <summary>Offered every press before the board gets it; true keeps the press.</summary>
    public Func<Vector2, bool, bool>? ClickHandler;
}
