/*
 * Puts a stone arch or a timber frame around the opening and then, if there is a leaf, builds it
 * inside a turned space. The leaf's planks, bands, ring and notice are all modelled as if shut and
 * swing together. Arch.Half gives the width in both cases, while HasArch also decides whether the
 * planks end in a curve or straight.
 */
namespace Rendmark.Workshop;

/// <summary>A plank door with iron bands and a brass ring, in a stone arch or in a timber frame.</summary>
public sealed class Door : Model
{
    private const int Planks = 5;

    public bool HasArch = true;

    /// <summary>An empty frame reads as open from any side.</summary>
    public bool HasLeaf = true;

    /// <summary>Degrees by which it stands open.</summary>
    public float Open;

    /// <summary>Somebody has nailed a notice to it.</summary>
    public bool HasNotice;

    /// <summary>A door of a town house, in cream.</summary>
    public bool IsPainted;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        if (HasArch) Arch.Build(b, Palette.Teal with { Gloss = 0.5f });
        else Frame(b);
        // Without a leaf, Open, HasNotice and IsPainted have no effect.
        if (!HasLeaf) return;
        // Moves the hinge at x = -Half to the origin, turns, and moves it back. At 90 degrees the
        // free edge goes from (0.43, 0, 0) to (-0.43, 0, 0.86), away from the front.
        Matrix4x4 swing = Matrix4x4.CreateTranslation(Arch.Half, 0, 0) * Matrix4x4.CreateRotationY(-Open * MathF.PI / 180)
            * Matrix4x4.CreateTranslation(-Arch.Half, 0, 0);
        using (b.At(swing))
        {
            Leaf(b);
            if (HasNotice) Notice(b);
        }
    }

    private static void Frame(MeshBuilder b)
    {
        b.Paint = Palette.Walnut;
        // The posts' inner faces lie exactly at Half, and the lintel's underside at 1.005 just
        // clears planks that end at 1.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.BlockAt(new(side * (Arch.Half + 0.045f), 0.5f, 0), new(0.09f, 1.06f, 0.2f), 0.015f);
        b.BlockAt(new(0, 1.05f, 0), new(Arch.Half * 2 + 0.26f, 0.09f, 0.22f), 0.015f);
        b.Paint = Palette.Slate;
        b.BlockAt(new(0, 0.01f, 0), new(Arch.Half * 2 + 0.2f, 0.04f, 0.3f), 0.015f);
    }

    private void Leaf(MeshBuilder b)
    {
        for (int i = 0; i < Planks; i++)
        {
            float left = Arch.Half * (2f * i / Planks - 1) + 0.005f, right = Arch.Half * (2f * (i + 1) / Planks - 1) - 0.005f;
            // Sampling the curve at both edges slopes each plank's top. The first runs from x =
            // -0.425 to -0.263 and rises from 0.78 to 1.055.
            float topLeft = HasArch ? Arch.TopAt(left) : 1, topRight = HasArch ? Arch.TopAt(right) : 1;
            b.Paint = (IsPainted ? Palette.Plaster with { Glow = 0.12f } : Palette.Oak).Vary(b.Random, 0.15f);
            b.Hexahedron(
            [
                new(left, 0.04f, -0.035f), new(right, 0.04f, -0.035f), new(left, topLeft, -0.035f), new(right, topRight, -0.035f),
                new(left, 0.04f, 0.035f), new(right, 0.04f, 0.035f), new(left, topLeft, 0.035f), new(right, topRight, 0.035f),
            ], 0.012f);
        }
        b.Paint = Palette.Iron;
        foreach (float y in (ReadOnlySpan<float>)[0.24f, 0.7f])
        {
            // Thicker than the planks, so the bands show on both sides of the leaf.
            b.Block(new(-Arch.Half + 0.02f, y, -0.05f), new(Arch.Half - 0.01f, y + 0.06f, 0.05f), 0.01f);
            // Nails are 0.17 apart and planks 0.172, so one lands near the middle of each plank.
            for (int i = 0; i < Planks; i++)
                using (b.Along(new(-Arch.Half + 0.09f + i * 0.17f, y + 0.03f, -0.05f), -Vector3.UnitZ))
                    b.Loft(Outline.Round(6), [new(0.02f, 0), new(0.014f, 0.012f)]);
        }
        b.Paint = Palette.Brass;
        b.Ring(new(-0.26f, 0.5f, -0.062f), 0.05f, 0.011f, Vector3.UnitZ);
    }

    private static void Notice(MeshBuilder b)
    {
        b.Paint = Palette.Chalk with { Thin = 0.3f };
        // The sheet lies just in front of the iron bands, whose faces are at -0.05, or they would
        // cut through it.
        b.Block(new(-0.12f, 0.42f, -0.06f), new(0.14f, 0.78f, -0.052f), 0.003f, 0.006f);
        b.Paint = Palette.Oxblood with { Gloss = 0.8f };
        using (b.Along(new(0.06f, 0.49f, -0.058f), -Vector3.UnitZ)) b.Loft(Outline.Round(9), [new(0.036f, 0), new(0.028f, 0.012f)]);
        b.Paint = Palette.Shadow;
        // Written lines stand 0.0005 proud of the sheet, and every second one is shorter, 0.14
        // instead of 0.18.
        for (int line = 0; line < 4; line++)
            b.BlockAt(new(0.01f, 0.72f - line * 0.045f, -0.0615f), new(0.18f - line % 2 * 0.04f, 0.01f, 0.002f), 0.001f);
    }
}
