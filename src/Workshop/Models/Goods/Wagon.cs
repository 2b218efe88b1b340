/*
 * Builds the wagon from the bed upwards: floor, leaning walls, wheels, drawbar, and a CoalHeap if
 * it is loaded. The measures left, right and floor tie these parts together.
 */
namespace Rendmark.Workshop;

/// <summary>A hand wagon along x, empty or full of coal.</summary>
public sealed class Wagon : Model
{
    public bool HasCoal;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        const float left = -0.4f, right = 0.4f, floor = 0.25f;
        for (int i = 0; i < 4; i++)
        {
            b.Paint = Palette.Oak.Vary(b.Random, 0.14f);
            // Planks are 0.11 apart from -0.22 to 0.22, and each gives up 0.004 on both sides:
            // plank 0 runs from -0.216 to -0.114, which leaves gaps of 0.008.
            b.Block(new(left, floor - 0.03f, -0.22f + i * 0.11f + 0.004f), new(right, floor, -0.22f + (i + 1) * 0.11f - 0.004f), 0.008f);
        }
        for (int row = 0; row < 2; row++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                b.Paint = Palette.Oak.Vary(b.Random, 0.14f);
                // The upper row leans out further: row 0 starts at 0.265 with a lean of 0.02, row
                // 1 at 0.36 with 0.045. Boards are 0.085 high, so 0.01 stays open between the
                // rows.
                float y = floor + 0.015f + row * 0.095f, lean = 0.02f + row * 0.025f;
                b.Block(new(left - 0.01f, y, side * (0.22f + lean) - 0.012f),
                    new(right + 0.01f, y + 0.085f, side * (0.22f + lean) + 0.012f), 0.007f);
                // Here side picks an end of the wagon along x, and the board widens with the lean
                // to meet the side walls.
                b.Block(new(side * 0.41f - 0.012f, y, -0.22f - lean), new(side * 0.41f + 0.012f, y + 0.085f, 0.22f + lean), 0.007f);
            }
        // The hub height equals the default radius of Wheel, so that the wheels stand on the
        // ground; change the two together.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            foreach (float x in (ReadOnlySpan<float>)[-0.24f, 0.24f]) Wheel(b, new Vector3(x, 0.15f, side * 0.29f));
        b.Paint = Palette.Oak;
        b.Beam(new(right, floor - 0.03f, 0), new(right + 0.38f, 0.06f, 0.05f), 0.03f);
        b.Rod(new(right + 0.37f, 0.065f, -0.07f), new(right + 0.37f, 0.065f, 0.17f), 0.014f, 6);
        // The heap is kept shorter than the 0.8 bed, and takes over the wagon's own seed.
        if (HasCoal) using (b.At(new Vector3(0, floor + 0.07f, 0))) new CoalHeap
        {
            Length = 0.74f,
            Depth = 0.4f,
            Height = 0.16f,
            Seed = Seed
        }.Build(b);
    }

    /// <summary>A spoked wheel that stands along x.</summary>
    internal static void Wheel(MeshBuilder b, Vector3 hub, float radius = 0.15f)
    {
        // The paint is left at walnut on return, so a caller sets its own before it draws on.
        b.Paint = Palette.Iron;
        b.Ring(hub, radius - 0.012f, 0.014f, Vector3.UnitZ, 16);
        b.Paint = Palette.Walnut;
        // Each rod crosses the whole wheel, so four make eight spokes, 45 degrees apart. The extra
        // 0.3 keeps them from standing upright or level.
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 4 + 0.3f);
            Vector3 spoke = new Vector3(cos, sin, 0) * (radius - 0.012f);
            b.Rod(hub - spoke, hub + spoke, 0.011f, 5);
        }
        b.Rod(hub - new Vector3(0, 0, 0.035f), hub + new Vector3(0, 0, 0.035f), 0.028f, 8);
    }
}
