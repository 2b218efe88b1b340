namespace Orvik.Core;

/// <summary>Lets a thing on the board appear, move and vanish.</summary>
public sealed class GameVisibility : Component
{
    public bool IsVisible => Object.IsActive;

    public bool IsOnFire { get; set; }

    /// <summary>Where the thing will stand when it has stopped moving.</summary>
    public Vector3 TargetPosition => Transform.Position;

    public void SetVisibility(bool isVisible, bool animate) => Object.IsSwitchedOn = isVisible;
}
