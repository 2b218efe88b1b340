namespace Rendmark.Engine.Interface;

/// <summary>Where a canvas stands.</summary>
public enum CanvasKind
{
    /// <summary>Over the whole screen, in front of everything.</summary>
    Screen,

    /// <summary>Over the whole screen, drawn by a camera of its own.</summary>
    Camera,

    /// <summary>Somewhere in the world, as the signs on a map.</summary>
    World,
}
