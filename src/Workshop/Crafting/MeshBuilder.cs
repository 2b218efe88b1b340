using System.Runtime.InteropServices;

namespace Rendmark.Workshop;

/// <summary>
/// The bench on which a model is made, piece by piece. Everything on it looks crafted, because edges are worn and
/// lighter: flat faces keep their exact normal, and the narrow strips between them blend from one face to the next, so
/// that one strip looks round.
/// </summary>
public sealed class MeshBuilder(int seed = 1, bool isCoarse = false)
{
    private readonly Stack<Matrix4x4> _places = new();
    private Matrix4x4 _place = Matrix4x4.Identity;

    public List<Vertex> Vertices { get; } = [];

    public List<int> Indices { get; } = [];

    /// <summary>The model is for slow machines: no worn edges, fewer sides, coarser sculptures.</summary>
    public bool IsCoarse => isCoarse;

    public Random Random { get; } = new(seed);

    public Paint Paint { get; set; } = new("888888");

    /// <summary>The grain repeats once in this many cells. Small things need a finer grain.</summary>
    public float GrainSize { get; set; } = 2.2f;

    /// <summary>Where the present piece lies on the texture.</summary>
    public Vector2 UvOffset { get; private set; }

    /// <summary>Whatever is built until the returned handle is disposed is placed by the matrix.</summary>
    public IDisposable At(Matrix4x4 local)
    {
        _places.Push(_place);
        _place = local * _place;
        return new Restorer(this);
    }

    /// <param name="yaw">Degrees from looking ahead towards the right.</param>
    public IDisposable At(Vector3 position, float yaw = 0, float scale = 1) =>
        At(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(yaw * MathF.PI / 180) * Matrix4x4.CreateTranslation(position));

    /// <summary>For a piece that is built along its own y axis: it starts at a point and runs along a direction.</summary>
    public IDisposable Along(Vector3 start, Vector3 direction, float roll = 0)
    {
        Vector3 y = Vector3.Normalize(direction);
        Vector3 x = Vector3.Normalize(Vector3.Cross(y, MathF.Abs(y.Z) < 0.9f ? Vector3.UnitZ : Vector3.UnitX));
        Vector3 z = Vector3.Cross(x, y);
        var turn = new Matrix4x4(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, start.X, start.Y, start.Z, 1);
        return At(Matrix4x4.CreateRotationY(roll) * turn);
    }

    /// <summary>
    /// The size of a joint or another thin line; 0 on slow machines. They draw no soft edges, so that a line thinner than a pixel
    /// would break into dashes.
    /// </summary>
    public float Fine(float size) => IsCoarse ? 0 : size;

    /// <summary>Up to this much, in either direction.</summary>
    public float Jitter(float amount) => (Random.NextSingle() * 2 - 1) * amount;

    public Vector3 JitterVector(float amount) => new(Jitter(amount), Jitter(amount), Jitter(amount));

    public bool Chance(float part) => Random.NextSingle() < part;

    /// <summary>Gives the next piece its own part of the texture.</summary>
    public void FreshTexture() => UvOffset = new Vector2(Random.NextSingle(), Random.NextSingle());

    public int Add(Vector3 position, Vector3 normal, Vector3 color, Vector2? uv = null)
    {
        Vertices.Add(new Vertex
        {
            Position = Vector3.Transform(position, _place),
            Normal = Vector3.Normalize(Vector3.TransformNormal(normal, _place)),
            Uv = uv ?? Project(position, normal),
            Color = color,
            Paint = Paint,
            Light = new Vector4(1, 1, 0, 0),
        });
        return Vertices.Count - 1;
    }

    /// <summary>Adds a triangle that shows its front along a direction.</summary>
    public void Triangle(Vector3 outward, int a, int b, int c) => AddTriangle(Vector3.TransformNormal(outward, _place), a, b, c);

    /// <summary>Adds a triangle whose front is where its corners' normals look.</summary>
    public void Triangle(int a, int b, int c) => AddTriangle(Vertices[a].Normal + Vertices[b].Normal + Vertices[c].Normal, a, b, c);

    /// <summary>Four corners around a face.</summary>
    public void Quad(Vector3 outward, int a, int b, int c, int d)
    {
        Triangle(outward, a, b, c);
        Triangle(outward, a, c, d);
    }

    /// <summary>Four corners around a face of a round thing.</summary>
    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>A grid of corners, row after row, as one surface.</summary>
    public void Sheet(Vector3 outward, int first, int columns, int rows)
    {
        for (int row = 0; row < rows - 1; row++)
            for (int column = 0; column < columns - 1; column++)
            {
                int a = first + row * columns + column;
                Quad(outward, a, a + 1, a + columns + 1, a + columns);
            }
    }

    public Mesh ToMesh()
    {
        var packed = new MeshVertex[Vertices.Count];
        Span<Vertex> vertices = CollectionsMarshal.AsSpan(Vertices);
        for (int i = 0; i < packed.Length; i++) packed[i] = vertices[i].Pack();
        return new Mesh(packed, [.. Indices]);
    }

    private void AddTriangle(Vector3 outward, int a, int b, int c)
    {
        Vector3 corner = Vertices[a].Position;
        // In a left-handed space the front of a counter-clockwise triangle looks along this.
        Vector3 front = Vector3.Cross(Vertices[c].Position - corner, Vertices[b].Position - corner);
        Indices.AddRange(Vector3.Dot(front, outward) >= 0 ? [a, b, c] : [a, c, b]);
    }

    /// <summary>Texture coordinates from the side of a box that the face looks at. Wood runs along the longer axis.</summary>
    private Vector2 Project(Vector3 position, Vector3 normal)
    {
        Vector3 size = Vector3.Abs(normal);
        Vector2 uv = size.Y >= size.X && size.Y >= size.Z ? new(position.X, position.Z)
            : size.X > size.Z ? new(position.Z, position.Y)
            : new(position.X, position.Y);
        return uv / GrainSize + UvOffset;
    }

    private sealed class Restorer(MeshBuilder builder) : IDisposable
    {
        public void Dispose() => builder._place = builder._places.Pop();
    }
}
