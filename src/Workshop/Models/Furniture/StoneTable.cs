namespace Rendmark.Workshop;

/// <summary>A heavy slab on two blocks, as long as the cells it covers.</summary>
public sealed class StoneTable : Model
{
    public float Length = 1;

    public override void Build(MeshBuilder b)
    {
        float half = Length / 2 - 0.08f;
        foreach (float x in (ReadOnlySpan<float>)[-half + 0.14f, half - 0.14f])
        {
            b.Paint = Palette.Masonry.Vary(b.Random, 0.1f);
            b.BlockAt(new(x, 0.17f, 0), new(0.17f, 0.34f, 0.5f), 0.025f, 0.008f);
        }
        b.Paint = Palette.Slate.Vary(b.Random, 0.06f);
        b.Block(new(-half, 0.34f, -0.33f), new(half, 0.44f, 0.33f), 0.03f, 0.008f, 4);
    }
}
