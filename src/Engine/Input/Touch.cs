namespace Rendmark.Engine.Input;

/// <summary>One finger on the screen in this frame; its number stays the same until it is lifted.</summary>
public readonly record struct Touch(int Finger, TouchPhase Phase, Vector2 Position, Vector2 Movement);
