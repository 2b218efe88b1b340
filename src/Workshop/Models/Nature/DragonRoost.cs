/*
 * Sets eleven boulders along a half circle across x, which leaves the way along z open, then piles
 * the nest on its crown. Nest, snow and eggshell all take their height from Rise, so they move
 * with the arch.
 */
namespace Rendmark.Workshop;

/// <summary>An arch of rock over a road that runs along z, and on it an empty nest of whole tree trunks.</summary>
public sealed class DragonRoost : Model
{
    private const float Span = 1.25f, Rise = 1.35f;

    public override void Build(MeshBuilder b)
    {
        for (int i = 0; i <= 10; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 10);
            b.Paint = Palette.Slate.Towards(Palette.DarkStone, b.Random.NextSingle());
            b.Rock(new Vector3(cos * Span, sin * Rise, 0), new Vector3(0.46f - 0.1f * sin, 0.4f - 0.12f * sin, 0.5f), 12, 26, 2, 0);
        }
        for (int i = 0; i < 46; i++)
        {
            // Each trunk starts 2.4 radians, about 137 degrees, after the last, so they spread
            // around the ring without lining up. The nest widens as it rises: the radius goes from
            // 0.55 to 1.045, the height above Rise from 0.2 to 0.56.
            float radius = 0.55f + i * 0.011f, y = Rise + 0.2f + i * 0.008f, angle = i * 2.4f;
            // Height is jittered anew at each call, so the two ends of a trunk differ and it lies
            // aslant.
            Vector3 Rim(float turn) => new(MathF.Cos(turn) * radius * 1.3f, y + b.Jitter(0.07f), MathF.Sin(turn) * radius * 0.8f);
            b.Paint = Palette.Bark.Towards(Palette.Pine, b.Random.NextSingle()).Vary(b.Random, 0.15f);
            b.Tube([Rim(angle), Rim(angle + 1.25f)], [0.06f, 0.03f], 5);
        }
        b.Paint = Palette.Snow;
        b.Rock(new Vector3(0, Rise + 0.3f, 0), new Vector3(0.8f, 0.13f, 0.5f), 12, 5, 3);
        // What is left of the egg.
        b.Paint = Palette.Teal.Towards(Palette.Bone, 0.35f);
        // The outline climbs to 0.32, steps inwards and drops back to 0.1 at the middle, which
        // leaves an open, hollow shell.
        using (b.Along(new Vector3(0.15f, Rise + 0.38f, 0), new Vector3(0.3f, 1, -0.2f)))
            b.Loft(Outline.Round(10), [new(0.05f, 0), new(0.22f, 0.1f), new(0.28f, 0.32f), new(0.25f, 0.32f), new(0, 0.1f)]);
    }
}
