/*
 * Each public method covers one cell with one kind of ground and adds it to the builder it is
 * given. Slabs, Cobbles, Bedrock and Polished lay their blocks through Stone, while Snow, Carpet
 * and Planks shape their own. Where the builder is coarse, Stone and Planks pass the vertices they
 * have just added to ShadeRim, which darkens the edges. The builder's paint and random sequence
 * are shared state: paint is not restored on return, and the order of calls decides how each cell
 * turns out.
 */
using System.Runtime.InteropServices;

namespace Rendmark.Workshop;

/// <summary>Fills single cells, given by two corners, with stones or planks whose tops lie at height 0.</summary>
internal static class Paving
{
    /// <summary>
    /// Blocks reach down to here and are built without a bottom face.
    /// </summary>
    private const float Bottom = -0.07f;

    /// <summary>One to four flagstones.</summary>
    public static void Slabs(MeshBuilder b, Vector2 min, Vector2 max, Paint paint, float moss)
    {
        // Both cuts fall between 0.4 and 0.6 of the cell, so no stone becomes a sliver. The Y of a
        // corner is z in the model.
        float x = float.Lerp(min.X, max.X, 0.4f + 0.2f * b.Random.NextSingle());
        // Of the six draws, 0 and 1 leave the slab whole, 2 and 3 cut it in two, and 4 and 5 make
        // three stones. Both cuts are drawn even when the pattern uses one or none.
        float z = float.Lerp(min.Y, max.Y, 0.4f + 0.2f * b.Random.NextSingle());
        (Vector2 From, Vector2 To)[] stones = b.Random.Next(6) switch
        {
            0 or 1 => [(min, max)],
            2 => [(min, new(x, max.Y)), (new(x, min.Y), max)],
            3 => [(min, new(max.X, z)), (new(min.X, z), max)],
            4 => [(min, new(x, max.Y)), (new(x, min.Y), new(max.X, z)), (new(x, z), max)],
            _ => [(min, new(x, z)), (new(x, min.Y), new(max.X, z)), (new(min.X, z), max)],
        };
        foreach ((Vector2 from, Vector2 to) in stones)
        {
            b.Paint = paint.Vary(b.Random, 0.13f);
            if (b.Chance(moss)) b.Paint = b.Paint.Towards(Palette.Moss, 0.45f);
            // Each stone gives up one joint on every side, so two neighbours stand two joints
            // apart.
            var joint = new Vector2(b.Fine(0.007f));
            Stone(b, from + joint, to - joint, b.Jitter(b.Fine(0.008f)) - 0.004f, 0.026f, 4);
        }
    }

    /// <summary>Rows of small stones with round edges, some of them grown over.</summary>
    public static void Cobbles(MeshBuilder b, Vector2 min, Vector2 max)
    {
        const int rows = 4;
        float depth = (max.Y - min.Y) / rows, joint = b.Fine(0.008f);
        // Pale sand between the stones, so that only the grooves between cells are dark.
        b.Paint = Palette.Masonry.Towards(Palette.Sandstone, 0.4f);
        // The bed ends at -0.02, below the tops of the stones, and shows between them.
        b.Block(new(min.X, -0.06f, min.Y), new(max.X, -0.02f, max.Y), 0.004f, top: 3, sides: Sides.NoBottom);
        for (int row = 0; row < rows; row++)
            for (float x = min.X; x < max.X - 0.02f;)
            {
                float width = 0.2f + 0.16f * b.Random.NextSingle();
                // A stone that would leave less than 0.14 takes the rest of the row. In a cell 1
                // wide, a stone at 0.6 with width 0.3 would leave 0.1, so it grows to 0.4 and ends
                // the row. The 0.02 in the loop keeps a rounding error from starting another.
                if (max.X - x - width < 0.14f) width = max.X - x;
                b.Paint = Palette.Masonry.Towards(Palette.Slate, 0.15f + 0.35f * b.Random.NextSingle()).Vary(b.Random, 0.11f);
                if (b.Chance(0.09f)) b.Paint = b.Paint.Towards(Palette.Moss, 0.4f);
                var from = new Vector2(x + joint, min.Y + row * depth + joint);
                Vector2 to = from + new Vector2(width - 2 * joint, depth - 2 * joint);
                Stone(b, from, to, b.Jitter(b.Fine(0.01f)) - 0.006f, 0.034f, b.IsCoarse ? 3 : 2);
                // This moves on by the full width, joints included, so that the row adds up to the
                // cell.
                x += width;
            }
    }

    /// <summary>One sawn face, with the chips that nobody has swept up.</summary>
    public static void Bedrock(MeshBuilder b, Vector2 min, Vector2 max)
    {
        b.Paint = Palette.Masonry.Towards(Palette.Ochre, 0.1f + 0.4f * b.Random.NextSingle()).Vary(b.Random, 0.1f);
        Stone(b, min, max, b.Jitter(0.008f) - 0.004f, 0.03f, 5);
        // The number of chips is drawn once, from 0 to 4.
        for (int i = b.Random.Next(5); i > 0; i--)
        {
            float size = 0.02f + 0.035f * b.Random.NextSingle();
            b.Paint = Palette.Limestone.Vary(b.Random, 0.12f);
            b.Rock(new Vector3((min.X + max.X) / 2 + b.Jitter(0.4f), 0, (min.Y + max.Y) / 2 + b.Jitter(0.4f)), new Vector3(size), 8, 24, 1);
        }
    }

    /// <summary>
    /// Snow is a single surface whose height and colour come from the same two functions, so
    /// hollows are also the bluer places.
    /// </summary>
    public static void Snow(MeshBuilder b, Vector2 min, Vector2 max)
    {
        // It sinks into blue shade between the cells, and reaches into the groove so that no dark joint shows.
        Vector2 from = min - new Vector2(0.028f), to = max + new Vector2(0.028f);
        // 0 on the rim, rising to 1 at 1/9, about 0.11, inside it.
        float Inside(float x, float z) => Math.Clamp(MathF.Min(MathF.Min(x - from.X, to.X - x), MathF.Min(z - from.Y, to.Y - z)) * 9, 0, 1);
        // The waves depend on position alone, with a fixed seed, so they run on from one cell to
        // the next.
        float Waves(float x, float z) => Noise.Fractal(x * 1.6f + z, z * 3, 3, 0, 5);
        b.Paint = Palette.Snow;
        // On the rim the waves count for nothing and the height is -0.03, so neighbouring cells
        // meet at one level.
        b.Surface(from, to, b.IsCoarse ? 8 : 13, (x, z) => Inside(x, z) * 0.055f * Waves(x, z) - 0.03f,
            (x, z) => Vector3.Lerp(Paint.Rgb("586884"), Palette.Snow.Color, Inside(x, z) * (0.4f + 0.7f * Waves(x, z))));
        if (!b.Chance(0.3f)) return;
        b.Paint = Palette.DarkStone;
        b.Rock(new Vector3((min.X + max.X) / 2 + b.Jitter(0.3f), 0, (min.Y + max.Y) / 2 + b.Jitter(0.3f)),
            new(0.09f, 0.05f, 0.06f), 10, 22, 1);
    }

    /// <summary>
    /// The caller picks the tone with isLight; the darker one is the same sandstone mixed with
    /// masonry.
    /// </summary>
    public static void Polished(MeshBuilder b, Vector2 min, Vector2 max, bool isLight)
    {
        Paint paint = isLight ? Palette.Sandstone : Palette.Sandstone.Towards(Palette.Masonry, 0.55f);
        b.Paint = paint.Vary(b.Random, 0.06f) with { Gloss = 0.45f };
        Stone(b, min, max, b.Jitter(0.003f) - 0.003f, 0.02f, 5);
    }

    public static void Carpet(MeshBuilder b, Vector2 min, Vector2 max)
    {
        b.Paint = Palette.Rope.Vary(b.Random);
        // The layers are stacked: the border ends at -0.012 and the cloth at -0.006, so the upper
        // one covers the lower.
        b.Block(new(min.X, Bottom, min.Y), new(max.X, -0.012f, max.Y), 0.01f, top: 3, sides: Sides.NoBottom);
        b.Paint = Palette.Cloth("2C5450").Vary(b.Random);
        b.Block(new(min.X + 0.05f, Bottom, min.Y + 0.05f), new(max.X - 0.05f, -0.006f, max.Y - 0.05f),
            0.004f, top: 4, sides: Sides.NoBottom);
        // This mixes from the cloth's paint as it was just varied, so it has to come after that
        // block and before any other paint.
        b.Paint = b.Paint.Towards(Palette.Rope, 0.4f);
        using (b.At(new Vector3((min.X + max.X) / 2, -0.01f, (min.Y + max.Y) / 2), 45))
            b.BlockAt(Vector3.Zero, new(0.26f, 0.016f, 0.26f), 0.003f, sides: Sides.NoBottom);
    }

    public static void Planks(MeshBuilder b, Vector2 min, Vector2 max)
    {
        const int planks = 3;
        // Planks run along x and share the depth of the cell: a cell 1 deep gives planks a third
        // wide, less a joint on both sides.
        float width = (max.Y - min.Y) / planks, joint = b.Fine(0.006f);
        for (int i = 0; i < planks; i++)
        {
            b.Paint = Palette.Oak.Vary(b.Random, 0.14f);
            float z = min.Y + i * width;
            // Taken before the block is added, so that ShadeRim can tell this plank's vertices
            // from earlier ones.
            int first = b.Vertices.Count;
            b.Block(new(min.X, Bottom, z + joint), new(max.X, b.Jitter(b.Fine(0.006f)) - 0.004f, z + width - joint), 0.016f,
                b.Fine(0.004f), 3, Sides.NoBottom);
            if (b.IsCoarse)
            {
                // A coarse plank gets a dark rim and goes without nails.
                ShadeRim(b, first);
                continue;
            }
            b.Paint = Palette.Iron;
            // One nail stands 0.07 from each end, on the middle line of the plank; it starts at
            // -0.004 and rises by 0.01.
            foreach (float x in (ReadOnlySpan<float>)[min.X + 0.07f, max.X - 0.07f])
                using (b.At(new Vector3(x, -0.004f, z + width / 2))) b.Loft(Outline.Round(6), [new(0.02f, 0), new(0.014f, 0.01f)]);
        }
    }

    /// <summary>
    /// The corners are given in x and z, and top is the height of the upper face. Paint must be set
    /// beforehand.
    /// </summary>
    private static void Stone(MeshBuilder b, Vector2 from, Vector2 to, float top, float bevel, int parts)
    {
        int first = b.Vertices.Count;
        b.Block(new(from.X, Bottom, from.Y), new(to.X, top, to.Y), bevel, b.Fine(0.007f), parts, Sides.NoBottom);
        // This has to follow the block at once, since ShadeRim takes everything from first to the
        // end of the list as one stone.
        if (b.IsCoarse) ShadeRim(b, first);
    }

    /// <summary>Tells the stones apart where they have no joints.</summary>
    private static void ShadeRim(MeshBuilder b, int first)
    {
        // The span looks straight into the list's storage, so nothing may be added to the list
        // while it is in use. At least one vertex must follow first, as stone[0] is read next.
        Span<Vertex> stone = CollectionsMarshal.AsSpan(b.Vertices)[first..];
        Vector3 min = stone[0].Position, max = min;
        // The whole box has to be known before any vertex can be compared with it, hence two
        // passes.
        foreach (Vertex vertex in stone) (min, max) = (Vector3.Min(min, vertex.Position), Vector3.Max(max, vertex.Position));
        foreach (ref Vertex vertex in stone)
        {
            Vector3 toRim = Vector3.Min(vertex.Position - min, max - vertex.Position);
            // Height is left out, so a vertex counts as rim when it lies within 0.001 of a side in
            // x or z. The ref writes the darker colour, 78 percent of the old one, back into the
            // list; a second call would darken it again.
            if (MathF.Min(toRim.X, toRim.Z) < 0.001f) vertex.Color *= 0.78f;
        }
    }
}
