/*
 * Piles rings of six stones, each ring tighter than the one below. The turn of y * 4 is about 30
 * degrees a course, half the gap between stones, so joints don't line up.
 */
namespace Rendmark.Workshop;

/// <summary>Flat stones piled up to mark a way. A brazier can stand on it.</summary>
public sealed class Cairn : Model
{
    private const float Course = 0.13f;

    public float Height = 0.65f;

    public override void Build(MeshBuilder b)
    {
        // The half course keeps rounding from adding a layer: 0.65 gives five.
        for (float y = 0; y < Height - Course / 2; y += Course)
            for (int i = 0; i < 6; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 6 + y * 4);
                float radius = 0.27f - 0.14f * y / Height;
                b.Paint = Palette.Slate.Towards(Palette.Sandstone, 0.6f * b.Random.NextSingle());
                b.Rock(new Vector3(cos * radius, y + Course / 2, sin * radius), new Vector3(0.16f, 0.09f, 0.16f), 9, 24, 1);
            }
    }
}
