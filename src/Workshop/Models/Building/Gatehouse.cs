/*
 * Sets two identical towers at either side of a wall that starts at a height of 1.62, which leaves
 * the passage beneath it open. BuildTower works around its own origin, so Build places it with a
 * shift.
 */
namespace Rendmark.Workshop;

/// <summary>Two eight-sided towers under blue roofs, and battlements between them. A large door fits in.</summary>
public sealed class Gatehouse : Model
{
    private const float Apart = 1.3f, Radius = 0.42f, Height = 2.3f;

    public override void Build(MeshBuilder b)
    {
        Paint stone = Palette.Masonry.Towards(Palette.Sandstone, 0.5f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            using (b.At(new Vector3(side * Apart, 0, 0.3f))) BuildTower(b, stone);
        // The wall spans x from -1 to 1, while the towers' inner faces lie at 1.3 - 0.42 = 0.88,
        // so its ends are buried in them.
        using (b.At(new Vector3(-1, 0, 0.3f)))
        {
            Masonry.Courses(b, 2, 0.4f, 1.62f, _ => 2.1f, stone);
            for (float x = 0.15f; x < 1.8f; x += 0.48f)
            {
                b.Paint = stone.Vary(b.Random, 0.08f);
                b.Block(new(x, 2.1f, -0.2f), new(x + 0.28f, 2.32f, 0.05f), 0.02f);
            }
        }
    }

    private static void BuildTower(MeshBuilder b, Paint stone)
    {
        // The side of an octagon whose faces lie Radius from the centre: 0.84 * tan 22.5° is about
        // 0.35.
        float face = 2 * Radius * MathF.Tan(MathF.PI / 8);
        // The turn comes first and the shift inside it, so every face is pushed outwards along its
        // own direction. The 0.07 is half the thickness and puts the outer surface at Radius.
        for (int i = 0; i < 8; i++)
            using (b.At(Vector3.Zero, i * 45))
            using (b.At(new Vector3(-face / 2, 0, 0.07f - Radius)))
                Masonry.Courses(b, face, 0.14f, 0, _ => Height, stone, moss: 0.1f);
        b.Paint = Palette.Sandstone;
        b.Loft(Outline.Faceted(8), [new(Radius, Height - 0.12f), new(Radius + 0.12f, Height), new(Radius + 0.12f, Height + 0.08f)], 0.01f);
        b.Paint = Palette.Cloth("3C5C94");
        b.Loft(Outline.Faceted(8), [new(Radius + 0.17f, Height + 0.08f), new(0.2f, Height + 0.45f), new(0.01f, Height + 0.9f)], 0.005f);
        b.Paint = Palette.Parchment with { Glow = 0.9f };
        b.BlockAt(new(0, Height - 0.42f, -Radius), new(0.07f, 0.26f, 0.04f), 0.005f);
    }
}
