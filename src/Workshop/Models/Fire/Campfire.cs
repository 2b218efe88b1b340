/*
 * Build sets nine stones in a circle, leans five logs together inside it, and heaps embers under
 * them, where Fires also has its flame.
 */
namespace Rendmark.Workshop;

/// <summary>A ring of stones around crossed logs.</summary>
public sealed class Campfire : Model
{
    public override IReadOnlyList<FireSpot> Fires => [new(new Vector3(0, 0.07f, 0), 0.3f, 1)];

    public override void Build(MeshBuilder b)
    {
        for (int i = 0; i < 9; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.Tau / 9);
            b.Paint = Palette.Slate.Vary(b.Random, 0.15f);
            b.Rock(new Vector3(cos * 0.29f, 0.03f, sin * 0.29f), new Vector3(0.085f, 0.065f, 0.075f), 9, 22, 2);
        }
        for (int i = 0; i < 5; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 1.257f + 0.3f);
            var direction = new Vector3(cos, 0, sin);
            b.Paint = Palette.Bark.Vary(b.Random, 0.2f);
            // The foot lies 0.21 out, inside the stones at 0.29. The upper end passes the middle
            // by 0.03, so the logs cross at the top instead of just touching.
            b.Tube([direction * 0.21f + new Vector3(0, 0.03f, 0), direction * -0.03f + new Vector3(0, 0.21f, 0)], [0.033f, 0.026f], 6);
        }
        Embers.Heap(b, new Vector3(0, 0.015f, 0), 0.2f, 11);
    }
}
