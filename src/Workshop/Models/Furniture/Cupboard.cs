/*
 * Builds an open-fronted case from Width and Height, stacks linen inside and hangs two doors
 * before it. The case lies behind z = 0 and the closed doors in front of it. Leaf draws one door
 * from its hinge, and the sign of its reach tells left from right.
 */
namespace Rendmark.Workshop;

/// <summary>Two panelled doors with linen behind them: a wardrobe, or a sideboard if it is low.</summary>
public sealed class Cupboard : Model
{
    private const float Depth = 0.36f, Foot = 0.07f, Board = 0.035f;

    public float Width = 0.72f;
    public float Height = 1;

    /// <summary>Degrees by which its doors stand open.</summary>
    public float Open;

    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        float half = Width / 2;
        b.Paint = Palette.Oak.Towards(Palette.Oxblood, 0.4f);
        b.Block(new(-half - 0.02f, 0, -0.02f), new(half + 0.02f, Foot, Depth), 0.015f);
        b.Block(new(-half - 0.04f, Height, -0.05f), new(half + 0.04f, Height + 0.05f, Depth + 0.02f), 0.018f, top: 3);
        b.Block(new(-half, Foot, Depth - Board), new(half, Height, Depth), 0.005f);
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            b.BlockAt(new(side * (half - Board / 2), Height / 2, Depth / 2), new(Board, Height, Depth), 0.008f);
        // A height of 1 gives four piles, at 0.13, 0.33, 0.53 and 0.73; the limit keeps the last
        // one clear of the top.
        for (float y = Foot + 0.06f; y < Height - 0.15f; y += 0.2f)
        {
            b.Paint = Palette.Chalk.Vary(b.Random, 0.15f);
            b.BlockAt(new(b.Jitter(0.04f), y, Depth / 2), new(Width * 0.7f, 0.11f, Depth * 0.7f), 0.03f, 0.008f);
        }
        // Hinges sit at the outer edges, and the opposite signs make the doors swing apart.
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            using (b.At(new Vector3(side * half, 0, 0), -side * Open)) Leaf(b, -side * half);
    }

    /// <param name="reach">From its hinge to its edge, along x.</param>
    private void Leaf(MeshBuilder b, float reach)
    {
        var middle = new Vector3(reach / 2, (Height + Foot) / 2, -Board / 2);
        b.Paint = Palette.Oak.Towards(Palette.Oxblood, 0.4f);
        // reach is negative for the door at positive x, so sizes need its absolute value.
        b.BlockAt(middle, new(MathF.Abs(reach) - 0.008f, Height - Foot, Board), 0.008f);
        b.Paint = Palette.Pine;
        // Thicker than the door by 0.01 on each face, so the panel also shows inside when open.
        b.BlockAt(middle, new(MathF.Abs(reach) - 0.13f, Height - Foot - 0.14f, Board + 0.02f), 0.012f);
        b.Paint = Palette.Brass;
        // The handle sits near the free edge, at 88 percent of the reach.
        b.Ring(middle with { X = reach * 0.88f, Z = -Board - 0.012f }, 0.024f, 0.009f, Vector3.UnitZ, 8);
    }
}
