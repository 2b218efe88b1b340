/*
 * Makes the water of a pool and the stones that mark its cells, as two separate steps on the same
 * builder. Surface depends on position alone and draws no random numbers, so neighbouring sheets
 * of one height meet without a seam. SteppingStone draws its crack, turn, colours and plants from
 * the builder, so adding or moving a draw changes all that comes after it.
 */
namespace Rendmark.PackBuilder.Workshop;

/// <summary>Still water like cast resin, and what stands in it.</summary>
internal static class Pool
{
    /// <summary>A dark, glossy sheet with a gentle swell, lighter over the shallows.</summary>
    public static void Surface(MeshBuilder b, Vector2 min, Vector2 max, float height)
    {
        // A width of 1 gives 8 columns; there are at least two, as the steps divide by columns -
        // 1.
        int columns = (int)((max.X - min.X) * 6) + 2, rows = (int)((max.Y - min.Y) * 6) + 2;
        b.Paint = Palette.Water;
        b.FreshTexture();
        int first = b.Vertices.Count;
        for (int row = 0; row < rows; row++)
            for (int column = 0; column < columns; column++)
            {
                float x = float.Lerp(min.X, max.X, column / (columns - 1f)), z = float.Lerp(min.Y, max.Y, row / (rows - 1f));
                const float e = 0.05f;
                Vector3 normal = Vector3.Normalize(new Vector3(Swell(x - e, z) - Swell(x + e, z), 2 * e,
                    Swell(x, z - e) - Swell(x, z + e)));
                // Noise up to 0.35 stays dark, 0.6 is halfway and 0.85 or more has the full edge
                // colour.
                float shallow = Math.Clamp((Noise.Fractal(x * 1.1f, z * 1.1f, 3, 0, 4) - 0.35f) * 2, 0, 1);
                b.Add(new Vector3(x, height + Swell(x, z), z), normal, Vector3.Lerp(Palette.Water.Color, Palette.Water.Edge, shallow));
            }
        b.Sheet(Vector3.UnitY, first, columns, rows);
    }

    /// <summary>A sunken flagstone that marks the cell; some are cracked in two.</summary>
    public static void SteppingStone(MeshBuilder b, Vector2 min, Vector2 max)
    {
        const float half = 0.36f, crack = 0.08f;
        Vector2 middle = (min + max) / 2;
        bool isBroken = b.Chance(0.35f);
        // Quarter turns let the crack run either way. The turn ends with this block, because the
        // plants below are placed by the cell's own corners.
        using (b.At(new Vector3(middle.X, 0, middle.Y), b.Jitter(7) + b.Random.Next(4) * 90))
        {
            // A broken stone reaches from -0.36 to 0.065 and from 0.10 to 0.36, which leaves a gap
            // of 0.035.
            Stone(-half, isBroken ? crack - 0.015f : half);
            if (isBroken) Stone(crack + 0.02f, half);
        }
        // Up to three pads lie along the min.X side; their spread in z counts on a cell that is 1
        // deep.
        for (int i = b.Random.Next(4); i > 0; i--)
            Plants.LilyPad(b, new Vector3(min.X + 0.01f + b.Jitter(0.03f), -0.026f, min.Y + b.Random.NextSingle()));
        if (b.Chance(0.4f)) Plants.Reeds(b, new Vector3(max.X - 0.02f, -0.03f, max.Y - 0.02f));

        void Stone(float from, float to)
        {
            b.Paint = Palette.Slate.Towards(Palette.Moss, 0.1f + 0.4f * b.Random.NextSingle()).Vary(b.Random, 0.12f);
            // Each piece draws its own top, between 0.004 and 0.02 below zero, so the halves of a
            // broken stone can lie unevenly.
            b.Block(new(from, -0.08f, -half), new(to, -0.004f - 0.016f * b.Random.NextSingle(), half), 0.045f, 0.022f, 3, Sides.NoBottom);
        }
    }

    private static float Swell(float x, float z) => 0.01f * Noise.Fractal(x * 5, z * 5, 2, 0, 8);
}
