namespace Rendmark.Workshop;

/// <summary>A white sheet that falls in folds from whatever it covers. Its middle is the origin.</summary>
public sealed class DustSheet : Model
{
    private static readonly Paint Linen = new("C4C2BC", Grain.Cloth, 0.12f, 0.1f);

    public Sheeted Over;

    /// <summary>The hem lies below the floor, so that the golden ground of what can be used shows around the folds.</summary>
    private const float HemDepth = 0.02f;

    private float Reach => Over == Sheeted.House ? 1.5f : 0.46f;

    public override void Build(MeshBuilder b)
    {
        b.Paint = Linen;
        int detail = (int)((b.IsCoarse ? 14 : 24) / MathF.Sqrt(Reach));
        b.Surface(new(-Reach), new(Reach), detail, (x, z) => HeightAt(x, z) + (Over == Sheeted.House ? 0.015f : -HemDepth),
            (x, z) => Linen.Color * (0.92f + 0.08f * Fold(x, z) * Math.Clamp(new Vector2(x, z).Length() / Reach, 0, 1)));
    }

    private float Fold(float x, float z) => MathF.Sin(MathF.Atan2(z, x) * (Over == Sheeted.House ? 26 : 11) + Seed + MathF.Sin(x * 4));

    private float HeightAt(float x, float z)
    {
        // The cloth lies on a box, and hangs from its edges in a skirt.
        float On(float atX, float atZ, float halfX, float halfZ, float top, float skirt)
        {
            float away = Vector2.Max(new(MathF.Abs(x - atX) - halfX, MathF.Abs(z - atZ) - halfZ), Vector2.Zero).Length();
            return top * (1 - Numbers.SmoothStep(0, skirt * (1 + 0.25f * Fold(x, z)), away));
        }
        return Over switch
        {
            Sheeted.Sitter => MathF.Max(On(0, 0, 0.22f, 0.22f, 0.36f, 0.18f),
                MathF.Max(On(0, 0.18f, 0.2f, 0.04f, 0.62f, 0.18f), On(0, 0.08f, 0.02f, 0.02f, 0.9f, 0.27f))),
            Sheeted.Table => On(0, 0, 0.27f, 0.2f, 0.4f, 0.14f),
            Sheeted.Tall => On(0, 0, 0.08f, 0.08f, 1.05f, 0.29f),
            _ => MathF.Max(On(0, 0, 1.08f, 1.08f, 1.45f - 0.6f * MathF.Min(MathF.Abs(x), 1.1f), 0.33f),
                On(0.6f, 0.3f, 0.1f, 0.1f, 1.65f, 0.45f)),
        };
    }
}
