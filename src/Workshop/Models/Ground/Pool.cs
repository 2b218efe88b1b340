namespace Rendmark.Workshop;

/// <summary>Still water like cast resin, and what stands in it.</summary>
internal static class Pool
{
    /// <summary>A dark, glossy sheet with a gentle swell, lighter over the shallows.</summary>
    public static void Surface(MeshBuilder b, Vector2 min, Vector2 max, float height)
    {
        b.Paint = Palette.Water;
        b.Surface(min, max, 6, (x, z) => height + 0.01f * Noise.Fractal(x * 5, z * 5, 2, 0, 8), (x, z) => Vector3.Lerp(
            Palette.Water.Color, Palette.Water.Edge, Math.Clamp((Noise.Fractal(x * 1.1f, z * 1.1f, 3, 0, 4) - 0.35f) * 2, 0, 1)));
    }

    /// <summary>A sunken flagstone that marks the cell; some are cracked in two.</summary>
    public static void SteppingStone(MeshBuilder b, Vector2 min, Vector2 max)
    {
        const float half = 0.36f, crack = 0.08f;
        Vector2 middle = (min + max) / 2;
        bool isBroken = b.Chance(0.35f);
        using (b.At(new Vector3(middle.X, 0, middle.Y), b.Jitter(7) + b.Random.Next(4) * 90))
        {
            Stone(-half, isBroken ? crack - 0.015f : half);
            if (isBroken) Stone(crack + 0.02f, half);
        }
        for (int i = b.Random.Next(4); i > 0; i--)
            Plants.LilyPad(b, new Vector3(min.X + 0.01f + b.Jitter(0.03f), -0.026f, min.Y + b.Random.NextSingle()));
        if (b.Chance(0.4f)) Plants.Reeds(b, new Vector3(max.X - 0.02f, -0.03f, max.Y - 0.02f));

        void Stone(float from, float to)
        {
            b.Paint = Palette.Slate.Towards(Palette.Moss, 0.1f + 0.4f * b.Random.NextSingle()).Vary(b.Random, 0.12f);
            b.Block(new(from, -0.08f, -half), new(to, -0.004f - 0.016f * b.Random.NextSingle(), half), 0.045f, 0.022f, 3, Sides.NoBottom);
        }
    }
}
