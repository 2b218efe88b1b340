/*
 * Builds unit balls by splitting an icosahedron again and again, and keeps each level of detail
 * for reuse. Of looks a level up and calls Make if it is missing, which asks Of for the next
 * coarser level until it reaches 0. Callers share the same arrays, so they must not write to them.
 */
using System.Collections.Concurrent;

namespace Rendmark.Workshop;

/// <summary>A ball of radius 1 made of nearly equal triangles: 20, and four times as many with each level of detail.</summary>
public sealed class Sphere
{
    private static readonly ConcurrentDictionary<int, Sphere> Known = new();

    private Sphere(Vector3[] points, (int A, int B, int C)[] triangles) => (Points, Triangles) = (points, triangles);

    public Vector3[] Points { get; }

    public (int A, int B, int C)[] Triangles { get; }

    /// <summary>
    /// Detail must be 0 or more, since only 0 ends the recursion.
    /// </summary>
    public static Sphere Of(int detail) => Known.GetOrAdd(detail, Make);

    private static Sphere Make(int detail)
    {
        if (detail == 0) return MakeIcosahedron();
        Sphere coarse = Of(detail - 1);
        // Coarse points keep their indices and new ones follow: 12 points become 42, then 162.
        var points = new List<Vector3>(coarse.Points);
        var middles = new Dictionary<(int, int), int>();
        var triangles = new List<(int, int, int)>();
        foreach ((int a, int b, int c) in coarse.Triangles)
        {
            int ab = Middle(a, b), bc = Middle(b, c), ca = Middle(c, a);
            triangles.AddRange([(a, ab, ca), (b, bc, ab), (c, ca, bc), (ab, bc, ca)]);
        }
        return new Sphere([.. points], [.. triangles]);

        int Middle(int a, int b)
        {
            (int, int) edge = (Math.Min(a, b), Math.Max(a, b));
            // Neighbouring triangles name their common edge in opposite order; the sorted key lets
            // them share one middle point.
            if (middles.TryGetValue(edge, out int known)) return known;
            points.Add(Vector3.Normalize(points[a] + points[b]));
            return middles[edge] = points.Count - 1;
        }
    }

    private static Sphere MakeIcosahedron()
    {
        float t = (1 + MathF.Sqrt(5)) / 2;
        Vector3[] points =
        [
            new(-1, t, 0), new(1, t, 0), new(-1, -t, 0), new(1, -t, 0), new(0, -1, t), new(0, 1, t),
            new(0, -1, -t), new(0, 1, -t), new(t, 0, -1), new(t, 0, 1), new(-t, 0, -1), new(-t, 0, 1),
        ];
        // The triangles refer to points by position, so the order above must stay.
        return new Sphere(Array.ConvertAll(points, Vector3.Normalize),
        [
            (0, 11, 5), (0, 5, 1), (0, 1, 7), (0, 7, 10), (0, 10, 11), (1, 5, 9), (5, 11, 4), (11, 10, 2), (10, 7, 6), (7, 1, 8),
            (3, 9, 4), (3, 4, 2), (3, 2, 6), (3, 6, 8), (3, 8, 9), (4, 9, 5), (2, 4, 11), (6, 2, 10), (8, 6, 7), (9, 8, 1),
        ]);
    }
}
