namespace Rendmark.Workshop;

/// <summary>Painted water: dark depths, with the light lines that a low sun draws on moving water.</summary>
internal static class Canal
{
    private static readonly Vector3 Deep = Paint.Rgb("0F3138"), Middle = Paint.Rgb("1F5A62"), Line = Paint.Rgb("7FC4BE"),
        White = Paint.Rgb("C4DAD4");

    /// <param name="isBelowGate">Water leaks in at its left end, and foams there.</param>
    public static void Water(MeshBuilder b, Vector2 min, Vector2 max, float height, int seed, bool isBelowGate = false)
    {
        b.Paint = Palette.Water with { Contrast = 0.05f, Gloss = 0.85f };
        b.Surface(min, max, b.IsCoarse ? 10 : 15, (x, z) => height + 0.014f * Noise.Fractal(x * 3.2f, z * 3.2f, 2, 0, 8),
            (x, z) => Vector3.Lerp(ColorAt(x, z, seed), White, isBelowGate ? FoamAt(x - min.X, z) : 0));
    }

    private static Vector3 ColorAt(float x, float z, int seed)
    {
        float depth = Noise.Fractal(x * 0.8f, z * 0.8f, 3, 0, seed);
        float bend = Noise.Fractal(x * 1.3f, z * 1.3f, 2, 0, seed + 3) * 1.6f;
        (float nearest, float second) = Noise.Cells(x * 1.9f + bend, z * 1.9f + bend, 0, seed + 5);
        float line = Math.Clamp(1 - (second - nearest) / 0.16f, 0, 1) * Math.Clamp((depth - 0.3f) * 3, 0.25f, 1);
        return Vector3.Lerp(Vector3.Lerp(Deep, Middle, Math.Clamp((depth - 0.3f) * 2.2f, 0, 1)), Line, line * line * 0.75f);
    }

    /// <summary>Streaks that leave the gate and dissolve.</summary>
    private static float FoamAt(float away, float z)
    {
        float streak = Noise.Fractal(away * 2.2f, z * 7, 3, 0, 12) + 0.45f * Noise.Value(away * 9, z * 11, 0, 3);
        return Math.Clamp((streak - 0.52f - away * 0.6f) * 2.6f, 0, 0.8f);
    }
}
