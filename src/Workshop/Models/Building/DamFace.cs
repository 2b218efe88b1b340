namespace Rendmark.Workshop;

/// <summary>One step of a dam: great stones behind raking timber props. It runs along x from the origin and is one level high.</summary>
public sealed class DamFace : Model
{
    public float Length = 12;

    /// <summary>How far the bank reaches back behind the stones.</summary>
    public float Depth = 1;

    /// <summary>Where the props stand.</summary>
    public float[] Props = [];

    public override void Build(MeshBuilder b)
    {
        Masonry.Courses(b, Length, 0.2f, -Tile.Thickness, _ => 0.95f, Palette.Sandstone, course: 0.32f, moss: 0.25f);
        b.Paint = Palette.Ochre.Towards(Palette.Soil, 0.5f);
        b.Block(new(0.02f, -Tile.Thickness, 0.05f), new(Length - 0.02f, 0.7f, Depth), 0.03f, top: 6);
        foreach (float x in Props)
        {
            b.Paint = Palette.Pine.Vary(b.Random, 0.15f);
            b.Beam(new(x, 0, -0.14f), new(x, 0.9f, -0.14f), 0.11f);
            b.Beam(new(x, 0, -0.5f), new(x, 0.72f, -0.16f), 0.08f);
        }
    }
}
