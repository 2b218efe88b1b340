namespace Rendmark.Workshop;

/// <summary>Bakes the light of whole meshes.</summary>
public static class MeshLight
{
    /// <summary>A corner that looks the other way counts as if it were half a cell further off.</summary>
    private const float TurnedAway = 0.12f;

    /// <summary>What lies above or below may be the hidden face of another part.</summary>
    private const float OtherLayer = 60;

    /// <summary>A mesh that knows its own hollows, for figures and other things that will stand anywhere.</summary>
    public static Mesh WithOwnShade(Mesh mesh)
    {
        var solid = new RayTree(Array.ConvertAll(mesh.Indices, corner => mesh.Vertices[corner].Position));
        var baker = new LightBaker(solid, new Vector3(0, 50, 0), 1, []);
        uint[] light = Bake(baker, mesh, Matrix4x4.Identity, 0.01f);
        MeshVertex[] vertices = [.. mesh.Vertices];
        for (int i = 0; i < vertices.Length; i++) vertices[i].Light = light[i];
        return new Mesh(vertices, mesh.Indices);
    }

    /// <summary>The coarse version of a mesh, whose corners share the light of the nearest ones that look the same way.</summary>
    public static Mesh Share(Mesh fine, Mesh coarse)
    {
        MeshVertex[] vertices = [.. coarse.Vertices];
        var lightFrom = new int[vertices.Length];
        Vector3[] normals = Array.ConvertAll(fine.Vertices, NormalOf);
        Parallel.For(0, vertices.Length, i =>
        {
            Vector3 place = vertices[i].Position, normal = NormalOf(vertices[i]);
            float least = float.MaxValue;
            for (int j = 0; j < normals.Length; j++)
            {
                Vector3 away = fine.Vertices[j].Position - place;
                float distance = away.LengthSquared();
                if (distance >= least) continue;
                float above = Vector3.Dot(away, normal);
                distance += (1 - Vector3.Dot(normals[j], normal)) * TurnedAway + above * above * OtherLayer;
                if (distance < least) (least, lightFrom[i]) = (distance, j);
            }
            vertices[i].Light = fine.Vertices[lightFrom[i]].Light;
        });
        return new Mesh(vertices, coarse.Indices) { LightFrom = lightFrom };
    }

    /// <summary>The packed light of each vertex of a mesh that stands in the baker's scene.</summary>
    /// <param name="lift">How far from the surface the light is measured, so that it doesn't shade itself.</param>
    public static uint[] Bake(LightBaker baker, Mesh mesh, Matrix4x4 toWorld, float lift = 0.012f)
    {
        var places = new Vector3[mesh.Vertices.Length];
        var normals = new Vector3[mesh.Vertices.Length];
        for (int i = 0; i < places.Length; i++)
        {
            places[i] = Vector3.Transform(mesh.Vertices[i].Position, toWorld);
            normals[i] = Vector3.Normalize(Vector3.TransformNormal(NormalOf(mesh.Vertices[i]), toWorld));
        }
        Vector3[] insides = GetMiddlesOfFaces(places, mesh.Indices);
        var light = new uint[places.Length];
        Parallel.ForEach(GroupEqual(places, normals), equal =>
        {
            int first = equal[0];
            // Leaves look out of their crown.
            float away = lift + MeshVertex.Unpack(mesh.Vertices[first].Surface).W * 0.16f;
            Vector4 seen = baker.LightAt(places[first] + normals[first] * away, normals[first], first, out bool isBuried);
            foreach (int i in equal)
            {
                // A corner that sticks inside another part would be black and darken its whole face.
                Vector4 own = isBuried ? baker.LightAt(insides[i] + normals[i] * away, normals[i], i, out _) : seen;
                light[i] = Vertex.PackLight(own);
            }
        });
        return light;
    }

    private static Vector3 NormalOf(MeshVertex vertex) =>
        Vector3.Normalize(new Vector3(vertex.NormalX, vertex.NormalY, vertex.NormalZ));

    /// <summary>Corners of one place that look the same way share their light.</summary>
    private static ICollection<List<int>> GroupEqual(Vector3[] places, Vector3[] normals)
    {
        var groups = new Dictionary<(Cell3, Cell3), List<int>>();
        for (int i = 0; i < places.Length; i++)
        {
            (Cell3, Cell3) key = (Cell3.Nearest(places[i] * 500), Cell3.Nearest(normals[i] * 8));
            if (!groups.TryGetValue(key, out List<int>? group)) groups[key] = group = [];
            group.Add(i);
        }
        return groups.Values;
    }

    /// <summary>For each corner the middle of the faces that it belongs to.</summary>
    private static Vector3[] GetMiddlesOfFaces(Vector3[] places, int[] indices)
    {
        var sums = new Vector4[places.Length];
        for (int i = 0; i < indices.Length; i += 3)
        {
            var middle = new Vector4((places[indices[i]] + places[indices[i + 1]] + places[indices[i + 2]]) / 3, 1);
            for (int corner = 0; corner < 3; corner++) sums[indices[i + corner]] += middle;
        }
        return Array.ConvertAll(sums, sum => new Vector3(sum.X, sum.Y, sum.Z) / MathF.Max(sum.W, 1));
    }
}
