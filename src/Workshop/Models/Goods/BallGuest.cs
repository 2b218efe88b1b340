/*
 * Builds one of three standing figures in fancy dress, chosen by Costume, from rods, lofts and
 * rocks stacked upwards from height 0 and facing -z. The three builders are independent of each
 * other and share only the static paints. Within a builder the order matters where Paint is
 * concerned, since a shape takes the paint that was set last.
 */
namespace Rendmark.Workshop;

/// <summary>Somebody who has come to the ball as whoever they owe most.</summary>
public sealed class BallGuest : Model
{
    private static readonly Paint Wool = Palette.Cloth("DCD4C0"), Muzzle = Palette.Cloth("2C2622"), Black = Palette.Cloth("221E2A"),
        Linen = Palette.Cloth("E4DCC8"), Dead = Palette.Cloth("8CA898");

    public Costume Costume;

    public override void Build(MeshBuilder b)
    {
        switch (Costume)
        {
            case Costume.Sheep: BuildSheep(b); break;
            case Costume.Widow: BuildWidow(b); break;
            // The waiter also stands in for any value that is not a named costume.
            default: BuildWaiter(b); break;
        }
    }

    /// <summary>A tailor in a fleece, with his measure round his neck.</summary>
    private static void BuildSheep(MeshBuilder b)
    {
        b.Paint = Muzzle;
        foreach (float x in (ReadOnlySpan<float>)[-0.07f, 0.07f]) b.Rod(new(x, 0, 0), new(x, 0.2f, 0), 0.04f, 6);
        // The tufts wind up the body in a spiral, 2.4 radians apart, so that no two neighbours
        // line up and the fleece closes without visible rows.
        for (int i = 0; i < 34; i++)
        {
            (float sin, float cos) = MathF.SinCos(i * 2.4f);
            // The divisor is one less than the number of tufts, so rise runs from 0 to 1; change
            // both together. The sine makes a barrel shape: about 0.096 wide at the bottom, 0.2
            // near the middle and 0.085 at the top.
            float rise = i / 33f, wide = 0.2f * MathF.Sin(0.5f + rise * 2.2f);
            b.Paint = Wool.Vary(b.Random, 0.1f);
            b.Rock(new(cos * wide, 0.2f + rise * 0.42f, sin * wide * 0.8f), new(0.085f), 10, 3, 1, 0);
        }
        b.Paint = Muzzle;
        b.Rock(new(0, 0.74f, -0.06f), new(0.08f, 0.1f, 0.1f), 12, 4, 2, 0);
        foreach (float side in (ReadOnlySpan<float>)[-1, 1])
            b.Tube([new(side * 0.06f, 0.78f, 0), new(side * 0.19f, 0.74f, 0.01f)], [0.04f, 0.02f], 6);
        b.Paint = Wool;
        b.Rock(new(0, 0.83f, 0), new(0.085f, 0.06f, 0.08f), 12, 3, 2, 0);
        foreach (float x in (ReadOnlySpan<float>)[-0.035f, 0.035f]) b.Rock(new(x, 0.77f, -0.14f), new(0.02f), 8, 3, 1, 0);
        b.Paint = Palette.Cloth("F0C030") with { Glow = 0.2f };
        // The ends hang at z -0.24 and -0.25 because the fleece reaches about 0.245 forward at its
        // widest (0.2 * 0.8 + 0.085). Closer in, the tape would vanish in the wool.
        b.Tube([new(-0.1f, 0.34f, -0.24f), new(-0.11f, 0.6f, -0.17f), new(0, 0.65f, -0.13f), new(0.11f, 0.6f, -0.17f),
            new(0.1f, 0.28f, -0.25f)], [0.022f], 5);
    }

    /// <summary>A lady behind a veil and a fan.</summary>
    private static void BuildWidow(MeshBuilder b)
    {
        b.Paint = Black with { Gloss = 0.4f };
        b.Loft(Outline.Round(18), [new(0.34f, 0), new(0.31f, 0.08f), new(0.19f, 0.28f), new(0.085f, 0.46f), new(0.105f, 0.62f),
            new(0.04f, 0.7f)], isSmooth: true);
        b.Paint = Dead;
        b.Rock(new(0, 0.78f, -0.01f), new(0.075f, 0.085f, 0.075f), 12, 3, 2, 0);
        b.Paint = Black;
        // The veil is set 0.07 back so that the face shows. At height 0.78 its front lies near z
        // -0.045, while the face reaches -0.085.
        using (b.At(new Vector3(0, 0, 0.07f)))
            b.Loft(Outline.Round(14), [new(0.17f, 0.5f), new(0.13f, 0.72f), new(0.1f, 0.84f), new(0.03f, 0.9f)], isSmooth: true);
        b.Paint = Palette.Cloth("D83048") with { Glow = 0.2f };
        // Seven ribs fan out from one foot. The outermost lean 0.225 to the side and end at 0.615
        // instead of 0.72, which rounds the top of the fan.
        for (int rib = -3; rib <= 3; rib++)
            b.Beam(new(0.12f, 0.44f, -0.26f), new(0.12f + rib * 0.075f, 0.72f - MathF.Abs(rib) * 0.035f, -0.28f), 0.05f);
        b.Paint = Linen;
        // The sleeve ends at the foot of the fan, so the two must be moved together.
        b.Tube([new(0.1f, 0.6f, -0.04f), new(0.19f, 0.5f, -0.13f), new(0.12f, 0.44f, -0.25f)], [0.03f], 6);
    }

    /// <summary>A dead waiter with a full tray.</summary>
    private static void BuildWaiter(MeshBuilder b)
    {
        b.Paint = Black;
        foreach (float x in (ReadOnlySpan<float>)[-0.055f, 0.055f]) b.Rod(new(x, 0, 0), new(x, 0.34f, 0), 0.04f, 6);
        b.Loft(Outline.Round(12), [new(0.11f, 0.28f), new(0.1f, 0.45f), new(0.13f, 0.62f), new(0.04f, 0.7f)], isSmooth: true);
        b.Paint = Linen;
        b.Block(new(-0.1f, 0.12f, -0.13f), new(0.1f, 0.56f, -0.1f), 0.012f);
        b.Paint = Dead;
        b.Rock(new(0, 0.78f, 0), new(0.08f, 0.095f, 0.08f), 12, 3, 2, 0);
        b.Paint = Black;
        // The forearm ends at height 0.78, just under the tray, whose frame starts at 0.8.
        b.Tube([new(0.11f, 0.6f, 0), new(0.23f, 0.55f, -0.06f), new(0.24f, 0.78f, -0.1f)], [0.035f, 0.03f], 7);
        using IDisposable tray = b.At(new Vector3(0.22f, 0.8f, -0.1f));
        // From here to the end of the method coordinates are relative to the tray, so further
        // parts of the body belong above that frame.
        b.Paint = Palette.Brass;
        b.Loft(Outline.Round(18), [new(0.2f, 0), new(0.24f, 0.02f), new(0.22f, 0.022f)], 0.01f);
        for (int glass = 0; glass < 6; glass++)
        {
            (float sin, float cos) = MathF.SinCos(glass * MathF.Tau / 6);
            b.Paint = Palette.Cloth("C8283C") with { Glow = 0.35f, Gloss = 0.8f };
            // The glasses start at 0.02, a hair below the tray's surface at 0.022, so no gap shows
            // under them.
            b.Rod(new(cos * 0.14f, 0.02f, sin * 0.14f), new(cos * 0.14f, 0.13f, sin * 0.14f), 0.032f, 7);
        }
    }
}
