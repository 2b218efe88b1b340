/*
 * Sets three boulders at fixed places and scatters three tufts from Plants among them. Size
 * changes the stones only.
 */
namespace Rendmark.Workshop;

/// <summary>A few boulders with grass between them.</summary>
public sealed class Rocks : Model
{
    public float Size = 1;

    public override void Build(MeshBuilder b)
    {
        (Vector3 Place, Vector3 Size, int Detail)[] stones =
        [
            (new(-0.08f, 0.13f, 0.04f), new(0.3f, 0.26f, 0.26f), 3), (new(0.21f, 0.07f, -0.12f), new(0.17f, 0.15f, 0.15f), 3),
            (new(0.16f, 0.05f, 0.24f), new(0.11f, 0.1f, 0.11f), 2),
        ];
        foreach ((Vector3 place, Vector3 size, int detail) in stones)
        {
            b.Paint = Palette.Slate.Vary(b.Random, 0.08f);
            // Scaling place as well as size makes the group grow about the origin, so the stones
            // keep their overlaps.
            b.Rock(place * Size, size * Size, 12, 26, detail, 0.4f);
        }
        for (int i = 0; i < 3; i++) Plants.Tuft(b, new Vector3(b.Jitter(0.36f), 0, b.Jitter(0.36f)));
    }
}
