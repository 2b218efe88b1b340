/*
 * Sets two rings of stones around a disc of water, then two posts, a windlass with its rope, and a
 * roof of eight boards. Stone and Board each work out one piece from its place in the row, and
 * vary its paint with the builder's random numbers.
 */
namespace Rendmark.Workshop;

/// <summary>A round well with a windlass below a small roof.</summary>
public sealed class Well : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        // Ten stones make a ring: number 13 is stone 3 of row 1.
        for (int i = 0; i < 20; i++) Stone(b, i / 10, i % 10);
        b.Paint = Palette.Water;
        // The disc is 0.01 wider than the inner face of the stones, which hides its edge.
        b.Loft(Outline.Round(14), [new(0.27f, 0), new(0.27f, 0.1f)]);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            b.Paint = Palette.Oak;
            b.BlockAt(new(side * 0.34f, 0.5f, 0), new(0.056f, 0.6f, 0.056f), 0.01f);
            for (int i = 0; i < 4; i++) Board(b, -0.44f + i * 0.22f, side);
        }
        b.Paint = Palette.Oak;
        b.Rod(new(-0.42f, 0.6f, 0), new(0.42f, 0.6f, 0), 0.035f, 8);
        b.Paint = Palette.Rope;
        // The rope hangs at z -0.035, the radius of the windlass, so it comes off the side of the
        // drum and ends 0.05 above the water.
        b.Rod(new(0, 0.6f, -0.035f), new(0, 0.15f, -0.035f), 0.009f, 4);
    }

    private static void Stone(MeshBuilder b, int row, int number)
    {
        // A stone spans 36 degrees less 0.02 radians at both ends for the joint. Row 1 is shifted
        // by half a stone, or 18 degrees, so that joints do not line up.
        float from = (number + row * 0.5f) * MathF.Tau / 10 + 0.02f, to = from + MathF.Tau / 10 - 0.04f, low = row * 0.13f,
            high = low + 0.125f;
        b.Paint = Palette.Masonry.Vary(b.Random, 0.13f);
        // Corners go inner before outer, then low before high, then one end before the other;
        // Board follows the same pattern. The outer face draws in from 0.4 to 0.39 towards the
        // top.
        b.Hexahedron(
        [
            At(from, 0.26f, low), At(from, 0.4f, low), At(from, 0.26f, high), At(from, 0.39f, high),
            At(to, 0.26f, low), At(to, 0.4f, low), At(to, 0.26f, high), At(to, 0.39f, high),
        ], 0.02f);

        static Vector3 At(float angle, float radius, float height)
        {
            (float sin, float cos) = MathF.SinCos(angle);
            return new Vector3(cos * radius, height, sin * radius);
        }
    }

    private static void Board(MeshBuilder b, float left, int side)
    {
        // Boards start 0.22 apart and are 0.21 wide, which leaves a gap of 0.01.
        float right = left + 0.21f;
        b.Paint = Palette.Oak.Towards(Palette.Walnut, 0.4f).Vary(b.Random, 0.15f);
        b.Hexahedron(
        [
            new(left, 0.97f, 0), new(right, 0.97f, 0), new(left, 1, 0), new(right, 1, 0),
            new(left, 0.72f, side * 0.33f), new(right, 0.72f, side * 0.33f), new(left, 0.75f, side * 0.34f),
            new(right, 0.75f, side * 0.34f),
        ], 0.009f);
    }
}
