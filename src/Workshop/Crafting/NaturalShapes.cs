/*
 * Adds boulders, height sheets and leaves to a MeshBuilder as corners and the triangles between
 * them. Each shape notes the vertex count before it adds a run of corners, so the faces that
 * follow can refer to them as that first index plus an offset; corners must go in unbroken and in
 * order. Rock and LeafBall bend a shared unit Sphere and use Scatter for spread directions, while
 * LeafBall hands each leaf to FoldedLeaf. Colours come from the builder's current Paint, which
 * LeafBall sets itself and Rock and Leaf expect from the caller.
 */
namespace Rendmark.Workshop;

/// <summary>What grows or was broken: stones and leaves.</summary>
public static class NaturalShapes
{
    /// <summary>
    /// A boulder: a ball pushed out to where random cuts let it, 1/r = (sum of max(0, n·d / distance)^k)^(1/k). A high
    /// sharpness k gives clean cuts, a low one a pebble.
    /// </summary>
    public static void Rock(this MeshBuilder mesh, Vector3 center, Vector3 size, int cuts = 14, float sharpness = 22,
        int detail = 3, float flatFoot = 0.2f)
    {
        mesh.FreshTexture();
        Span<Vector4> planes = stackalloc Vector4[cuts];
        // Each cut holds its direction in X, Y, Z and its distance from the middle, 0.78 to 1.04,
        // in W.
        for (int i = 0; i < cuts; i++)
            planes[i] = new Vector4(Vector3.Normalize(Scatter(i, cuts, mesh.Jitter(0.5f)) + mesh.JitterVector(0.28f)),
                0.78f + mesh.Random.NextSingle() * 0.26f);

        Sphere sphere = Sphere.Of(mesh.IsCoarse ? Math.Max(detail - 1, 0) : detail);
        int first = mesh.Vertices.Count;
        foreach (Vector3 direction in sphere.Points)
        {
            float sum = 0, strongest = 0;
            Vector3 normal = Vector3.Zero;
            foreach (Vector4 plane in planes)
            {
                var cut = new Vector3(plane.X, plane.Y, plane.Z);
                // One over reach is how far this direction runs before it meets the cut. Straight
                // at a lone cut at distance 0.8, reach is 1.25 and the radius below comes out as
                // 0.8. The power is one short of the sharpness because the slope needs it so;
                // times reach it gives the full term.
                float reach = MathF.Max(0, Vector3.Dot(cut, direction) / plane.W), power = MathF.Pow(reach, sharpness - 1);
                sum += power * reach;
                // This sums the slope of the terms. The common factor of sharpness is left out,
                // since the normal is normalized later.
                normal += cut * power / plane.W;
                // The strongest share tells how near an edge is: one cut alone gives 1 and no
                // wear, two equal cuts give 0.5 and a wear of 0.95.
                strongest = MathF.Max(strongest, power * reach);
            }
            Vector3 place = direction / MathF.Pow(sum, 1 / sharpness) * size;
            // Corners below the foot are lifted to one level, at 0.8 of the half height for a
            // flatFoot of 0.2. Their normals stay those of the round shape.
            place.Y = MathF.Max(place.Y, -size.Y * (1 - flatFoot));
            // Where two cuts meet, the edge is worn.
            float wear = Math.Clamp((1 - strongest / sum) * 2.2f - 0.15f, 0, 1);
            float shade = 0.92f + 0.16f * Noise.Value(place.X * 5 + place.Y * 3, place.Z * 5 - place.Y * 4);
            mesh.Add(center + place, Vector3.Normalize(normal / size),
                Vector3.Lerp(mesh.Paint.Color * shade, mesh.Paint.Edge, wear * 0.8f));
        }
        foreach ((int a, int b, int c) in sphere.Triangles)
            mesh.Triangle(sphere.Points[a] + sphere.Points[b] + sphere.Points[c], first + a, first + b, first + c);
    }

    /// <summary>The surface of water or soft ground, with a height and a colour at each place.</summary>
    /// <param name="detail">Corners along one cell.</param>
    public static void Surface(this MeshBuilder mesh, Vector2 min, Vector2 max, int detail, Func<float, float,
        float> height, Func<float, float, Vector3> color)
    {
        const float step = 0.04f;
        mesh.FreshTexture();
        // Adding 2 keeps at least two corners each way, so the divisions by columns - 1 and rows -
        // 1 hold even for a tiny span. A span of 1 with detail 8 gives 10 columns.
        int columns = (int)((max.X - min.X) * detail) + 2, rows = (int)((max.Y - min.Y) * detail) + 2, first = mesh.Vertices.Count;
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                float x = float.Lerp(min.X, max.X, column / (columns - 1f)), z = float.Lerp(min.Y, max.Y, row / (rows - 1f));
                // The slope is measured across 0.04 to either side, so height must also answer
                // just outside min and max. Flat ground gives (0, 0.08, 0), which is upright but
                // not of length 1.
                var normal = new Vector3(height(x - step, z) - height(x + step, z), 2 * step, height(x, z - step) - height(x, z + step));
                mesh.Add(new Vector3(x, height(x, z), z), normal, color(x, z));
            }
        mesh.Sheet(Vector3.UnitY, first, columns, rows);
    }

    /// <summary>A ball of folded leaves around a dark core. They are shaded like the ball they sit on.</summary>
    public static void LeafBall(this MeshBuilder mesh, Vector3 center, Vector3 radii, int leaves, float size, Paint low, Paint high)
    {
        // Half the leaves at 1.35 times the size still cover about 0.91 of the area.
        if (mesh.IsCoarse) (leaves, size) = (leaves / 2, size * 1.35f);
        mesh.Paint = low;
        Sphere sphere = Sphere.Of(1);
        int first = mesh.Vertices.Count;
        foreach (Vector3 point in sphere.Points) mesh.Add(center + point * radii * 0.84f, point, low.Color * 0.62f);
        foreach ((int a, int b, int c) in sphere.Triangles)
            mesh.Triangle(sphere.Points[a] + sphere.Points[b] + sphere.Points[c], first + a, first + b, first + c);
        for (int i = 0; i < leaves; i++)
        {
            Vector3 outward = Vector3.Normalize(Scatter(i, leaves, 0) + mesh.JitterVector(0.15f));
            // Leaves are left out at the very bottom, roughly one in eight, where only the core
            // remains.
            if (outward.Y < -0.75f) continue;
            Vector3 place = center + outward * radii * (0.86f + mesh.Random.NextSingle() * 0.2f);
            Vector3 tilt = Vector3.Normalize(outward + mesh.JitterVector(0.55f));
            // Height drives the mixture: before the jitter, a leaf at the top takes 0.95 of the
            // high paint and one at the side half. FoldedLeaf reads this paint, so it must be set
            // first.
            mesh.Paint = low.Towards(high, Math.Clamp(0.5f + outward.Y * 0.45f + mesh.Jitter(0.28f), 0, 1)).Vary(mesh.Random, 0.09f);
            mesh.FoldedLeaf(place, tilt, Vector3.Normalize(outward * 1.1f + tilt * 0.55f),
                size * (0.75f + mesh.Random.NextSingle() * 0.5f));
        }
    }

    /// <summary>A flat leaf that is seen from both sides.</summary>
    public static void Leaf(this MeshBuilder mesh, Vector3 place, Vector3 normal, float size)
    {
        // The cross product lays the leaf flat in the plane of the normal, turned at random. The
        // normal should have length 1, as the width scales with it.
        Vector3 along = Vector3.Normalize(Vector3.Cross(normal, mesh.JitterVector(1) + new Vector3(0.01f, 0, 0)));
        Vector3 across = Vector3.Cross(along, normal) * size * 0.7f;
        int low = mesh.Add(place - along * size, normal, mesh.Paint.Color * 0.75f);
        int high = mesh.Add(place + along * size, normal, mesh.Paint.Edge);
        int left = mesh.Add(place - across, normal, mesh.Paint.Color), right = mesh.Add(place + across, normal, mesh.Paint.Color);
        mesh.Quad(normal, low, left, high, right);
        mesh.Quad(-normal, low, left, high, right);
    }

    /// <summary>Directions spread evenly over a ball.</summary>
    private static Vector3 Scatter(int number, int count, float turn)
    {
        // Equal steps in height cut a ball into bands of equal area, which makes the spread even.
        // Four directions get heights 0.75, 0.25, -0.25 and -0.75, so the poles are not reached.
        float y = 1 - 2 * (number + 0.5f) / count, radius = MathF.Sqrt(1 - y * y);
        (float sin, float cos) = MathF.SinCos(number * 2.39996f + turn);
        return new Vector3(cos * radius, y, sin * radius);
    }

    /// <summary>
    /// Two triangles meet along a ridge from foot to tip, with both sides dropped by 0.16 of the
    /// size against the tilt. The tilt gives the faces their direction, while the shading normal
    /// lights the leaf as part of the ball.
    /// </summary>
    private static void FoldedLeaf(this MeshBuilder mesh, Vector3 place, Vector3 tilt, Vector3 shading, float size)
    {
        Vector3 along = Vector3.Normalize(
            Vector3.Cross(tilt, mesh.JitterVector(1) + new Vector3(0, 0.01f, 0)) + new Vector3(0, -0.35f, 0));
        Vector3 across = Vector3.Normalize(Vector3.Cross(along, tilt)) * size * 0.52f, fold = tilt * size * 0.16f;
        int foot = mesh.Add(place - along * size, shading, mesh.Paint.Color * 0.86f);
        int tip = mesh.Add(place + along * size * 0.9f, shading, mesh.Paint.Edge);
        int left = mesh.Add(place + across - fold, shading, mesh.Paint.Color);
        int right = mesh.Add(place - across - fold, shading, mesh.Paint.Color);
        mesh.Triangle(tilt, foot, left, tip);
        mesh.Triangle(tilt, foot, tip, right);
    }
}
