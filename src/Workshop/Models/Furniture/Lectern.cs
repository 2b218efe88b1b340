/*
 * Turns a faceted post and puts a tilted desk on it, with a ledge, a cover and two wedges for the
 * pages. The desk's parts share one tilted space, in which the side towards -z is the low one, so
 * the ledge there stops the book.
 */
namespace Rendmark.Workshop;

/// <summary>A slanted desk with an open ledger.</summary>
public sealed class Lectern : Model
{
    public override void Build(MeshBuilder b)
    {
        b.GrainSize = 1.1f;
        b.Paint = Palette.Walnut;
        b.Loft(Outline.Faceted(8),
            [new(0.2f, 0), new(0.2f, 0.04f), new(0.08f, 0.08f), new(0.055f, 0.12f), new(0.055f, 0.58f), new(0.1f, 0.62f)]);
        using (b.At(Matrix4x4.CreateRotationX(-0.5f) * Matrix4x4.CreateTranslation(0, 0.66f, 0)))
        {
            b.Paint = Palette.Oak;
            b.BlockAt(Vector3.Zero, new(0.52f, 0.035f, 0.38f), 0.012f);
            b.BlockAt(new(0, 0.03f, -0.18f), new(0.52f, 0.04f, 0.025f), 0.008f);
            b.Paint = Palette.Oxblood;
            b.BlockAt(new(0, 0.025f, 0), new(0.42f, 0.014f, 0.28f), 0.005f);
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            {
                b.Paint = Palette.Chalk;
                // Corners go outer then inner, bottom before top, first at z -0.13 and then at
                // 0.13. The page is 0.012 thick outside and 0.034 at the spine.
                b.Hexahedron(
                [
                    new(side * 0.2f, 0.03f, -0.13f), new(0, 0.03f, -0.13f), new(side * 0.2f, 0.042f, -0.13f), new(0, 0.064f, -0.13f),
                    new(side * 0.2f, 0.03f, 0.13f), new(0, 0.03f, 0.13f), new(side * 0.2f, 0.042f, 0.13f), new(0, 0.064f, 0.13f),
                ], 0.004f);
            }
        }
    }
}
