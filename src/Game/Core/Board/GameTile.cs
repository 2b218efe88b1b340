namespace Orvik.Core;

/// <summary>A piece of the board, with the cells on it.</summary>
public sealed class GameTile : Component
{
    /// <summary>Lies below other tiles and shows only where they don't.</summary>
    public bool IsUnderlay;

    /// <summary>Something that stands on other tiles, with cells of its own on top.</summary>
    public bool isTerrain;

    public GameGridCoordinates?[] LocalGridCoords = [];

    /// <summary>What a press meets when the players choose a cell to look from.</summary>
    public SceneObject? LineOfSightGameObject;

    /// <summary>Names the tile while the players look for it in the box.</summary>
    public SceneObject? TextTileId;

    private Box? _bounds;

    /// <summary>The box around the tile as it lay when it was first asked for.</summary>
    public Box Bounds => _bounds ??= Get<MeshRenderer>()?.Bounds ?? default;
}
