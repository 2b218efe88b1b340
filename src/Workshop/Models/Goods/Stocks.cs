/*
 * Sets a board with three holes between two posts.
 */
namespace Rendmark.Workshop;

/// <summary>The parish stocks, empty.</summary>
public sealed class Stocks : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Walnut;
        foreach (float x in (ReadOnlySpan<float>)[-0.36f, 0.36f]) b.Beam(new(x, 0, 0), new(x, 0.66f, 0), 0.08f);
        // Each ball is wider than the board is thick, so it cuts right through: a large hole in
        // the middle, a smaller one on either side.
        b.Carve(Solid.Block(new(0, 0.44f, 0), new(0.36f, 0.15f, 0.03f)).Without(Solid.Ball(new(0, 0.44f, 0), 0.085f))
            .Without(Solid.Ball(new(-0.2f, 0.44f, 0), 0.055f)).Without(Solid.Ball(new(0.2f, 0.44f, 0), 0.055f)), Palette.Pine, 0.014f);
    }
}
