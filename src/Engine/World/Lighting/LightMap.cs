namespace Rendmark.Engine.World;

/// <summary>
/// The light of a scene, worked out when it was built: for every corner of the things that never move, and for every
/// cell that a figure may stand in.
/// </summary>
public sealed class LightMap(uint[][] parts, Cell3 first, Cell3 size, uint[] cells) : Asset
{
    /// <summary>Under the lamp, away from every fire.</summary>
    internal static readonly Vector4 Open = new(1, 1, 0, 0);

    /// <summary>For each fixed mesh renderer in the order of the tree, the light of each of its vertices.</summary>
    public uint[][] Parts => parts;

    public Cell3 First => first;

    public Cell3 Size => size;

    /// <summary>Light as <see cref="MeshVertex.Light"/> holds it: along x, then row by row along z, then level by level.</summary>
    public uint[] Cells => cells;

    /// <summary>The light that a figure at this place stands in; beyond the cells it sees the lamp and no fire.</summary>
    public Vector4 At(Vector3 place)
    {
        Cell3 cell = Cell3.Nearest(place) - first;
        bool isKnown = cell.X >= 0 && cell.Y >= 0 && cell.Z >= 0 && cell.X < size.X && cell.Y < size.Y && cell.Z < size.Z;
        return isKnown ? MeshVertex.Unpack(cells[(cell.Y * size.Z + cell.Z) * size.X + cell.X]) : Open;
    }
}
