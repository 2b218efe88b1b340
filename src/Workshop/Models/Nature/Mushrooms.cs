/*
 * Scatters four mushrooms near the origin, each scaled by 0.7 to 1.4, as an open stem with a cap
 * lofted over it.
 */
namespace Rendmark.Workshop;

/// <summary>Four red caps.</summary>
public sealed class Mushrooms : Model
{
    public override void Build(MeshBuilder b)
    {
        for (int i = 0; i < 4; i++)
            using (b.At(new Vector3(b.Jitter(0.16f), -0.01f, b.Jitter(0.16f)), 0, 0.7f + b.Random.NextSingle() * 0.7f))
            {
                b.Paint = Palette.Chalk with { Thin = 0.3f };
                b.Loft(Outline.Round(7), [new(0.018f, 0), new(0.013f, 0.07f)], isSmooth: true, hasLid: false);
                b.Paint = new Paint("8C3A28", Grain.Cloth, 0.3f, 0.5f) { Gloss = 0.5f };
                // The cap starts at 0.062, below the stem's end at 0.07, and so hides its open
                // top.
                b.Loft(Outline.Round(9),
                    [new(0.014f, 0.062f), new(0.05f, 0.066f), new(0.045f, 0.088f), new(0.025f, 0.104f), new(0.001f, 0.11f)],
                    isSmooth: true, hasLid: false);
            }
    }
}
