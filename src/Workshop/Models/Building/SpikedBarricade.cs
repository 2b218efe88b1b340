/*
 * Build lays one trunk, leans seven stakes over it from alternate sides, and ties it with four
 * rope rings.
 */
namespace Rendmark.Workshop;

/// <summary>Sharpened stakes on a trunk, across a cell.</summary>
public sealed class SpikedBarricade : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Bark;
        b.Rod(new(-0.46f, 0.24f, 0), new(0.46f, 0.26f, 0), 0.06f, 8);
        for (int i = 0; i < 7; i++)
        {
            // Even stakes stand at z = 0.24 and lean to -0.28, odd ones the other way. Without
            // jitter they pass over the middle at a height of about 0.29, close to the trunk's
            // axis at 0.25, so they seem to rest on it.
            float x = -0.42f + i * 0.14f, lean = i % 2 == 0 ? 1 : -1;
            Vector3 foot = new(x, 0, lean * 0.24f), tip = new(x + b.Jitter(0.03f), 0.62f + b.Jitter(0.05f), -lean * 0.28f);
            b.Paint = Palette.Pine.Vary(b.Random, 0.14f);
            using (b.Along(foot, tip - foot))
                b.Loft(Outline.Faceted(6, 0.16f), [new(0.032f, 0), new(0.03f, 0.56f), new(0.001f, 0.72f)], 0.01f);
        }
        b.Paint = Palette.Rope;
        for (int i = 0; i < 4; i++) b.Ring(new(-0.35f + i * 0.235f, 0.25f, 0), 0.075f, 0.013f, new Vector3(1, 0.3f, 0), 9);
    }
}
