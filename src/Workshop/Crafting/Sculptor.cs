namespace Rendmark.Workshop;

/// <summary>
/// Makes a surface of a solid: one corner in each small cube that the surface passes through, pulled exactly onto it.
/// It is painted like a miniature, with a dark wash in the hollows and a dry brush over the edges.
/// </summary>
public static class Sculptor
{
    private const float BrushReach = 0.035f;

    private static readonly (int From, int To)[] Edges =
        [(0, 1), (2, 3), (4, 5), (6, 7), (0, 2), (1, 3), (4, 6), (5, 7), (0, 4), (1, 5), (2, 6), (3, 7)];

    /// <param name="step">The size of the cubes: smaller ones show finer things and make more triangles.</param>
    /// <param name="isThin">A shell, which would tear in much coarser cubes.</param>
    public static void Carve(this MeshBuilder b, Solid solid, Paint paint, float step = 0.02f, bool isThin = false)
    {
        if (b.IsCoarse) step *= isThin ? 1.4f : 2.6f;
        b.Paint = paint;
        b.FreshTexture();
        var field = new Field(solid, step);
        var corners = new int[field.Values.Length];
        Array.Fill(corners, -1);
        for (int z = 0; z < field.Depth - 1; z++)
            for (int y = 0; y < field.Height - 1; y++)
                for (int x = 0; x < field.Width - 1; x++)
                    if (field.TryFindSurface(x, y, z, out Vector3 place))
                        corners[field.IndexOf(x, y, z)] = AddCorner(b, solid, place, step);

        // A face wherever the line between two neighbouring points passes through the surface.
        int right = 1, up = field.Width, ahead = field.Width * field.Height;
        for (int z = 1; z < field.Depth - 1; z++)
            for (int y = 1; y < field.Height - 1; y++)
                for (int x = 1; x < field.Width - 1; x++)
                {
                    int at = field.IndexOf(x, y, z);
                    AddFace(b, field, corners, at, right, up, ahead);
                    AddFace(b, field, corners, at, up, ahead, right);
                    AddFace(b, field, corners, at, ahead, right, up);
                }
    }

    private static int AddCorner(MeshBuilder b, Solid solid, Vector3 place, float step)
    {
        place -= SlopeOf(solid, place, step / 4) * Math.Clamp(solid.Distance(place), -step / 2, step / 2);
        Vector3 normal = SlopeOf(solid, place, step / 4);
        float edge = Math.Clamp((1 + solid.Distance(place - normal * BrushReach) / BrushReach) * 1.6f - 0.08f, 0, 1);
        float hollow = Math.Clamp((1 - solid.Distance(place + normal * BrushReach) / BrushReach) * 1.8f, 0, 1);
        float high = Math.Clamp(place.Y, 0, 1);
        Vector3 color = Vector3.Lerp(b.Paint.Color, b.Paint.Edge, edge * 0.9f) * (1 - 0.5f * hollow) * (0.78f + 0.3f * high);
        return b.Add(place, normal, color);
    }

    private static void AddFace(MeshBuilder b, Field field, int[] corners, int at, int along, int side, int other)
    {
        if (field.Values[at] < 0 == field.Values[at + along] < 0) return;
        int a = corners[at], c = corners[at - side], d = corners[at - side - other], e = corners[at - other];
        if (a >= 0 && c >= 0 && d >= 0 && e >= 0) b.Quad(a, c, d, e);
    }

    private static Vector3 SlopeOf(Solid solid, Vector3 at, float reach)
    {
        var slope = new Vector3(Along(Vector3.UnitX), Along(Vector3.UnitY), Along(Vector3.UnitZ));
        return slope.LengthSquared() > 1e-12f ? Vector3.Normalize(slope) : Vector3.UnitY;

        float Along(Vector3 axis) => solid.Distance(at + axis * reach) - solid.Distance(at - axis * reach);
    }

    /// <summary>The distances at the points of a fine lattice around the solid.</summary>
    private sealed class Field
    {
        private readonly Vector3 _origin;
        private readonly float _step;

        public Field(Solid solid, float step)
        {
            _step = step;
            _origin = solid.Bounds.Min - new Vector3(step * 1.5f);
            Vector3 size = (solid.Bounds.Max - _origin) / step;
            (Width, Height, Depth) = ((int)size.X + 3, (int)size.Y + 3, (int)size.Z + 3);
            Values = new float[Width * Height * Depth];
            Parallel.For(0, Depth, z =>
            {
                for (int y = 0; y < Height; y++)
                    for (int x = 0; x < Width; x++)
                        Values[IndexOf(x, y, z)] = solid.Distance(_origin + new Vector3(x, y, z) * step);
            });
        }

        public int Width { get; }
        public int Height { get; }
        public int Depth { get; }
        public float[] Values { get; }

        public int IndexOf(int x, int y, int z) => (z * Height + y) * Width + x;

        /// <summary>The middle of the places where the surface cuts the edges of a cube.</summary>
        public bool TryFindSurface(int x, int y, int z, out Vector3 place)
        {
            Vector3 sum = Vector3.Zero;
            int cuts = 0;
            foreach ((int from, int to) in Edges)
            {
                float a = ValueAt(x, y, z, from), b = ValueAt(x, y, z, to);
                if (a < 0 == b < 0) continue;
                sum += Vector3.Lerp(CornerAt(from), CornerAt(to), a / (a - b));
                cuts++;
            }
            place = _origin + (new Vector3(x, y, z) + sum / Math.Max(cuts, 1)) * _step;
            return cuts > 0;
        }

        private float ValueAt(int x, int y, int z, int corner) =>
            Values[IndexOf(x + (corner & 1), y + (corner >> 1 & 1), z + (corner >> 2 & 1))];

        private static Vector3 CornerAt(int corner) => new(corner & 1, corner >> 1 & 1, corner >> 2 & 1);
    }
}
