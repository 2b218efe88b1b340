/*
 * Draws the portcullis only below the curve of the arch, so raising it shortens the bars instead
 * of pushing them through the stone.
 */
namespace Rendmark.Workshop;

/// <summary>A portcullis of iron bars in a stone arch.</summary>
public sealed class Gate : Model
{
    /// <summary>How far it is pulled up, from 0 to 1.</summary>
    public float Raised;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        Arch.Build(b, Palette.Iron);
        b.Paint = Palette.Iron;
        float lift = Raised * 0.8f;
        for (int i = -3; i <= 3; i++)
        {
            float x = i * 0.12f, top = Arch.TopAt(x);
            // Skips a bar with almost nothing left to show, which also keeps its length above
            // zero.
            if (lift + 0.1f >= top) continue;
            b.BlockAt(new(x, (lift + 0.09f + top) / 2, 0), new(0.035f, top - lift - 0.09f, 0.035f), 0.008f);
            using (b.Along(new(x, lift + 0.09f, 0), -Vector3.UnitY))
                b.Loft(Outline.Faceted(4), [new(0.025f, 0), new(0.001f, 0.08f)], 0.001f);
        }
        // Rails stand at 0.22, 0.42, 0.62 and 0.82 above the lift, and each vanishes once it
        // reaches the arch at x = 0.36.
        for (float y = 0.22f; y < 1; y += 0.2f)
            if (lift + y < Arch.TopAt(0.36f)) b.BlockAt(new(0, lift + y, -0.01f), new(0.8f, 0.03f, 0.03f), 0.007f);
    }
}
