namespace Rendmark.Workshop;

/// <summary>
/// The round base of a miniature with stony ground. Its rim takes the colour of the material, and notches tell colours
/// apart for those who see none: one at the front, and one more with each quarter turn to the right.
/// </summary>
public sealed class Base : Model
{
    private const float Height = 0.072f;

    /// <summary>How wide it is, in cells.</summary>
    public float Size = 1;

    public bool HasNotches = true;

    public override bool Moves => true;

    public override void Build(MeshBuilder b)
    {
        float radius = 0.41f * Size;
        b.Paint = new Paint("FFFFFF", Grain.Cloth, 0.12f) { Gloss = 0.55f, Tint = 1, Edge = Vector3.One };
        b.Loft(Outline.Round((int)(36 * MathF.Sqrt(Size))),
        [
            new(radius * 0.97f, 0), new(radius, 0.012f), new(radius - 0.006f, Height - 0.017f), new(radius - 0.018f, Height),
            new(radius - 0.052f, Height + 0.002f), new(radius - 0.06f, Height - 0.012f),
        ], 0.03f, hasLid: false);
        b.Paint = Palette.Soil.Towards(Palette.DarkStone, 0.6f);
        b.Loft(Outline.Round(24), [new(radius - 0.05f, Height - 0.022f), new(radius - 0.054f, Height - 0.01f)]);
        for (int i = 0; i < 7 * Size * Size; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.39996f);
            float away = radius * (0.3f + 0.5f * b.Random.NextSingle());
            b.Paint = Palette.DarkStone.Vary(b.Random, 0.2f);
            b.Rock(new Vector3(cos * away, Height - 0.01f, sin * away), new Vector3(0.06f, 0.02f, 0.05f), 8, 24, 1);
        }
        if (HasNotches) for (int quarter = 0; quarter < 4; quarter++) Notches(b, quarter, radius - 0.028f);
    }

    private static void Notches(MeshBuilder b, int quarter, float radius)
    {
        b.Paint = Palette.Shadow with { Gloss = 0.4f };
        for (int i = 0; i <= quarter; i++)
        {
            (float sin, float cos) = MathF.SinCos(quarter * MathF.PI / 2 + (i - quarter / 2f) * 0.066f / radius);
            using (b.At(new Vector3(-sin * radius, Height - 0.002f, -cos * radius)))
                b.Loft(Outline.Round(12), [new(0.021f, 0), new(0.019f, 0.007f)], 0.001f);
        }
    }
}
