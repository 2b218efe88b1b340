namespace Rendmark.Workshop;

/// <summary>Two brass rails in the floor, along a row of cells. The first cell lies at the origin.</summary>
public sealed class Rails : Model
{
    public int Length = 4;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Brass;
        for (int x = 0; x < Length; x++)
            foreach (float z in (ReadOnlySpan<float>)[-0.26f, 0.26f])
                b.BlockAt(new(x, 0.008f, z), new(0.94f, 0.03f, 0.04f), 0.008f, top: 2);
    }
}
