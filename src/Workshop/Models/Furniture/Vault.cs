/*
 * Builds a closed safe from a body block, a door plate, two columns of rivets and a spoked wheel,
 * one in front of the other towards -z. The whole is moved 0.14 back within its cell, which leaves
 * room for the wheel.
 */
namespace Rendmark.Workshop;

/// <summary>An iron cupboard with a wheel lock.</summary>
public sealed class Vault : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        using IDisposable place = b.At(new Vector3(0, 0, 0.14f));
        b.Paint = Palette.Iron;
        b.BlockAt(new(0, 0.42f, 0), new(0.66f, 0.84f, 0.44f), 0.025f);
        b.Paint = Palette.Steel;
        b.BlockAt(new(0, 0.43f, -0.225f), new(0.54f, 0.7f, 0.03f), 0.015f);
        // The rivets start at z -0.24, the front face of the door (-0.225 less half of 0.03), at
        // heights from 0.15 to 0.711.
        for (int i = 0; i < 4; i++)
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                using (b.Along(new(side * 0.23f, 0.15f + i * 0.187f, -0.24f), -Vector3.UnitZ))
                    b.Loft(Outline.Round(6), [new(0.02f, 0), new(0.012f, 0.012f)], 0.02f);
        b.Paint = Palette.Brass;
        b.Ring(new(0, 0.46f, -0.285f), 0.1f, 0.014f, Vector3.UnitZ, 18);
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 3);
            // A rod spans the full width of the wheel, so three rods 60 degrees apart look like
            // six spokes.
            b.Rod(new(-cos * 0.1f, 0.46f - sin * 0.1f, -0.285f), new(cos * 0.1f, 0.46f + sin * 0.1f, -0.285f), 0.009f, 6);
        }
        b.Rod(new(0, 0.46f, -0.23f), new(0, 0.46f, -0.3f), 0.022f, 8);
    }
}
