/*
 * Builds an open case with three boards and fills each from left to right with books of random
 * size, colour and tilt. Case and Board take their measures as arguments, so other shelves can use
 * them, whereas Book relies on this shelf's Depth.
 */
namespace Rendmark.Workshop;

/// <summary>Shelves full of books of every size.</summary>
public sealed class Bookshelf : Model
{
    private const float Width = 0.86f, Height = 1.02f, Depth = 0.26f;

    private static readonly string[] Bindings = ["6E2F28", "2F4F55", "7A5A2C", "3D4A2E", "4B3656", "8A7A58"];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        using IDisposable place = b.At(new Vector3(0, 0, 0.28f));
        Case(b, Width, Height, Depth);
        for (int shelf = 0; shelf < 3; shelf++)
        {
            // Boards lie at 0.05, 0.37 and 0.69. The clear height between them is 0.29, and the
            // tallest book is 0.25.
            float y = 0.05f + shelf * 0.32f;
            Board(b, Width, Depth, y);
            for (float x = -Width / 2 + 0.055f; x < Width / 2 - 0.1f;)
            {
                // At least 0.028, so x grows on every pass and the loop ends.
                float thick = 0.028f + 0.03f * b.Random.NextSingle();
                if (b.Chance(0.88f)) Book(b, x, y + 0.03f, thick);
                // Moves on even when no book was placed, which leaves a gap as wide as the missing
                // one.
                x += thick + 0.003f;
            }
        }
    }

    /// <summary>Sides, back and top of any shelf.</summary>
    internal static void Case(MeshBuilder b, float width, float height, float depth)
    {
        b.Paint = Palette.Walnut;
        b.Block(new(-width / 2, 0, depth / 2 - 0.03f), new(width / 2, height, depth / 2), 0.01f);
        foreach (float x in (ReadOnlySpan<float>)[-width / 2, width / 2 - 0.045f])
            b.Block(new(x, 0, -depth / 2), new(x + 0.045f, height, depth / 2), 0.012f);
        b.Block(new(-width / 2 - 0.025f, height, -depth / 2 - 0.025f), new(width / 2 + 0.025f, height + 0.05f, depth / 2 + 0.01f), 0.015f);
    }

    /// <summary>
    /// The board stays clear of the front edge and runs into the sides and back; y is its
    /// underside.
    /// </summary>
    internal static void Board(MeshBuilder b, float width, float depth, float y)
    {
        b.Paint = Palette.Walnut;
        b.Block(new(-width / 2 + 0.03f, y, -depth / 2 + 0.01f), new(width / 2 - 0.03f, y + 0.03f, depth / 2 - 0.02f), 0.008f);
    }

    private static void Book(MeshBuilder b, float x, float y, float thick)
    {
        b.Paint = new Paint(Bindings[b.Random.Next(Bindings.Length)], Grain.Cloth, 0.3f, 0.5f).Vary(b.Random, 0.15f) with { Gloss = 0.3f };
        // Tilts first, then moves, so the book turns around its own lower corner and not around
        // the shelf's origin.
        using (b.At(Matrix4x4.CreateRotationZ(b.Jitter(0.05f)) * Matrix4x4.CreateTranslation(x, y, 0)))
            b.Block(new(0, 0, -Depth / 2 + 0.03f + 0.03f * b.Random.NextSingle()),
                new(thick, 0.17f + 0.08f * b.Random.NextSingle(), Depth / 2 - 0.05f), 0.007f);
    }
}
