namespace Orvik.Qelm;

/// <summary>Something on the board that heroes can use.</summary>
public sealed class GameInteractable : Component
{
    /// <summary>The next use brings no hero closer to a feat.</summary>
    public bool BlockFeatProgress;

    /// <summary>The next use is not noted on the hero's portrait.</summary>
    public bool BlockActionIcon;
}
