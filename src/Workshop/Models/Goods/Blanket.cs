namespace Rendmark.Workshop;

/// <summary>A striped blanket on the ground, with the bowl of somebody who trades on it.</summary>
public sealed class Blanket : Model
{
    private static readonly string[] Stripes = ["8C2C24", "C8A04C", "2C6A6C", "8C2C24", "C0B498"];

    public override void Build(MeshBuilder b)
    {
        for (int i = 0; i < 9; i++)
        {
            b.Paint = Palette.Cloth(Stripes[4 - Math.Abs(i - 4)]);
            b.BlockAt(new((i - 4) * 0.09f, 0.03f, 0), new(0.09f, 0.03f, 0.7f), 0.004f, 0.004f);
        }
        b.Paint = Palette.Brass;
        b.Loft(Outline.Round(12), [new(0.06f, 0.04f), new(0.14f, 0.14f), new(0.12f, 0.14f), new(0, 0.07f)]);
    }
}
