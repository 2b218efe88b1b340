namespace Rendmark.Engine.World;

/// <summary>
/// The shape and paint of a model: triangles whose fronts run counter-clockwise on the screen. It never changes.
/// </summary>
public sealed class Mesh : Asset
{
    public Mesh(MeshVertex[] vertices, int[] indices)
    {
        Vertices = vertices;
        Indices = indices;
        if (vertices.Length == 0) return;
        Vector3 min = vertices[0].Position, max = min;
        foreach (ref readonly MeshVertex vertex in vertices.AsSpan())
        {
            min = Vector3.Min(min, vertex.Position);
            max = Vector3.Max(max, vertex.Position);
        }
        Bounds = new Box(min, max);
    }

    public MeshVertex[] Vertices { get; }

    public int[] Indices { get; }

    public Box Bounds { get; }

    /// <summary>The same shape with fewer triangles, for slow machines.</summary>
    public Mesh? Coarse { get; init; }

    /// <summary>For a coarse mesh: the corner of the fine one whose baked light each of its corners shares.</summary>
    public int[]? LightFrom { get; init; }

    /// <summary>Whether a ray meets the shape itself, and not only the box around it.</summary>
    public bool IsHitBy(Ray ray)
    {
        for (int i = 0; i < Indices.Length; i += 3)
            if (ray.Hits(Place(i), Place(i + 1), Place(i + 2))) return true;
        return false;

        Vector3 Place(int index) => Vertices[Indices[index]].Position;
    }
}
