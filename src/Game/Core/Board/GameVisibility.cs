namespace Orvik.Core;

/// <summary>Lets a thing on the board appear, move and vanish.</summary>
public sealed class GameVisibility : Component
{
    /// <summary>Where the thing will stand when it has stopped moving.</summary>
    public Vector3 TargetPosition => Transform.Position;
}
