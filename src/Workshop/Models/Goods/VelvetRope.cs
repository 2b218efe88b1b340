namespace Rendmark.Workshop;

/// <summary>A red rope between two brass posts, from the front of its cell to the back.</summary>
public sealed class VelvetRope : Model
{
    private const float Reach = 0.38f;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Brass;
        foreach (float z in (ReadOnlySpan<float>)[-Reach, Reach])
            using (b.At(new Vector3(0, 0, z)))
            {
                b.Loft(Outline.Round(14), [new(0.13f, 0), new(0.12f, 0.03f), new(0.04f, 0.06f), new(0.032f, 0.6f)], 0.02f);
                b.Rock(new(0, 0.66f, 0), new(0.07f), 12, 3, 2, 0);
            }
        b.Paint = Palette.Cloth("D02838") with { Glow = 0.2f };
        b.Tube([new(0, 0.6f, -Reach), new(0, 0.44f, -Reach / 2), new(0, 0.38f, 0), new(0, 0.44f, Reach / 2), new(0, 0.6f, Reach)],
            [0.055f], 8);
    }
}
