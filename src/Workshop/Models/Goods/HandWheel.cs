/*
 * Builds an iron stand with an axle, then a spoked wheel in a tilted frame of its own at the
 * axle's front end. Inside that frame the wheel is centred on zero, so rim, spokes, grips and boss
 * need no thought of the tilt. Shapes take the paint set last, which is why the colour changes
 * back and forth in the loop.
 */
namespace Rendmark.Workshop;

/// <summary>The great wheel that opens and shuts a sluice, on an iron stand.</summary>
public sealed class HandWheel : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        const float hub = 0.46f, radius = 0.27f;
        b.Paint = Palette.Iron;
        b.BlockAt(new(0, 0.025f, 0.05f), new(0.42f, 0.05f, 0.34f), 0.012f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.Beam(new(side * 0.15f, 0.04f, 0.1f), new(side * 0.045f, hub + 0.05f, 0.06f), 0.05f);
        b.BlockAt(new(0, hub, 0.06f), new(0.14f, 0.14f, 0.12f), 0.02f);
        b.Rod(new(0, hub, 0.12f), new(0, hub, -0.14f), 0.03f, 9);
        // The wheel leans back a little, so that it shows its face to those who look from above.
        using (b.At(Matrix4x4.CreateRotationX(0.32f) * Matrix4x4.CreateTranslation(0, hub, -0.1f)))
        {
            b.Paint = Palette.Oxblood.Towards(Palette.Ember with { Glow = 0 }, 0.35f) with { Gloss = 0.6f };
            b.Ring(Vector3.Zero, radius, 0.027f, Vector3.UnitZ, 26);
            for (int i = 0; i < 8; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.PI / 4);
                var spoke = new Vector3(cos, sin, 0);
                b.Rod(spoke * 0.03f, spoke * radius, 0.014f, 6);
                b.Paint = Palette.Oak;
                // The frame points along the spoke, so the grip's profile heights run outwards,
                // from 0.29 to 0.375 from the centre.
                using (b.Along(spoke * (radius + 0.02f), spoke))
                    b.Loft(Outline.Round(8), [new(0.012f, 0), new(0.02f, 0.03f), new(0.016f, 0.075f), new(0.008f, 0.085f)], 0.02f);
                // The grip left the paint at oak; without this the next spoke would be oak too.
                b.Paint = Palette.Oxblood.Towards(Palette.Ember with { Glow = 0 }, 0.35f) with { Gloss = 0.6f };
            }
            b.Paint = Palette.Brass;
            using (b.Along(new(0, 0, 0.01f), -Vector3.UnitZ))
                b.Loft(Outline.Round(12), [new(0.06f, 0), new(0.055f, 0.03f), new(0.03f, 0.05f)], 0.03f);
        }
    }
}
