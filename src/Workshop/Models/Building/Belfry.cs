/*
 * Stands two legs of paired beams at x = -Half and Half, lays the headstock across their tops and
 * hangs the wheel outside the left one. Raising Height stretches the legs and moves braces,
 * headstock and wheel along, but the feet stay 0.8 to the front and back.
 */
namespace Rendmark.Workshop;

/// <summary>The timber frame in which a bell is hoisted: two braced legs, a headstock and a wheel. Its middle is the origin.</summary>
public sealed class Belfry : Model
{
    private const float Half = 0.95f;

    public float Height = 3.6f;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.6f;
        b.Paint = Palette.WetWood.Towards(Palette.Oak, 0.6f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            foreach (float z in (ReadOnlySpan<float>)[-0.8f, 0.8f]) b.Beam(new(side * Half, 0, z), new(side * Half, Height, 0), 0.12f);
            // Braces at a quarter, half and three quarters of the height shrink with the legs'
            // spread, to 0.6, 0.4 and 0.2 either way.
            for (float part = 0.25f; part < 0.8f; part += 0.25f)
                b.Beam(new(side * Half, Height * part, -0.8f * (1 - part)), new(side * Half, Height * part, 0.8f * (1 - part)), 0.08f);
        }
        b.Beam(new(-Half - 0.2f, Height, 0), new(Half + 0.2f, Height, 0), 0.18f);
        var hub = new Vector3(-Half - 0.16f, Height - 0.1f, 0);
        b.Paint = Palette.Pine;
        b.Ring(hub, 0.42f, 0.04f, Vector3.UnitX, 20);
        // Each rod crosses the whole wheel, so three make six spokes.
        for (int i = 0; i < 3; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * MathF.PI / 3);
            var spoke = new Vector3(0, sin, cos) * 0.42f;
            b.Rod(hub - spoke, hub + spoke, 0.025f);
        }
    }
}
