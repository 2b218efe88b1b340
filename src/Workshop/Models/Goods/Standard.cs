namespace Rendmark.Workshop;

/// <summary>A banner on a pole of its own.</summary>
public sealed class Standard : Model
{
    public Color Color = new(0.43f, 0.16f, 0.15f);

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Oak;
        b.Rod(Vector3.Zero, new(0, 1.85f, 0), 0.028f);
        using (b.At(new Vector3(0, 0.2f, 0), 0, 1.35f)) new Banner { Color = Color }.Build(b);
    }
}
