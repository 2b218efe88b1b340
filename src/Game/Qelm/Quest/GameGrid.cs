namespace Orvik.Qelm;

/// <summary>Spaces of the board where new enemies can appear.</summary>
public sealed class GameGrid : Component
{
    public Transform[] GridPositions = [];
}
