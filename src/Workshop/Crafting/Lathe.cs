/*
 * Sweeps outlines and circles into surfaces on a MeshBuilder. Loft climbs a profile around the y
 * axis and passes each step to AddSide and an open top to AddLid, while Tube follows a path
 * through space, which Rod and Ring merely prepare for it. Loft gives each side its own vertices,
 * so that flat sides can meet in a hard edge; the rings of a Tube share theirs and look round.
 * Both pick a new texture offset before they add any vertex.
 */
namespace Rendmark.Workshop;

/// <summary>Pieces from the lathe, and everything round and long.</summary>
public static class Lathe
{
    /// <summary>
    /// Sweeps an outline up a profile of (radius, height) points. Steps shorter than the bevel are worn edges: lighter,
    /// and shaded round. A profile that ends at a radius above 0 gets a flat lid.
    /// </summary>
    /// <param name="isSmooth">All of it is shaded round, and nothing is worn.</param>
    public static void Loft(this MeshBuilder mesh, Outline outline, ReadOnlySpan<Vector2> profile,
        float bevel = 0.045f, bool isSmooth = false, bool hasLid = true)
    {
        mesh.FreshTexture();
        if (mesh.IsCoarse) outline = outline.Coarse;
        // This must come before the steps are counted, since it shortens the profile. A smooth
        // profile has no worn steps to lose.
        if (mesh.IsCoarse && !isSmooth) profile = WithoutWorn(profile, bevel);
        int steps = profile.Length - 1;
        Span<Vector2> normals = stackalloc Vector2[steps];
        Span<bool> isWorn = stackalloc bool[steps];
        for (int i = 0; i < steps; i++)
        {
            Vector2 step = profile[i + 1] - profile[i];
            // A step turned by a quarter: straight up gives a normal outwards, and level towards
            // the axis gives one upwards. The profile therefore has to run from bottom to top. The
            // tiny addition gives a repeated point an outward normal instead of NaN.
            normals[i] = Vector2.Normalize(new Vector2(step.Y + 1e-6f, -step.X));
            isWorn[i] = !isSmooth && step.Length() < bevel;
        }
        for (int i = 0; i < steps; i++)
        {
            Vector2 low = normals[i], high = normals[i];
            if (isSmooth)
            {
                // The sums needn't be halved, because Add normalizes them.
                if (i > 0) low += normals[i - 1];
                if (i < steps - 1) high += normals[i + 1];
            }
            else if (isWorn[i])
            {
                // A worn step borrows the normals of its neighbours, so its shading runs from the
                // one below to the one above, or to the lid. A flat step keeps its own normal at
                // both ends.
                if (i > 0) low = normals[i - 1];
                if (i < steps - 1) high = normals[i + 1];
                else if (hasLid) high = Vector2.UnitY;
            }
            foreach (Outline.Side side in outline.Sides)
                mesh.AddSide(side, profile[i], profile[i + 1], normals[i], low, high, isWorn[i] || side.IsWorn);
        }
        // A profile that ends on the axis is closed already. The bottom gets no lid, so it stays
        // open unless the profile starts at radius 0.
        if (hasLid && profile[^1].X > 1e-4f) mesh.AddLid(outline, profile[^1]);
    }

    /// <summary>A round tube through several points: branches, rings, ropes, handles.</summary>
    /// <param name="radii">One for each point; the last one holds for all that are missing.</param>
    public static void Tube(this MeshBuilder mesh, ReadOnlySpan<Vector3> path, ReadOnlySpan<float> radii,
        int sides = 7, bool isClosed = false)
    {
        mesh.FreshTexture();
        // The default of 7 sides becomes 4, and 14 become 8.
        if (mesh.IsCoarse) sides = Math.Max(4, sides / 2 + 1);
        int first = mesh.Vertices.Count, rings = path.Length;
        Vector3 across = Vector3.UnitX;
        for (int i = 0; i < rings; i++)
        {
            // A closed path wraps around, and an open one uses its end point twice. The points
            // before and after must differ or the direction is NaN, so an open path needs two
            // points and a closed one three.
            Vector3 before = path[isClosed ? (i + rings - 1) % rings : Math.Max(0, i - 1)];
            Vector3 after = path[isClosed ? (i + 1) % rings : Math.Min(rings - 1, i + 1)];
            Vector3 along = Vector3.Normalize(after - before);
            // The direction across is carried from ring to ring and only made square to the path
            // again, which keeps the tube from twisting. If the path runs along it, nothing is
            // left and a new one is chosen: for a path along x, this gives z.
            across -= along * Vector3.Dot(across, along);
            if (across.LengthSquared() < 1e-4f)
                across = Vector3.Cross(along, MathF.Abs(along.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitZ);
            across = Vector3.Normalize(across);
            Vector3 up = Vector3.Cross(along, across);
            float radius = radii[Math.Min(i, radii.Length - 1)];
            // One vertex more than there are sides: the last lies on the first but has its own
            // texture coordinate, 0.3 instead of 0, so the grain doesn't run backwards across the
            // last side.
            for (int side = 0; side <= sides; side++)
            {
                (float sin, float cos) = MathF.SinCos(side * MathF.Tau / sides);
                Vector3 normal = across * cos + up * sin;
                // The grain advances by 0.14 for each point, whatever the distance between them,
                // and GrainSize has no effect because the coordinates are given here.
                mesh.Add(path[i] + normal * radius, normal, mesh.Paint.Color,
                    new Vector2(i * 0.14f, side / (float)sides * 0.3f) + mesh.UvOffset);
            }
        }
        for (int i = 0; i < (isClosed ? rings : rings - 1); i++)
            for (int side = 0; side < sides; side++)
            {
                // Each ring takes sides + 1 vertices. With 7 sides and first at 0, side 2 of ring
                // 1 has a = 10 and b = 18. The remainder leads the last ring of a closed path back
                // to the first.
                int a = first + i * (sides + 1) + side, b = first + (i + 1) % rings * (sides + 1) + side;
                mesh.Quad(a, a + 1, b + 1, b);
            }
    }

    /// <summary>A straight shaft, a little thicker in the middle.</summary>
    public static void Rod(this MeshBuilder mesh, Vector3 from, Vector3 to, float radius, int sides = 7) =>
        mesh.Tube([from, (from + to) / 2, to], [radius, radius * 1.05f, radius * 0.9f], sides);

    /// <summary>A ring of a round bar.</summary>
    public static void Ring(this MeshBuilder mesh, Vector3 center, float radius, float thickness, Vector3 axis, int sides = 14)
    {
        Span<Vector3> path = stackalloc Vector3[sides];
        for (int i = 0; i < sides; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / sides);
            path[i] = new Vector3(cos * radius, 0, sin * radius);
        }
        // The circle lies flat around y, which Along turns into the axis. Here sides counts the
        // points around the ring; the bar itself has 5 sides.
        using (mesh.Along(center, axis)) mesh.Tube(path, [thickness], 5, isClosed: true);
    }

    private static Vector2[] WithoutWorn(ReadOnlySpan<Vector2> profile, float bevel)
    {
        var left = new List<Vector2>();
        // A short step loses its starting point, so the step before it reaches to its end. With a
        // bevel of 0.045, the points (1, 0), (1, 0.97), (0.97, 1) become (1, 0), (0.97, 1).
        for (int i = 0; i < profile.Length; i++)
            if (i == profile.Length - 1 || Vector2.Distance(profile[i], profile[i + 1]) >= bevel) left.Add(profile[i]);
        // A surface needs two points, so a profile made of short steps alone is kept whole.
        return left.Count > 1 ? [.. left] : profile.ToArray();
    }

    private static void AddSide(this MeshBuilder mesh, Outline.Side side, Vector2 from, Vector2 to, Vector2 normal,
        Vector2 low, Vector2 high, bool isWorn)
    {
        Vector3 color = isWorn ? mesh.Paint.Edge : mesh.Paint.Color;
        Vector2 across = side.NormalFrom + side.NormalTo;
        // The direction is the sum of the step's normal at both ends of the side, hence the 2 for
        // the height. It decides only which way the triangles face; the shading comes from low and
        // high.
        mesh.Quad(new Vector3(across.X * normal.X, 2 * normal.Y, across.Y * normal.X),
            Put(side.From, side.NormalFrom, from, low), Put(side.To, side.NormalTo, from, low),
            Put(side.To, side.NormalTo, to, high), Put(side.From, side.NormalFrom, to, high));

        // The outline point is scaled by the profile's radius and lifted to its height, and the
        // normal is tilted by the slope in the same way.
        int Put(Vector2 plan, Vector2 outward, Vector2 at, Vector2 slope) => mesh.Add(
            new Vector3(plan.X * at.X, at.Y, plan.Y * at.X), new Vector3(outward.X * slope.X, slope.Y, outward.Y * slope.X), color);
    }

    private static void AddLid(this MeshBuilder mesh, Outline outline, Vector2 rim)
    {
        int middle = mesh.Add(new Vector3(0, rim.Y, 0), Vector3.UnitY, mesh.Paint.Color);
        // A fan around the axis, so each side of the outline must be in plain view from the
        // middle. The lid has its own vertices because its normals point straight up, unlike those
        // of the wall.
        foreach (Outline.Side side in outline.Sides)
            mesh.Triangle(Vector3.UnitY, middle, Put(side.From), Put(side.To));

        int Put(Vector2 plan) => mesh.Add(new Vector3(plan.X * rim.X, rim.Y, plan.Y * rim.X), Vector3.UnitY, mesh.Paint.Color);
    }
}
