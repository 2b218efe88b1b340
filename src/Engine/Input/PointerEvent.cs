namespace Rendmark.Engine.Input;

/// <summary>What an element hears about the pointer. Reused from event to event: take what you need, don't keep it.</summary>
public sealed class PointerEvent
{
    internal PointerEvent(int button) => Button = button;

    /// <summary>0 is the main button, 1 the second, 2 the wheel's.</summary>
    public int Button { get; }

    /// <summary>In pixels from the window's lower left corner, as all of them.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>How far the pointer went since the last frame.</summary>
    public Vector2 Movement { get; internal set; }

    /// <summary>Where the button went down.</summary>
    public Vector2 PressPosition { get; internal set; }

    public float Wheel { get; internal set; }

    /// <summary>The foremost element under the pointer; null over the bare board.</summary>
    public SceneObject? Target { get; internal set; }

    /// <summary>What is being dragged; a drop target asks for it.</summary>
    public SceneObject? Dragged { get; internal set; }
}
