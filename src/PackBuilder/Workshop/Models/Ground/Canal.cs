/*
 * Lays a canal's surface as a grid of coloured vertices, and scatters foam on it as small
 * flattened rocks. Water takes heights and normals from Swell and colours from ColorAt, which
 * depend on position and seed alone, so sheets of equal height and seed match along a shared edge.
 * Foam draws from the builder's random numbers instead, so its lumps change with whatever was
 * drawn before.
 */
namespace Rendmark.PackBuilder.Workshop;

/// <summary>Painted water: dark depths, with the light lines that a low sun draws on moving water.</summary>
internal static class Canal
{
    private const float Detail = 15;

    private static readonly Vector3 Deep = Paint.Rgb("0F3138"), Middle = Paint.Rgb("1F5A62"), Line = Paint.Rgb("7FC4BE");

    public static void Water(MeshBuilder b, Vector2 min, Vector2 max, float height, int seed)
    {
        // A width of 1 gives 17 columns, and the 2 keeps the divisors below from being zero on a
        // tiny sheet.
        int columns = (int)((max.X - min.X) * Detail) + 2, rows = (int)((max.Y - min.Y) * Detail) + 2;
        b.Paint = Palette.Water with { Contrast = 0.05f, Gloss = 0.85f };
        b.FreshTexture();
        int first = b.Vertices.Count;
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                float x = float.Lerp(min.X, max.X, column / (columns - 1f)), z = float.Lerp(min.Y, max.Y, row / (rows - 1f));
                const float e = 0.04f;
                // The slope is measured between points e to either side; the normal leans away
                // from the rise.
                Vector3 normal = Vector3.Normalize(new Vector3(Swell(x - e, z) - Swell(x + e, z), 2 * e, Swell(x, z - e) - Swell(x, z + e)));
                b.Add(new Vector3(x, height + Swell(x, z), z), normal, ColorAt(x, z, seed));
            }
        // Sheet gets only the first index and the counts, so the vertices must have been added row
        // by row without others between.
        b.Sheet(Vector3.UnitY, first, columns, rows);
    }

    /// <summary>White water behind a leaking gate.</summary>
    public static void Foam(MeshBuilder b, Vector2 min, Vector2 max, float height)
    {
        for (int i = 0; i < 90; i++)
        {
            // Most of it is right behind the gate.
            float x = float.Lerp(min.X, max.X, MathF.Pow(b.Random.NextSingle(), 2.2f)), z = float.Lerp(min.Y, max.Y, b.Random.NextSingle());
            // Lumps shrink with distance, from 1.2 times their size at min.X to 0.2 at max.X.
            float size = (0.016f + 0.035f * b.Random.NextSingle()) * (1.2f - (x - min.X) / (max.X - min.X));
            b.Paint = new Paint("C9DCD6", Grain.Cloth, 0.1f) { Gloss = 0.5f, Thin = 0.5f };
            b.Rock(new Vector3(x, height + 0.008f, z), new Vector3(size * 1.3f, size * 0.5f, size), 7, 6, 1, 0);
        }
    }

    private static Vector3 ColorAt(float x, float z, int seed)
    {
        float depth = Noise.Fractal(x * 0.8f, z * 0.8f, 3, 0, seed);
        float bend = Noise.Fractal(x * 1.3f, z * 1.3f, 2, 0, seed + 3) * 1.6f;
        (float nearest, float second) = Noise.Cells(x * 1.9f + bend, z * 1.9f + bend, 0, seed + 5);
        // The two distances are equal on the border between cells, so the lines run there. With a
        // gap of 0.04 and a depth of 0.5, line is 0.75 * 0.6 = 0.45, which mixes in about 15% of
        // the light colour.
        float line = Math.Clamp(1 - (second - nearest) / 0.16f, 0, 1) * Math.Clamp((depth - 0.3f) * 3, 0.25f, 1);
        return Vector3.Lerp(Vector3.Lerp(Deep, Middle, Math.Clamp((depth - 0.3f) * 2.2f, 0, 1)), Line, line * line * 0.75f);
    }

    private static float Swell(float x, float z) => 0.014f * Noise.Fractal(x * 3.2f, z * 3.2f, 2, 0, 8);
}
