namespace Rendmark.Workshop;

/// <summary>Bakes the light of a scene: of everything that never moves, and of every cell for the figures.</summary>
public static class SceneLight
{
    /// <summary>The highest level of a board.</summary>
    private const int TopLevel = 3;

    public static LightMap Bake(IReadOnlyList<SceneObject> roots)
    {
        Surroundings surroundings = roots.Select(root => root.FindBelow<Surroundings>(includeInactive: true)).FirstOrDefault(found =>
            found != null)
            ?? throw new InvalidDataException("The scene bakes light, but has no surroundings that would give any.");
        // What stands elsewhere may be seen by other cameras only, and gets none of it.
        SceneObject lit = roots.Select(root => root.FindBelow<BakedLight>(includeInactive: true)).First(found => found != null)!.Object;
        List<MeshRenderer> parts = [.. lit.FindAllBelow<MeshRenderer>(includeInactive: true)
            .Where(part => part is { IsFixed: true, Mesh: not null })];
        IEnumerable<Flame> flames = roots.SelectMany(root => root.FindAllBelow<Flame>(includeInactive: true));
        FireLight[] fires = [.. flames.Where(flame => flame.Strength > 0.1f).Select(flame =>
            new FireLight(flame.Transform.Position + new Vector3(0, flame.Size * 0.55f, 0), flame.Strength, flame.Group))];
        var baker = new LightBaker(new RayTree(GetCorners(parts)), surroundings.Transform.Position, surroundings.LampRadius, fires);

        uint[][] light = [.. parts.Select(part => MeshLight.Bake(baker, part.Mesh!, part.Transform.ToWorld))];
        Cell3 first = Cell3.Nearest(surroundings.Target - new Vector3(surroundings.Pool.X)) with { Y = 0 };
        int width = (int)(surroundings.Pool.X * 2) + 1;
        var size = new Cell3(width, TopLevel + 1, width);
        return new LightMap(light, first, size, BakeCells(baker, first, size));
    }

    private static Vector3[] GetCorners(List<MeshRenderer> parts)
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
