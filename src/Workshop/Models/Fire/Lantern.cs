/*
 * Builds an iron lamp below a hook, with or without a wooden post to carry it. HasPost moves Hook,
 * and both the flame and the lamp are placed from Hook, so they stay together in either form.
 */
namespace Rendmark.Workshop;

/// <summary>A lantern that hangs on a post, or stands where it was put down.</summary>
public sealed class Lantern : Model
{
    public bool HasPost = true;

    /// <summary>
    /// The flame is 0.2 below the hook: at height 0.82 on the post, at 0.06 without it.
    /// </summary>
    public override IReadOnlyList<FireSpot> Fires => [new(Hook - new Vector3(0, 0.2f, 0), 0.07f, 1.7f, 0.62f)];

    /// <summary>Where the lantern hangs.</summary>
    private Vector3 Hook => HasPost ? new Vector3(0.17f, 1.02f, 0) : new Vector3(0, 0.26f, 0);

    /// <summary>
    /// The post stands at the origin; its arm and brace reach out along x to the hook.
    /// </summary>
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        if (HasPost)
        {
            b.Paint = Palette.Oak;
            b.Beam(Vector3.Zero, new(0, 1.14f, 0), 0.07f);
            b.Beam(new(-0.05f, 1.06f, 0), new(0.21f, 1.06f, 0), 0.045f);
            b.Beam(new(0.01f, 0.88f, 0), new(0.13f, 1.05f, 0), 0.032f);
            b.Paint = Palette.Iron;
            b.Loft(Outline.Faceted(4), [new(0.07f, 0), new(0.07f, 0.05f), new(0.055f, 0.06f)]);
        }
        using (b.At(Hook)) Lamp(b);
    }

    /// <summary>
    /// Draws downwards from the hook as origin. The base ends at -0.26, which is why a Hook at 0.26
    /// sets the lamp exactly on the ground.
    /// </summary>
    private static void Lamp(MeshBuilder b)
    {
        Outline square = Outline.Faceted(4, 0.06f);
        b.Paint = Palette.Iron;
        b.Ring(new(0, -0.005f, 0), 0.022f, 0.005f, Vector3.UnitZ, 9);
        b.Loft(square, [new(0.085f, -0.075f), new(0.085f, -0.065f), new(0.025f, -0.028f), new(0.018f, -0.02f)], 0.02f);
        b.Loft(square, [new(0.07f, -0.26f), new(0.08f, -0.25f), new(0.08f, -0.235f), new(0.06f, -0.23f)], 0.02f);
        // The half step puts the four bars at 45, 135, 225 and 315 degrees.
        for (int i = 0; i < 4; i++)
        {
            (float sin, float cos) = MathF.SinCos((i + 0.5f) * MathF.PI / 2);
            b.Beam(new(cos * 0.068f, -0.235f, sin * 0.068f), new(cos * 0.074f, -0.07f, sin * 0.074f), 0.011f, 0.002f);
        }
        b.Paint = Palette.Lamplight;
        b.Loft(square, [new(0.058f, -0.23f), new(0.064f, -0.075f)], 0.001f, hasLid: false);
    }
}
