/*
 * Builds either a plain wooden chair or an upholstered armchair, and adds a pair of glowing eyes
 * if it is haunted. Build scales everything by Size, including the eyes. Upholstered takes its
 * cloth and carving step from the caller and doesn't apply Size itself, so other models can use it
 * in their own place.
 */
namespace Rendmark.Workshop;

/// <summary>A chair that waits for somebody: plain, small for a child, or an armchair.</summary>
public sealed class Chair : Model
{
    public float Size = 1;
    public bool IsArmchair;

    /// <summary>Somebody sits on it, of whom only the eyes are left.</summary>
    public bool IsHaunted;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        using IDisposable place = b.At(Vector3.Zero, 0, Size);
        if (IsArmchair) Upholstered(b, Palette.Cloth("8A4038"), 0.02f);
        else Plain(b);
        if (!IsHaunted) return;
        // The eyes have one fixed height for both kinds of chair, so changing a backrest means
        // checking them again.
        foreach (float x in (ReadOnlySpan<float>)[-0.06f, 0.06f])
            b.Carve(Solid.Ball(new(x, 0.76f, 0), 0.038f), Palette.Cloth("8CE04A") with { Glow = 1 }, 0.012f);
    }

    /// <summary>Also the seat of those who won't leave it.</summary>
    internal static void Upholstered(MeshBuilder b, Paint cloth, float step)
    {
        // Seat, tilted back, rounded top and two arms are melted into one solid, so there are no
        // seams between them.
        b.Carve(Solid.Melt(0.03f,
            Solid.Block(new(0, 0.15f, 0), new(0.25f, 0.1f, 0.22f), 0.05f),
            Solid.Block(new(0, 0.45f, 0.19f), new(0.25f, 0.34f, 0.07f), 0.06f, new(-8, 0, 0)),
            Solid.Ellipsoid(new(0, 0.78f, 0.225f), new(0.22f, 0.07f, 0.07f)),
            Solid.Block(new(-0.27f, 0.24f, -0.02f), new(0.06f, 0.16f, 0.22f), 0.05f),
            Solid.Block(new(0.27f, 0.24f, -0.02f), new(0.06f, 0.16f, 0.22f), 0.05f)), cloth, step);
        b.Paint = Palette.Brass;
        for (int i = 0; i < 3; i++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                using (b.Along(new(side * 0.1f, 0.42f + i * 0.13f, 0.118f + i * 0.018f), -Vector3.UnitZ))
                    b.Loft(Outline.Round(6), [new(0.014f, 0), new(0.006f, 0.008f)], 0.02f);
        b.Paint = Palette.Walnut;
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
            foreach (int z in (ReadOnlySpan<int>)[-1, 1]) b.BlockAt(new(x * 0.24f, 0.025f, z * 0.17f), new(0.05f, 0.06f, 0.05f), 0.01f);
    }

    private static void Plain(MeshBuilder b)
    {
        b.Paint = Palette.Pine;
        b.BlockAt(new(0, 0.25f, 0), new(0.34f, 0.035f, 0.32f), 0.012f);
        foreach (int x in (ReadOnlySpan<int>)[-1, 1])
        {
            // The front legs stop at the seat; the rear ones go on to 0.62 as posts of the back.
            b.Beam(new(x * 0.14f, 0, -0.13f), new(x * 0.14f, 0.25f, -0.12f), 0.035f);
            b.Beam(new(x * 0.14f, 0, 0.14f), new(x * 0.14f, 0.62f, 0.18f), 0.035f);
        }
        // Slats step back as they rise, along with the leaning posts.
        for (int i = 0; i < 3; i++) b.BlockAt(new(0, 0.36f + i * 0.1f, 0.155f + i * 0.009f), new(0.28f, 0.045f, 0.018f), 0.007f);
    }
}
