/*
 * Builds a wall from four blocks around an opening, closes the back with a glowing panel, and sets
 * out a shelf with a bell and plates. The opening runs from x -0.32 to 0.32 and from y 0.42 to
 * 0.94; wall, panel and shutter repeat these numbers and must change together.
 */
namespace Rendmark.Workshop;

/// <summary>A hatch in a piece of wall, with a warm kitchen behind it and a bell on the shelf. It looks along -z.</summary>
public sealed class KitchenHatch : Model
{
    /// <summary>
    /// The fire hangs inside the opening, between the wall's front at z 0.12 and the glowing panel
    /// at 0.33.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0.12f, 0.62f, 0.2f), 0.07f, 1, 0.45f)];

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.2f;
        b.Paint = Palette.Plaster.Towards(Palette.Ochre, 0.3f);
        b.Block(new(-0.48f, 0, 0.12f), new(0.48f, 0.42f, 0.36f), 0.015f, 0.004f, 3, Sides.NoBottom);
        b.Block(new(-0.48f, 0.94f, 0.12f), new(0.48f, 1.15f, 0.36f), 0.015f, 0.004f, 3);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Block(new(side * 0.4f - 0.08f, 0.42f, 0.12f), new(side * 0.4f + 0.08f, 0.94f, 0.36f), 0.015f, 0.004f);
        b.Paint = Palette.Lamplight with { Glow = 0.65f };
        b.Block(new(-0.32f, 0.42f, 0.33f), new(0.32f, 0.94f, 0.35f), 0.002f);
        b.Paint = Palette.Walnut;
        b.Block(new(-0.44f, 0.38f, -0.1f), new(0.44f, 0.43f, 0.3f), 0.012f, 0.003f, 3);
        b.Block(new(-0.36f, 0.92f, 0.08f), new(0.36f, 0.98f, 0.14f), 0.01f);
        b.Paint = Palette.Oak;
        // The shutter is 0.01 narrower than the opening on each side and covers only its top 0.1,
        // as if pushed up.
        b.Block(new(-0.31f, 0.84f, 0.14f), new(0.31f, 0.94f, 0.17f), 0.006f);
        b.Paint = Palette.Brass;
        using (b.At(new Vector3(-0.24f, 0.43f, 0)))
            b.Loft(Outline.Round(12), [new(0.075f, 0), new(0.07f, 0.02f), new(0.045f, 0.06f), new(0.012f, 0.075f), new(0.014f, 0.1f)],
                0.01f);
        b.Paint = Palette.Steel;
        // Plates are 0.018 high and 0.02 apart, so each keeps its own edge in the stack.
        for (int plate = 0; plate < 4; plate++)
            using (b.At(new Vector3(0.24f, 0.43f + plate * 0.02f, 0.02f)))
                b.Loft(Outline.Round(12), [new(0.08f, 0), new(0.12f, 0.018f)], 0.005f);
    }
}
