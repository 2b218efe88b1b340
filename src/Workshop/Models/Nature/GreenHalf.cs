namespace Rendmark.Workshop;

/// <summary>The river's half of the great mark: a notched beam that stands on end, in leaf.</summary>
public sealed class GreenHalf : Model
{
    private static readonly Paint Shoot = Palette.Cloth("78E060") with { Glow = 0.5f };

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Cloth("D0E0A0") with { Glow = 0.3f };
        b.Tube([Vector3.Zero, new(0, 1.3f, 0)], [0.13f], 4);
        for (float y = 0.15f; y < 1.3f; y += 0.16f)
        {
            b.Paint = Palette.Bark;
            b.Rod(new(-0.1f, y, -0.1f), new(0.1f, y, -0.1f), 0.018f);
            b.LeafBall(new Vector3(b.Jitter(0.2f), y + 0.1f, 0), new Vector3(0.12f), 10, 0.07f, Shoot, Shoot);
        }
    }
}
