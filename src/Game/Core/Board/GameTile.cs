namespace Orvik.Core;

/// <summary>A piece of the board, with the cells on it.</summary>
public sealed class GameTile : Component, IOnSceneLoaded
{
    /// <summary>In the near left corner of a cell, where figures don't hide it, and above water through which they wade.</summary>
    private static readonly Vector3 PlaceOfName = new(-0.22f, 0.13f, -0.3f);

    /// <summary>Lies below other tiles and shows only where they don't.</summary>
    public bool IsUnderlay;

    /// <summary>Something that stands on other tiles, with cells of its own on top.</summary>
    public bool isTerrain;

    /// <summary>Nobody can stand on it, as on water: players only look across.</summary>
    public bool IsOutOfReach;

    /// <summary>Cells along x and z that the tile gets by itself, the first one at its own place.</summary>
    public Cell Size;

    public GameGridCoordinates?[] LocalGridCoords = [];

    /// <summary>What a press meets when the players choose a cell to look from.</summary>
    public SceneObject? LineOfSightGameObject;

    /// <summary>Names the tile while the players look for it in the box.</summary>
    public SceneObject? TextTileId;

    private Box? _bounds;

    /// <summary>Where the cells lie that the tile gets by itself, from its own place.</summary>
    public IEnumerable<Vector3> PlacesOfCells => Enumerable.Range(0, Size.X * Size.Y).Select(i => new Vector3(i % Size.X, 0, i / Size.X));

    /// <summary>The box around the tile as it lay when it was first asked for.</summary>
    public Box Bounds => _bounds ??= Get<MeshRenderer>()?.Bounds ?? default;

    /// <summary>Cells are counted when a quest begins, also those of tiles that were never shown yet.</summary>
    public void OnSceneLoaded()
    {
        if (Size.X <= 0 || Size.Y <= 0 || LocalGridCoords.Length > 0) return;
        LocalGridCoords = [.. PlacesOfCells.Select(place => AddPart<GameGridCoordinates>("Cell", place))];
        if (!IsOutOfReach) NameCells();

        BoxCollider ground = AddPart<BoxCollider>("Ground", new Vector3((Size.X - 1) / 2f, 0, (Size.Y - 1) / 2f));
        ground.Size = new Vector3(Size.X, 0.02f, Size.Y);
        LineOfSightGameObject = ground.Object;
    }

    /// <summary>
    /// Whoever moves a figure on the table needs to find its cell here. The letters and numbers at the edge lie far from most, and
    /// beside another row than that of a raised floor.
    /// </summary>
    private void NameCells()
    {
        foreach (Vector3 place in PlacesOfCells)
        {
            WorldText name = AddPart<WorldText>("Name", place + PlaceOfName);
            name.Object.Layer = (int)SceneLayer.CellNames;
            name.Transform.LocalAngles = new Vector3(90, 0, 0);
            (name.Size, name.Color) = (0.33f, new Color(1, 1, 1, 0.8f));
            name.Text = CellNames.Of(GameGridCoordinates.GetGridCoords(name.Transform.Position - PlaceOfName));
        }
    }

    private T AddPart<T>(string name, Vector3 place) where T : Component, new()
    {
        var part = new SceneObject(name);
        part.Transform.LocalPosition = place;
        T added = part.Add<T>();
        part.SetParent(Object, keepWorldPlace: false);
        return added;
    }
}
