namespace Rendmark.Workshop;

/// <summary>A parish bell, green from years under water, with its lip at height 0.</summary>
public sealed class GreatBell : Model
{
    private const float Crown = 1.05f;

    /// <summary>The height from which it hangs.</summary>
    public float Hook = 2;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Palette.Brass.Towards(Palette.Brick, 0.3f) with { Contrast = 0.5f, Glow = 0.04f };
        b.Loft(Outline.Round(26), [new(0.62f, 0.05f), new(0.7f, 0), new(0.68f, 0.08f), new(0.53f, 0.28f), new(0.43f, 0.55f),
            new(0.39f, 0.82f), new(0.31f, 0.97f), new(0.08f, Crown)], 0.02f, isSmooth: true);
        b.Ring(new(0, Crown + 0.08f, 0), 0.11f, 0.04f, Vector3.UnitZ);
        b.Paint = new Paint("4FA08C", Grain.Stone, 0.4f) { Gloss = 0.4f };
        foreach ((float radius, float y) in ((float, float)[])[(0.66f, 0.1f), (0.55f, 0.25f), (0.405f, 0.7f), (0.39f, 0.81f)])
            b.Ring(new(0, y, 0), radius, 0.024f, Vector3.UnitY, 26);
        b.Paint = Palette.Rope;
        b.Rod(new(0, Crown + 0.14f, 0), new(0, Hook, 0), 0.035f);
    }
}
