/*
 * Divides the wall into equal bays, each with solid blocks around a rectangular opening, a pane of
 * glass and a pillar at its left edge. Frame turns the rectangle into a pointed window by filling
 * its upper corners in front of the glass. All heights of the point derive from Spring and half,
 * in Build as well as in Frame, and have to change together.
 */
namespace Rendmark.Workshop;

/// <summary>The wall of a great hall, along x from the middle of its first cell: pointed windows with fog behind the glass.</summary>
public sealed class HallWindows : Model
{
    private const float Depth = 0.22f, Sill = 0.45f, Spring = 1.25f, Bay = 2;

    public float Length = 8;
    public float Height = 2.2f;

    private static readonly Paint Glass = new("88A8B8", Grain.Cloth, 0.5f) { Glow = 0.55f };

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.4f;
        using IDisposable place = b.At(new Vector3(-0.5f, 0, 0));
        // Bays come out near two long but always fill the wall exactly: a length of 8 gives four
        // of 2, a length of 7 four of 1.75. Even a very short wall keeps one.
        int bays = Math.Max(1, (int)MathF.Round(Length / Bay));
        float width = Length / bays, half = width * 0.26f;
        for (int bay = 0; bay < bays; bay++)
        {
            float middle = (bay + 0.5f) * width;
            b.Paint = Palette.Masonry.Towards(Palette.Shadow, 0.25f);
            b.Block(new(middle - width / 2, 0, 0), new(middle - half, Height, Depth), 0.012f, 0.004f, 6, Sides.NoBottom);
            b.Block(new(middle + half, 0, 0), new(middle + width / 2, Height, Depth), 0.012f, 0.004f, 6, Sides.NoBottom);
            b.Block(new(middle - half, 0, 0), new(middle + half, Sill, Depth), 0.012f, 0.004f, 4, Sides.NoBottom);
            // The wall above the opening. Height must exceed Spring + half * 1.5, which is 1.25 +
            // 0.78 = 2.03 for a bay of 2.
            b.Block(new(middle - half, Spring + half * 1.5f, 0), new(middle + half, Height, Depth), 0.012f, 0.004f, 4);
            b.Paint = Glass;
            // The pane is a plain rectangle at z from 0.132 to 0.154, behind the corner pieces of
            // Frame, which end at 0.12.
            b.Block(new(middle - half, Sill, Depth * 0.6f), new(middle + half, Spring + half * 1.5f, Depth * 0.7f), 0.002f);
            Frame(b, middle, half);
            using (b.At(new Vector3(bay * width, 0, -0.05f))) Pillar(b);
        }
        // Each bay brings only its left pillar, so the far end needs this one.
        using (b.At(new Vector3(Length, 0, -0.05f))) Pillar(b);
        b.Paint = Palette.Sandstone;
        b.Block(new(-0.1f, Height, -0.08f), new(Length + 0.1f, Height + 0.1f, Depth + 0.04f), 0.03f, 0.006f, 10);
    }

    private static void Frame(MeshBuilder b, float middle, float half)
    {
        b.Paint = Palette.Sandstone;
        Vector3 peak = new(middle, Spring + half * 1.45f, 0.03f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            Vector3 foot = new(middle + side * half, Sill, 0.03f), shoulder = foot with { Y = Spring };
            // Two straight beams over this bend stand in for the curve of each side.
            Vector3 bend = new(middle + side * half * 0.72f, Spring + half * 0.85f, 0.03f);
            b.Beam(foot, shoulder, 0.075f);
            b.Beam(shoulder, bend, 0.075f);
            b.Beam(bend, peak, 0.075f);
            // The corners beside the point are wall again.
            b.Paint = Palette.Masonry.Towards(Palette.Shadow, 0.25f);
            b.Hexahedron(
            [
                new(middle + side * half, Spring, 0.05f), bend with { Z = 0.05f }, new(middle + side * half, Spring + half * 1.5f, 0.05f),
                peak with { Z = 0.05f, Y = Spring + half * 1.5f }, new(middle + side * half, Spring, 0.12f), bend with { Z = 0.12f },
                new(middle + side * half, Spring + half * 1.5f, 0.12f), peak with { Z = 0.12f, Y = Spring + half * 1.5f },
            ], 0.003f);
            // The corner piece changed the paint, and the other side's beams and the sill need
            // sandstone again.
            b.Paint = Palette.Sandstone;
        }
        b.Block(new(middle - half - 0.06f, Sill - 0.06f, -0.06f), new(middle + half + 0.06f, Sill, 0.1f), 0.015f);
        b.Paint = Palette.Iron;
        b.Beam(new(middle, Sill, 0.1f), new(middle, Spring + half * 1.4f, 0.1f), 0.028f);
        // The bars run the full width even where the window narrows, as the corner pieces enclose
        // their ends at z = 0.1.
        for (float y = Sill + 0.24f; y < Spring + half; y += 0.24f) b.Beam(new(middle - half, y, 0.1f), new(middle + half, y, 0.1f), 0.02f);
    }

    private void Pillar(MeshBuilder b)
    {
        b.Paint = Palette.Sandstone;
        b.Loft(Outline.Faceted(8),
            [new(0.15f, 0), new(0.15f, 0.1f), new(0.1f, 0.16f), new(0.09f, Height - 0.25f), new(0.15f, Height - 0.08f),
            new(0.16f, Height)]);
    }
}
