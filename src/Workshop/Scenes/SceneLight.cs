namespace Rendmark.Workshop;

/// <summary>
/// Bakes the light of a scene: of everything that never moves, and of every cell for the figures. What comes and goes
/// throws shadows and firelight only on itself and on what lies below it in the scene, so none stay when it is gone.
/// </summary>
public sealed class SceneLight
{
    /// <summary>The highest level of a board.</summary>
    private const int TopLevel = 3;

    private readonly Surroundings _surroundings;
    private readonly List<MeshRenderer> _parts;
    private readonly List<Flame> _flames;
    private readonly Func<SceneObject, bool> _comesAndGoes;

    public SceneLight(IReadOnlyList<SceneObject> roots, Func<SceneObject, bool> comesAndGoes)
    {
        _comesAndGoes = comesAndGoes;
        _surroundings = FindAll<Surroundings>(roots).FirstOrDefault()
            ?? throw new InvalidDataException("The scene bakes light, but has no surroundings that would give any.");
        // What stands elsewhere may be seen by other cameras only, and gets none of it.
        _parts = FindAll<BakedLight>(roots).First().FindParts();
        _flames = [.. FindAll<Flame>(roots).Where(flame => flame.Strength > 0.1f)];
    }

    /// <summary>All that the light depends on. The name of a mesh says what it was made of.</summary>
    public string Recipe
    {
        get
        {
            Dictionary<SceneObject, int> pieces = _parts.Concat<Component>(_flames).SelectMany(PiecesAround).Distinct().Index()
                .ToDictionary(piece => piece.Item, piece => piece.Index);
            return string.Join('\n', _parts.Select(part => Describe(part, $"{part.Mesh!.Name}"))
                .Concat(_flames.Select(flame => Describe(flame, $"{flame.Size} {flame.Strength} {flame.Group}")))
                .Append(Describe(_surroundings, $"{_surroundings.Target} {_surroundings.LampRadius} {_surroundings.Pool.X}")));

            string Describe(Component part, FormattableString what) =>
                $"{FormattableString.Invariant(what)} {part.Transform.ToWorld} {string.Join(' ', PiecesAround(part).Select(Number))}";

            int Number(SceneObject piece) => pieces.GetValueOrDefault(piece, -1);
        }
    }

    public LightMap Bake()
    {
        var light = new uint[_parts.Count][];
        foreach (var piece in _parts.Index().GroupBy(part => PiecesAround(part.Item).FirstOrDefault()))
        {
            HashSet<SceneObject> there = [.. PiecesAround(piece.First().Item)];
            LightBaker baker = MakeBaker(part => there.IsSupersetOf(PiecesAround(part)));
            foreach ((int index, MeshRenderer part) in piece) light[index] = MeshLight.Bake(baker, part.Mesh!, part.Transform.ToWorld);
        }
        Cell3 first = Cell3.Nearest(_surroundings.Target - new Vector3(_surroundings.Pool.X)) with { Y = 0 };
        int width = (int)(_surroundings.Pool.X * 2) + 1;
        var size = new Cell3(width, TopLevel + 1, width);
        return new LightMap(light, first, size, BakeCells(MakeBaker(_ => true), first, size));
    }

    private static IEnumerable<T> FindAll<T>(IReadOnlyList<SceneObject> roots) where T : class =>
        roots.SelectMany(root => root.FindAllBelow<T>(includeInactive: true));

    /// <summary>The objects that must be there for the part to show, the nearest first.</summary>
    private IEnumerable<SceneObject> PiecesAround(Component part)
    {
        for (SceneObject? above = part.Object; above != null; above = above.Parent)
            if (_comesAndGoes(above)) yield return above;
    }

    private LightBaker MakeBaker(Func<Component, bool> isThere)
    {
        FireLight[] fires = [.. _flames.Where(flame => isThere(flame)).Select(flame =>
            new FireLight(flame.Transform.Position + new Vector3(0, flame.Size * 0.55f, 0), flame.Strength, flame.Group))];
        var solids = new RayTree(GetCorners(_parts.Where(part => isThere(part))));
        return new LightBaker(solids, _surroundings.Transform.Position, _surroundings.LampRadius, fires);
    }

    private static Vector3[] GetCorners(IEnumerable<MeshRenderer> parts)
    {
        var corners = new List<Vector3>();
        foreach (MeshRenderer part in parts)
        {
            Matrix4x4 toWorld = part.Transform.ToWorld;
            int[] indices = part.Mesh!.Indices;
            for (int i = 0; i < indices.Length; i += 3)
            {
                // What glows, such as the glass of a lantern, keeps no light in.
                if (MeshVertex.Unpack(part.Mesh.Vertices[indices[i]].Surface).Z > 0.5f) continue;
                for (int corner = 0; corner < 3; corner++)
                    corners.Add(Vector3.Transform(part.Mesh.Vertices[indices[i + corner]].Position, toWorld));
            }
        }
        return [.. corners];
    }

    private static uint[] BakeCells(LightBaker baker, Cell3 first, Cell3 size)
    {
        var cells = new uint[size.X * size.Y * size.Z];
        Parallel.For(0, cells.Length, i =>
        {
            var cell = new Cell3(i % size.X, i / (size.X * size.Z), i / size.X % size.Z);
            Vector3 chest = (first + cell).ToVector() + new Vector3(0, 0.5f, 0);
            cells[i] = Vertex.PackLight(baker.LightAt(chest, Vector3.UnitY, i, out _));
        });
        return cells;
    }
}
