/*
 * Builds from the ground up: steps, wall and door, columns, the beam they carry, then a stepped
 * gable under two tilted roof slabs. Heights are plain numbers that depend on each other, so a
 * change to one layer has to be carried to those above it.
 */
namespace Rendmark.Workshop;

/// <summary>The front of a country court, three cells wide: steps, four columns, a red door and a gable.</summary>
public sealed class Courthouse : Model
{
    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Limestone;
        for (int step = 0; step < 3; step++)
            b.Block(new(-1.48f, step * 0.07f, -0.48f + step * 0.1f), new(1.48f, step * 0.07f + 0.07f, 0.48f), 0.015f, top: 6);
        b.Paint = Palette.Brick;
        b.Block(new(-1.4f, 0.2f, 0.16f), new(1.4f, 1.2f, 0.46f));
        b.Paint = Palette.Oxblood;
        b.Block(new(-0.24f, 0.2f, 0.12f), new(0.24f, 0.95f, 0.2f), 0.015f);
        b.Paint = Palette.Chalk;
        // Columns start at 0.2, just inside the top step at 0.21, and end at 1.2, inside the beam
        // that begins at 1.18.
        foreach (float x in (ReadOnlySpan<float>)[-1.25f, -0.45f, 0.45f, 1.25f])
            using (b.At(new Vector3(x, 0.2f, -0.1f)))
                b.Loft(Outline.Round(10), [new(0.13f, 0), new(0.095f, 0.08f), new(0.08f, 0.9f), new(0.13f, 1)]);
        b.Block(new(-1.45f, 1.18f, -0.26f), new(1.45f, 1.3f, 0.48f));
        for (int course = 0; course < 5; course++)
        {
            float half = 1.3f - course * 0.28f, y = 1.3f + course * 0.08f;
            b.Block(new(-half, y, -0.18f), new(half, y + 0.08f, 0.44f), 0.01f);
        }
        b.Paint = Palette.Teal;
        // The tilt matches the gable, which rises 0.08 for each 0.28 it narrows. Turning comes
        // before moving, so each slab tilts about its own middle, and the two meet over x = 0.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            using (b.At(Matrix4x4.CreateRotationZ(-side * 0.28f) * Matrix4x4.CreateTranslation(side * 0.76f, 1.56f, 0.1f)))
                b.BlockAt(Vector3.Zero, new Vector3(1.62f, 0.08f, 0.82f), 0.015f, top: 4);
        b.Paint = Palette.Brass;
        b.Ring(new(0, 1.47f, -0.2f), 0.1f, 0.025f, Vector3.UnitZ);
    }
}
